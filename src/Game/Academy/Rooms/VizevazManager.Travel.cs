using Encore.Engine;

namespace Encore.Game;

// The way from one academy to another.
public partial class VizevazManager
{
    /// <summary>The journey that is under way.</summary>
    public Routine? corutingLoading;

    /// <summary>Only the reveal of the new academy's first room calls it, when it closes.</summary>
    public Action? onComplateTransition;

    /// <summary>Raised when the player has arrived.</summary>
    public Action? OnLoadVizevaz;

    /// <summary>Covers the screen and shows another academy. Does nothing while the player is on the way already.</summary>
    /// <param name="academy">Where to go.</param>
    /// <param name="showUnlockBFD">Shows what the academy's first room brings.</param>
    /// <param name="OnComplatedTransition">See <see cref="onComplateTransition"/>.</param>
    public void ChangeVizevaz(VizevazData academy, bool showUnlockBFD, Action? OnComplatedTransition)
    {
        if (corutingLoading is not null) return;
        ZTGameManager.MainHud.DoTransition(false);
        Leave(academy, showUnlockBFD, OnComplatedTransition);
    }

    /// <summary>As <see cref="ChangeVizevaz"/>, behind a cover that is there already, and in place of a journey that got stuck.</summary>
    public void ForceChangeVizevaz(VizevazData academy, bool showUnlockBFD, Action? OnComplatedTransition)
    {
        corutingLoading?.Stop();
        Leave(academy, showUnlockBFD, OnComplatedTransition);
    }

    private void Leave(VizevazData academy, bool showUnlock, Action? completed)
    {
        ZTGameManager.MainHud.HideAllButtons();
        vizevazSave.currentVizevaz = academy.VizevazID;
        currentVizevaz = academy;
        onComplateTransition = completed;
        SaveProgress();
        corutingLoading = StartRoutine(WaitingToChangeVizevaz(academy, showUnlock));
    }

    private IEnumerator<Wait> WaitingToChangeVizevaz(VizevazData academy, bool ShowUnlock)
    {
        yield return Wait.Seconds(0.5f);
        Scenes.Find(ActivitiesLoader.RootName)?.Remove();
        yield return Wait.EndOfFrame;
        var left = NSceneManager.CurrentScene;
        LoadGrounds(academy.VizevazID);
        yield return Wait.Seconds(0.5f);
        // The old grounds stand until the story's own transition has ended.
        yield return Wait.Until(() => NSceneManager.CurrentScene != left);
        SetUpAcademy();
        yield return Wait.Seconds(1);

        ZTGameManager.UserIdolsManager.RaiseIdolsHomeChanged();
        yield return Wait.EndOfFrame;
        if (ZTTutorialController.Finished || ZTGameManager.DecorationManager.RoomsInHouse.Count > 0) yield return Wait.Until(ZTGameManager.AreRoomsFurnished);
        yield return Wait.EndOfFrame;
        ZTGameManager.MainHud.DoTransition(true);
        ZTGameManager.MainHud.ShowAllButtons(0.25f);

        if (ShowUnlock && academy.myRooms is [{ furnitureSetToUnlock.Count: > 0 } room, ..])
        {
            yield return Wait.Seconds(0.5f);
            ZTGameManager.MainHud.CallModalPopupWithName<UnlockRoomBfdPopup>("RoomUnlock_Popup")?.SetData(room, onComplateTransition);
        }
        corutingLoading = null;
        OnLoadVizevaz?.Invoke();
    }

    /// <summary>Ends what goes on in the academy and loads the story scene of one.</summary>
    internal static void LoadGrounds(int vizevazID)
    {
        ZTGameManager.RoomsManager.ResetDataLoaded();
        Scenes.Find<AdTappersManager>()?.ForceStop();
        ZTGameManager.ParticlesManager.DesactiveAll();
        ZTGameManager.Instance!.LoadSceneByID(vizevazID);
    }

    /// <summary>Has the managers fill the loaded grounds with rooms and people.</summary>
    internal static void SetUpAcademy()
    {
        var camera = ZTGameManager.CameraController;
        camera.Position = CameraController.OverRoom with { Z = camera.Position.Z };
        ZTGameManager.UserIdolsManager.userIdolsGameObjects.Clear();
        ZTGameManager.RoomsManager.ClearRooms();
        ZTGameManager.UserIdolsManager.SaveProgress();
        ZTGameManager.Instance!.InitializeMainManagers();
    }
}
