using System.Numerics;

namespace Encore.Engine;

/// <summary>Where a pixel of the window lies in the plane that an object lives in.</summary>
internal static class PointerSpace
{
    public static float PixelsPerUnit => Math.Min(Device.ScreenWidth, Device.ScreenHeight) / Canvas.ShortSide;

    public static Vector2 ToWorld(SceneObject o, Vector2 pixel)
    {
        if (IsOnScreen(o)) return pixel / PixelsPerUnit;
        var point = Camera.Main?.ScreenToWorld(pixel) ?? default;
        return new Vector2(point.X, point.Y);
    }

    public static Vector2 ToPixel(SceneObject o, Vector2 world) =>
        IsOnScreen(o) ? world * PixelsPerUnit : Camera.Main?.WorldToScreen(new Vector3(world, 0)) ?? default;

    /// <summary>The middle of what an object shows.</summary>
    public static Vector2 MiddleOf(SceneObject o)
    {
        var area = o.Layout is not null ? o.LocalRect : o.GetInChildren<Renderer>()?.Bounds ?? default;
        return ToPixel(o, o.ToWorld(area.Center));
    }

    private static bool IsOnScreen(SceneObject o)
    {
        Canvas? root = null;
        for (var at = o; at is not null; at = at.Parent) root = at.Get<Canvas>() ?? root;
        return root is { Space: CanvasSpace.Screen };
    }
}
