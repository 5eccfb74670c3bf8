/*
 * Builds the window's overlay for a song and hands the progress controller and the pause button
 * back to the scene. Each half of the window is one touch area that reports to the same TapHit
 * zone, with a pad in its lower outer corner to show the finger. The bar carries its gifts at the
 * shares of its width where ProgressController sets the rewards.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>What lies on the window while a song plays: the progress, the pause button and the pads.</summary>
internal static class MinigameHud
{
    private const float BarWidth = 620, PadSize = 250;

    /// <summary>A wide window leaves only so much room under the lane.</summary>
    private const float WidePadSize = 192;

    public static SceneObject Declare(TapHit zone, out ProgressController progress, out Button pause) => new("MinigameHud")
    {
        Components = { new Canvas() },
        Children =
        {
            Area(zone, isRight: false),
            Area(zone, isRight: true),
            Progress(out progress),
            Kit.Round("pause").Named("Pause").At(Place.TopRight(24, 24, 96, 104)).Part(out pause),
        },
    };

    private static SceneObject Progress(out ProgressController progress)
    {
        // Both gifts of the last reward lie on the same spot, and these two are the ones the
        // controller receives.
        var bar = new SceneObject("Progress").At(Place.Top(32, BarWidth, 84)).With(
            Kit.Bar("sun").At(Place.Fill(0, 20, 0, 20)).Part(out ProgressBar fill),
            Gift("coin", ProgressController.FirstReward),
            Gift("coin", ProgressController.SecondReward),
            Gift("coin", ProgressController.ThirdReward).As(out var coins),
            Gift("shard", ProgressController.ThirdReward).As(out var shards));
        return bar.With(progress = new ProgressController { fillImage = fill, coins = coins, shards = shards });
    }

    /// <summary>
    /// Minus half the icon's 80, so its middle marks the reward: a share of 0.5 puts the left edge
    /// at 270 and the middle at 310.
    /// </summary>
    private static SceneObject Gift(string icon, float at) => Kit.Icon(icon, 80).At(Place.Left(BarWidth * at - 40, 80, 80));

    private static SceneObject Area(TapHit zone, bool isRight)
    {
        // Plate and sign come from Note, so a pad looks like the notes it hits.
        var finger = isRight ? NoteFinger.right : NoteFinger.left;
        var face = new SceneObject("Face")
        {
            Layout = Place.Center(PadSize, PadSize),
            Children =
            {
                Kit.Image(Note.PlateOf(finger), 0, 0).At(Place.Fill()),
                Kit.Image(Note.SignOf(finger), 120, 120).At(Place.Center(120, 120, 0, 22)),
                Kit.Text(isRight ? "M" : "Z", TextStyles.Number with { Size = 40 }).At(Place.Bottom(30, 100, 50)),
            },
        };
        // The pad's rectangle changes with the window, but the face keeps its layout of 250 and is
        // scaled instead, by 192 / 250 = 0.768 in a wide window. That shrinks sign and letter
        // along with the plate.
        var pad = new SceneObject("Pad").With(face).With(isRight ? zone.RightPulse : zone.LeftPulse, new ByWindow
        {
            Wide = Corner(14, WidePadSize),
            Tall = Corner(36, PadSize),
            Changed = tall => face.Scale = new(tall ? 1 : WidePadSize / PadSize),
        });
        var area = new TouchArea { zone = zone, isRight = isRight, pad = pad };
        // The area covers its whole half, not just the pad. Its clear panel is there to catch the
        // pointer.
        return new SceneObject(isRight ? "RightArea" : "LeftArea")
        {
            Layout = new RectLayout { AnchorMin = new(isRight ? 0.5f : 0, 0), AnchorMax = new(isRight ? 1 : 0.5f, 1) },
            Components = { new Panel { Tint = Color.Clear, CatchesPointer = true }, area },
            Children = { pad },
        };

        RectLayout Corner(float y, float size) => isRight ? Place.BottomRight(44, y, size, size) : Place.BottomLeft(44, y, size, size);
    }
}
