using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>
/// Calls actions again and again while their owner lives. There is one timer for each action; a method of an object is the
/// same action however often it is named.
/// </summary>
public partial class TimersManager : Component
{
    private static readonly List<Entry> m_Timers = [];
    private static bool m_bPaused;
    private static TimersManager? m_instance;

    private readonly List<Entry> pass = [];

    private sealed class Entry(object owner, Timer timer)
    {
        private readonly WeakReference owner = new(owner);

        public readonly Timer Timer = timer;
        public bool IsCleared;

        public bool OwnerLives => owner.Target.IsAlive();
    }

    /// <summary>The first call comes one interval later.</summary>
    public static void SetLoopableTimer(object? owner, float interval, Action? action) => Set(owner, interval, Timer.INFINITE, action);

    public static void ClearTimer(Action? action)
    {
        if (action is not null && Find(action) is { } entry) Remove(entry);
    }

    protected override void OnCreate()
    {
        if (m_instance.IsAlive())
        {
            Remove();
            return;
        }
        m_instance = this;
        Object.SurviveSceneLoads();
    }

    protected override void OnPause(bool paused) => m_bPaused = paused;

    protected override void OnUpdate()
    {
        if (m_bPaused || m_Timers.Count == 0) return;
        // A copy: the actions may set and clear timers.
        pass.AddRange(m_Timers);
        foreach (var entry in pass)
        {
            if (entry.IsCleared) continue;
            if (entry.OwnerLives) Advance(entry.Timer);
            if (!entry.IsCleared && (!entry.OwnerLives || entry.Timer.ShouldClear)) Remove(entry);
        }
        pass.Clear();
    }

    /// <summary>One action that fails must not keep the others from being called.</summary>
    private void Advance(Timer timer)
    {
        try
        {
            timer.Advance(Time.Delta);
        }
        catch (Exception error)
        {
            Log.Exception(error, Name);
        }
    }

    private static void Set(object? owner, float interval, uint loops, Action? action)
    {
        if (owner is null || !(interval > 0) || action is null) return;
        ClearTimer(action);
        m_Timers.Add(new Entry(owner, new Timer(interval, loops, action)));
    }

    private static Entry? Find(Action action)
    {
        foreach (var entry in m_Timers)
            if (entry.Timer.m_Delegate == action) return entry;
        return null;
    }

    private static void Remove(Entry entry)
    {
        entry.IsCleared = true;
        m_Timers.Remove(entry);
    }
}
