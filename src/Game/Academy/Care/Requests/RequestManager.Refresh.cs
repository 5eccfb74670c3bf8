using Encore.Engine;

namespace Encore.Game;

// When the requests are drawn anew.
public partial class RequestManager
{
    private static readonly TimeSpan OneSecond = TimeSpan.FromSeconds(1);

    private TimeSpan Period => TimeSpan.FromMinutes(minutesRefresh);

    private bool IsReloadDue => NTimeManager.CurrentTime >= NextRequestReload;

    /// <summary>
    /// New wishes would neither come between the player and an idol nor take somebody out of the player's hand. Nor would a wish be
    /// forgotten between the meal and the thanks.
    /// </summary>
    private bool IsQuiet => !IsRequestOpening && !CharacterDragingController.isDragging && !requestOpen
        && !Scenes.FindAll<RiroIdleRequest>().Any(static bubble => bubble.IsServed);

    /// <summary>Somebody speaks, or a screen is open.</summary>
    internal static bool IsCaring => Zevra.PopUp?.IsAnyPopupOpen() == true || SayDialog.ActiveSayDialog is { IsActiveAndEnabled: true };

    /// <summary>Runs at each scene load. What was saved counts only while its time has not run out.</summary>
    private IEnumerator<Wait> Init()
    {
        yield return Wait.EndOfFrame;
        if (!IsReloadDue)
        {
            StartCountdown();
            Load();
        }
        if (ZTTutorialController.Finished)
        {
            yield return Wait.Until(ZTGameManager.AreRoomsFurnished);
            yield return Wait.EndOfFrame;
            // The idols have gathered by then.
            yield return Wait.Seconds(0.51f);
        }
        else if (!ZTTutorialController.ConcertFinished)
        {
            currentRequest = [];
        }
        if (IsReloadDue) WaitToReload();
    }

    /// <summary>Draws all requests anew. Only a story waits until it was told, as long as the player is there to hear it.</summary>
    public void ReloadRequest()
    {
        Log.Info("REFRESH REQUESTS");
        BeginDraw();
        GenerateIdolsRequests();
        StartCountdown();
        if (DecorationManager.IsDecorating || IsRequestOpening || CharacterDragingController.isDragging
            || !ZTGameManager.ZTTutorialController.AllRequestFinished) return;
        Roster.ToggleIdols(false);
        Roster.ToggleIdols(true);
    }

    private void BeginDraw()
    {
        Roster.ResetStationTimes();
        foreach (var row in limitRequestsPerIdols)
        {
            if (row.Idols > Roster.MyIdols.Count) break;
            totalRequests = row.Request;
        }
        PostponeReload();
        leftRequests = totalRequests;
        var here = IdolsHere;
        currentRequest = currentRequest.FindAll(r => IsUntold(r) && here.Exists(idol => idol.id == r.CharacterID));
        isLoaded = true;
    }

    private void PostponeReload() => NextRequestReload = NTimeManager.CurrentTime + Period;

    private void StartCountdown() => Refresh(TimerRefreshRequest());

    private void WaitToReload() => Refresh(WaitingReloadRequest());

    /// <summary>There is one refresh to come, however often it is put off.</summary>
    private void Refresh(IEnumerator<Wait> steps)
    {
        refreshing?.Stop();
        refreshing = StartRoutine(steps);
    }

    /// <summary>Waits until the device's clock and the game's have both come so far. The game's can be behind: by a time server, or by developer tools.</summary>
    private IEnumerator<Wait> TimerRefreshRequest()
    {
        var deadline = NextRequestReload;
        do
        {
            yield return Wait.RealSeconds(1);
            SavedDate.Correct(ref deadline, Period);
        }
        while (deadline - Device.LocalNow >= OneSecond || TimeUtils.TimeUntil(deadline) >= OneSecond);
        while (!IsQuiet) yield return Wait.Seconds(1);
        ReloadRequest();
    }

    private IEnumerator<Wait> WaitingReloadRequest()
    {
        do yield return Wait.Seconds(0.1f);
        while (!IsQuiet || !ZTTutorialController.ConcertFinished);
        ReloadRequest();
    }
}
