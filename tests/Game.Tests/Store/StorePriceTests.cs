namespace Encore.Game.Tests;

public sealed class StorePriceTests : GameRun
{
    private static readonly DateTime Noon = new(2024, 5, 4, 12, 0, 0);

    private readonly ProductObject salad;
    private readonly NStoreObject store;

    public StorePriceTests()
    {
        salad = TradingManager.tradingObject!.GetProductByName("Salad")!;
        salad.costAmmounts = [200];
        store = new NStoreObject(99) { storeName = "Kiosk", itemIds = { salad.index }, modifiers = { arrayModifiers = { new() } } };
    }

    private List<NEconomyModifier> ForSalad => store.modifiers.arrayModifiers[0].modifiers;

    private static NEconomyModifier Times(float factor, bool available = true) => new() { costPriceMultiplier = factor, available = available };

    private double Price => store.GetPrice(salad, Noon)[0];

    [Fact]
    public void The_nearest_modifier_makes_the_price()
    {
        salad.modifiers = [Times(3), Times(2)];
        Assert.Equal((400, 400), (Price, salad.GetPurchasePrice(Noon)));
        store.storeModifier.Add(Times(0.1f));
        Assert.Equal(20, Price);
        ForSalad.Add(Times(0.5f));
        Assert.Equal(100, Price);
        ForSalad.Add(new() { costAdditive = true, costAdditiveAmount = -50.5f });
        Assert.Equal(149, Price);
    }

    [Fact]
    public void What_a_modifier_withdraws_has_its_base_price()
    {
        store.storeModifier.Add(Times(0.1f));
        ForSalad.Add(Times(0.5f, available: false));
        Assert.Equal((200, false), (Price, store.IsAvailable(salad, Noon)));
        Assert.Empty(store.GetAvailableProducts(Noon));

        // The first of its own modifiers says whether it can be had, the last one at what price.
        ForSalad.Clear();
        store.storeModifier.Clear();
        salad.modifiers = [Times(3, available: false), Times(2)];
        Assert.Equal((200, false, 400), (Price, store.IsAvailable(salad, Noon), salad.GetPurchasePrice(Noon)));
    }

    [Fact]
    public void A_store_may_list_what_is_withheld_elsewhere_but_never_says_that_it_is_available()
    {
        salad.available = false;
        Assert.Empty(store.GetAvailableProducts(Noon));
        ForSalad.Add(Times(1));
        Assert.Equal([salad], store.GetAvailableProducts(Noon));
        Assert.False(store.IsAvailable(salad, Noon));
        salad.GetInventoryItem()!.SetAmount(1);
        Assert.Empty(store.GetAvailableProducts(Noon));
    }

    [Fact]
    public void A_list_that_somebody_shortened_is_made_anew()
    {
        store.GetAllProducts().Clear();
        Assert.Equal([salad], store.GetAllProducts());
    }

    [Fact]
    public void A_service_does_what_was_bought_and_nothing_if_it_is_too_dear()
    {
        var catalogue = TradingManager.tradingObject!;
        var service = new ServiceObject { name = "Bell", costAmmounts = [80], classToExcecute = "Glenwisp.testTradeScript", assemblyOfClass = "Encore.Game" };
        catalogue.Services.Add(service);
        catalogue.indexServices.Add(7);
        Assert.False(store.buyService(7, 1));
        store.servicesIds.Add(7);
        Assert.True(store.TryBuy(service, 1));
        Assert.False(store.TryBuy(service, 1));
        Assert.Equal(20, service.CurrencyValues[0]);
        Assert.Single(Host.Entries, static entry => entry.Text == "Buy");
    }
}
