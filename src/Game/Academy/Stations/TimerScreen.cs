using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>How the countdown over a station looks: a bubble with a ring, and a golden one when there is something to collect.</summary>
internal static class TimerScreen
{
    /// <summary>The switch that opens and closes the bubble.</summary>
    public const string Open = "Open";

    /// <summary>From back to front: other signs, those with something to collect, the clocks to be caught, and what the player has opened.</summary>
    public const int ReadyOrder = 1, ClockOrder = 2, MenuOrder = 3;

    /// <summary>How much room the bubble and the button beside it take.</summary>
    public const float Radius = 84, VideoRadius = 50;

    private const float Height = 200, RingMiddle = 84;

    /// <summary>From the foot of a bubble's picture to its tip.</summary>
    private const float Tip = 8;

    /// <summary>Where the bubble and the button beside it are, from the tip.</summary>
    public static Vector2 Middle => new(0, Height - Tip - RingMiddle);

    /// <param name="side">1 at the right, -1 at the left, 0 on top.</param>
    public static Vector2 VideoMiddle(int side) => side == 0 ? new(0, 214) : new(114 * side, 86);

    public static RectLayout VideoPlace(int side) => side switch
    {
        0 => Place.Top(-74, 96, 104),
        < 0 => Place.TopLeft(-74, RingMiddle - 30, 96, 104),
        _ => Place.TopRight(-74, RingMiddle - 30, 96, 104),
    };

    public static SceneObject Declare()
    {
        var timer = new InteractionTimer { SpitTimers = true };
        var counting = Standing("timer-bubble",
            Kit.Ring().At(Place.Top(RingMiddle - 64, 128, 128)).Part(out TimerRing ring),
            Kit.Icon("coin").At(Place.Top(RingMiddle - 30, 60, 60)).Part(out Image kind),
            Kit.Frame("count", Kit.Text("", TextStyles.Number).At(Place.Fill(8, 0, 8, 4)).Part(out Label time)).At(Place.Top(RingMiddle + 46, 132, 46)),
            Kit.Round("video", timer.OpenAdd, Looks.RoundPink).With(new VideoCap(timer.adKey), new TimerVideo()).At(VideoPlace(timer.VideoSide)).As(out var video));
        counting.Get<Image>()!.CatchesPointer = true;
        counting.Components.Add(new BaseAnimButton { onClick = timer.SpeedUp, scaleAmount = 0.94f });
        timer.TimerPrefab = new SceneObject("Bubble")
        {
            Layout = Place.Center(0, 0),
            Components = { new Animator { Controller = Movement } },
            Children = { counting },
        };

        var ready = Standing("timer-bubble-done", Kit.Icon("coin", 96).At(Place.Top(RingMiddle - 48, 96, 96)).Part(out Image earned));
        ready.Get<Image>()!.CatchesPointer = true;
        ready.Components.Add(new Button { Clicked = timer.ClaimButtonPressed });
        timer.ClaimBtn = new SceneObject("Claim")
        {
            Layout = Place.Center(0, 0),
            Components = { new Animator { Controller = Bobbing } },
            // Hardly larger than the bubble: people look like ghosts behind it.
            Children = { Kit.Glow().At(Place.Center(240, 240, 0, Middle.Y)), ready },
        };
        (timer.fill, timer.textTimer, timer.videoButton, timer.icons) = (ring, time, video, [kind, earned]);

        return new SceneObject("Timer")
        {
            Components = { new Canvas { Space = CanvasSpace.World }, new YieldsToHud(), new OverHead(), timer },
            Children =
            {
                new SceneObject("Size")
                {
                    Layout = Place.Center(0, 0),
                    Components = { new ScreenSized() },
                    Children =
                    {
                        new SceneObject("Aside")
                        {
                            Layout = Place.Center(0, 0),
                            Components = { new TimerAside { Timer = timer } },
                            Children = { timer.ClaimBtn, timer.TimerPrefab },
                        },
                    },
                },
            },
        };
    }

    /// <summary>A bubble that stands, and grows, on its tip.</summary>
    private static SceneObject Standing(string piece, params ReadOnlySpan<SceneObject> content)
    {
        var bubble = Kit.Frame(piece, content).Named("Sign");
        bubble.Layout!.Pivot = new Vector2(0.5f, Tip / bubble.Layout.Size.Y);
        return bubble;
    }

    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Closed", new AnimationClip { { "", Channel.Scale, AnimationCurve.Constant(0) } }) { Transitions = { Transition.If(Open, true, "Open") } },
        new AnimatorState("Open", new AnimationClip { { "", Channel.Scale, AnimationCurve.Between(0, 1, 0.3f, Easing.OutBack) } })
        {
            Transitions = { Transition.If(Open, false, "Close") },
        },
        new AnimatorState("Close", new AnimationClip { { "", Channel.Scale, AnimationCurve.Between(1, 0, 0.16f, Easing.InBack) } }) { Next = "Closed" },
    };

    private static AnimatorController Bobbing { get; } = new()
    {
        new AnimatorState("Appear", new AnimationClip { { "", Channel.Scale, AnimationCurve.Between(0, 1, 0.32f, Easing.OutBack) } }) { Next = "Bob" },
        new AnimatorState("Bob", new AnimationClip
        {
            { "Sign", Channel.Y, new AnimationCurve((0, 0, Easing.InOutSine), (0.7f, 10, Easing.InOutSine), (1.4f, 0)) },
        }) { Next = "Bob" },
    };
}

/// <summary>The button beside the ring. It comes up where the player may be tapping one wish after the other.</summary>
internal sealed class TimerVideo : Component, ITappedAlone;
