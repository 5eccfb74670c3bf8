using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>How an idol's place looks: a disc with a bobbing plus while it is free.</summary>
internal static class IdolPlace
{
    public static SceneObject Declare(Vector2 place) => new("Idol place")
    {
        Position = new(place, 0),
        Children =
        {
            Piece("place_ring").With(new Animator { Controller = Pulsing }).Off().As(out var ring),
            new SceneObject("Free") { Children = { Piece("place_disc"), Piece("place_plus").With(new Animator { Controller = Bobbing }) } }.As(out var sign),
            // Those on the left look towards the middle.
            new SceneObject("Idol") { Scale = HallArt.Current.FigureScale.Idol * new Vector2(place.X < 0 ? -1 : 1, 1) }.As(out var parent),
        },
        Components =
        {
            new BoxCollider { Size = new(1.2f, 2), Offset = new(0, 0.65f) },
            new RiroConcertSlot { iconFreeSlot = sign, particleSelect = ring, riroParent = parent },
        },
    };

    private static SceneObject Piece(string picture) => new HallPiece(picture, [0, 0]).Declare();

    private static AnimatorController Bobbing { get; } = new()
    {
        new AnimatorState("Bob", new AnimationClip { { "", Channel.Y, new AnimationCurve((0, 0.08f), (0.7f, 0.26f), (1.4f, 0.08f)) } }) { Next = "Bob" },
    };

    private static AnimatorController Pulsing { get; } = new()
    {
        new AnimatorState("Pulse", new AnimationClip { { "", Channel.Scale, new AnimationCurve((0, 1.15f), (0.35f, 1.35f), (0.7f, 1.15f)) } }) { Next = "Pulse" },
    };
}
