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

    /// <summary>Sends away all that are in use, without a reward.</summary>
    public void DespawnAll()
    {
        foreach (var tapper in this)
            if (tapper.IsAlive() && tapper.Object.Active) tapper.Despawn();
    }
}
