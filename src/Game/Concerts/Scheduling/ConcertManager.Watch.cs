using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// What the button in the dock shows, and what a press does.
public partial class ConcertManager
{
    private const float CheckPause = 0.5f;

    private Animator? concertButton;

    private static ZTButton? HudButton => ZTGameManager.Instance?.mainHudController.OrNone()?.bottomLayoutController?.concert;

    private IEnumerable<ConcertData> ReadyConcerts => concertDatas.Where(static venue => venue.ConcertSave.IsReady);

    private IEnumerator<Wait> Begin()
    {
        yield return Wait.NextFrame;
        if (ZTTutorialController.Finished && ReadyConcerts.Any()) AnnounceReward();
        StartRoutine(CheckConcerts());
    }

    private void AnnounceReward()
    {
        Alert(HudButton);
        Hud.PopUpInfo.Tell("Info_RewardAvailable");
    }

    private IEnumerator<Wait> CheckConcerts()
    {
        while (true)
        {
            Check();
            (HudButton as ConcertAdButon)?.ShowOffers();
            yield return Wait.Seconds(CheckPause);
        }
    }

    private void Check()
    {
        foreach (var venue in concertDatas)
            if (venue.CorrectDates()) SaveConcertDatas();
        if (Zevra.PopUp?.IsAnyPopupOpen() == true && Scenes.Find<Concert_Popup2>() is null)
        {
            Show(ConcertState.None);
            return;
        }
        foreach (var venue in concertDatas)
        {
            if (!venue.ConcertSave.IsReady) continue;
            Show(ConcertState.ReadyToClaim);
            Alert(HudButton);
            ZTGameManager.ProgressPassManager.taskAlert?.AddConcertCompleted(venue);
            return;
        }
        foreach (var venue in concertDatas)
        {
            if (venue.concerType != ConcertData.ConcerType.Event || !venue.AutoConcertInProgress()) continue;
            Show(ConcertState.Running);
            return;
        }
        Show(ConcertState.None);
    }

    private void Show(ConcertState state)
    {
        concertsState = state;
        concertButton = concertButton.OrNone() ?? HudButton?.Get<Animator>();
        var name = state switch
        {
            ConcertState.ReadyToClaim => "ReadyToClaim",
            ConcertState.Running => "OnConcert",
            _ => "Idle",
        };
        if (concertButton is { IsActiveAndEnabled: true } button && !button.Current.Is(name)) button.Play(name);
    }

    /// <summary>Lights a button's badge until its next press. One that is lit waits for that press already.</summary>
    private static void Alert(ZTButton? button)
    {
        if (button is { alert.Active: false }) button.AlertUntilPressed();
    }

    /// <summary>The button in the dock: takes what is ready, else shows the list.</summary>
    public void OnConcertButton()
    {
        if (!claimConcertsShortcut || concertsState != ConcertState.ReadyToClaim)
        {
            Hud.OpenConcert();
            return;
        }
        var ready = ReadyConcerts.ToList();
        foreach (var venue in ready) ZTGameManager.ProgressPassManager.taskAlert?.RemoveConcertCompleted(venue);
        ConcertFinish(ready);
        Show(ConcertState.None);
    }

    /// <summary>Opens the list for somebody who wishes for a concert.</summary>
    /// <param name="onEnterConcert">Runs when the list is left for a stage.</param>
    /// <param name="onExit">Runs when the list is closed.</param>
    public void OpenShow(Action? onEnterConcert, Action? onExit)
    {
        Hud.OpenConcert();
        if (Zevra.PopUp?.Top is not Concert_Popup2 list)
        {
            onExit?.Invoke();
            return;
        }
        list.SetOnAccept(() => Leave(list, onEnterConcert));
        list.SetonClose(() => Leave(list, onExit));
        // Neither the back key nor the trip to a stage presses a button of the list.
        list.Closed = () => (isOnConcert ? onEnterConcert : onExit)?.Invoke();
    }

    private static void Leave(Concert_Popup2 list, Action? then)
    {
        if (list.animating) return;
        list.Closed = null;
        Zevra.PopUp!.PopNavigationItem();
        then?.Invoke();
    }
}
