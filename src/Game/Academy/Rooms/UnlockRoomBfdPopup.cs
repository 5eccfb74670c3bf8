using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows what a newly opened room brings, and brings it.</summary>
public class UnlockRoomBfdPopup : ModalWithClosePopup
{
    private const float TimeBetweenPieces = 0.08f;

    public SceneObject? contentRewards;

    /// <summary>A cell for one piece, with a <see cref="DecorationItemDisplay"/> and a label.</summary>
    public Template? iconTemplate;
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
        foreach (var old in contentRewards!.Children.ToArray()) old.Remove();
        if (room.furnitureSetToUnlock.Count == 0) return;

        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Level_Up_Unlock");
        var shown = 0;
        foreach (var store in room.furnitureSetToUnlock)
        {
            var products = store.GetAllProducts();
            foreach (var product in products)
            {
                if (shown == maxItemsToShow) break;
                if (product.GetInventoryItem() is { } item && DecorationItemsDatabase.GetItemByInventoryID(item.id) is { } piece) ShowPiece(piece, product, shown++);
            }
            ZTGameManager.FurnitureDatabaseManager.AddNewsetsItems(products);
        }
        foreach (var gift in room.unloackeablesInv)
            if (gift.GetAmount() < gift.topAmount) gift.SetAmount(gift.GetAmount() + 1);
    }

    private void ShowPiece(DecorationItemData piece, ProductObject product, int index)
    {
        var cell = iconTemplate!.Instantiate(contentRewards);
        cell.GetInChildren<DecorationItemDisplay>()!.LoadItemIcon(piece);
        cell.GetInChildren<Label>()!.Text = Localization.Get(product.nameKey);
        var thing = cell.GetInChildren<DecorationItemDisplay>()!.Object;
        thing.Scale = default;
        thing.ScaleTo(1, 0.3f, Easing.OutBack).InRealTime().After(0.3f + index * TimeBetweenPieces);
    }

    public override void OnAcceptButton() => OnCloseButton();

    public override void OnCloseButton()
    {
        base.OnCloseButton();
        var closed = OnCloseBFD;
        OnCloseBFD = null;
        closed?.Invoke();
    }
}
