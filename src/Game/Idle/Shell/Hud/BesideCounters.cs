using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Moves what stands at the top, in the middle, to the right where a wide window is too narrow for it and the counters.</summary>
internal sealed class BesideCounters : Component
{
    /// <summary>The middle of the pieces stays that far from the window's left edge.</summary>
    public float LeastFromLeft { get; init; } = 900;

    public static SceneObject Around(params ReadOnlySpan<SceneObject> pieces) =>
        new SceneObject("Middle") { Layout = Place.Fill(), Components = { new BesideCounters() } }.With(pieces);

    protected override void OnEnable() => OnResize();

    protected override void OnResize() => Object.Position = new(ByWindow.IsTall ? 0 : Math.Max(0, LeastFromLeft - Canvas.WindowSize.X / 2), 0, 0);
}
