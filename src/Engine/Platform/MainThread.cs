using System.Collections.Concurrent;

namespace Encore.Engine;

/// <summary>Hands work from other threads to the main thread, where all game logic runs.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Waiting = new();

    /// <summary>Runs <paramref name="action"/> at the beginning of the next frame, in the order of posting.</summary>
    public static void Post(Action action) => Waiting.Enqueue(action);

    internal static void Drain()
    {
        // Only what waits now: an action that posts itself again must not hold up the frame.
        for (var left = Waiting.Count; left > 0 && Waiting.TryDequeue(out var action); left--) World.Guard(action, nameof(MainThread));
    }

    internal static void Reset() => Waiting.Clear();
}
