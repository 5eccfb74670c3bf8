using Encore.Engine;
using Encore.Game.DadaZererazo;

namespace Encore.Game.Tests;

public sealed class DealTests : ShopRun
{
    public DealTests() => Open(IdleStorePopup.DealsPage);

    private static IdleRiroStoreTab Page => Scenes.Find<IdleRiroStoreTab>()!;

    private static List<IdleRiroStoreItem> Deals => Page.ContentItems.GetAllInChildren<IdleRiroStoreItem>();

    private static List<int> OnSale => Deals.ConvertAll(static deal => deal.Product!.inventoryId);

    [Fact]
    public void A_deal_is_bought_again_until_its_card_evolves_and_is_sold_out_at_the_highest_level()
    {
        var (deal, price) = (Deals[0], Deals[0].Product!.costAmmount);
        var place = Host.MiddleOf(deal.Object);
        Purse.Cash = 2 * price;

        Press(deal.buyButton);
        Assert.Equal(("LV 1", "1/2"), (deal.progress.textLevel.Text, deal.progress.textDup.Text));
        Press(deal.buyButton);
        var evolution = Assert.IsType<BFD_Idle_Evolve>(Zevra.PopUp!.Top);
        Host.Run(5.2f);
        Assert.Equal([true, true, true, false, false, false], evolution.Show.starsLv.Select(static star => star.Children[0].Active));
        Host.Click(evolution.Show.container.Find("Button")!);
        Host.Run(2);
        Assert.Same(Shop, Zevra.PopUp.Top);
        Assert.Equal((0, "LV 2", "0/3", IdleStorePopup.DealsPage), (Purse.Cash, deal.progress.textLevel.Text, deal.progress.textDup.Text, Shop.currentTab));
        Assert.Equal(place.X, Host.MiddleOf(deal.Object).X, 2f);

        Cards.MyIdols[0].level = Cards.MyIdols[0].GetMaxLevel();
        Close();
        Open(IdleStorePopup.DealsPage);
        Purse.Cash = price;
        Deals[0].Purchase();
        Assert.Equal((price, true, "@Max"), (Purse.Cash, Deals[0].soldTag.Active, Deals[0].progress.textDup.Text));
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_double_click_buys_one_card()
    {
        var price = Deals[0].Product!.costAmmount;
        Purse.Cash = 5 * price;

        Host.Click(Deals[0].buyButton.Object);
        Press(Deals[0].buyButton);

        Assert.Equal((4 * price, 1), (Purse.Cash, Cards.MyIdols[0].duplicates));
    }

    [Fact]
    public void Copies_from_auditions_let_the_reveal_add_one_more_level()
    {
        Cards.Receive(Deals[0].Product!.GetInventoryItem()!, evolves: false);
        (Cards.MyIdols[0].duplicates, Purse.Cash) = (5, 80);

        Press(Deals[0].buyButton);

        Assert.Equal((3, 1), (Cards.LoadProgress().idols[0].level, Cards.LoadProgress().idols[0].duplicates));
    }

    [Fact]
    public void Who_cannot_pay_is_led_to_the_packs_which_cost_the_academy_its_shards()
    {
        var academy = ZiraReduvazo.ZTGameManager.CurrencyController;
        (academy.Cash, var coins) = (12, academy.Coins);

        Press(Deals[0].buyButton);
        Assert.Equal(IdleStorePopup.PacksPage, Shop.currentTab);
        var packs = Scenes.Find<IdleStoreIAP>()!.rewardsToConfig;
        foreach (var pack in (int[])[0, 3, 3]) Press(packs[pack].button.button);

        Assert.Equal((3000, 15, 2, coins), (Purse.Coins, Purse.Cash, academy.Cash, academy.Coins));
        Assert.Equal(("3,000 coins", "15 gems"), (packs[0].controller.amountText.Text, packs[3].controller.amountText.Text));
        Assert.Empty(Cards.MyIdols);

        Assert.Same(Shop, Zevra.PopUp!.Top);
        Assert.True(Hud.InfoNoteController.isEnabled);
    }

    [Fact]
    public void Deals_stay_for_four_hours_or_until_a_video_and_are_followed_by_others()
    {
        var first = OnSale;
        Close();
        Pass(TimeSpan.FromHours(2.5));
        Open(IdleStorePopup.DealsPage);
        Assert.Equal(first, OnSale);
        Assert.StartsWith("1:29:5", Page.timerRefreshText.Text);

        Pass(TimeSpan.FromHours(1.5));
        var second = OnSale;
        Host.Click(Page.refreshButton.Object);
        Host.WatchCommercial();

        Assert.Empty(first.Intersect(second));
        Assert.Empty(second.Intersect(OnSale));
        Assert.DoesNotContain(Page.adProduct!.inventoryId, OnSale);
    }

    [Theory]
    [InlineData("")]
    [InlineData("""{"items":[{"productId":900001}]}""")]
    [InlineData("""{"items":[{"productId":900001},{"productId":900002},{"productId":7}]}""")]
    public void A_record_that_does_not_fit_brings_new_deals_at_once(string record)
    {
        Close();
        SaveManager.SetPersistentVariable(SaveVariables.HallDeals, record);

        Open(IdleStorePopup.DealsPage);

        Assert.Equal(3, OnSale.Distinct().Count());
        Assert.NotNull(Page.adProduct);
    }

    [Fact]
    public void Two_free_cards_reach_the_collection_and_the_next_comes_after_eight_hours()
    {
        var given = new List<int>();
        for (var i = 0; i < 2; i++)
        {
            given.Add(Page.adProduct!.inventoryId);
            Host.Click(Page.adButton.Object);
            Host.WatchCommercial();
            Assert.True(Reveal.newTag.Active);
            SkipReveal();
            Assert.Equal(IdleStorePopup.DealsPage, Shop.currentTab);
        }

        Assert.Equal(given, Cards.MyIdols.Select(static card => card.id));
        Assert.False(Page.adButton.Object.Active);
        Pass(TimeSpan.FromHours(8));
        Assert.True(Page.adButton.Object.Active);
    }
}
