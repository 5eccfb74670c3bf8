using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>How a fan's place looks: nothing but a bubble over the head, with the ware in a ring that fills.</summary>
internal static class FanPlace
{
    public const string Enter = "RequestBubbleEnter", Exit = "RequestBubbleExit", Dying = "IsDying";

    /// <summary>Drops land half a unit below their point; any lower they would lie under the upgrade button.</summary>
    private const float LowestDrop = -3.35f;

    public static SceneObject Declare(Vector2 place)
    {
        var settings = StageSettings.Current;
        var picture = HallArt.PictureOf("bubble_request");
        var middle = HallArt.PointIn("bubble_request", "middle") * HallArt.PixelsPerUnit;
        var served = HallArt.PictureOf("bubble_fill_mint");
        return new SceneObject("Fan place")
        {
            Position = new(place, 0),
            Children =
            {
                new SceneObject("Request")
                {
                    Position = new(0, HallArt.Current.BubbleAboveFeet, 0),
                    Scale = new(1 / HallArt.PixelsPerUnit),
                    Components =
                    {
                        new Canvas { Space = CanvasSpace.World, SortingLayer = "Fore", SortingOrder = SpriteOrder.At(place.Y) },
                        new Animator { Controller = Movement }.As(out var animator),
                    },
                    Children =
                    {
                        new SceneObject("Bubble") { Layout = Place.Center(0, 0) }.Off().With(
                            Kit.Image(picture, picture.Size.X, picture.Size.Y).At(Place.Center(picture.Size.X, picture.Size.Y, 0, picture.Size.Y * (0.5f - picture.Pivot.Y))),
                            new SceneObject("Ring")
                            {
                                Layout = Place.Center(served.Size.X, served.Size.Y, middle.X, middle.Y),
                                Components = { new Image { Picture = served, Fill = FillMode.Clockwise }.As(out var ring) },
                            },
                            Kit.Image(null, 0, 0).At(Place.Center(92, 92, middle.X, middle.Y)).Part(out Image ware)),
                    },
                },
            },
            Components =
            {
                new FanSlotController
                {
                    requestIcon = ware,
                    fillRequest = ring,
                    requestAnim = animator,
                    colorDispatching = served,
                    colorCancel = HallArt.PictureOf("bubble_fill_coral"),
                    cooldownRequest = settings.cooldownRequest,
                    waitTimeToExit = settings.waitTimeToExit,
                    timeToCancel = settings.timeToCancel,
                    boundDrop = new Rect(-1.5f, Math.Max(-0.1f, LowestDrop - place.Y), 3, 1.1f),
                    boundIgnore = new Rect(-0.55f, 0.3f, 1.1f, 1.6f),
                    distancePerDrop = 0.8f,
                },
            },
        };
    }

    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Hidden", new AnimationClip { { "Bubble", AnimationClip.Active(1) } }),
        new AnimatorState(Enter, new AnimationClip
        {
            { "Bubble", AnimationClip.Active(0) },
            { "Bubble", Channel.Scale, AnimationCurve.Between(0, 1, 0.28f, Easing.OutBack) },
            { "Bubble", Channel.Angle, AnimationCurve.Constant(0) },
        }) { Next = "Waits" },
        new AnimatorState("Waits", new AnimationClip()) { Transitions = { Transition.If(Dying, true, "Frets") } },
        new AnimatorState("Frets", new AnimationClip(1.2f) { { "Bubble", Channel.Angle, new AnimationCurve((0, 0), (0.1f, 8), (0.25f, -8), (0.4f, 5), (0.5f, 0)) } })
        {
            Next = "Waits",
        },
        new AnimatorState(Exit, new AnimationClip { { "Bubble", Channel.Scale, AnimationCurve.Between(1, 0, 0.2f, Easing.InBack) } }) { Next = "Hidden" },
    };
}
