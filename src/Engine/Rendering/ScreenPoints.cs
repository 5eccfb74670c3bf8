using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// What lies where in the window, in pixels from the lower left corner, for the world (seen by the main camera) and for
/// interface objects alike.
/// </summary>
public static class ScreenPoints
{
    /// <summary>Collects everything that catches the pointer under a pixel, front first.</summary>
    public static void HitsAt(Vector2 pixel, List<DrawHit> hits)
    {
        hits.Clear();
        var list = DrawList.Current;
        var entries = list.Entries;
        for (var i = entries.Length - 1; i >= 0; i--)
        {
            ref readonly var entry = ref entries[i];
            var renderer = entry.Renderer;
            if (renderer.IsRemoved || !renderer.CatchesPointer) continue;
            // Scaled down to nothing: no point lies on it.
            if (renderer.Object.WorldMatrix.GetDeterminant() == 0) continue;
            if (!renderer.Contains(ToLocal(renderer.Object, pixel)) || IsCutOff(list, entry.Clip, pixel)) continue;
            if (!LetsPointerIn(list, entry.Group)) continue;
            hits.Add(new DrawHit(renderer, entry.Canvas, SortingLayers.NameOf(entry.Layer), i));
        }
    }

    /// <summary>The pixel at which a point of an object shows.</summary>
    public static Vector2 ToScreen(this SceneObject o, Vector2 local = default)
    {
        var world = o.ToWorld(local);
        if (WindowCanvasOf(o) is { } canvas) return Up(Vector2.Transform(world, canvas.ToSurface(Device.ScreenSize)));
        return Camera.Main is { } camera ? camera.WorldToScreen(new Vector3(world, o.WorldPosition.Z)) : world;
    }

    /// <summary>The pixel in the middle of an object: of its rectangle, else of its picture or its collider.</summary>
    public static Vector2 MiddleOf(SceneObject o)
    {
        if (o.Layout is not null) return o.ToScreen(o.LocalRect.Center);
        if (o.GetInChildren<Renderer>() is { } renderer) return renderer.Object.ToScreen(renderer.Bounds.Center);
        return o.ToScreen(o.Get<Collider>() is { } collider ? o.ToLocal(collider.Bounds.Center) : default);
    }

    /// <summary>The point of an object, in its own units, that shows at a pixel.</summary>
    public static Vector2 ToLocal(SceneObject o, Vector2 pixel) => o.ToLocal(ToWorld(o, pixel));

    /// <summary>The world point on an object's plane that shows at a pixel; on a canvas, where such an object would stand.</summary>
    public static Vector2 ToWorld(SceneObject o, Vector2 pixel)
    {
        if (WindowCanvasOf(o) is { } canvas)
            return Matrix3x2.Invert(canvas.ToSurface(Device.ScreenSize), out var inverse) ? Vector2.Transform(Up(pixel), inverse) : default;
        if (Camera.Main is not { } camera) return pixel;
        return Matrix3x2.Invert(camera.ToSurface(Device.ScreenSize, camera.IsPerspective ? o.WorldPosition.Z : 0), out var view)
            ? Vector2.Transform(Up(pixel), view) : default;
    }

    private static Canvas? WindowCanvasOf(SceneObject o) =>
        Canvas.RootOf(o) is { Space: CanvasSpace.Screen } canvas ? canvas : null;

    private static Vector2 Up(Vector2 point) => point with { Y = Device.ScreenHeight - point.Y };

    private static bool IsCutOff(DrawList list, int clip, Vector2 pixel)
    {
        for (var at = clip; at >= 0; at = list.Clips[at].Outer)
            if (!list.Clips[at].Area.Area.Contains(ToLocal(list.Clips[at].Area.Object, pixel))) return true;
        return false;
    }

    private static bool LetsPointerIn(DrawList list, int group)
    {
        for (var at = group; at >= 0; at = list.Groups[at].Outer)
            if (!list.Groups[at].Group.BlocksPointer) return false;
        return true;
    }
}
