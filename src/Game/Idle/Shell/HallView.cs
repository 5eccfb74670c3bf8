using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Keeps the middle of the hall in view, whatever the window's shape.</summary>
internal sealed class HallView : Component
{
    /// <summary>From the middle to the edges of what always shows.</summary>
    public static readonly Vector2 Reach = new(8, 6);

    /// <summary>The place in the world behind the middle of a button or of any other object.</summary>
    public static Vector3 Behind(SceneObject o) => Camera.Main?.ScreenToWorld(ScreenPoints.MiddleOf(o)) ?? default;

    protected override void OnCreate() => Fit();

    protected override void OnResize() => Fit();

    private void Fit()
    {
        var camera = Get<Camera>()!;
        camera.OrthographicSize = Math.Max(Reach.Y, Reach.X / camera.Aspect);
    }
}
