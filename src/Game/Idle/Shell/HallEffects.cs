using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The hall's effects, by the names that the game calls.</summary>
internal static class HallEffects
{
    public const string Alert = "VFX_Alert", Tap = "Tap";

    /// <summary>Effects at buttons lie over the popups.</summary>
    private const string InHall = "WorldVFX", OverPopups = "OverUI";

    private const string Coin = "art/hall/drop_coin", Gem = "art/hall/drop_gem";

    private static readonly AnimationCurve FadeOut = new((0, 1), (0.65f, 1), (1, 0));

    /// <summary>Rings that widen until they are stopped.</summary>
    private static readonly ParticleStyle Ripples = new()
    {
        Pictures = ["art/hall/fx_tap_ripple"],
        Bursts = [(0, 1)],
        Duration = 0.6f,
        Loop = true,
        Life = 1.1f,
        Size = 4,
        Speed = 0,
        SizeOverLife = AnimationCurve.Between(0.3f, 1, 1, Easing.OutCubic),
        AlphaOverLife = new AnimationCurve((0, 0), (0.2f, 0.9f), (1, 0)),
    };

    /// <summary>Small and pale, so that nobody takes them for drops.</summary>
    private static readonly ParticleStyle CoinRain = new()
    {
        Pictures = [Coin, "art/effects/sparkle"],
        Rate = 7,
        Loop = true,
        Life = (1.4f, 2),
        Size = (0.16f, 0.3f),
        Area = new Vector2(15, 3),
        Speed = (0.8f, 1.5f),
        Direction = (260, 280),
        Flutter = (0.5f, 1.2f),
        AlphaOverLife = new AnimationCurve((0, 0), (0.2f, 0.8f), (0.6f, 0.8f), (1, 0)),
    };

    public static ParticlesManager MakeManager() => new()
    {
        particlesPool =
        [
            Effect(Alert, Ripples),
            Effect("VFX_x2Coins", CoinRain),
            Effect(Tap, Effects.Stars),
            Effect("UpgradeCoin", Effects.Sparkles),
            Effect("VFX_BoxTap", Effects.Stars),
            Effect("VFX_BoxOpen", Effects.Confetti),
            Effect("VFX_CurrencyCoins", Spring(Coin), OverPopups),
            Effect("VFX_CurrencyShards", Spring(Gem), OverPopups),
        ],
        particleBFDPool = [],
        logsPlacing = false,
    };

    private static ParticlesManager.ParticlePool Effect(string tag, ParticleStyle style, string layer = InHall) => new(tag, new Template(tag, () =>
        new SceneObject(tag) { Components = { new ParticleEmitter { Style = style, SortingLayer = layer, PlaysAtOnce = false } } }));

    /// <summary>Money that springs out and falls.</summary>
    private static ParticleStyle Spring(string picture) => new()
    {
        Pictures = [picture],
        Bursts = [(0, 10)],
        Duration = 0.2f,
        Life = (0.7f, 1),
        Size = (0.34f, 0.5f),
        Speed = (4, 6.5f),
        Direction = (50, 130),
        Gravity = 15,
        Spin = (-140, 140),
        AlphaOverLife = FadeOut,
        InWorld = true,
    };
}
