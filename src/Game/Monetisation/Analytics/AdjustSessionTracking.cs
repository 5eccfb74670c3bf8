using Encore.Engine;

namespace Encore.Game;

/// <summary>Counts the runs of a save, and reports the very first.</summary>
public class AdjustSessionTracking : Component
{
    private static bool initialized;

    public string totalSessionsVar = SaveVariables.NextSessionNumber;

    /// <summary>The number of the session that is counted next.</summary>
    public int TotalSessions
    {
        get => SaveManager.GetPersistentVariable(totalSessionsVar, 1);
        set => SaveManager.SetPersistentVariable(totalSessionsVar, value);
    }

    protected override void OnStart() => StartRoutine(Count());

    private IEnumerator<Wait> Count()
    {
        yield return Wait.NextFrame;
        if (initialized) yield break;
        initialized = true;
        Log.Info("Session: " + Numbers.Plain(TotalSessions));
        if (TotalSessions == 1) ZTAnalytics.Send("0_GameOpen", new() { ["Version"] = AppInfo.Version });
        TotalSessions++;
    }
}
