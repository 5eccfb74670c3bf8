using Encore.Engine;

namespace Encore.Game;

/// <summary>The reminder as it hangs below the player's fame.</summary>
internal static class TaskAlertScreen
{
    /// <summary>Where it ends in the window, at the right with the badge on its corner.</summary>
    internal const float End = 480 + Badge, Foot = 232, Badge = 44;

    public static SceneObject Declare()
    {
        var face = new SceneObject("Face")
        {
            Layout = Place.Fill(90, 8, 24, 18),
            Components = { new Row { Gap = 8 } },
            Children =
            {
                // Most tasks take two lines, which are a fifth smaller.
                Kit.Text("", TextStyles.Strong with { Size = 30, LineHeight = 38 }).At(Place.Fill()).With(new LocalizedText()).Part(out Label task),
                Kit.Icon("coin", 44).Part(out Image icon),
                Kit.Text("", TextStyles.Strong).Part(out Label amount),
                Kit.Count("").At(Kit.Floating(Place.BottomLeft(-78, -44, 0, 44))).Part(out Label steps),
            },
        };
        var panel = Kit.Pressable(Looks.Cream, face).Named("Panel").At(Place.Fill()).Part(out Button button).With(
            Kit.Icon("quests", 68).At(Place.Left(22, 64, 64, 5)).Part(out Image sign),
            Kit.Alert("@Quest_Collect").At(Place.TopRight(-Badge, -22, 0, 48)).As(out var alert));
        var reminder = new TaskAlert
        {
            description = task,
            iconReward = icon,
            amountReward = amount,
            steps = steps,
            sign = sign,
            uiAlert = alert,
            claimButton = button,
            iconsSprites = [Kit.IconPicture("shard"), Kit.IconPicture("concert"), Kit.IconPicture("coin")],
        };
        return new SceneObject("TaskReminder")
        {
            Layout = Place.TopLeft(16, Foot - 100, End - Badge - 16, 100),
            Components = { reminder, new Animator { RealTime = true, Controller = Movement } },
            Children = { panel.Off() },
        };
    }

    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Closed", new AnimationClip { { "Panel", AnimationClip.Active(1) } }),
        new AnimatorState("Enters", new AnimationClip
        {
            { "Panel", AnimationClip.Active(0) },
            { "Panel", Channel.X, AnimationCurve.Between(-560, 0, 0.35f, Easing.OutBackBy(1.1f)) },
        }) { Next = "Open" },
        // What was pressed in the middle of a call has grown.
        new AnimatorState("Open", new AnimationClip { { "Panel", Channel.Scale, AnimationCurve.Constant(1) } }) { Transitions = { Transition.If("Highlight", true, "Calls") } },
        new AnimatorState("Calls", new AnimationClip(2.4f)
        {
            { "Panel", Channel.Scale, new AnimationCurve((1.6f, 1, Easing.OutQuad), (1.8f, 1.05f, Easing.InQuad), (2, 1)) },
        }) { Next = "Calls", Transitions = { Transition.If("Highlight", false, "Open") } },
        new AnimatorState("Leaves", new AnimationClip
        {
            { "Panel", Channel.X, AnimationCurve.Between(0, -560, 0.2f, Easing.InCubic) },
        }) { Next = "Closed" },
        Transition.On("Enter", "Enters"),
        Transition.On("Exit", "Leaves"),
    };
}
