using Encore.Engine;

namespace Encore.Game;

/// <summary>Offers the repair of a room.</summary>
public class PopupUnlockRoomPurchase : ModalWithClosePopup
{
    public UnlockRoomController? unlockRoomController;
    public Action? OnDisablePopup;

    public UnlockRoomController? UnlockRoomController => unlockRoomController;
    public Button? AcceptButton => _acceptButton;
    public Button? CloseButton => _closeButton;

    public void SetCost(int cost) { }

    public void SetDecoItem(DecorationItemData? item) { }

    public void SetName(string name) { }

    public void OnClickPurchase() { }
}
