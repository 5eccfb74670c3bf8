namespace Encore.Game;

/// <summary>Shows one photo card. It is not built yet.</summary>
public class RiroCardPreviewPopup : ModalWithClosePopup
{
    public void SetCard(RiroInventoryItemData entry, int card) { }
}
