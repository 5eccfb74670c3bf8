namespace Encore.Game;

/// <summary>A room as something to own.</summary>
public class RoomInventoryData : InventoryItemData
{
    public string keyName = "";
    public int fameRequired;

    /// <summary>Furniture stores that the room opens.</summary>
    public List<NStoreObject> furnitureSetToUnlock = [];

    /// <summary>Items that come with the room.</summary>
    public List<InventoryItemData> unloackeablesInv = [];
    public InventoryItemData? representativeDecoItem;

    public void SetFameRequired(int fame) => fameRequired = fame;
}
