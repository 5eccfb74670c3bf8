/*
 * Registers timers in the list that OnUpdate walks, and answers questions about them. An action is
 * the key: each question takes the first entry whose delegate equals it, so the answers hold only
 * until the timer is cleared.
 */
namespace Encore.Game.ZiraReduvazo;

// Timers that end, and questions about them.
public partial class TimersManager
{
    public static void SetTimer(object? owner, float interval, Action? action) => SetTimer(owner, interval, 1, action);

    /// <summary>
    /// Zero loops become one, and Timer.INFINITE runs without end.
    /// </summary>
    public static void SetTimer(object? owner, float interval, uint loopsCount, Action? action) =>
        Set(owner, interval, Math.Max(loopsCount, 1), action);

    public static void SetTimer(object? owner, Timer timer)
    {
        // The caller's own object is registered, so counts and elapsed time it already has go on
        // from there.
        if (owner is null || timer is not { m_Delegate: not null, m_Interval: > 0, m_LoopsCount: > 0 }) return;
        ClearTimer(timer.m_Delegate);
        m_Timers.Add(new Entry(owner, timer));
    }

    /// <summary>Registers all that have an interval and something to count, whatever runs already.</summary>
    public static void AddTimers(object? owner, List<Timer> timers)
    {
        if (owner is null) return;
        foreach (var timer in timers)
        {
            // The pattern skips null entries too.
            if (timer is not { m_Interval: > 0, m_LoopsCount: > 0 }) continue;
            if (timer.m_InfiniteLoops) timer.m_LoopsCount = Timer.INFINITE;
            // Without either action the entry goes at the next unpaused update, as ShouldClear
            // holds for a null delegate.
            if (timer.m_Event is { } raised) timer.m_Delegate = raised;
            // Nothing is cleared first, so an action can be listed twice; lookups then see the
            // earlier entry.
            m_Timers.Add(new Entry(owner, timer));
        }
    }

    public static Timer? GetTimerByName(Action action) => Find(action)?.Timer;

    public static float Interval(Action action) => GetTimerByName(action)?.m_Interval ?? 0;

    public static float Duration(Action action) => GetTimerByName(action)?.Duration ?? 0;

    public static uint LoopsCount(Action action) => GetTimerByName(action)?.m_LoopsCount ?? 0;

    public static uint CurrentLoopsCount(Action action) => GetTimerByName(action)?.m_CurrentLoopsCount ?? 0;

    public static uint RemainingLoopsCount(Action action) => GetTimerByName(action)?.RemainingLoopsCount ?? 0;

    /// <summary>
    /// Here -1 means no timer, since 0 is a real answer once the time is used up.
    /// </summary>
    public static float RemainingTime(Action action) => GetTimerByName(action)?.RemainingTime ?? -1;

    public static float ElapsedTime(Action action) => GetTimerByName(action)?.m_ElapsedTime ?? -1;

    public static float CurrentCycleElapsedTime(Action action) => GetTimerByName(action)?.m_CurrentCycleElapsedTime ?? -1;

    public static float CurrentCycleRemainingTime(Action action) => GetTimerByName(action)?.CurrentCycleRemainingTime ?? -1;

    public static bool IsTimerActive(Action action) => GetTimerByName(action) is not null;

    public static bool IsTimerPaused(Action action) => GetTimerByName(action)?.m_bIsPaused ?? false;

    public static void SetPaused(Action action, bool pause)
    {
        // A paused timer keeps its elapsed time and goes on from there.
        GetTimerByName(action)?.m_bIsPaused = pause;
    }
}
