using Encore.Engine;
using Encore.Game.Tests.Screens;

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

    [Fact]
    public void A_badge_leads_to_the_free_audition_and_comes_back_with_the_next_one()
    {
        SaveManager.SetPersistentVariable(SaveVariables.PostTutorialAlerts, """{"shopAlert":true,"inventoryAlert":true,"concertAlert":true,"gacha3Alert":true}""");
        ScreenTable.EnterAcademy(Host);
        var banners = ZTGameManager.GachalDatabaseManager;
        banners.GiveSecondRiroBase = true;
        banners.UpdateGachas();
        var tile = Hud.BottomLayoutController.Shop;
        Assert.True(Host.RunUntil(() => tile.alert!.Active, 6));

        Host.Click(tile.Object);
        Host.Run(1);
        Store.OnCloseButton();
        Host.Run(12);
        Assert.False(tile.alert!.Active);

        foreach (var entry in banners.GachaSave.gachas) entry.FreeUse = 1;
        Host.Run(6);
        Host.LocalNow = Host.LocalNow.AddHours(8);
        // Other visitors come, too.
        Host.Run(8);
        Assert.True(Host.RunUntil(() => tile.alert.Active && Hud.IsFree));
        Host.Click(tile.Object);
        Host.Run(1);
        var free = Scenes.Find<GatchaStore>()!.gachaItems.Single(static offer => offer.gachaData.pullBlocker);
        Assert.True(free.ButtonBuy.Get<ZTButton>()!.alert!.Active);
        // It lies in sight: the click draws.
        Host.Click(free.ButtonBuy.Object);
        Host.Run(1);
        Assert.False(banners.HasFreePull);
    }

    [Fact]
    public void The_badge_that_is_on_since_the_lessons_leads_to_the_free_audition_too()
    {
        ScreenTable.EnterAcademy(Host);
        ZTGameManager.GachalDatabaseManager.GiveSecondRiroBase = true;
        ZTGameManager.GachalDatabaseManager.UpdateGachas();
        Assert.True(Hud.BottomLayoutController.Shop.alert!.Active);
        Host.Run(6);
        Host.Click(Hud.BottomLayoutController.Shop.Object);
        Host.Run(1);
        var free = Scenes.Find<GatchaStore>()!.gachaItems.Single(static offer => offer.gachaData.pullBlocker);
        Assert.True(free.ButtonBuy.Get<ZTButton>()!.alert!.Active);
        Assert.True(Hud.BottomLayoutController.Shop.alert.Active);
    }

    [Fact]
    public void The_badge_on_the_idols_goes_by_whatever_door_they_are_seen()
    {
        SaveManager.SetPersistentVariable(SaveVariables.PostTutorialAlerts, """{"shopAlert":true,"concertAlert":true,"gacha3Alert":true}""");
        ScreenTable.EnterAcademy(Host);
        var badge = Hud.BottomLayoutController.Idols.alert!;
        Assert.True(badge.Active);
        Hud.OpenInventoryPopup();
        Host.Run(1);
        Assert.False(badge.Active);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void After_the_welcome_audition_the_badge_tells_of_the_free_one_until_it_is_used_through_any_door(bool isTileUsed)
    {
        ScreenTable.EnterAcademy(Host);
        var tile = Hud.BottomLayoutController.Shop;
        Assert.True(tile.alert!.Active);
        if (isTileUsed) Host.Click(tile.Object);
        else Hud.OpenStoreFurniture();
        Host.Run(6);
        Scenes.Find<GatchaStore>()!.ButtonBuy!.Click();
        Host.Run(1);
        Assert.False(tile.alert.Active);
        for (var i = 0; i < 30 && !Hud.IsFree; i++, Host.Run(1)) Host.Press(Key.Escape);
        Assert.True(Host.RunUntil(() => tile.alert.Active, 6));

        Hud.OpenStoreFurniture();
        Host.Run(1);
        Scenes.Find<GatchaStore>()!.gachaItems.Single(static offer => offer.gachaData.pullBlocker).ButtonBuy.Click();
        Assert.True(Host.RunUntil(() => !tile.alert.Active, 6));
    }

    private InventoryItemData Buy<T>() where T : StoreTab
    {
        var card = Store.Get<T>()!.ContentItems.GetAllInChildren<StoreCard>()[0];
        Host.Click(card.buyButton.Object);
        Host.Run(1);
        return card.product!.GetInventoryItem()!;
    }
}
