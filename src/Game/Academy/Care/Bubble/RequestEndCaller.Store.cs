using Encore.Engine;

namespace Encore.Game;

// Feeding, and buying what is missing for it.
public partial class RequestEndCaller
{
    /// <summary>Feeds the idol, or sells food first if the player has none.</summary>
    public void OpenStore()
    {
        if (ZTGameManager.ConsumablesDatabaseManager.HasFood)
        {
            Log.Info("Player has consumables");
            OpenQuickDisplayConsumables();
            return;
        }
        if (OpenShop() is not { } store) return;
        store.SwitchToFood();
        TabOf<StoreConsumables>(store)?.onBuy = () => LeaveFor(store, OpenQuickDisplayConsumables);
        store.onClose += CloseRequest;
    }

    public void OpenQuickDisplayConsumables()
    {
        if (request.OrNone() is not { } bubble) return;
        if (ZTGameManager.MainHud.CallModalPopupWithName<PopUpQuickDisplayItems>("PopUp_QuickDisplayItems") is not { } foods)
        {
            CloseRequest();
            return;
        }
        foods.onClose += CloseRequest;
        foods.Init(bubble, null);
        Log.Info("Open request feed");
    }

    public void OpenFurnitureStore()
    {
        if (OpenShop() is not { } store) return;
        store.SwitchToFurniture();
        store.onClose += CloseRequest;
        TabOf<StoreFurniture>(store)?.onBuyId = id => LeaveFor(store, () => request.OrNone()?.GiveRequestFurniture(id));
    }

    /// <summary>The first purchase of all costs nothing.</summary>
    public void OpenStoreTutorial()
    {
        ZTAnalytics.Send("T_FoodRequestDialoguesEnd");
        if (OpenShop() is not { } store) return;
        store.SwitchToFood();
        if (TabOf<StoreConsumables>(store) is not { } foods) return;
        foods.contentItems?.GetInChildren<StoreConsumablesItem>()?.SetFree();
        StartRoutine(WaitToSetFirstItem(foods));
        foods.onBuy = () =>
        {
            ZTAnalytics.Send("T_PurchasedFood");
            LeaveFor(store, OpenQuickDisplayConsumables);
        };
    }

    private IEnumerator<Wait> WaitToSetFirstItem(StoreConsumables foods)
    {
        yield return Wait.Seconds(0.1f);
        Log.Info("Should set item");
        if (firstProduct is not null) foods.SetFirstItem(firstProduct);
    }

    /// <summary>The store, or none while there is none; then the talk is over.</summary>
    private StorePopup? OpenShop()
    {
        var store = ZTGameManager.MainHud.CallModalPopupWithName<StorePopup>("Store_popup");
        if (store is null) CloseRequest();
        else StrayTaps.KeepOff(store);
        return store;
    }

    /// <summary>The purchase leads on, so leaving the store ends nothing.</summary>
    internal static void LeaveFor(StorePopup store, Action next)
    {
        store.onClose = null;
        store.ClosePopUp();
        next();
    }

    internal static T? TabOf<T>(StorePopup store) where T : StoreTab => store.Object.GetInChildren<T>(includeInactive: true);
}
