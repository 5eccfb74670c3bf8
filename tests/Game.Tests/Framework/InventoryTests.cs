/*
 * Checks how inventory items hold, limit, announce and store their amounts, and how the database
 * finds them. Declare replaces the game's inventory with one of four items, each set up for a
 * different rule. The amounts live in the save through each item's StoredData, so the tests also
 * go through SaveManager to see the stored text, a restored backup and a value from an older save.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class InventoryTests : GameRun
{
    /// <summary>
    /// With neither a top amount nor the unlimited flag, an item can be owned once at most.
    /// </summary>
    private readonly InventoryItemData single = new() { id = 900001, dataName = "Hat" };
    private readonly InventoryItemData many = new() { id = 900002, dataName = "Hat", hasUnlimitedAmount = true };
    /// <summary>
    /// The extra variable id is where an older save kept this item's amount.
    /// </summary>
    private readonly InventoryItemData old = new() { id = 900004, dataName = "Cape", topAmount = 9, amountSmVariableID = "5d1f0a52-7c1e-4b0b-9a55-3e8f2b6c4d10" };
    private readonly InventoryItemData given = new() { id = 900003, dataName = "Shirt", hasDefaultValue = true, defaultValue = 2, topAmount = 9 };

    protected override void Declare() => Assets.Declare(InventoryDatabase.AssetPath, () => new InventoryDatabase
    {
        inventories = [new InventoryData { id = 1, dataName = "Clothes", items = [single, many, given, old] }],
    });

    [Fact]
    public void Amounts_are_held_within_their_limits_and_announced()
    {
        var heard = new List<int>();
        single.AmountChanged += heard.Add;
        single.SetAmount(5);
        single.SetAmount(-3);
        many.SetAmount(1_000_000);
        // The 5 is cut to 1 and the -3 raised to 0, and listeners hear the limited values, not the
        // requested ones.
        Assert.Equal([1, 0], heard);
        Assert.Equal(1_000_000, many.GetAmount());
        Assert.False(single.IsConsumable());
        Assert.True(given.IsConsumable());
    }

    [Fact]
    public void What_is_given_by_default_counts_as_owned()
    {
        Assert.Equal(2, given.GetAmount());
        given.SetAmount(0);
        // An item given by default stays unlocked even at an amount of zero.
        Assert.True(given.IsUnlocked());
        given.SetAmount(5);
        // Lowering the limit cuts the amount already held, here from 5 to 3.
        given.SetTopAmount(3, false);
        Assert.Equal(3, given.GetAmount());
    }

    [Fact]
    public void An_amount_that_an_old_save_kept_in_a_variable_of_its_own_is_carried_over_once()
    {
        SaveManager.SetPersistentVariable(old.amountSmVariableID, 4);
        // The old variable can also be addressed by names: the inventory, then inventory and item
        // joined by an underscore.
        Assert.Equal("4", SaveManager.GetPersistentVariableBase("Clothes:Clothes_Cape")?.Value);

        old.StoredData.ReadData();
        // Reading moves the 4 into the new record and leaves 0 in the old variable.
        Assert.Equal((4, 0), (old.GetAmount(), old.OldGetAmount()));

        old.SetAmount(0);
        // Had the old variable kept its 4, this second reading would give the item back after it
        // was used up.
        old.StoredData.ReadData();
        Assert.Equal(0, old.GetAmount());
    }

    [Fact]
    public void The_first_write_stamps_the_date_and_a_restored_save_replaces_what_is_in_memory()
    {
        Host.LocalNow = new DateTime(2024, 3, 1, 17, 5, 9);
        // Writing 0 leaves the amount as it was but still counts as the first write, so the date
        // is stamped.
        single.SetAmount(0);
        Assert.Equal("03/01/2024 17:05:09", single.GetFirstUnlockDate());
        // The exact text matters, since saves hold it: the order of the fields, and the month
        // before the day.
        Assert.Equal("{\"amount\":0,\"firstUnlockDate\":\"03/01/2024 17:05:09\",\"isRecentlyUnlock\":false}",
            SaveManager.GetPersistentVariable<string>(single.StoredData.StoredJsonSmVariableID));
        SaveManager.Serialize();
        var backup = SaveManager.MakeBackup();

        single.SetAmount(1);
        SaveManager.RestoreBackup(backup);
        // The item must drop the 1 it holds in memory and read the restored 0.
        Assert.Equal(0, single.GetAmount());
    }

    [Fact]
    public void Items_are_found_by_id_and_by_name_in_order()
    {
        Assert.Same(given, InventoryDatabase.GetItemByID(900003));
        Assert.Equal([single, many], InventoryDatabase.GetItemsByName("Hat"));
        Assert.Same(single, InventoryDatabase.GetItemBySMVariableID(single.StoredData.StoredJsonSmVariableID));
        // 1 is the id of the inventory, which must not be taken for an item.
        Assert.Null(InventoryDatabase.GetItemByID(1));
        Assert.Empty(InventoryDatabase.GetItemsByName("Nobody"));
        Assert.Equal("Clothes", single.parentInventory!.dataName);
        Assert.Same(single.parentInventory, InventoryDatabase.GetInventoryByUniqueID(single.parentInventory.uniqueID));
    }
}
