/*
 * Registers the price, rarity, love and quest tables as assets whose rows are worked out from live
 * game data. Declare pairs each table type with a function that yields keys and rows, and Sheet
 * wraps that function in a builder filed under the table's type name. Priced supplies the rows of
 * goods that share the price columns, and SoldIn opens the store they come from. The row functions
 * run only inside the builders, so Declare itself reads no store.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The designers' overviews. They are drawn up from the stores and catalogues that the game plays by, so they cannot go stale.</summary>
internal static class BalanceSheets
{
    public static void Declare()
    {
        Sheet<Consumables, int, ConsumablesDefinition>(static () => Priced<ConsumablesDefinition>("Foods", "Food"));
        Sheet<Furniture, int, FurnitureDefinition>(static () => Priced<FurnitureDefinition>("Furniture", "Furniture"));
        // Idols and avatar buy from the same rack.
        Sheet<Dressings, int, DressingsDefinitions>(static () => Priced<DressingsDefinitions>("Clothes", "Clothes"));
        // Copies the rows of the Dressings sheet. That sheet is found by the name Sheet makes from
        // its class, so renaming the class breaks this string.
        Sheet<Avatar, int, AvatarDefinition>(static () =>
            from row in Assets.Load<Dressings>("Balance/Dressings").Data
            let dress = row.Value
            select (row.Key, new AvatarDefinition { Name = dress.Name, Price = dress.Price, Currency = dress.Currency, TopAmount = dress.TopAmount }));
        // The key is the room's own id, not the product's. The cast throws if the store holds an
        // item that is no RoomInventoryData.
        Sheet<Rooms, int, RoomsDefinition>(static () =>
            from product in SoldIn("Rooms")
            let room = (RoomInventoryData)product.GetInventoryItem()!
            select (room.id, new RoomsDefinition { Name = product.nameKey, Price = product.costAmmount, Fame = room.fameRequired }));
        Sheet<Idols, int, IdolsDefinition>(static () =>
            from idol in Assets.All<RiroInventoryItemData>("Inventory/Idols")
            select (idol.id, new IdolsDefinition { Rarity = idol.Rarity.ToString() }));
        // In the academy every rarity goes through all steps.
        Sheet<RarityLevelCap, string, RarityLevelCapDefinition>(static () =>
            from rarity in Enum.GetNames<Rarity>()
            select (rarity, new RarityLevelCapDefinition { MaxEvoLevel = Assets.Load<RiroLevelCap>("Balance/RiroLevelCap").Data.Count }));
        Sheet<RiroLoveLevel, int, RiroLoveLevelDefinition>(static () =>
            from row in Assets.Load<RiroLoveLevelCap>("Balance/RiroLoveLevelCap").Data
            select (row.Key, new RiroLoveLevelDefinition { LoveRequired = row.Value.LoveRequired }));
        // The key is the quest's title, so titles must differ for each quest to get a row of its
        // own.
        Sheet<QuestsData, string, QuestsDataDefinition>(static () =>
            from quest in QuestDatabase.AllQuests
            select (quest.title, new QuestsDataDefinition
            {
                QuestType = quest.type.Name,
                Goal = quest.goal,
                Experience = quest.experienceGained,
                RewardAmount = quest.rewardAmount,
                RewardType = quest.reward.ToString(),
            }));
    }

    /// <summary>
    /// The type name completes the path: Sheet with Furniture and the default folder declares
    /// "Balance/Furniture". Loaders must spell that same name.
    /// </summary>
    public static void Sheet<TSheet, TKey, TRow>(Func<IEnumerable<(TKey Key, TRow Row)>> rows, string folder = "Balance/")
        where TSheet : KeyedTable<TKey, TRow>, new() where TKey : notnull =>
        Assets.Declare(folder + typeof(TSheet).Name, () =>
        {
            var sheet = new TSheet();
            // Assigning by key lets a later row replace an earlier one with the same key, where
            // Add would refuse it.
            foreach (var (key, row) in rows()) sheet.Data[key] = row;
            return sheet;
        });

    /// <summary>
    /// Name, price and currency come from the product, id and top amount from the item it sells.
    /// The sheet shows one currency, the first, so a product without currencies makes the build
    /// fail.
    /// </summary>
    private static IEnumerable<(int, TRow)> Priced<TRow>(string store, string tag) where TRow : PriceDefinition, new() =>
        from product in SoldIn(store)
        let item = product.GetInventoryItem()!
        select (item.id, new TRow { Name = product.nameKey, Price = product.costAmmount, Currency = product.Currencies[0].GetName(), Tag = tag, TopAmount = item.topAmount });

    public static List<ProductObject> SoldIn(string store) => Assets.Load<NStoreObject>("Stores/" + store).GetAllProducts();
}
