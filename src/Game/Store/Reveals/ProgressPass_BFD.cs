namespace Encore.Game;

/// <summary>Shows what a level of the progress pass brings.</summary>
public class ProgressPass_BFD : ModalWithClosePopup
{
    /// <param name="ItemsToUnlock">One card each.</param>
    /// <param name="index">The level, counted from 1.</param>
    /// <param name="randomRiro">Keeps secret which idol comes.</param>
    /// <param name="preview">Nothing was unlocked yet.</param>
    public void SetData(List<InventoryItemData> ItemsToUnlock, int index, bool randomRiro, bool preview) { }
}
