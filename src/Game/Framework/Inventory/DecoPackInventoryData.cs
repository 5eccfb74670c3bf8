namespace Encore.Game;

/// <summary>A pack of furniture: while it is owned, its stores are open.</summary>
public class DecoPackInventoryData : InventoryItemData
{
    public string name = "";
    public List<NStoreObject> furnitureSetToUnlock = [];

    public new string Name => name;
    public List<NStoreObject> FurnitureSetToUnlock => furnitureSetToUnlock;
}
