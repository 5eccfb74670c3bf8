using Encore.Engine;

namespace Encore.Game.Kestrow.DecorationFramework;

/// <summary>The catalogue of all that can be put into rooms. Its order is the order of every lookup.</summary>
public class DecorationItemsDatabase : DataAsset
{
    public List<DecorationSetData> sets = [];

    public static DecorationItemsDatabase? AssetInstance => throw new NotImplementedException();
    public static List<DecorationSetData> Sets => throw new NotImplementedException();

    public static List<DecorationSetData> GetAllSets() => Sets;
    public static DecorationSetData? GetSetByID(int id) => throw new NotImplementedException();
    public static DecorationSetData? GetSetByUniqueID(string id) => throw new NotImplementedException();
    public static DecorationSetData? GetSetByName(string name) => throw new NotImplementedException();
    public static List<DecorationItemData> GetAllItems() => throw new NotImplementedException();
    public static DecorationItemData? GetItemByID(int id) => throw new NotImplementedException();
    public static DecorationItemData? GetItemByInventoryID(int id) => throw new NotImplementedException();
    public static DecorationItemData? GetItemByUniqueID(string id) => throw new NotImplementedException();

    /// <summary>The first item whose name is or CONTAINS the text.</summary>
    public static DecorationItemData? GetItemByName(string name) => throw new NotImplementedException();
    public static List<T> GetAllItemsOfType<T>() where T : DecorationItemData => throw new NotImplementedException();
    public static List<T> GetAllSetsOfType<T>() where T : DecorationSetData => throw new NotImplementedException();
}
