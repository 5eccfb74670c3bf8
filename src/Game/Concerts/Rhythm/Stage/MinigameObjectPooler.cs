/*
 * Fills one queue of inactive objects per tag when enabled, and lends them out through Spawn.
 * Nothing is handed back: a spawned object goes straight to the end of its queue and returns when
 * its turn comes, whether or not it is still in use. Pool sizes must therefore cover the objects
 * visible at once.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Hears when a pool hands its object out again.</summary>
public interface IMinigamePooledObject
{
    void OnSpawn();
}

public class Pool
{
    public string tag = "";
    public required Template template;
    public int size;
}

/// <summary>Objects made ahead, so that nothing is made while somebody plays. When all are out, the oldest comes again.</summary>
public class MinigameObjectPooler : Component
{
    public List<Pool> pools = [];
    public Dictionary<string, Queue<SceneObject>> poolDictionary = [];

    public static MinigameObjectPooler? Instance { get; private set; }

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        // A newer pooler may have taken the place already, and must keep it.
        if (Instance == this) Instance = null;
    }

    protected override void OnEnable()
    {
        foreach (var pool in pools)
        {
            // Enabling again keeps the objects made before instead of doubling them.
            if (poolDictionary.ContainsKey(pool.tag)) continue;
            var objects = poolDictionary[pool.tag] = new Queue<SceneObject>();
            for (var i = 0; i < pool.size; i++) objects.Enqueue(pool.template.Instantiate(Object, prepare: static o => o.Active = false));
        }
    }

    public SceneObject? Spawn(string tag, Vector3 position, float angle)
    {
        if (!poolDictionary.TryGetValue(tag, out var objects))
        {
            Log.Warning("Pool with tag '" + tag + "'  doesn't exist.");
            return null;
        }
        // With a size of 3 the fourth call gets the first object again. A pool needs at least one
        // object, as Dequeue throws on an empty queue.
        var spawned = objects.Dequeue();
        spawned.Active = true;
        spawned.WorldPosition = position;
        spawned.Angle = angle;
        // Called once the object is active and placed, so OnSpawn can rely on its position.
        spawned.Get<IMinigamePooledObject>()?.OnSpawn();
        objects.Enqueue(spawned);
        return spawned;
    }
}
