/*
 * Checks the shop's data and the rules for prices and sales. The first two tests walk through the
 * whole catalogue and the stores, so they also guard entries added later. The others build or
 * change a few products and follow the amounts through paying, selling and editing several at
 * once. Amounts belong to items and saved variables, not to the product, so a sale shows up in the
 * item and in its currencies.
 */
namespace Encore.Game.Tests;

public sealed class StoreCatalogueTests : GameRun
{
    private static TradingObject Catalogue => TradingManager.tradingObject!;

    private static InventoryItemData Item(string name) => InventoryDatabase.GetItemByName(name)!;

    private static NCurrency Coins => Catalogue.defualtCurrencies[0];

    [Fact]
    public void Every_product_sells_an_item_of_its_own_and_is_found_by_it()
    {
        // A repeated entry would make the distinct count smaller than the number of products.
        Assert.Equal(Catalogue.Products.Count, Catalogue.indexProducts.Distinct().Count());
        Assert.All(Catalogue.Products, static product =>
        {
            var item = product.GetInventoryItem()!;
            Assert.Same(product, Catalogue.GetProductByGUID(item.UniqueGUID, out var index));
            Assert.Same(product, Catalogue.GetProductBySMGUID(item.GetStoredDataSMVariableGUID()));
            Assert.Equal(product.index, index);
            Assert.True(Localization.KeyExist(product.nameKey), product.nameKey);
            Assert.All(product.Currencies, static currency => Assert.NotEqual("<none>", currency.GetName()));
        });
        Host.AssertNoErrors();
    }

    [Fact]
    public void Stores_sell_only_what_is_in_the_catalogue()
    {
        // An id that is listed twice in a store yields one distinct product for two ids, and the
        // counts differ.
        Assert.All(TradingManager.Stores, static store => Assert.Equal(store.itemIds.Count, store.GetAllProducts().Distinct().Count()));
        Assert.Equal(TradingManager.Stores.Count, TradingManager.storeNames.Distinct().Count());
        // The number of stores is one past the last index, and the answer must be null rather than
        // an exception.
        Assert.Null(TradingManager.GetStore(TradingManager.Stores.Count));
        Assert.Null(TradingManager.GetStore("Nowhere"));
    }

    [Fact]
    public void Something_may_cost_coins_and_shards_and_noodles_at_once()
    {
        var noodles = Item("Noodles");
        var product = new ProductObject(Item("Salad").UniqueGUID)
        {
            defaultCurrency = false,
            costAmmounts = [12.9, 5, 2],
            sellAmmounts = [10, 1, 1],
            costCurrencies = [Coins, new(SaveManager.GetPersistentVariableBase(SaveVariables.Shards)), new(noodles)],
        };
        product.CurrencyValues = [100.5, 7, 3.9];
        // Noodles are counted in whole pieces, so 3.9 becomes 3, while the coins keep their half.
        Assert.Equal([100.5, 7, 3], product.CurrencyValues);
        Assert.Equal((12, "Coins", "Currency:Shards", "Foods/Noodles"), (product.costAmmount, product.Currencies[0].GetName(), product.Currencies[1].GetFullName(), product.Currencies[2].GetFullName()));
        // The result is the position in costCurrencies, or -1 for something the product doesn't
        // cost.
        Assert.Equal((1, 2, -1), (
            product.findCostCurrency(SaveManager.GetPersistentVariableBase(SaveVariables.Shards)!), product.findCostCurrency(noodles), product.findCostCurrency(Item("Salad"))));

        Item("Salad").SetAmount(5);
        // Selling 6 of 5 is refused as a whole; the sums below show that nothing was taken or paid
        // for it.
        Assert.False(product.SellItem(6));
        Assert.True(product.SellItem(3));
        // Three salads sold leave 5 - 3 = 2 and pay 100.5 + 3 * 10 = 130.5 coins, 7 + 3 = 10
        // shards and 3 + 3 = 6 noodles.
        Assert.Equal((2, 130.5, 10.0, 6), (Item("Salad").GetAmount(), product.CurrencyValues[0], product.CurrencyValues[1], noodles.GetAmount()));

        // The flag outranks the product's own three currencies, which are still set.
        product.defaultCurrency = true;
        Assert.Equal([Coins], product.Currencies);
    }

    [Fact]
    public void Several_products_are_edited_as_one()
    {
        var (salad, noodles) = (Catalogue.GetProductByName("Salad")!, Catalogue.GetProductByName("Noodles")!);
        noodles.available = false;
        var both = new MultipleProductObjects([salad, noodles]);
        // A multiple_ flag means that the products differ in that value. Availability and name do,
        // renewability doesn't, and a name that differs reads as null.
        Assert.Equal((true, true, false, null), (both.multiple_available, both.multiple_nameKey, both.multiple_isRenewable, both.nameKey));
        both.ApplyIsRenewableChanges(true);
        both.ApplyAvailableChanges(true);
        // Applying a value writes it to both products, so they no longer differ and the flag goes
        // out.
        Assert.True(salad.isRenewable && noodles.isRenewable && noodles.available && !both.multiple_available);
        Assert.True(new MultipleProductObjects([salad, Catalogue.GetProductByName("Sofa")!]).multiple_inventory);
    }

    [Fact]
    public void A_currency_that_does_not_exist_is_worth_nothing()
    {
        // The three cases are an item guid that can't be read, the same for a variable, and a
        // currency with nothing set. Adding to them must have no effect and must not throw.
        foreach (var unknown in (NCurrency[])[new() { guid = "dust" }, new() { variableSelected = true, guid = "dust" }, new()])
        {
            unknown.AddValue(5);
            Assert.Equal((0, "<none>"), (unknown.GetValue(), unknown.GetName()));
        }
        Assert.Contains(Host.Errors, static error => error.Contains("\"dust\" isn't a GUID", StringComparison.Ordinal));
    }
}
