namespace Encore.Game.ZiraReduvazo;

/// <summary>Calls an action after each interval, some times or for ever.</summary>
public class Timer
{
    public const uint INFINITE = uint.MaxValue;
    private const float Endless = 4294967296f;

    public float m_Interval;

    /// <summary>Has the timer run for ever when it is registered in a list.</summary>
    public bool m_InfiniteLoops;
    public uint m_LoopsCount = 1;

    /// <summary>Stands in for an action in timers that are registered in a list.</summary>
    public Action? m_Event;
    public Action? m_Delegate;
    public bool m_bIsPaused;
    public uint m_CurrentLoopsCount;
    public float m_ElapsedTime;
    public float m_CurrentCycleElapsedTime;

    public Timer()
    {
    }

    public Timer(float interval, uint loopsCount, Action? action)
    {
        m_Interval = interval;
        m_LoopsCount = Math.Max(loopsCount, 1);
        m_Delegate = action;
    }

    private bool IsEndless => m_LoopsCount == INFINITE;

    public float Duration => IsEndless ? Endless : m_Interval * m_LoopsCount;
    public float RemainingTime => IsEndless && m_Interval > 0 ? Endless : Math.Max(m_Interval * m_LoopsCount - m_ElapsedTime, 0);
    public uint RemainingLoopsCount => m_LoopsCount - m_CurrentLoopsCount;
    public float CurrentCycleRemainingTime => Math.Max(m_Interval - m_CurrentCycleElapsedTime, 0);

    /// <summary>Not before the last call: after a long frame the missed ones are still to come.</summary>
    public bool ShouldClear => m_Delegate is null || !(IsEndless && m_Interval > 0) && RemainingLoopsCount == 0;

    /// <summary>Lets time pass. At most one call comes of it.</summary>
    internal void Advance(float seconds)
    {
        if (m_bIsPaused) return;
        if (m_Delegate is null || m_Interval < 0)
        {
            m_Interval = 0;
            return;
        }
        if (!IsEndless && m_CurrentLoopsCount >= m_LoopsCount)
        {
            m_ElapsedTime = m_Interval * m_LoopsCount;
            m_CurrentCycleElapsedTime = m_Interval;
            return;
        }
        m_ElapsedTime += seconds;
        // Not taken from the sum, which loses its fractions after hours.
        m_CurrentCycleElapsedTime += seconds;
        if (m_CurrentCycleElapsedTime <= m_Interval) return;
        m_CurrentCycleElapsedTime -= m_Interval;
        m_CurrentLoopsCount++;
        m_Delegate();
    }
}
