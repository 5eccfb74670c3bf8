using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

// The repair runs on the machine's own clock, also while the game is closed.
public partial class UnlockRoomController
{
    private const float TimerStep = 0.5f;

    private Routine? countdown;

    public void OnClickRepair()
    {
        popupUnlockRoomPurchase = ZTGameManager.MainHud.CallModalPopupWithName<PopupUnlockRoomPurchase>("RepairRoom_popup");
        if (popupUnlockRoomPurchase is not { } popup) return;
        popup.unlockRoomController = this;
        popup.OnDisablePopup = () => popupUnlockRoomPurchase = null;
        popup.SetCost(Cost);
        popup.SetDecoItem(room is { representativeDecoItem: { } piece, furnitureSetToUnlock.Count: > 0 }
            ? DecorationItemsDatabase.GetItemByInventoryID(piece.id)
            : null);
        popup.SetName(room.keyName);
    }

    /// <summary>Pays the repair and starts it. A player who cannot pay is led to the store.</summary>
    public bool Purchase()
    {
        // A second press must not pay again.
        if (roomData is not { IsUnlocked: false }) return false;
        Trace("ROOMS STORE " + store.Name);
        var bought = product is not null && store.buyProduct(product, 1);
        if (bought) StartUnlock();
        Zevra.PopUp?.PopNavigationItemWithOutWaitingForAnimation();
        if (!bought) Delay(OpenStore, 0.1f);
        Trace("Should close");
        return bought;
    }

    public void StartUnlock()
    {
        if (roomData!.IsUnlocked) return;
        UnlockRoom();
        var tiers = ZTGameManager.BalanceManager.RoomsTier.Data;
        var owned = ZTGameManager.FurnitureDatabaseManager.RoomsData.items.Count(static r => r.GetAmount() > 0);
        var tier = Math.Clamp(owned - 1, 0, tiers.Length - 1);
        Trace($"Tier room {tier}");
        var seconds = tiers[ZTTutorialController.DecorateFinished ? tier : 0].Time + 1;
        Trace($"Tier room {tier}");
        Trace($"Time {seconds}");
        SetTimer(Device.LocalNow, seconds);
        StartRepair();
    }

    /// <summary>Marks the repair as paid.</summary>
    public void UnlockRoom()
    {
        roomData!.SetUnlocked();
        Rooms.SaveProgress();
    }

    public void SetTimer(DateTime start, int seconds)
    {
        roomData!.SetDateToUnlock(start, start.AddSeconds(seconds));
        Rooms.SaveProgress();
    }

    /// <summary>Shows the repair as far as it has come.</summary>
    public void StartRepair()
    {
        if (roomData!.IsRepaired) return;
        if (roomData.DateToUnlock > Device.LocalNow)
        {
            Trace("Corutina de desbloqueo");
            SetActiveObjects(false, false, true, false);
            countdown?.Stop();
            countdown = StartRoutine(RunTimerToUnlock());
        }
        else
        {
            Trace("Date to unlock " + roomData.DateToUnlock.ToString(CultureInfo.CurrentCulture));
            Trace("Desbloqueo directo");
            RepairRoom();
        }
    }

    private IEnumerator<Wait> RunTimerToUnlock()
    {
        timerText.Object.Active = true;
        TimeSpan remaining;
        do
        {
            remaining = roomData!.DateToUnlock - Device.LocalNow;
            var total = roomData.DateToUnlock - roomData.StartDateUnlock;
            fillTimer.FillAmount = total > TimeSpan.Zero ? Math.Clamp(1 - (float)(remaining / total), 0, 1) : 1;
            timerText.Text = Countdown.Of(remaining);
            // During the lessons there are no videos.
            ad.Active = ZTTutorialController.Finished && VideoOffers.CanEnd(remaining);
            yield return Wait.RealSeconds(TimerStep);
        }
        while (remaining > TimeSpan.Zero);
        RepairRoom();
    }

    /// <summary>The repair has ended; the player may open the room.</summary>
    public void RepairRoom()
    {
        // Each rise in fame looks at all rooms again. Somebody without a home may be on the way to this one.
        if (!done.Active) Rooms.ShowRoom(isFull: false);
        SetActiveObjects(false, false, false, true);
        roomData!.SetRepaired();
        Rooms.SaveProgress();
    }

    public void OnClickWatchAd()
    {
        if (!VideoOffers.IsReady) return;
        // Repairs keep to the machine's clock.
        var end = NTimeManager.CurrentTime + (roomData!.DateToUnlock - Device.LocalNow);
        VideoOffers.End(end, "AD_QuickRoomRepair", (_, completed) =>
        {
            if (!completed || !this.IsAlive()) return;
            SetTimer(DateTime.MinValue, 0);
            timerText.Object.Active = false;
        });
    }

    /// <summary>Opens the room.</summary>
    public void OnClickDone()
    {
        if (!this.IsAlive() || roomData is not { IsCompleted: false }) return;
        Trace(Scenes.Current.Name);
        SceneObject? opened = null;
        if (room.furnitureSetToUnlock.Count > 0)
            ZTGameManager.MainHud.CallModalPopupWithName<UnlockRoomBfdPopup>("RoomUnlock_Popup")?.SetData(room, () => Present(opened));
        opened = InstantiateRoom(roomIdReference);
        roomData.SetCompleted();
        Rooms.SaveProgress();
        Trace($"Room completed {room.id} {room.GetAmount()}");
        Trace($"<color=lime>rooms {Rooms.UserRooms.UnlockedRooms}</color>");
        ZTGameManager.QuestManager.UpdateQuestProgress(Quest.RoomsUnlocked, 1);
        ZTAnalytics.Send("Room_Unlocked", new() { ["Room"] = room.dataName });
        Rooms.UnlockRoom();
        Trace("Destroyed");
        Object.Remove();
    }

    /// <summary>The player comes to see the new room, also if somebody who waited for it has moved in elsewhere and taken the view along.</summary>
    private static void Present(SceneObject? opened)
    {
        if (!ZTTutorialController.Finished) return;
        if (opened.OrNone() is { } room) ZTGameManager.CameraController.Center(room.WorldPosition + CameraController.OverRoom);
        TrashHint.ExplainNewRoom();
    }

    public void OpenStore() => StorePopup.LeadToPacks(CurrencyController.CurrencyType.Coins);

    /// <summary>As <see cref="OpenStore"/>, once the repair popup has gone.</summary>
    public void CallStore() => StartRoutine(OpenStoreAfterPopup());

    private IEnumerator<Wait> OpenStoreAfterPopup()
    {
        Trace("abre");
        yield return Wait.Until(() => popupUnlockRoomPurchase is null);
        Trace("abre");
        OpenStore();
    }
}
