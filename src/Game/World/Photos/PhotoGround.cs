using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Lets the player look around the academy beside the frame of photo mode.</summary>
internal sealed class PhotoGround : Component, IDragBegin, IDrag, IDragEnd, IScroll
{
    private const float ZoomPerNotch = 1.12f;

    private static CameraController? View => Camera.Main?.Get<CameraController>();

    public void OnDragBegin(PointerEvent e) => View?.OnWorldInputManagerStartEmptyDrag(e.Position);

    public void OnDrag(PointerEvent e)
    {
        if (Input.Touches.Count < 2) View?.OnWorldInputManagerEmptyDrag(e.Position);
    }

    public void OnDragEnd(PointerEvent e) => View?.OnWorldInputManagerEndEmptyDrag();

    public void OnScroll(PointerEvent e) => View?.OnPinch(e.Position, 1, MathF.Pow(ZoomPerNotch, e.Scroll.Y), Vector2.Zero);

    /// <summary>Photo mode may end in the middle of a drag.</summary>
    protected override void OnDisable() => View?.OnWorldInputManagerEndEmptyDrag();
}

/// <summary>Darkens its place, all but what lies under another object.</summary>
internal sealed class DarkSurround : Renderer
{
    public required SceneObject Hole { get; init; }

    public override Rect Bounds => Object.LocalRect;

    protected override void Draw(Painter painter)
    {
        var all = Object.LocalRect;
        var hole = Hole.LocalRect;
        var (min, max) = (OnPixel(Object.ToLocal(Hole.ToWorld(hole.Min))), OnPixel(Object.ToLocal(Hole.ToWorld(hole.Max))));
        painter.FillRect(Rect.FromCorners(all.Min, new(all.Right, min.Y)), Tint);
        painter.FillRect(Rect.FromCorners(new(all.Left, max.Y), all.Max), Tint);
        painter.FillRect(Rect.FromCorners(new(all.Left, min.Y), new(min.X, max.Y)), Tint);
        painter.FillRect(Rect.FromCorners(new(max.X, min.Y), new(all.Right, max.Y)), Tint);
    }

    /// <summary>Where two of the areas met between pixels, a line would show.</summary>
    private static Vector2 OnPixel(Vector2 point) => Vector2.Round(point * Canvas.PixelsPerUnit) / Canvas.PixelsPerUnit;
}
