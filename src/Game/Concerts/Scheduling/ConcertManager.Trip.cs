using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// The way to the stage and back. The manager outlives both scene loads.
public partial class ConcertManager
{
    private const float TransitionSeconds = 2;

    public string concertScene = DadaZererazo.LoaderScene.Name;

    private bool returnToShow;

    /// <summary>Takes the player to the stage of <see cref="CurrentConcert"/>; the caller covers the screen.</summary>
    public void LoadConcertScene() => StartRoutine(loadingShow());

    /// <summary>The player has left the stage.</summary>
    public void ReturnToVizevaz() => isOnConcert = false;

    /// <summary>Covers the academy and leaves for the stage.</summary>
    /// <param name="coverAfter">Seconds for which something else is still to be seen; the trip takes no longer for it.</param>
    internal void Travel(float coverAfter = 0)
    {
        isOnConcert = true;
        ZTGameManager.Instance!.adTappersManager?.ForceStop();
        // Nothing opens by itself from now on.
        Hud.Transition.isTransitioning = true;
        if (coverAfter > 0) Delay(static () => Hud.DoTransition(false), coverAfter);
        else Hud.DoTransition(false);
        Hud.HideAllButtons();
        ZTGameManager.ProgressPassManager.taskAlert?.HideAlert();
        Zevra.AudioManager?.StopMusic();
        LoadConcertScene();
    }

    private IEnumerator<Wait> loadingShow()
    {
        concertScene = currentConcert?.scene ?? concertScene;
        NarrativeAssets.CleanSceneNarrativeAssets();
        yield return Wait.Seconds(TransitionSeconds);
        Scenes.Load(concertScene);
        returnToShow = true;
    }

    private void OnSceneLoaded(Scene scene)
    {
        Zevra.ParticleController?.currencyPool.Clear();
        ZTGameManager.Instance?.particlesManager?.DesactiveAll();
        // The place that was left is garbage now, and the player waits behind a cover anyway.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
        if (ZTGameManager.Instance?.concertManager != this) return;
        Log.Info($"level load {scene.Index}");
        if (scene.Name == concertScene) Hud.DoTransition(true);
        else if (scene.Name == AcademyScene.Name && returnToShow) ComeBack();
    }

    /// <summary>Builds the academy anew around those of its managers that came along.</summary>
    private void ComeBack()
    {
        ZTGameManager.MainCanvas.Object.Active = true;
        ZTGameManager.ZTTutorialController.UpdateCamera();
        Roster.UserIdolsGameObjects.Clear();
        ZTGameManager.RoomsManager.ClearRooms();
        ZTGameManager.Instance!.InitializeManagers();
        returnToShow = false;
        IsAConcertSongPlaying = false;
        canShow = false;
        ReadAgain();
        StartRoutine(Uncover());
        if (lessonHearts > 0) StartRoutine(PayLessonHearts());
        if (ZTTutorialController.Finished)
        {
            StartRoutine(WaitEndInit());
            return;
        }
        ZTGameManager.QuestManager.OverrideQuestProgress(Quest.PerformConcerts, 0);
        ZTGameManager.QuestManager.OverrideQuestProgress(Quest.PerformAConcert, 0);
    }

    private static IEnumerator<Wait> Uncover()
    {
        yield return Wait.Until(ZTGameManager.AreRoomsFurnished);
        yield return Wait.EndOfFrame;
        Hud.ShowAcademy();
    }

    /// <summary>Takes the reward of the concert that the player comes from, or says how things stand.</summary>
    private IEnumerator<Wait> WaitEndInit()
    {
        yield return Wait.Until(ZTGameManager.AreRoomsFurnished);
        yield return Wait.While(static () => Hud.Transition.IsTransitioning);
        if (currentConcert is { ConcertSave.IsReady: true } visited)
        {
            ConcertFinish(visited);
            currentConcert = null;
        }
        else if (ReadyConcerts.Any()) AnnounceReward();
        else if (concertDatas.Exists(static venue => venue.ConcertSave.availableClaim)) Hud.PopUpInfo.Tell("Info_GoAutoConcert");
    }
}
