using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows what a newly opened room brings, and brings it.</summary>
public class UnlockRoomBfdPopup : ModalWithClosePopup
{
    private const float TimeBetweenPieces = 0.08f;

    public required SceneObject contentRewards;
    public RoomInventoryData? room;
    public Action? OnCloseBFD;
    public int maxItemsToShow = 4;

    public Button? CloseButton => _closeButton;
    public Button? BackGroundButton => _acceptButton;

    public void SetData(RoomInventoryData room, Action? onClose)
    {
        this.room = room;
        OnCloseBFD = onClose;
        title!.Text = Localization.Get("NewRoom");
        Log.Info($"{room.furnitureSetToUnlock.Count} furniture stores");
        contentRewards.Children.RemoveAll();
        if (room.furnitureSetToUnlock.Count == 0) return;

        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Level_Up_Unlock");
        var shown = 0;
        foreach (var store in room.furnitureSetToUnlock)
        {
            var products = store.GetAllProducts();
            foreach (var product in products)
            {
                if (shown == maxItemsToShow) break;
                if (product.GetInventoryItem() is { } item && DecorationItemsDatabase.GetItemByInventoryID(item.id) is not null) ShowPiece(item, shown++);
            }
            ZTGameManager.FurnitureDatabaseManager.AddNewsetsItems(products);
        }
        foreach (var gift in room.unloackeablesInv)
        {
            if (gift.GetAmount() >= gift.topAmount) continue;
            gift.ChangeAmount(1);
            if (gift is GachaInventoryData { gachaData: { } banner }) ZTGameManager.GachalDatabaseManager.FindGachaPack(banner);
        }
    }

    private void ShowPiece(InventoryItemData item, int index)
    {
        contentRewards.Children.Add(ItemCard.Declare(index).Part(out ItemCard card));
        card.Show(item);
        card.Thing.Scale = default;
        card.Thing.ScaleTo(1, 0.3f, Easing.OutBack).InRealTime().After(0.3f + index * TimeBetweenPieces);
    }

    public override void OnAcceptButton() => OnCloseButton();

    /// <summary>Whatever closes it: a button, a tap beside the card or the back key.</summary>
    public override void Close()
    {
        base.Close();
        var closed = OnCloseBFD;
        OnCloseBFD = null;
        closed?.Invoke();
    }
}
