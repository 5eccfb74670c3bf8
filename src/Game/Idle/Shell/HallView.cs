using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Keeps the middle of the hall in view, whatever the window's shape.</summary>
internal sealed class HallView : Component
{
    /// <summary>From the middle to the edges of what always shows.</summary>
    public static readonly Vector2 Reach = new(8, 6);

    /// <summary>Interface units that the heart meter takes: at the side of a wide window, at the top of a tall one.</summary>
    private const float MeterAtSide = 140, MeterAtTop = 590;

    /// <summary>Interface units that the video offers take at the side of a wide window.</summary>
    private const float OffersAtSide = 196;

    /// <summary>How high the stands' roofs and cards reach, which the meter of a tall window stands over.</summary>
    private const float Roofs = 4;

    /// <summary>The place in the world behind the middle of a button or of any other object.</summary>
    public static Vector3 Behind(SceneObject o) => Camera.Main?.ScreenToWorld(ScreenPoints.MiddleOf(o)) ?? default;

    /// <summary>How far words around a place must move aside, to lie neither beneath the offers nor beyond the window's edge.</summary>
    public static float Aside(float x, float width)
    {
        var reach = ByWindow.IsTall || Camera.Main is not { } view
            ? Reach.X
            : Math.Min(Reach.X, view.VisibleArea.Width / 2 * (1 - 2 * OffersAtSide / Canvas.WindowSize.X));
        return Math.Clamp(x, width / 2 - reach, reach - width / 2) - x;
    }

    protected override void OnCreate() => Fit();

    protected override void OnResize() => Fit();

    private void Fit()
    {
        var camera = Get<Camera>()!;
        var window = Canvas.WindowSize;
        camera.OrthographicSize = ByWindow.IsTall
            ? Math.Max(Reach.X / camera.Aspect, ToClear(Roofs, MeterAtTop, window.Y))
            : Math.Max(Reach.Y, ToClear(Reach.X, MeterAtSide, window.X) / camera.Aspect);
    }

    /// <summary>From the middle to the edges of a view in which a reach stays clear of both margins.</summary>
    private static float ToClear(float reach, float margin, float length) => reach / (1 - 2 * margin / length);
}
