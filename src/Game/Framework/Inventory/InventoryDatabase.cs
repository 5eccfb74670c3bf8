/*
 * Loads the inventory database asset once and answers lookups of inventories and items from static
 * dictionaries. The first access to AssetInstance loads the asset and completes its ids and parent
 * links. The first lookup of either sort then builds the indexes for that sort, which need those
 * ids to be in place. Nothing rebuilds the indexes, so inventories or items added after that are
 * not found by lookups, though the lists show them.
 */
using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Everything that can be owned, found by id, GUID, name or saved variable.</summary>
public class InventoryDatabase : DataAsset
{
    public static string AssetPath => InventorySystemPaths.Database.AssetPathInResources;

    private static InventoryDatabase? assetInstance;
    private static readonly Dictionary<Guid, InventoryData> guidToInventory = [];
    private static readonly Dictionary<int, InventoryData> idToInventory = [];
    private static readonly Dictionary<string, InventoryData> nameToInventory = [];
    private static readonly Dictionary<Guid, InventoryItemData> guidToItem = [];
    private static readonly Dictionary<int, InventoryItemData> idToItem = [];
    private static readonly Dictionary<string, List<InventoryItemData>> nameToItem = [];
    private static readonly Dictionary<Guid, InventoryItemData> smIDToItem = [];
    private static bool indexedInventories, indexedItems;

    public List<InventoryData> inventories = [];

    /// <summary>
    /// Complete runs only on the access that finds the asset. A missing asset is not remembered, so
    /// each further access searches and logs the error again.
    /// </summary>
    public static InventoryDatabase? AssetInstance
    {
        get
        {
            if (assetInstance is not null) return assetInstance;
            assetInstance = Assets.Find<InventoryDatabase>(AssetPath);
            if (assetInstance is null) Log.Error(InventorySystemPaths.Database.Missing);
            assetInstance?.Complete();
            return assetInstance;
        }
    }

    /// <summary>
    /// Without a list of its own, the database holds every inventory of its folder. Who comes without an id is given one that is
    /// made from the number.
    /// </summary>
    private void Complete()
    {
        // Sorting by id fixes the order of the lists, and with it which entry wins when two share
        // a key.
        if (inventories.Count == 0) inventories = [.. Assets.All<InventoryData>("Inventory").OrderBy(i => i.id)];
        foreach (var inventory in inventories)
        {
            // Inventories and items pass different kinds, so inventory 5 and item 5 do not ask for
            // the same id.
            if (inventory.uniqueID.Length == 0) inventory.uniqueID = MakeId("Inventories", inventory.id);
            foreach (var item in inventory.items)
            {
                // The link is not serialized and has to be set on each load. An item listed in two
                // inventories ends up with the later one as its parent.
                item.parentInventory = inventory;
                if (item.uniqueID.Length == 0) item.uniqueID = MakeId("Inventory", item.id);
            }
        }
    }

    private static string MakeId(string kind, int number) => SaveVariables.IdOf(kind, number.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// This is the database's own list, so changing it changes the database. Without an asset it is
    /// a new empty list, and changes to that are lost.
    /// </summary>
    public static List<InventoryData> Inventories => AssetInstance?.inventories ?? [];

    public static List<InventoryData> GetAllInventories() => Inventories;

    /// <summary>
    /// A new list on each call, in the order of the inventories and then of their items.
    /// </summary>
    public static List<InventoryItemData> GetAllItems() => [.. Inventories.SelectMany(i => i.items)];

    public static InventoryData? GetInventoryByID(int id)
    {
        IndexAllInventories();
        return idToInventory.GetValueOrDefault(id);
    }

    public static InventoryData? GetInventoryByUniqueID(Guid id)
    {
        IndexAllInventories();
        return guidToInventory.GetValueOrDefault(id);
    }

    public static InventoryData? GetInventoryByUniqueID(string id) =>
        Guid.TryParse(id, out var guid) ? GetInventoryByUniqueID(guid) : null;

    public static InventoryData? GetInventoryByName(string name)
    {
        IndexAllInventories();
        return nameToInventory.GetValueOrDefault(name);
    }

    public static InventoryItemData? GetItemByID(int id)
    {
        IndexAllItems();
        return idToItem.GetValueOrDefault(id);
    }

    public static InventoryItemData? GetItemByUniqueID(Guid id)
    {
        IndexAllItems();
        return guidToItem.GetValueOrDefault(id);
    }

    public static InventoryItemData? GetItemByUniqueID(string id) => Guid.TryParse(id, out var guid) ? GetItemByUniqueID(guid) : null;

    public static List<InventoryItemData> GetItemsByName(string name)
    {
        IndexAllItems();
        // Returns a copy, so that a caller who changes the result leaves the index intact.
        return nameToItem.TryGetValue(name, out var items) ? [.. items] : [];
    }

    public static InventoryItemData? GetItemByName(string name) => GetItemsByName(name).FirstOrDefault();

    /// <summary>The item that keeps its state in a saved variable.</summary>
    public static InventoryItemData? GetItemBySMVariableID(string id)
    {
        IndexAllItems();
        // Text that is no GUID gives null, as does a variable that belongs to no item.
        return Guid.TryParse(id, out var guid) ? smIDToItem.GetValueOrDefault(guid) : null;
    }

    public static List<InventoryItemData> GetItemsBySMVariableID(string id) =>
        GetItemBySMVariableID(id) is { } item ? [item] : [];

    public static void IndexAllInventories()
    {
        // The flag is set only once the asset is there, so a lookup that came too early does not
        // leave the index empty for good.
        if (indexedInventories || AssetInstance is null) return;
        indexedInventories = true;
        foreach (var inventory in Inventories)
        {
            // The first inventory with a key keeps it, and later duplicates are passed over
            // without an error. Inventories whose uniqueID cannot be parsed all share the empty
            // GUID.
            guidToInventory.TryAdd(inventory.UniqueGUID, inventory);
            idToInventory.TryAdd(inventory.id, inventory);
            nameToInventory.TryAdd(inventory.dataName, inventory);
        }
    }

    public static void IndexAllItems()
    {
        if (indexedItems || AssetInstance is null) return;
        indexedItems = true;
        foreach (var item in GetAllItems())
        {
            guidToItem.TryAdd(item.UniqueGUID, item);
            idToItem.TryAdd(item.id, item);
            // Names may repeat, so each leads to a list. With two items of one name,
            // GetItemsByName returns both and GetItemByName the earlier one.
            if (!nameToItem.TryGetValue(item.dataName, out var sameName)) nameToItem[item.dataName] = sameName = [];
            sameName.Add(item);
            // The variable's id is made from the item's number: item 5 is saved under
            // InventoryItemStoredData_5. Two items with one number would therefore share a saved
            // record, and only the first would be found here.
            smIDToItem.TryAdd(item.GetStoredDataSMVariableGUID(), item);
        }
    }
}

public static class InventorySystemPaths
{
    public static readonly ResourcesAssetPath Database = new("Inventory", "InventoryDatabase", ".asset");
}
