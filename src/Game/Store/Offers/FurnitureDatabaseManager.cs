using Encore.Engine;

namespace Encore.Game;

/// <summary>Which furniture the player can be offered: what everybody has, what open rooms and owned packs bring, and news first.</summary>
public partial class FurnitureDatabaseManager : Component
{
    /// <summary>Sells every piece of furniture.</summary>
    public NStoreObject furnitureStore = Assets.Load<NStoreObject>("Stores/Furniture");
    public List<InventoryData> furnitureInventory = [.. Assets.All<DecorationSetData>("DecorationItems").Select(static set => set.InventoryData!)];

    /// <summary>Sets that need no room.</summary>
    public List<NStoreObject> defaultFurnitureSet =
    [
        Assets.Load<NStoreObject>("Stores/Set_Cosy"), Assets.Load<NStoreObject>("Stores/Set_Bedroom"),
        Assets.Load<NStoreObject>("Stores/Set_Living"), Assets.Load<NStoreObject>("Stores/Set_Gym"),
    ];
    public InventoryData roomsData = Assets.Load<InventoryData>("Inventory/Rooms");
    public InventoryData decoPacksData = Assets.Load<InventoryData>("Inventory/DecoPacks");
    public NewestFurnitures furnituresNew = new();
    public ExtraSetsUnlocked extraSetsUnlocked = new();

    /// <summary>The room that was repaired last; its furniture is offered more often.</summary>
    public RoomInventoryData? lastRoom;
    public string reloadItemsDateVar = SaveVariables.NewestFurnitureDate;
    public string newestItemsVar = SaveVariables.NewestFurniture;
    public string extraSetsUnlockedVar = SaveVariables.ExtraSets;

    /// <summary>Inventory numbers of what must be offered first, in order.</summary>
    public sealed class NewestFurnitures
    {
        public List<int> Products = [];
    }

    /// <summary>Numbers of stores that are open without room or pack.</summary>
    public sealed class ExtraSetsUnlocked
    {
        public List<int> items = [];
    }

    public NStoreObject FurnitureStore => furnitureStore;
    public List<InventoryData> FurnitureInventory => furnitureInventory;
    public InventoryData RoomsData => roomsData;
    public InventoryData DecoPacksData => decoPacksData;

    /// <summary>When the newest furniture came.</summary>
    public DateTime ReloadTime
    {
        get => SaveManager.GetPersistentVariable(reloadItemsDateVar, DateTime.MinValue);
        set => SaveManager.SetPersistentVariable(reloadItemsDateVar, value);
    }

    public string NewstItemSave
    {
        get => SaveManager.GetPersistentVariable(newestItemsVar, "")!;
        set => SaveManager.SetPersistentVariable(newestItemsVar, value);
    }

    public string ExtraSetsSave
    {
        get => SaveManager.GetPersistentVariable(extraSetsUnlockedVar, "")!;
        set => SaveManager.SetPersistentVariable(extraSetsUnlockedVar, value);
    }

    protected override void OnCreate()
    {
        if (NewstItemSave.Length > 0) furnituresNew = PlainRecord.Read<NewestFurnitures>(NewstItemSave);
        if (ExtraSetsSave.Length > 0) extraSetsUnlocked = PlainRecord.Read<ExtraSetsUnlocked>(ExtraSetsSave);
    }

    /// <summary>Has the store offer these products next, in place of earlier news.</summary>
    public void AddNewsetsItems(List<ProductObject> products)
    {
        furnituresNew.Products = [.. products.Select(static p => p.inventoryId)];
        ReloadTime = NTimeManager.CurrentTime;
        SaveNewest();
    }

    public void AddExtraSet(int storeId)
    {
        if (extraSetsUnlocked.items.Contains(storeId)) return;
        extraSetsUnlocked.items.Add(storeId);
        ExtraSetsSave = PlainRecord.Write(extraSetsUnlocked);
    }

    public void GetLastRoomUnlocked()
    {
        var latest = DateTime.MinValue;
        foreach (var room in ZTGameManager.RoomsManager.UserRooms.Rooms)
        {
            if (!room.IsRepaired || room.DateToUnlock <= latest) continue;
            latest = room.DateToUnlock;
            lastRoom = room.RoomInventory;
        }
    }

    /// <summary>The room that opens the store of a product.</summary>
    public RoomInventoryData? GetRoomByProduct(ProductObject product) =>
        roomsData.items.OfType<RoomInventoryData>().FirstOrDefault(room => room.furnitureSetToUnlock.Exists(store => store.GetAllProducts().Contains(product)));

    private void SaveNewest() => NewstItemSave = PlainRecord.Write(furnituresNew);
}
