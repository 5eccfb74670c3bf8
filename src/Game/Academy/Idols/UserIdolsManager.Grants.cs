namespace Encore.Game;

// How idols come to the player.
public partial class UserIdolsManager
{
    public RiroData? UnlockRiroList(List<RiroInventoryItemData> list) => null;

    public RiroData? UnlockRiroByInventory(RiroInventoryItemData entry) => null;

    public RiroData? UnlockRiroNewVizevaz(RiroInventoryItemData entry, string vizevazId) => null;

    public RiroData? UnlockRiroByData(RiroInventoryItemData entry, bool save) => null;

    public void UnlockRiro() { }
}
