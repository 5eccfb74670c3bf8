namespace Encore.Game.ZiraReduvazo;

public partial class ZTTutorialController
{
    /// <summary>Takes away what a lesson is going to give. What stands in the rooms stays the player's.</summary>
    public void CleanInventory()
    {
        foreach (var food in ZTGameManager.ConsumablesDatabaseManager.ConsumablesInventory.Items) food.SetAmount(0);
        foreach (var item in DecorationItemsDatabase.GetAllItems())
        {
            if (item.isAlwaysOwned || item.InventoryItemData is not { } owned) continue;
            var used = ZTGameManager.DecorationManager.SpawnedItemsOnHouse(item);
            if (owned.GetAmount() > used) owned.SetAmount(used);
        }
    }
}
