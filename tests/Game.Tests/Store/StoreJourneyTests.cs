using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>From a wish to the goods in the player's hands.</summary>
public sealed class StoreJourneyTests : GameRun
{
    private static MainHudController Hud => ZTGameManager.MainHud;

    private static StorePopup Store => Scenes.Find<StorePopup>()!;

    [Fact]
    public void What_was_bought_lies_in_the_food_tray_and_in_the_decoration_menu()
    {
        Scenes.Load("main");
        Host.Step();
        Host.RunUntil(static () => !Hud.Transition.IsTransitioning && ZTGameManager.UserIdolsManager.UserIdolsGameObjects.Count == 2);
        ZTGameManager.CurrencyController.Coins = 1000;
        foreach (var food in ZTGameManager.ConsumablesDatabaseManager.ConsumablesInventory.Items) food.SetAmount(0);

        // Somebody is to be fed, and there is nothing to eat.
        var idol = ZTGameManager.UserIdolsManager.UserIdolsGameObjects.Values.First().Get<RiroInteractionController>()!;
        idol.OptionsController!.OpenStore();
        Host.Run(1);
        var meal = Buy<StoreConsumables>();
        var tray = Scenes.Find<PopUpQuickDisplayItems>()!;
        Assert.Equal(meal.icon, Assert.Single(tray.SlotsItemss).IconItem.Picture);
        tray.OnCloseButton();
        Host.Run(1);

        Hud.OpenStoreFurniture();
        Host.Run(1);
        var piece = Buy<StoreFurniture>();
        Store.OnCloseButton();
        Host.Run(0.5f);
        Hud.OpenDecorationPopup();
        Host.Run(1);
        Assert.Contains(Scenes.FindAll<DecorationItem>(), cell => cell.data?.InventoryItemData == piece && cell.itemAvailable);
        Host.AssertNoErrors();
    }

    private InventoryItemData Buy<T>() where T : StoreTab
    {
        var card = Store.Get<T>()!.ContentItems.GetAllInChildren<StoreCard>()[0];
        Host.Click(card.buyButton.Object);
        Host.Run(1);
        return card.product!.GetInventoryItem()!;
    }
}
