using Encore.Engine;

namespace Encore.Game;

/// <summary>The countdown of the concert games.</summary>
public class TimerUiManager : Component
{
    public void SetTimer(float seconds, Action? onEnd) { }

    public void PauseTimer(bool pause) { }

    public void PauseTimeBySeconds(int seconds) { }

    public void StopTimer() { }

    public void AddSeconds(float seconds) { }

    public void DirectlyTime(float seconds) { }
}
