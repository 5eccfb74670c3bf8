using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class StoreGiftTests : StoreRun
{
    public StoreGiftTests() => Videos.Exist = true;

    /// <summary>Takes the gift of the clothes' page and answers it.</summary>
    private ProductObject Take()
    {
        if (!Store.IsAlive()) Open(Game.mainHudController!.OpenStoreClothes);
        var gift = Clothes.adProduct!;
        Click(Clothes.adButton);
        Host.Run(0.5f);
        return gift;
    }

    [Fact]
    public void Three_videos_in_a_row_bring_three_gifts_and_then_there_is_a_rest()
    {
        Open(Game.mainHudController!.OpenStoreClothes);
        var gifts = new List<ProductObject>();
        for (var i = 0; i < 3; i++)
        {
            Assert.DoesNotContain(Clothes.adProduct!.inventoryId, ProductsOf(Clothes));
            gifts.Add(Take());
            // The count goes on however often the store is opened.
            Close();
            Open(Game.mainHudController.OpenStoreClothes);
        }
        Assert.Equal(3, gifts.Distinct().Count());
        Assert.All(gifts, static gift => Assert.Equal(1, gift.GetInventoryItem()!.GetAmount()));
        Assert.Equal((true, false), (Clothes.timerFreeItemText.Object.Active, Clothes.adButton.Object.Active));
        Assert.False(Clothes.dressingDisplay.Object.ActiveInHierarchy);
        Clothes.TapAdButton();
        Assert.Equal(["AD_FreeDressing", "AD_FreeDressing", "AD_FreeDressing"], Videos.Shown);

        Host.LocalNow = Host.LocalNow.AddHours(4);
        Host.Run(1);
        Assert.Equal((0, true), (Clothes.itemsData.TimesClaimedAd, Clothes.adButton.Object.Active));
        Assert.Equal((1000, 0), (Purse.Coins, Host.Errors.Count()));
    }

    [Fact]
    public void A_gift_that_came_by_another_way_gives_way()
    {
        Open(Game.mainHudController!.OpenStoreClothes);
        var dress = Clothes.adProduct!;
        Close();
        dress.GetInventoryItem()!.SetAmount(1);
        Open(Game.mainHudController.OpenStoreClothes);
        Assert.Equal(0, Clothes.adProduct!.GetInventoryItem()!.GetAmount());
    }

    [Fact]
    public void A_gift_that_was_just_bought_as_a_deal_gives_way()
    {
        Purse.Coins = Purse.Cash = 100000;
        var last = Game.dressingDatabaseManager!.GetPoolDressing()[0];
        foreach (var product in Game.dressingDatabaseManager.AllDressingStore.GetAllProducts())
            if (product != last) product.GetInventoryItem()!.SetAmount(99);
        Open(Game.mainHudController!.OpenStoreClothes);
        Assert.Same(last, Clothes.adProduct);
        Click(CardsOf(Clothes).Single(card => card.product == last).buyButton);
        Assert.Null(Clothes.adProduct);
    }

    [Fact]
    public void New_deals_during_the_video_change_nothing_about_the_gift_that_was_promised()
    {
        Open(Game.mainHudController!.OpenStoreClothes);
        Videos.Meanwhile = () =>
        {
            Host.LocalNow = Host.LocalNow.AddHours(4);
            Host.Run(1);
        };
        var promised = Take();
        Assert.Equal((1, true), (promised.GetInventoryItem()!.GetAmount(), Clothes.adProduct != promised));
    }

    [Fact]
    public void A_video_that_is_left_brings_nothing()
    {
        Videos.AreSeenToTheEnd = false;
        Assert.Equal(0, Take().GetInventoryItem()!.GetAmount());
        Assert.False(Clothes.isInAd);
    }

    [Fact]
    public void Whoever_has_all_clothes_gets_no_more()
    {
        foreach (var product in Game.dressingDatabaseManager!.AllDressingStore.GetAllProducts()) product.GetInventoryItem()!.SetAmount(1);
        Open(Game.mainHudController!.OpenStoreClothes);
        Assert.Null(Clothes.adProduct);
        Assert.Equal((false, -1), (Clothes.giftCard.Active, Clothes.itemsData.AdOffer!.ProductId));
    }

    [Theory]
    [InlineData(7, 99, true), InlineData(6, 99, false), InlineData(7, 1, true), InlineData(6, 1, false), InlineData(5, 1, true)]
    public void New_deals_are_announced_and_offered_for_a_video_only_where_that_brings_some_and_sooner(int left, int copies, bool areMore)
    {
        foreach (var product in Game.dressingDatabaseManager!.GetPoolDressing().Skip(left)) product.GetInventoryItem()!.SetAmount(copies);
        Open(Game.mainHudController!.OpenStoreClothes);
        Assert.Equal((true, areMore, areMore), (Food.refreshButton.Interactable, Clothes.refreshButton.Object.Active, Clothes.timerRefreshText.Object.ActiveInHierarchy));

        Host.LocalNow = Food.ReloadTime.AddSeconds(-5);
        Host.Run(0.6f);
        Assert.False(Food.refreshButton.Interactable);
    }

    [Fact]
    public void A_video_brings_new_deals_at_once()
    {
        Open(Game.mainHudController!.OpenStoreFood);
        Host.LocalNow = Host.LocalNow.AddHours(2);
        var offered = ProductsOf(Food);
        Click(Food.refreshButton);
        Assert.NotEqual(offered, ProductsOf(Food));
        Assert.Equal(Host.LocalNow.AddHours(4), Food.ReloadTime, TimeSpan.FromSeconds(1));
    }
}
