using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// The stage ends with its time, or is torn down for another venue. Nothing starts after either.
public partial class ConcertManager
{
    private bool isFinish, hasEnded, isGenerationNewStage;

    public bool IsOver => hasEnded || isGenerationNewStage;

    /// <summary>The player is on the way to another venue.</summary>
    public bool IsTornDown => isGenerationNewStage;

    /// <summary>Until the concert ends. On a stage that waits for its first idol there is none.</summary>
    public TimeSpan? TimeLeft => StageController.ConcertData.ConcertSave is { availableClaim: true } concert ? concert.ConcertDate - NTimeManager.CurrentTime : null;

    /// <summary>The concert lasts at least that many seconds more.</summary>
    public bool HasTimeFor(double seconds) => !isFinish && !IsOver && (!hasOpened || TimeLeft >= TimeSpan.FromSeconds(seconds));

    /// <summary>Ends the stage, once a running bonus time is over.</summary>
    public void StageComplate()
    {
        if (isFinish || isGenerationNewStage || !ZiraReduvazo.ZTTutorialController.GachaFinished) return;
        isFinish = true;
        if (ZTGameManager.BonusTimeLoveUI.isDoingEffect) ZTGameManager.BonusTimeLoveUI.onEndBonus += RecheckStageComplate;
        else EndStage();
    }

    public void RecheckStageComplate()
    {
        if (!isFinish) return;
        ZTGameManager.BonusTimeLoveUI.onEndBonus -= RecheckStageComplate;
        EndStage();
    }

    public void EndStage()
    {
        if (IsOver) return;
        hasEnded = true;
        StartRoutine(ShowEnd());
        StopPlaying();
        Stores.StopStores();
        foreach (var place in StageController.Fans) place.EndRequest();
        foreach (var place in StageController.RiroSlots) place.EndConcert();
        foreach (var place in StageController.FansAds) place.TakeOutFan();
        // Its cards have no place to go to any more.
        (Zevra.PopUp!.Top as RiroSelectorPopup)?.CloseSelector();
        PlayMusic(basicSound);
    }

    /// <summary>Covers the hall and takes the venue away. Its concert runs on.</summary>
    /// <param name="then">Runs when the hall is empty.</param>
    public void DoTransitionStage(Action? then = null)
    {
        if (isGenerationNewStage) return;
        isGenerationNewStage = true;
        StageController.ConcertData.ConcertSave.LastConcertDate = NTimeManager.CurrentTime;
        StageController.ConcertData.SaveConcertProgression();
        StartRoutine(TearDown(then));
    }

    private void StopPlaying()
    {
        ConcertEnabled = false;
        TapperManager.Instace?.TakeMoney();
        TapperManager.Instace?.ClearSpawners();
        StopGeneratingRequest();
        StopCrowd();
        ZTGameManager.SessionManager.StopSession();
        ZTGameManager.AdsController.DisableAds();
    }

    private IEnumerator<Wait> ShowEnd()
    {
        // The end covers neither what a video has just paid nor a note that is still being read, and leads home only after the tour's finale.
        yield return Wait.While(static () => !Zevra.IsSceneInView || Hud.Transition.IsTransitioning || Hud.InfoNoteController.isEnabled || Tour.OwesFinale);
        if (isGenerationNewStage) yield break;
        Hud.CallModalPopupWithName<ComplateStage_Popup>(ComplateStage_Popup.PopupName)?.SetData();
        // Nothing more happens here for whoever stays.
        while (ZiraReduvazo.ZTTutorialController.Finished)
        {
            yield return Wait.Seconds(ReminderSeconds);
            if (!IsPopupOpen && !isShowingExitRipple && !ZTGameManager.TransitionController.IsLeaving) StartRoutine(RemindOfWayHome());
        }
    }

    private IEnumerator<Wait> TearDown(Action? then)
    {
        StopPlaying();
        ClearMultipliers();
        ZTGameManager.BonusTimeLoveUI.StopConcertBonus();
        DisableHandTutorial();
        Hud.DoTransition(false);
        FadeMusicOut();
        ZTGameManager.SessionManager.ChangeInfoShow(false);

        yield return Wait.Seconds(1);
        StageController.Object.Remove();
        foreach (var fan in fanControllers) fan.Object.Active = false;
        ZTGameManager.IdolsManager.ClearInConcert();
        Zevra.AudioManager?.StopMusic();

        yield return Wait.Seconds(0.25f);
        useLoveCurve = useCoinsCurve = true;
        ClearMultipliers();
        then?.Invoke();
    }
}
