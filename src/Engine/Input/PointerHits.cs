using System.Numerics;

namespace Encore.Engine;

/// <summary>Something under the pointer that catches it.</summary>
/// <param name="Object">What was hit.</param>
/// <param name="Renderer">The picture that was hit, or null.</param>
/// <param name="Collider">The collider that was hit, or null.</param>
public readonly record struct PointerHit(SceneObject Object, Renderer? Renderer, Collider? Collider);

/// <summary>What lies under a pixel of the window, front first: pictures that catch the pointer, and the world's colliders.</summary>
internal static class PointerHits
{
    private static readonly List<DrawHit> Drawn = [];
    private static readonly List<PointerHit> Found = [];

    public static SceneObject? Front(Vector2 pixel)
    {
        Found.Clear();
        Collect(pixel, Found);
        return Found.Count > 0 ? Found[0].Object : null;
    }

    public static void Collect(Vector2 pixel, List<PointerHit> found)
    {
        if (!new Rect(Vector2.Zero, Device.ScreenSize).Contains(pixel)) return;
        ScreenPoints.HitsAt(pixel, Drawn);
        var colliders = World.Current.Systems.Get<ColliderSystem>();
        colliders.Found.Clear();
        if (Camera.Main is { } camera)
        {
            var point = camera.ScreenToWorld(pixel);
            colliders.FindNear(point.AsVector2(), 0, camera.CullingMask);
        }

        var next = 0;
        foreach (var match in colliders.Found)
        {
            while (next < Drawn.Count && Drawn[next].Index >= match.Front) Add(Drawn[next++]);
            found.Add(new PointerHit(match.Collider.Object, null, match.Collider));
        }
        while (next < Drawn.Count) Add(Drawn[next++]);

        void Add(in DrawHit hit) => found.Add(new PointerHit(hit.Object, hit.Renderer, null));
    }
}
