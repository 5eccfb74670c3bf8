using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Gives every decoration set an inventory, and every piece the item in it that counts how many the player owns. A table finds
/// them as "Inventory/DecorationSet_06_Workstation/Desk".
/// </summary>
internal static class DecorationInventories
{
    /// <summary>More than anybody can use.</summary>
    private const int Endless = 999;

    public static int IdOf(int set) => 100 + set;

    /// <summary>Saved amounts and rewards know items by these numbers: piece 8016 is item 10808016.</summary>
    public static int ItemIdOf(int piece) => IdOf(piece / 1000) * 100_000 + piece;

    public static void Declare()
    {
        foreach (var set in Assets.All<DecorationSetData>("DecorationItems"))
        {
            var path = $"Inventory/DecorationSet_{set.Name}";
            Assets.Declare(path, () => InventoryOf(set));
            for (var i = 0; i < set.items.Count; i++)
            {
                var index = i;
                Assets.Declare($"{path}/{set.items[i].Name}", () => Assets.Load<InventoryData>(path).items[index]);
            }
        }
    }

    private static InventoryData InventoryOf(DecorationSetData set) => new()
    {
        id = IdOf(set.id),
        dataName = $"DecorationSet_{set.Name}",
        inventoryType = Enumeration.GetMemberByID<InventoryType>(IdOf(set.id)) ?? InventoryType.Inventory_Furniture,
        items = [.. set.items.Select(ItemOf)],
    };

    private static InventoryItemData ItemOf(DecorationItemData piece) => new DecorationInventoryData
    {
        id = ItemIdOf(piece.id),
        localID = piece.LocalID,
        dataName = piece.Name,
        name = $"Deco_{piece.Name}",
        icon = piece.Icon,
        topAmount = piece.topAmount,
        hasUnlimitedAmount = piece.isAlwaysOwned,
        hasDefaultValue = piece.isAlwaysOwned || piece.startAmount > 0,
        defaultValue = piece.isAlwaysOwned ? Endless : piece.startAmount,
    };
}
