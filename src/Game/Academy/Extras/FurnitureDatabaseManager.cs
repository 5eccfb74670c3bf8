using Encore.Engine;

namespace Encore.Game;

/// <summary>Which furniture the player can be offered.</summary>
public class FurnitureDatabaseManager : Component
{
    public NStoreObject FurnitureStore => throw new NotImplementedException();
    public List<InventoryData> FurnitureInventory => [];
    public InventoryData RoomsData => throw new NotImplementedException();
    public InventoryData DecoPacksData => throw new NotImplementedException();
    public DateTime ReloadTime { get; set; }

    public List<ProductObject> GetPoolFurniture() => [];

    public List<ProductObject> GetPoolFurniture(int itemsNeeded, List<int>? currentItems) => [];

    public RoomInventoryData? GetRoomByProduct(ProductObject product) => null;

    public void AddNewsetsItems(List<ProductObject> products) { }

    public void AddExtraSet(int storeId) { }
}
