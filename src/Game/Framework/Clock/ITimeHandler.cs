namespace Encore.Game;

/// <summary>Receives the action of a scheduled task when its time is up.</summary>
public interface ITimeHandler
{
    void OnTimeUp(Action action);
}
