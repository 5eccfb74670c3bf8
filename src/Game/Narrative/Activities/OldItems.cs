/*
 * Holds plain data for items, price changes and characters, and builds a text key from an item's
 * id.
 */
using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

// Items and people as the first story tables described them. The game reads its inventory and speakers instead.

public enum eInventoryType
{
    Items = 0,
    Food = 1,
    Drinks = 2,
    Clothes = 3,
    Furniture = 4,
    Tools = 5,
    Gifts = 6,
    Keepsakes = 7,
    Photos = 8,
    Currency = 9,
    Other = 10,
}

public class NBaseItem : DataAsset
{
    public int itemId;
    public eInventoryType inventoryType;
}

public class NInventoryItem : NBaseItem
{
    public bool consumable = true, sellable = true, reStockable = true;
    public float topLimit = 1;
    public int baseCost = 1;

    /// <summary>
    /// The cast cuts off the fraction, so a topLimit of 1.9 is still unique, while 0.5 becomes 0
    /// and is not.
    /// </summary>
    public bool isUnique => (int)topLimit == 1;
}

public class NEconomyModifer : DataAsset
{
    public bool priceAdditive;
    public int sellPriceAdditive, buyPriceAdditive, itemId;
    public float priceMultiply;
}

public class NCharacter : Component
{
    public int characterId;
    public string characterName = "";
    public Picture? characterPortrait;
}

public static class NPrefsDefinitions
{
    public const string INVENTORY_ITEM_KEY = "INVENTORY_ITEM_{0}";

    /// <summary>
    /// Item 7 gives "INVENTORY_ITEM_7". The invariant culture keeps the key the same under
    /// different system languages.
    /// </summary>
    public static string INVENTORY_ITEM(int itemId) => string.Format(CultureInfo.InvariantCulture, INVENTORY_ITEM_KEY, itemId);
}
