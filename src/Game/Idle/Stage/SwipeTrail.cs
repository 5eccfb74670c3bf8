using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A ribbon and sparks that follow the pointer while it is held.</summary>
internal sealed class SwipeTrail : Component
{
    private const string Layer = "WorldVFX";

    public required ParticleEmitter particleSwipe;
    public required TrailRenderer trailSwipe;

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
        Components =
        {
            new TrailRenderer { SortingLayer = Layer, Tint = Palette.Pink.WithAlpha(0.7f), Width = 0.34f, Enabled = false }.As(out var trail),
            new ParticleEmitter { Style = Sparks, SortingLayer = Layer, PlaysAtOnce = false }.As(out var sparks),
            new SwipeTrail { trailSwipe = trail, particleSwipe = sparks },
        },
    };

    protected override void OnUpdate()
    {
        if (Input.PointerReleased) particleSwipe.Stop();
        if (!Input.PointerHeld || Camera.Main is not { } view) return;
        Object.Position = view.ScreenToWorld(Input.PointerPosition);
        if (!Input.PointerPressed) return;
        trailSwipe.Clear();
        trailSwipe.Enabled = true;
        particleSwipe.Clear();
        particleSwipe.Play();
    }
}
