using Encore.Engine;

namespace Encore.Game;

/// <summary>The Heart Garden. The academy's managers come along, its HUD stays hidden.</summary>
internal static class GardenScene
{
    public const string Name = "Heart Concert";

    public static IEnumerable<SceneObject> Declare()
    {
        var art = ShowArt.Current.Garden;
        var places = ShowScenery.Places(art);
        // Over the idols' heads: at their feet the hearts rise.
        var abilities = AbilityScreen.Declare(art.Idols.Length, height: 9.9f, out var banner);
        var hud = new SceneObject("ShowHud").With(new Canvas()).With(
            ShowHud.Back().Part(out Button back),
            ShowHud.Countdown(out var timer),
            RewardBar.Declare(out var hearts).Named("Hearts").With(Kit.Icon("fame", 84).At(Place.Right(-44, 84, 84, 4)))
                .At(Place.TopRight(70, 38, 400, 52), Place.Bottom(62, 720, 56)),
            ShowHud.Tappers(underBar: true, left: 40, out var tappers),
            ShowHud.Hint("@Concert_GardenHint").As(out var hint),
            banner,
            EndConcertScreen.Declare().Part(out PopupEndConcert panel));
        var bursts = new SceneObject("Bursts").With(
            ShowSprites.Emitter(Effects.Taps, 7, "WorldVFX").Part(out ParticleEmitter first),
            ShowSprites.Emitter(Effects.Taps, 7, "WorldVFX").Part(out ParticleEmitter second),
            ShowSprites.Emitter(Effects.Hearts, 5, "WorldVFX").Part(out ParticleEmitter caught));
        var game = new ConcertMinigameManager
        {
            MusicName = "Loop_Garden",
            tempo = 104,
            MaxSpawners = 12,
            concertPosition = places,
            visualParent = places.Object,
            managerTapper = tappers,
            abilitiesManager = abilities,
            timer = timer,
            back = back,
            hint = hint,
            EndPopup = panel,
            loveFill = hearts,
            normalTap = first,
            secondTap = second,
            particleTap = caught,
        };
        return
        [
            .. ZevraObjects.Declare(), ShowScenery.Camera(), ShowScenery.Backdrop("show_garden", art),
            places.Object, abilities.Object, bursts, hud, new SceneObject("Game").With(game),
        ];
    }
}
