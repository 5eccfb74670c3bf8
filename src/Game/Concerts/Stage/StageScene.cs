/*
 * Declares the objects of the concert scene, and the hall with its three places for idols. Declare
 * yields the framework first, then camera, scenery and HUD. One StageShow links the last two: its
 * venue object hangs in the scenery, while Hud fills its button and label fields and carries it as
 * a component.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The scene of concerts that the player visits. The academy's managers come along, its HUD stays hidden.</summary>
internal static class StageScene
{
    public const string Name = "Incremental Concert", HallPath = "Concerts/Hall";

    /// <summary>
    /// The saved line-up refers to places by index, so changing their order moves idols who are
    /// already booked.
    /// </summary>
    public static SceneObject Hall() => new("Hall")
    {
        Components = { new ConcertStageController() },
        Children =
        {
            // Whoever is first in the line-up sings in front.
            RiroConcertSlot.Declare("Middle", new(0, 1.5f)),
            RiroConcertSlot.Declare("Left", new(-2, 2.4f)),
            RiroConcertSlot.Declare("Right", new(2, 2.4f)),
        },
    };

    public static IEnumerable<SceneObject> Declare()
    {
        foreach (var framework in ZevraObjects.Declare()) yield return framework;
        yield return new SceneObject("Camera")
        {
            Tag = Camera.MainTag,
            Position = StageScenery.Middle with { Z = -10 },
            Components = { new Camera(), new StageView() },
        };
        // The scenery must get this same object, because StageShow puts the venue's stage under
        // it.
        var show = new StageShow { ConcertsParent = new SceneObject("Venue") };
        yield return StageScenery.Declare(show.ConcertsParent);
        yield return Hud(show);
    }

    /// <summary>
    /// StageShow uses these fields without null checks, so each needs its control here. The home
    /// button stays off until the concert ends.
    /// </summary>
    private static SceneObject Hud(StageShow show) => new("StageHud")
    {
        Components = { new Canvas(), show },
        Children =
        {
            Kit.Round("back").Named("Back").At(Place.TopLeft(24, 24, 96, 104)).Part(out show.back),
            Kit.NamePlate("").At(Place.Top(20, 0, 84)).Part(out show.title),
            Kit.Pill("clock", "").Named("Timer").At(Place.TopRight(24, 36, 210, 72)).Part(out show.timer),
            Kit.Effect(Effects.Confetti, playsAtOnce: false).At(Place.Top(0, 0, 0)).Part(out show.confetti),
            Kit.Mint("@Stage_Home", icon: "heart").Named("Home").At(Place.Bottom(60, 460, 124)).Part(out show.backAtEnd).Off(),
        },
    };

    /// <summary>Keeps the whole stage in view.</summary>
    private sealed class StageView : Component
    {
        protected override void OnCreate() => Fit();

        protected override void OnResize() => Fit();

        private void Fit()
        {
            // The size is half the visible height. For a core of 20 by 12, an aspect of 2 gives
            // max(12, 10) / 2 = 6, and an aspect of 1 gives max(12, 20) / 2 = 10.
            var camera = Get<Camera>()!;
            camera.OrthographicSize = Math.Max(StageScenery.Core.Y, StageScenery.Core.X / camera.Aspect) / 2;
        }
    }
}
