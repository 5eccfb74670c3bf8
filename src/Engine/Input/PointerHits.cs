using System.Numerics;

namespace Encore.Engine;

/// <summary>Something under the pointer.</summary>
public readonly record struct PointerHit(SceneObject Object)
{
    public int Layer => Object.Layer;
}

/// <summary>What lies under a pixel of the window, front first.</summary>
internal static class PointerHits
{
    private static readonly List<PointerHit> Found = [];

    public static SceneObject? Front(Vector2 pixel)
    {
        Found.Clear();
        Collect(pixel, Found);
        return Found.Count > 0 ? Found[0].Object : null;
    }

    public static void Collect(Vector2 pixel, List<PointerHit> found)
    {
        var first = found.Count;
        foreach (var renderer in Scenes.FindAll<Renderer>())
            if (renderer is { CatchesPointer: true, IsActiveAndEnabled: true } && renderer.Contains(renderer.Object.ToLocal(PointerSpace.ToWorld(renderer.Object, pixel))))
                found.Insert(first, new PointerHit(renderer.Object));
    }
}
