using Encore.Engine;

namespace Encore.Game;

/// <summary>What <see cref="ParticlesManager"/> has in store: effects and reveals by the names that the game calls.</summary>
public static class WorldEffects
{
    private const string Layer = "WorldVFX";

    internal static List<ParticlesManager.ParticlePool> MakeEffects() =>
    [
        // It also marks buttons, so it lies over them.
        new("VFX_Alert", new Template("VFX_Alert", static () => new SceneObject("VFX_Alert")
        {
            Components = { new ParticleEmitter { Style = Effects.Glitter, SortingLayer = "OverUI", PlaysAtOnce = false } },
        })),
        Effect("VFX_Land", Effects.Smoke),
        Effect("VFX_Shards", Effects.Shards),
        Effect("VFX_MinusTimer", Effects.Taps, static () => Kit.Text("", TextStyles.Number with { Size = 44 }).With(new Rising())),
        Effect("VFX_Food", Effects.Crumbs),
        Effect("VFX_Love", Effects.Adored),
        Effect("VFX_Tap", Effects.Taps),
        Effect("VFX_Finish", Effects.Stars),
        Effect("Work", Effects.Wages),
        Effect("Training", Effects.Sweat),
    ];

    internal static List<ParticlesManager.ParticleGameObject> MakeReveals() =>
    [
        new("GiveCurrencyBFD", new Template("GiveCurrencyBFD", GiveCurrencyBFD.Declare), 2),
        new("GiveTrainingBFD", new Template("GiveTrainingBFD", GiveTrainingBFD.Declare), 2.8f),
        new("VFX_LoveUp", Badge("VFX_LoveUp", isLove: true, Effects.Hearts, Effects.Sparkles), 1.4f),
        new("VFX_LevelUP", Badge("VFX_LevelUP", isLove: false, Effects.Stars, Effects.Confetti), 2),
    ];

    private static ParticlesManager.ParticlePool Effect(string tag, ParticleStyle style, Func<SceneObject>? more = null) => new(tag, new Template(tag, () =>
    {
        var effect = new SceneObject(tag) { Components = { Emitter(style, playsAtOnce: false) } };
        if (more is not null) effect.Children.Add(new SceneObject("More") { Components = { new Canvas { Space = CanvasSpace.World } }, Children = { more() } });
        return effect;
    }));

    /// <summary>A badge that pops up out of a burst.</summary>
    private static Template Badge(string name, bool isLove, params ParticleStyle[] styles) => new(name, () =>
    {
        var badge = BFD_LoveUp.Declare(name, isLove);
        foreach (var style in styles) badge.Children.Add(new SceneObject("Particles") { Components = { Emitter(style, playsAtOnce: true) } });
        return badge;
    });

    private static ParticleEmitter Emitter(ParticleStyle style, bool playsAtOnce) =>
        new() { Style = style, SortingLayer = Layer, PlaysAtOnce = playsAtOnce };

    private sealed class Rising : Component
    {
        private const float Seconds = 1;

        protected override void OnEnable()
        {
            Object.Scale = new(WorldReveal.Unit);
            Object.Position = default;
            Object.Get<Label>()!.Tint = Color.White;
            Object.MoveTo(new(0, 0.7f, 0), Seconds);
            Object.FadeTo(0, Seconds, Easing.InCubic);
        }
    }
}
