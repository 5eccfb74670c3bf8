using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>How the bubble over an idol looks and moves, and the star that a new level sends up.</summary>
internal static class BubbleScreen
{
    /// <summary>The tip touches the hair; only crowns reach into the bubble.</summary>
    private const float AboveHair = 0.4f;

    /// <summary>Air under the tip of a bubble that has no trail.</summary>
    private const float TipGap = 8;

    private const string Sign = "Size/Lean/Rise/Sign";

    public static SceneObject Declare()
    {
        var sign = Kit.CareBubble("food").Named("Sign").Part(out Image frame);
        frame.CatchesPointer = true;
        var icon = sign.Children[0].Get<Image>()!;
        // It stays upright while the bubble leans.
        icon.Object.Layout = Place.Center(72, 72, 0, 15);
        sign.Layout!.Position = new Vector2(0, TipGap);
        var dots = Enumerable.Range(1, BubbleLook.MostDots).Select(Dot).ToArray();
        sign.With(dots);
        var bubble = new SceneObject("Bubble")
        {
            Components = { new Canvas { Space = CanvasSpace.World }, new OverHead { Height = AboveHair }, new Animator { Controller = Movement }, new BubbleLook { Frame = frame, Icon = icon, Dots = dots } },
            Children = { Sized(sign) },
        };
        var star = new SceneObject("Star")
        {
            Components = { new Canvas { Space = CanvasSpace.World, SortingLayer = "OverUI" }, new OverHead(), new Animator { Controller = Flight }.As(out var launch) },
            Children = { Sized(Kit.Image(Pictures.Load("art/effects/star"), 130, 130).Named("Sign")) },
        }.Off();
        return new SceneObject("Request")
        {
            Components = { new RiroIdleRequest { Prefab = bubble, IconBubble = icon, starLevelUpAnimator = launch } },
            Children = { bubble, star },
        };
    }

    private static SceneObject Dot(int number) => Kit.Image(Kit.Piece("care-dot"), 20, 20).At(Place.Bottom(-number * BubbleLook.DotStep, 20, 20)).Off();

    private static SceneObject Sized(SceneObject sign) =>
        new("Size")
        {
            Layout = Place.Center(0, 0),
            Components = { new ScreenSized() },
            Children = { new SceneObject("Lean") { Layout = Place.Center(0, 0), Children = { new SceneObject("Rise") { Layout = Place.Center(0, 0), Children = { sign } } } } },
        };

    /// <summary>It pops out of the head and bobs. What is urgent is shaken now and then.</summary>
    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Hidden", new AnimationClip { { Sign, Channel.Scale, AnimationCurve.Constant(0) } }),
        new AnimatorState("Enter", new AnimationClip { { Sign, Channel.Scale, AnimationCurve.Between(0, 1, 0.32f, Easing.OutElastic) } }) { Next = "Shown" },
        new AnimatorState("Shown", new AnimationClip
        {
            { Sign, Channel.Y, new AnimationCurve((0, 0, Easing.InOutSine), (0.9f, 6, Easing.InOutSine), (1.8f, 0)) },
        }) { Next = "Shown" },
        new AnimatorState("Exit", new AnimationClip { { Sign, Channel.Scale, AnimationCurve.Between(1, 0, 0.16f, Easing.InBack) } }) { Next = "Hidden" },
        new AnimatorState("Off", new AnimationClip { { Sign, Channel.Scale, new AnimationCurve((0, 1, Easing.OutCubic), (0.08f, 1.3f, Easing.InCubic), (0.14f, 0)) } }) { Next = "Hidden" },
        Transition.On("Enter", "Enter"),
        Transition.On("Exit", "Exit"),
        Transition.On("Off", "Off"),
        new AnimatorLayer
        {
            new AnimatorState("Calm", new AnimationClip { { Sign, Channel.Angle, AnimationCurve.Constant(0) } }) { Transitions = { Transition.If(BubbleLook.Urgent, true, "Urgent") } },
            new AnimatorState("Urgent", new AnimationClip
            {
                { Sign, Channel.Angle, new AnimationCurve((2.4f, 0), (2.5f, 6), (2.6f, -6), (2.7f, 6), (2.8f, -6), (2.9f, 3), (3, 0)) },
            }) { Next = "Urgent", Transitions = { Transition.If(BubbleLook.Urgent, false, "Calm") } },
        },
    };

    /// <summary>The star grows where the bubble burst, gathers itself and leaves through the roof.</summary>
    private static AnimatorController Flight { get; } = new()
    {
        new AnimatorState("Waits", new AnimationClip { { Sign, Channel.Scale, AnimationCurve.Constant(0) } }),
        new AnimatorState("Launch", new AnimationClip
        {
            { Sign, Channel.Scale, new AnimationCurve((0, 0, Easing.OutBack), (0.3f, 1, Easing.InOutSine), (0.45f, 1.15f), (1, 0.8f)) },
            { Sign, Channel.Angle, AnimationCurve.Between(0, 360, 1, Easing.InCubic) },
            { Sign, Channel.Y, new AnimationCurve((0, 70), (0.35f, 70, Easing.InBack), (1, 1500)) },
        }) { Next = "Waits" },
        Transition.On("Launch", "Launch"),
    };
}
