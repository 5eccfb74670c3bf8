/*
 * Lists the kinds of inventories as shared objects that pair a number with a name. Because the
 * numbers are saved, an existing one has to keep its meaning, and a new kind needs a number that
 * is not taken yet. They are separate from InventoryData.id, by which InventoryDatabase finds an
 * inventory.
 */
namespace Encore.Game;

/// <summary>The kinds of inventories. The numbers are saved.</summary>
public sealed class InventoryType(int id, string name) : Enumeration(id, name)
{
    /// <summary>
    /// The kind an InventoryData has until another is set. The kinds are objects and not constants,
    /// so a switch cannot use them as case labels.
    /// </summary>
    public static readonly InventoryType None = new(0, "None");
    /// <summary>
    /// The numbers have gaps: 2 follows 0, and 102 follows 9. They cannot serve as positions in a
    /// list.
    /// </summary>
    public static readonly InventoryType Inventory_Currency = new(2, "Inventory_Currency");
    public static readonly InventoryType Inventory_Idols = new(3, "Inventory_Idols");
    public static readonly InventoryType Inventory_Consumables = new(4, "Inventory_Consumables");
    public static readonly InventoryType Inventory_Furniture = new(5, "Inventory_Furniture");
    public static readonly InventoryType Rooms = new(6, "Rooms");
    public static readonly InventoryType GachaPacks = new(7, "GachaPacks");
    public static readonly InventoryType DecoPacks = new(8, "DecoPacks");
    public static readonly InventoryType Inventory_Idle_Idols = new(9, "Inventory_Idle_Idols");
    /// <summary>
    /// The four test sets have no set number in their names, so the rule that starts at 106 does
    /// not cover them.
    /// </summary>
    public static readonly InventoryType DecorationSet_TestSet_Bedroom = new(102, "DecorationSet_TestSet_Bedroom");
    public static readonly InventoryType DecorationSet_TestSet_Kitchen = new(103, "DecorationSet_TestSet_Kitchen");
    public static readonly InventoryType DecorationSet_TestSet_Bathroom = new(104, "DecorationSet_TestSet_Bathroom");
    public static readonly InventoryType DecorationSet_TestSet_Outside = new(105, "DecorationSet_TestSet_Outside");
    /// <summary>
    /// From here to 127 the number is 100 plus the set number in the name: set 06 has 106, and set
    /// 27 has 127.
    /// </summary>
    public static readonly InventoryType DecorationSet_06_Workstation = new(106, "DecorationSet_06_Workstation");
    public static readonly InventoryType DecorationSet_07_Bathroom = new(107, "DecorationSet_07_Bathroom");
    public static readonly InventoryType DecorationSet_08_Bedroom = new(108, "DecorationSet_08_Bedroom");
    public static readonly InventoryType DecorationSet_09_Diner = new(109, "DecorationSet_09_Diner");
    public static readonly InventoryType DecorationSet_10_Kitchen = new(110, "DecorationSet_10_Kitchen");
    public static readonly InventoryType DecorationSet_11_Living = new(111, "DecorationSet_11_Living");
    public static readonly InventoryType DecorationSet_12_BedroomSweet = new(112, "DecorationSet_12_BedroomSweet");
    public static readonly InventoryType DecorationSet_13_BedroomSexy = new(113, "DecorationSet_13_BedroomSexy");
    public static readonly InventoryType DecorationSet_14_Playroom = new(114, "DecorationSet_14_Playroom");
    public static readonly InventoryType DecorationSet_15_BedroomSporty = new(115, "DecorationSet_15_BedroomSporty");
    public static readonly InventoryType DecorationSet_16_BedroomSmart = new(116, "DecorationSet_16_BedroomSmart");
    public static readonly InventoryType DecorationSet_17_Danceroom = new(117, "DecorationSet_17_Danceroom");
    public static readonly InventoryType DecorationSet_18_Gym = new(118, "DecorationSet_18_Gym");
    public static readonly InventoryType DecorationSet_19_BedSassy = new(119, "DecorationSet_19_BedSassy");
    public static readonly InventoryType DecorationSet_20_RecordStudio = new(120, "DecorationSet_20_RecordStudio");
    public static readonly InventoryType DecorationSet_21_Garden = new(121, "DecorationSet_21_Garden");
    public static readonly InventoryType DecorationSet_22_Garden2 = new(122, "DecorationSet_22_Garden2");
    public static readonly InventoryType DecorationSet_23_FanGift = new(123, "DecorationSet_23_FanGift");
    public static readonly InventoryType DecorationSet_24_LowBudget = new(124, "DecorationSet_24_LowBudget");
    public static readonly InventoryType DecorationSet_25_Gothic = new(125, "DecorationSet_25_Gothic");
    public static readonly InventoryType DecorationSet_26_CoffeeShop = new(126, "DecorationSet_26_CoffeeShop");
    public static readonly InventoryType DecorationSet_27_Candy = new(127, "DecorationSet_27_Candy");
    /// <summary>
    /// Here the rule ends. Set 29 has 128, set 30 has 129 and set 28 has 130, so adding 100 to 28
    /// would give Candy Land instead of Beach. Read the number from the field and do not work it
    /// out from the name.
    /// </summary>
    public static readonly InventoryType DecorationSet_29_CandyLand = new(128, "DecorationSet_29_CandyLand");
    public static readonly InventoryType DecorationSet_30_Disco = new(129, "DecorationSet_30_Disco");
    public static readonly InventoryType DecorationSet_28_Beach = new(130, "DecorationSet_28_Beach");
    /// <summary>
    /// The dress kinds lie outside the run of decoration sets, which goes from 102 to 130.
    /// </summary>
    public static readonly InventoryType DressProfile_IdleFanRiro = new(203, "DressProfile_IdleFanRiro");
    public static readonly InventoryType Dressing_PlayerAvatar = new(2002, "Dressing_PlayerAvatar");

    /// <summary>
    /// The class is sealed, so this is also the runtime type of each value.
    /// </summary>
    public override Type Type => typeof(InventoryType);
}
