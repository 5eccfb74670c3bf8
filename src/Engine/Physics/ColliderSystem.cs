using System.Numerics;

namespace Encore.Engine;

/// <summary>Knows the active colliders and answers which of them a query meets.</summary>
internal sealed class ColliderSystem : IWorldSystem
{
    /// <param name="Collider">Who was met.</param>
    /// <param name="Distance">How far a cast got.</param>
    /// <param name="Front">See <see cref="FrontOrder.Of"/>.</param>
    public readonly record struct Match(Collider Collider, float Distance, int Front = -1)
    {
        public ColliderHit ToHit(Vector2 origin, Vector2 direction) =>
            new(Collider, Distance, Distance > 0 ? origin + Vector2.Normalize(direction) * Distance : origin);
    }

    private static readonly Comparison<Match> NearestThenFront = static (a, b) =>
        a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance)
        : a.Front != b.Front ? b.Front.CompareTo(a.Front)
        : FrontOrder.CompareInTree(b.Collider, a.Collider);

    private readonly List<Collider> colliders = [];

    /// <summary>Answer of the last query, best first.</summary>
    public readonly List<Match> Found = [];

    public void Register(Component component)
    {
        if (component is Collider collider) colliders.Add(collider);
    }

    public void Unregister(Component component)
    {
        if (component is Collider collider) colliders.Remove(collider);
    }

    public int FindNear(Vector2 center, float radius, int mask)
    {
        Found.Clear();
        foreach (var collider in colliders)
            if (Counts(collider, mask) && collider.Shape.Touches(center, radius)) Found.Add(new Match(collider, 0));
        return Sort();
    }

    public int FindTouching(Collider other, int mask)
    {
        Found.Clear();
        foreach (var collider in colliders)
            if (collider != other && Counts(collider, mask) && collider.Shape.Touches(other.Shape)) Found.Add(new Match(collider, 0));
        return Sort();
    }

    public int Cast(Vector2 origin, Vector2 direction, float distance, float radius, int mask)
    {
        if (direction == Vector2.Zero || distance <= 0) return FindNear(origin, radius, mask);
        Found.Clear();
        direction = Vector2.Normalize(direction);
        foreach (var collider in colliders)
            if (Counts(collider, mask) && collider.Shape.Cast(origin, direction, distance, radius) is { } at) Found.Add(new Match(collider, at));
        return Sort();
    }

    public int CopyTo(Span<Collider> buffer)
    {
        var count = Math.Min(Found.Count, buffer.Length);
        for (var i = 0; i < count; i++) buffer[i] = Found[i].Collider;
        return count;
    }

    private static bool Counts(Collider collider, int mask) => (mask >> collider.Object.Layer & 1) != 0 && !collider.IsRemoved;

    private int Sort()
    {
        for (var i = 0; i < Found.Count; i++) Found[i] = Found[i] with { Front = FrontOrder.Of(Found[i].Collider.Object) };
        if (Found.Count > 1) Found.Sort(NearestThenFront);
        return Found.Count;
    }
}
