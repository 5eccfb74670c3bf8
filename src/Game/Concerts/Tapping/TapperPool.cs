using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The things to tap of one kind. One whose object is inactive is free.</summary>
public sealed class TapperPool<T> : List<T> where T : Tappable
{
    /// <summary>Null if all are in use: make one and add it.</summary>
    public T? FindFree()
    {
        // Those of a scene that was left went with it.
        RemoveAll(static tapper => !tapper.IsAlive());
        return Find(static tapper => !tapper.Object.Active);
    }

    /// <summary>Gives new places to those that an area no longer holds, since the window has another shape.</summary>
    public void BringInto(Rect area, Func<Vector3> place)
    {
        foreach (var tapper in this)
            if (tapper.IsAlive() && tapper.Object.Active && !area.Contains(tapper.Object.WorldPosition.AsVector2())) tapper.MoveTo(place());
    }

    /// <summary>Sends away all that are in use, without a reward.</summary>
    public void DespawnAll()
    {
        foreach (var tapper in this)
            if (tapper.IsAlive() && tapper.Object.Active) tapper.Despawn();
    }
}
