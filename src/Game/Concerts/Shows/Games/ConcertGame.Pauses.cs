using Encore.Engine;

namespace Encore.Game;

// While the countdown stands.
public abstract partial class ConcertGame
{
    /// <summary>Long enough to see the seconds arrive.</summary>
    private const float AddingPause = 0.2f;

    /// <summary>An ability holds the countdown while the player taps on.</summary>
    protected bool pauseAbility;

    private int pauses;

    public bool IsPause { get; private set; }

    public void PauseTimer(bool pause, bool isAbility)
    {
        if (isAbility) pauseAbility = pause;
        else pauses = Math.Max(0, pauses + (pause ? 1 : -1));
        if (IsPause == (pauseAbility || pauses > 0)) return;
        IsPause = !IsPause;
        if (!IsOver && !IsTutorial) timer.PauseTimer(IsPause);
    }

    /// <summary>Ends the pause in which a new player reads what to do.</summary>
    protected virtual void StartClock()
    {
        IsFirstVisit = false;
        PauseTimer(false, isAbility: false);
    }

    public void PauseTimerAbility(int Seconds)
    {
        if (!IsOver) timer.PauseTimeBySeconds(Seconds);
    }

    public void EndAbilityTimer() => PauseTimer(false, isAbility: true);

    public virtual void AddTimeToConcert(float timeToAdd)
    {
        if (IsOver) return;
        if (!IsPause) StartRoutine(PauseForAdding());
        timer.AddSeconds(timeToAdd);
    }

    private IEnumerator<Wait> PauseForAdding()
    {
        PauseTimer(true, isAbility: false);
        yield return Wait.Seconds(AddingPause);
        PauseTimer(false, isAbility: false);
    }
}
