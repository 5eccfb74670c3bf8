using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>After the lessons, badges lead to what they left out: more idols, the list of idols, and concerts.</summary>
public class ZTTutorialAlertsController : Component
{
    public string postTutorialAlerts = SaveVariables.PostTutorialAlerts;

    private AlertsData? alertData;
    private Routine? waitingForStore, waitingForIdols, waitingForLineUp;

    public string UserAlertsData
    {
        get => SaveManager.GetPersistentVariable(postTutorialAlerts, "")!;
        set => SaveManager.SetPersistentVariable(postTutorialAlerts, value);
    }

    public AlertsData? AlertData => alertData;

    private static BottomLayoutController Dock => ZTGameManager.MainHud.BottomLayoutController;

    protected override void OnEnable() => PopupNavigationController.OnAnyPopupOpened += FollowPopup;

    protected override void OnDisable() => PopupNavigationController.OnAnyPopupOpened -= FollowPopup;

    /// <summary>Store and idols have more doors than their tiles.</summary>
    private void FollowPopup()
    {
        if (alertData is { gacha3Alert: false } && Zevra.PopUp?.Top is StorePopup) OpenStorePopup();
        if (alertData is { shopAlert: true, inventoryAlert: false } && Zevra.PopUp?.Top is PopupInventory) OpenInventoryPopup();
    }

    /// <summary>Runs at each load of an academy.</summary>
    public void Initialize()
    {
        if (!ZTTutorialController.Finished) return;
        Log.Info("Finished");
        GetAlertsData();
        CheckAlerts();
    }

    public void GetAlertsData()
    {
        if (UserAlertsData.Length > 0)
        {
            Log.Info(UserAlertsData);
            LoadProgress();
            return;
        }
        alertData = new AlertsData();
        SaveProgress();
    }

    /// <summary>Lights the badges that are due, and waits for the player to follow them.</summary>
    public void CheckAlerts()
    {
        if (alertData is null) GetAlertsData();
        var seen = alertData!;
        if (!seen.shopAlert)
        {
            Dock.Shop.EnableAlert(true);
            return;
        }
        if (!seen.inventoryAlert)
        {
            Log.Info("Inventory alert");
            Dock.Idols.EnableAlert(true);
        }
        if (!seen.concertAlert)
        {
            Dock.Concert.EnableAlert(true);
            // However often the badges are checked, a press is heard once.
            Dock.Concert.Button?.Clicked -= OpenConcertPopup;
            Dock.Concert.Button?.Clicked += OpenConcertPopup;
            ZTGameManager.ConcertManager.OnUseConcert += OnLaunchConcert;
            // Once is enough; it is saved with whatever comes next.
            seen.concertAlert = true;
        }
        if (!seen.gacha3Alert) Log.Info("Gacha3 alert");
    }

    public void OpenStorePopup()
    {
        waitingForStore?.Stop();
        waitingForStore = StartRoutine(WaitForStore());
    }

    /// <summary>An idol was drawn.</summary>
    public void OnBuyCompleted()
    {
        Dock.Shop.EnableAlert(false);
        if (Scenes.Find<GatchaStore>() is { } store) MarkPullButton(store);
        else Log.Info("There is no gatchastore");
        alertData!.AlertCompleted(alertData.shopAlert ? AlertsData.AlertType.Gacha3 : AlertsData.AlertType.Shop);
        SaveProgress();
        CheckAlerts();
    }

    public void OpenInventoryPopup()
    {
        waitingForIdols?.Stop();
        waitingForIdols = StartRoutine(WaitForIdols());
    }

    public void OpenConcertPopup()
    {
        Dock.Concert.Button?.Clicked -= OpenConcertPopup;
        waitingForLineUp?.Stop();
        waitingForLineUp = StartRoutine(WaitForLineUp());
    }

    public void OnLaunchConcert()
    {
        Log.Info("Launched");
        Dock.Concert.EnableAlert(false);
        alertData!.AlertCompleted(AlertsData.AlertType.Concert);
        SaveProgress();
    }

    public void SaveProgress() => UserAlertsData = PlainRecord.Write(alertData!);

    public void LoadProgress() => alertData = KeptRecord.Read<AlertsData>(postTutorialAlerts);

    private IEnumerator<Wait> WaitForStore()
    {
        yield return Wait.Until(static () => Scenes.Find<GatchaStore>() is not null);
        yield return Wait.NextFrame;
        if (Scenes.Find<GatchaStore>() is not { } store) yield break;
        MarkPullButton(store);
        store.onBuy -= OnBuyCompleted;
        store.onBuy += OnBuyCompleted;
        if (!alertData!.gacha3Alert) store.onGacha = ReturnToStore;
    }

    /// <summary>Nobody is sent to an audition that costs something while another is free.</summary>
    private static void MarkPullButton(GatchaStore store)
    {
        if (!store.ShowFreePull()) store.ButtonBuy?.Get<ZTButton>()?.EnableAlert(true);
    }

    /// <summary>The posters are new by then, and need their badge again.</summary>
    private static void ReturnToStore() => ZTGameManager.MainHud.CallModalPopupWithName("Store_popup");

    private IEnumerator<Wait> WaitForLineUp()
    {
        yield return Wait.Until(static () => Scenes.Find<Concert_Popup>() is not null);
        yield return Wait.NextFrame;
        Scenes.Find<Concert_Popup>()?.AcceptButton?.Clicked += OnLaunchConcert;
    }

    private IEnumerator<Wait> WaitForIdols()
    {
        yield return Wait.Until(static () => Scenes.Find<InventoryIdolsTab>() is not null);
        Dock.Idols.EnableAlert(false);
        alertData!.AlertCompleted(AlertsData.AlertType.Inventory);
        SaveProgress();
    }
}
