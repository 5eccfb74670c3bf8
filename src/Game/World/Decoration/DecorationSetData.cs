using Encore.Engine;

namespace Encore.Game.Kestrow.DecorationFramework;

/// <summary>Pieces that belong together and are sold or won together.</summary>
public class DecorationSetData : DataAsset
{
    public int id;
    public List<DecorationItemData> items = [];

    public int ID => id;
    public string UniqueID => Path;
    public string DataName => Name;
    public IReadOnlyList<DecorationItemData> Items => items;
    public InventoryData? InventoryData => InventoryDatabase.GetInventoryByID(DecorationInventories.IdOf(id));
}
