namespace Encore.Game;

// Screens that the academy opens and that are not built yet.

public class UnlockRoomBfdPopup : ModalWithClosePopup
{
    public void SetData(RoomInventoryData room, Action? onClose) { }
}

public class RiroCardPreviewPopup : ModalWithClosePopup
{
    public void SetCard(RiroInventoryItemData entry, int card) { }
}
