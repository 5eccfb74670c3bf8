/*
 * Finds decoration sets and items by number, name, path or type. The first lookup loads one shared
 * asset through AssetInstance, and Complete fills its sets before anything reads them. Lookups
 * walk the sets in order, so where two entries match, the earlier one wins. Without the asset they
 * see an empty list and find nothing.
 */
using Encore.Engine;

namespace Encore.Game.Kestrow.DecorationFramework;

/// <summary>The catalogue of all that can be put into rooms. Its order is the order of every lookup.</summary>
public sealed class DecorationItemsDatabase : DataAsset
{
    public static string AssetPath => DecorationItemsPaths.Database.AssetPathInResources;

    private static DecorationItemsDatabase? assetInstance;

    public List<DecorationSetData> sets = [];

    public static DecorationItemsDatabase? AssetInstance
    {
        get
        {
            // Only a found asset is kept. After a failed search the field is still null, so the
            // next lookup searches and logs the error again.
            if (assetInstance is not null) return assetInstance;
            assetInstance = Assets.Find<DecorationItemsDatabase>(AssetPath);
            if (assetInstance is null) Log.Error(DecorationItemsPaths.Database.Missing);
            assetInstance?.Complete();
            return assetInstance;
        }
    }

    public static List<DecorationSetData> Sets => AssetInstance?.sets ?? [];

    /// <summary>
    /// Hands out the catalogue's own list, so sorting or changing it changes later lookups.
    /// GetAllItems builds a new list instead.
    /// </summary>
    public static List<DecorationSetData> GetAllSets() => Sets;
    public static DecorationSetData? GetSetByID(int id) => Sets.Find(set => set.id == id);
    public static DecorationSetData? GetSetByUniqueID(string id) => Sets.Find(set => set.UniqueID == id);
    public static DecorationSetData? GetSetByName(string name) => Sets.Find(set => set.Name == name);

    public static List<DecorationItemData> GetAllItems() => [.. Items];
    public static DecorationItemData? GetItemByID(int id) => Items.FirstOrDefault(item => item.id == id);
    /// <summary>
    /// An item without an inventory item compares null with the number and so never matches.
    /// </summary>
    public static DecorationItemData? GetItemByInventoryID(int id) => Items.FirstOrDefault(item => item.InventoryItemData?.id == id);
    public static DecorationItemData? GetItemByUniqueID(string id) => Items.FirstOrDefault(item => item.UniqueID == id);

    /// <summary>The first item whose name is or CONTAINS the text.</summary>
    public static DecorationItemData? GetItemByName(string name) => Items.FirstOrDefault(item => item.Name.Contains(name, StringComparison.Ordinal));
    public static List<T> GetAllItemsOfType<T>() where T : DecorationItemData => [.. Items.OfType<T>()];
    public static List<T> GetAllSetsOfType<T>() where T : DecorationSetData => [.. Sets.OfType<T>()];

    private static IEnumerable<DecorationItemData> Items => Sets.SelectMany(static set => set.items);

    /// <summary>Without a list of its own, the catalogue holds every set of its folder.</summary>
    private void Complete()
    {
        // Sorting by number fixes the order that the lookups and the menu lists rely on.
        if (sets.Count == 0) sets = [.. Assets.All<DecorationSetData>("DecorationItems").OrderBy(static set => set.id)];
    }
}

public static class DecorationItemsPaths
{
    public static readonly ResourcesAssetPath Database = new("DecorationItems", "DecorationItemsDatabase", ".asset");
    public static readonly ResourcesFolderPathFormat SetPrefabsPathFormatInResources = new("Prefabs/DecorationItems/Sets/Set ({0})");
}
