using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// The way to the rhythm game and back. The HUD outlives both scene loads, so its routines lead through them.
public partial class MainHudController
{
    public void GoToMinigame()
    {
        ZTAnalytics.Send("MinigameButton");
        PopupNavigationController.AllowBackButton = false;
        ZTGameManager.CameraController.Locked = true;
        DoTransition(false);
        HideAllButtons();
        BottomLayoutController.HideExtraOptions();
        container?.Active = false;
        StartRoutine(LeaveAcademy());
    }

    private static IEnumerator<Wait> LeaveAcademy()
    {
        yield return Wait.Seconds(0.5f);
        Scenes.Find(ActivitiesLoader.RootName)?.Remove();
        yield return Wait.EndOfFrame;
        Scenes.Find<AdTappersManager>()?.ForceStop();
        NarrativeAssets.CleanSceneNarrativeAssets();
        ZTGameManager.ProgressPassManager.taskAlert?.HideAlert();
        yield return Wait.Seconds(1);
        Scenes.Load(MinigameScene.Name);
        yield return Wait.Seconds(1);
        ZTGameManager.MainHud.DoTransition(true);
    }

    public void ReturnToVizevaz()
    {
        DoTransition(false);
        HideAllButtons();
        StartRoutine(ReturnToAcademy());
    }

    private IEnumerator<Wait> ReturnToAcademy()
    {
        yield return Wait.Seconds(1);
        yield return Wait.NextFrame;
        Log.Info("current popups " + Zevra.PopUp?.NavigationStackCount);
        var loading = Scenes.Load(AcademyScene.Name);
        loading.AllowActivation = false;
        Log.Info("Pro :" + loading.Progress.ToString(SaveCulture.Instance));
        while (!loading.IsDone)
        {
            if (loading.Progress >= 0.9f) loading.AllowActivation = true;
            yield return Wait.NextFrame;
        }
        Scenes.Find(ActivitiesLoader.RootName)?.Remove();
        yield return Wait.EndOfFrame;
        RestartAcademy();
        yield return Wait.EndOfFrame;
        if (ZTGameManager.DecorationManager.RoomsInHouse.Count > 0)
        {
            yield return Wait.Until(ZTGameManager.AreRoomsFurnished);
            yield return Wait.EndOfFrame;
        }
        container?.Active = true;
        ShowAcademy();
        ZTGameManager.CameraController.Locked = false;
        PopupNavigationController.AllowBackButton = true;
    }

    /// <summary>Uncovers the academy after a trip to another scene.</summary>
    internal void ShowAcademy()
    {
        DoTransition(true);
        ShowAllButtons();
        // The popups went without their event, which is what gives the buttons back otherwise.
        EnableInteraction();
        ZTGameManager.ProgressPassManager.taskAlert?.ShowAlert();
    }

    private static void RestartAcademy()
    {
        ZTGameManager.Instance!.PlayMusic();
        VizevazManager.LoadGrounds(ZTGameManager.VizevazManager.CurrentVizevazID);
        ZTGameManager.ZTTutorialController.UpdateCamera();
        VizevazManager.SetUpAcademy();
        ZTGameManager.UserIdolsManager.RaiseIdolsHomeChanged();
        if (Zevra.PopUp is not { } popups) return;
        popups.CloseAllWithoutTriggeringAllClosedEvent();
        popups.PopPresentedNavigationItem();
        popups.Init();
    }
}
