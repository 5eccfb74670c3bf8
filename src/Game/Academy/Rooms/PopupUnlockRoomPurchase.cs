using Encore.Engine;

namespace Encore.Game;

/// <summary>Offers the repair of a room.</summary>
public class PopupUnlockRoomPurchase : ModalWithClosePopup
{
    public bool isDebugEnabled;
    public required Label costText, roomName;
    public required SceneObject costIcon;

    /// <summary>What the room brings; its plate goes with it.</summary>
    public required DecorationItemDisplay decoDisplay;
    public required SceneObject decoPlate;
    public required Label decoName;
    public UnlockRoomController? unlockRoomController;

    /// <summary>Runs whenever the popup goes.</summary>
    public Action? OnDisablePopup;

    public UnlockRoomController? UnlockRoomController => unlockRoomController;
    public Button? AcceptButton => _acceptButton;
    public Button? CloseButton => _closeButton;

    public void SetCost(int cost)
    {
        costText.Text = Prices.Text(cost);
        costIcon.Active = cost > 0;
    }

    /// <summary>Pins the first new piece to the picture.</summary>
    public void SetDecoItem(DecorationItemData? item)
    {
        decoPlate.Active = item is not null;
        decoDisplay.LoadItemIcon(item);
        if (item?.InventoryItemData is DecorationInventoryData { Name: var name }) decoName.Text = Localization.Get(name);
    }

    /// <summary>Rooms have names, but the title is about the news.</summary>
    public void SetName(string name) => roomName.Text = Localization.Get("NewRoom");

    public void OnClickPurchase() => unlockRoomController.OrNone()?.Purchase();

    /// <summary>Buying closes the popup by itself.</summary>
    public override void OnAcceptButton() => OnClickPurchase();

    public override void Close()
    {
        base.Close();
        decoPlate.Active = false;
    }

    protected override void OnDisable()
    {
        if (isDebugEnabled) Log.Info("Was disable");
        OnDisablePopup?.Invoke();
        OnDisablePopup = null;
    }
}
