using Encore.Engine;

namespace Encore.Game;

/// <summary>The Heart Garden.</summary>
internal static class GardenScene
{
    public const string Name = "Heart Concert";

    public static IEnumerable<SceneObject> Declare()
    {
        var hearts = RewardBar.Declare(out var bar).Named("Hearts").With(Kit.Icon("fame", 84).At(Place.Right(-44, 84, 84, 4)))
            .At(Place.TopRight(70, 38, 400, 52), Place.Bottom(62, 720, 56));
        var bursts = new SceneObject("Bursts").With(
            ShowSprites.Emitter(Effects.Taps, 7, "WorldVFX").Part(out ParticleEmitter first),
            ShowSprites.Emitter(Effects.Taps, 7, "WorldVFX").Part(out ParticleEmitter second),
            ShowSprites.Emitter(Effects.Hearts, 5, "WorldVFX").Part(out ParticleEmitter caught));
        var game = new ConcertMinigameManager
        {
            MusicName = "Loop_Garden",
            tempo = 104,
            MaxSpawners = 12,
            loveFill = bar,
            normalTap = first,
            secondTap = second,
            particleTap = caught,
        };
        // Abilities are named over the idols' heads: at their feet the hearts rise.
        return ShowStage.Declare(game, "show_garden", ShowArt.Current.Garden, abilities: 9.9f, "@Concert_GardenHint", (UnderBar: true, Left: 40), [hearts], [bursts]);
    }
}
