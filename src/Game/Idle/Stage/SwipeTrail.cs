using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A streak and sparks that follow the pointer while it is held.</summary>
internal sealed class SwipeTrail : Component
{
    private const string Layer = "WorldVFX";

    /// <summary>Seconds by which the streak's end follows the pointer.</summary>
    private const float Lag = 0.14f;
    private const float DrawnLength = 2, LeastStretch = 0.08f, MostStretch = 1.8f;

    public required ParticleEmitter particleSwipe;
    public required SceneObject trailSwipe;

    private Vector3 tail;

    private static ParticleStyle Sparks { get; } = new()
    {
        Pictures = ["art/effects/sparkle"],
        Rate = 26,
        Loop = true,
        Life = (0.3f, 0.55f),
        Size = (0.16f, 0.36f),
        Speed = (0.2f, 0.9f),
        Tints = [Color.White, Palette.Sun, Palette.RoseWhite],
        SizeOverLife = new AnimationCurve((0, 1), (1, 0)),
        InWorld = true,
    };

    public static SceneObject Declare() => new("Swipe")
    {
        Children = { new HallPiece("fx_swipe_trail", [0, 0]).Declare().With(new SortingGroup { SortingLayer = Layer }).Off().As(out var trail) },
        Components =
        {
            new ParticleEmitter { Style = Sparks, SortingLayer = Layer, PlaysAtOnce = false }.As(out var sparks),
            new SwipeTrail { trailSwipe = trail, particleSwipe = sparks },
        },
    };

    protected override void OnUpdate()
    {
        if (Input.PointerReleased) particleSwipe.Stop();
        if (Input.PointerHeld && Camera.Main is { } view) Object.Position = view.ScreenToWorld(Input.PointerPosition);
        if (Input.PointerPressed)
        {
            tail = Object.Position;
            particleSwipe.Clear();
            particleSwipe.Play();
        }
        tail = Vector3.Lerp(Object.Position, tail, MathF.Exp(-Time.Delta / Lag));
        var way = Object.Position - tail;
        var stretch = Math.Min(way.Length() / DrawnLength, MostStretch);
        trailSwipe.Active = stretch > LeastStretch;
        if (!trailSwipe.Active) return;
        trailSwipe.Angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        trailSwipe.Scale = new(stretch, Math.Min(2 * stretch, 1.2f));
    }
}
