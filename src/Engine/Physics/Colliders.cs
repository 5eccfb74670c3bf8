using System.Numerics;

namespace Encore.Engine;

/// <summary>A collider in the way of a cast.</summary>
/// <param name="Collider">What was hit.</param>
/// <param name="Distance">How far the ray, or the circle's middle, got.</param>
/// <param name="Point">Where the ray's end, or the circle's middle, then was.</param>
public readonly record struct ColliderHit(Collider Collider, float Distance, Vector2 Point);

/// <summary>
/// Finds the active colliders of the world, as they stand at the moment of the call. Masks come from <see cref="Layers.Mask"/>.
/// </summary>
/// <remarks>
/// "First" is what the player sees in front. Methods that fill a buffer answer how many they found room for, front first.
/// </remarks>
public static class Colliders
{
    public const int AllLayers = ~0;

    private static ColliderSystem System => World.Current.Systems.Get<ColliderSystem>();

    /// <summary>The first one that contains a point.</summary>
    public static Collider? At(Vector2 point, int mask = AllLayers) => Near(point, 0, mask);

    public static int AllAt(Vector2 point, Span<Collider> found, int mask = AllLayers) => AllNear(point, 0, found, mask);

    /// <summary>The first one that a circle touches.</summary>
    public static Collider? Near(Vector2 center, float radius, int mask = AllLayers)
    {
        var system = System;
        return system.FindNear(center, radius, mask) > 0 ? system.Found[0].Collider : null;
    }

    public static int AllNear(Vector2 center, float radius, Span<Collider> found, int mask = AllLayers)
    {
        var system = System;
        system.FindNear(center, radius, mask);
        return system.CopyTo(found);
    }

    /// <summary>All that overlap another collider.</summary>
    public static int AllTouching(Collider collider, Span<Collider> found, int mask = AllLayers)
    {
        var system = System;
        system.FindTouching(collider, mask);
        return system.CopyTo(found);
    }

    /// <summary>The nearest one along a ray or, with a radius, in the way of a circle. Without a direction, the first one at the origin.</summary>
    public static ColliderHit? Cast(Vector2 origin, Vector2 direction, float distance, float radius = 0, int mask = AllLayers)
    {
        var system = System;
        return system.Cast(origin, direction, distance, radius, mask) > 0 ? system.Found[0].ToHit(origin, direction) : null;
    }

    /// <summary>All along a ray or in the way of a circle, the nearest first.</summary>
    public static int CastAll(Vector2 origin, Vector2 direction, float distance, float radius, Span<ColliderHit> found, int mask = AllLayers)
    {
        var system = System;
        var count = Math.Min(system.Cast(origin, direction, distance, radius, mask), found.Length);
        for (var i = 0; i < count; i++) found[i] = system.Found[i].ToHit(origin, direction);
        return count;
    }
}
