using Encore.Engine;

namespace Encore.Game;

/// <summary>The countdown over an idol at a station.</summary>
public class InteractionTimer : Component
{
    public enum CollectType
    {
        PerSecond = 0,
        PerActivity = 1,
    }

    public CollectType collectType = CollectType.PerActivity;

    public delegate void ChangeTimer(DateTime end);

    public delegate void FinishTimer();

    public delegate void FocusApp(bool reward);

    public FinishTimer? OnFinishTimer;
    public FocusApp? OnFocusTimer;

    public CollectType CollectionType => collectType;
    public DateTime CurrentDuration => default;
    public bool IsOnTimer => false;

    public void StartTimer(DateTime duration, DateTime startTime, StationType type, Action? onTick, ChangeTimer? timer) { }

    public void FinishedTimer() { }

    public void SpeedUp() { }

    public void SpeedUp(int seconds) { }

    public void OpenAdd() { }

    public void ClaimButtonPressed() { }

    public void OpenClaim() { }

    public void CloseClaimButton() { }

    public void DisableTimer() { }

    public void SetRiroActivityData(RiroFurnitureActivityController activity) { }
}
