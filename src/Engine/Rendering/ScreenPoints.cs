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
            if (!CatchesPointer(list, entry) || !renderer.Contains(ToLocal(renderer.Object, pixel)) || IsCutOff(list, entry.Clip, pixel)) continue;
            hits.Add(new DrawHit(renderer, entry.Canvas, SortingLayers.NameOf(entry.Layer), i));
        }
    }

    /// <summary>Whether anything that catches the pointer, and is meant, reaches into a part of the window. The frames of lists do not count.</summary>
    public static bool IsAnyIn(Rect pixels, Predicate<SceneObject> isMeant)
    {
        var list = DrawList.Current;
        foreach (ref readonly var entry in list.Entries)
        {
            var o = entry.Renderer.Object;
            if (CatchesPointer(list, entry) && AreaOf(o, entry.Renderer.Bounds).Overlaps(pixels) && isMeant(o)) return true;
        }
        return false;
    }

    /// <summary>The pixel at which a point of an object shows.</summary>
    public static Vector2 ToScreen(this SceneObject o, Vector2 local = default)
    {
        var world = o.ToWorld(local);
        if (WindowCanvasOf(o) is { } canvas) return Up(Vector2.Transform(world, canvas.ToSurface(Device.ScreenSize)));
        return Camera.Main is { } camera ? camera.WorldToScreen(new Vector3(world, o.WorldPosition.Z)) : world;
    }

    /// <summary>The pixels around an interface object.</summary>
    public static Rect AreaOf(SceneObject o) => AreaOf(o, o.LocalRect);

    /// <summary>The pixels around a part of an object.</summary>
    public static Rect AreaOf(SceneObject o, Rect local)
    {
        var (a, b) = (o.ToScreen(local.Min), o.ToScreen(local.Max));
        var (c, d) = (o.ToScreen(new Vector2(local.Left, local.Top)), o.ToScreen(new Vector2(local.Right, local.Bottom)));
        return Rect.FromCorners(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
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

    /// <summary>What is scaled down to nothing has no point to press.</summary>
    private static bool CatchesPointer(DrawList list, in DrawEntry entry) =>
        entry.Renderer is { IsRemoved: false, CatchesPointer: true } renderer && renderer.Object.WorldMatrix.GetDeterminant() != 0 && LetsPointerIn(list, entry.Group);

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
