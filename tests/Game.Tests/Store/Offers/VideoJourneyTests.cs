using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Every offer of the store and the tasks, in the academy and with the real commercials.</summary>
public sealed class VideoJourneyTests : GameRun
{
    public VideoJourneyTests()
    {
        Scenes.Load("main");
        Host.Step();
        Host.RunUntil(static () => Hud.IsFree && ZTGameManager.UserIdolsManager.UserIdolsGameObjects.Count == 2 && VideoOffers.IsReady, 30);
        ZTGameManager.GachalDatabaseManager.GiveSecondRiroBase = true;
    }

    private static MainHudController Hud => ZTGameManager.MainHud;
    private static CurrencyController Purse => ZTGameManager.CurrencyController;

    [Theory]
    [InlineData(1, 6), InlineData(2, 6), InlineData(3, 7)]
    public void A_page_gives_a_gift_beside_its_deals_and_new_deals(int page, int deals)
    {
        Hud.OpenStorePopup();
        Host.Run(0.5f);
        var store = Scenes.Find<StorePopup>()!;
        Host.Click(store.tabs[page].button!.Object);
        Host.Run(0.5f);
        var tab = Scenes.FindAll<StoreTab>().Single(tab => store.tabs[page].tabContent!.Name == tab.GetType().Name);
        var before = Deals();
        Assert.Equal(deals, before.Count);
        Watch(tab.refreshButton);
        Assert.NotEqual(before, Deals());
        Assert.True(tab.giftCard.Active);

        Press(tab.adButton);
        Host.LeaveCommercial();
        var gift = tab.adProduct!.GetInventoryItem()!;
        var owned = gift.GetAmount();
        Watch(tab.adButton);
        Assert.Equal((owned + 1, true), (gift.GetAmount(), ZTGameManager.BFDManager.BFD_Items!.IsPlaying));
        Host.AssertNoErrors();

        List<ProductObject?> Deals() => tab.ContentItems.GetAllInChildren<StoreCard>().ConvertAll(static card => card.product);
    }

    [Fact]
    public void The_packs_page_pays_coins()
    {
        var coins = Purse.Coins;
        Hud.OpenStoreIAP();
        Host.Run(1);
        for (var i = 0; i < 3; i++) Watch(Scenes.Find<AdCoinsStore>()!.adButton);
        Assert.Equal((coins + 180, true), (Purse.Coins, Scenes.Find<AdCoinsStore>()!.countDownButton.Object.Active));
        Host.AssertNoErrors();
    }

    [Fact]
    public void The_gift_of_the_day_is_doubled()
    {
        var coins = Purse.Coins;
        ZTGameManager.DailyRewardManager.ShowDailyReward();
        Host.Run(0.5f);
        var popup = Scenes.Find<DailyRewardPopup>()!;
        var gift = popup.currentReward!;
        Watch(popup._adClaimButton);
        Assert.Equal((DailyRewardType.Coins, coins + 2 * gift.amount), (gift.dailyRewardType, Purse.Coins));
    }

    [Theory]
    [InlineData("SnackBox"), InlineData("OpenAudition")]
    public void A_banner_is_drawn_from(string id)
    {
        var banners = ZTGameManager.GachalDatabaseManager;
        banners.UpdateGachas();
        banners.GachaSave.gachas.Find(entry => entry.ID == id)!.FreeUse = 1;
        Hud.OpenStorePopup();
        Host.Run(0.5f);
        var offer = Scenes.Find<GatchaStore>()!.gachaItems.Find(offer => offer.gachaData.id == id)!;
        offer.Object.GetInParents<ScrollView>()!.Reveal(offer.buttonAd.Object);
        Host.Run(1);
        Watch(offer.buttonAd);
        Assert.Equal((1, true), (offer.GachaSave!.GachaUses, Scenes.Find<RevealShow>() is not null));
        Host.AssertNoErrors();
    }

    [Fact]
    public void New_daily_quests_come_at_once()
    {
        var pass = ZTGameManager.ProgressPassManager;
        var due = pass.NextDailyQuests;
        Hud.OpenProgressPassPopup();
        Host.Run(0.5f);
        Scenes.Find<ProgressPassPopup>()!.ShowRefreshOffer();
        Host.Run(0.5f);
        Watch(Scenes.Find<AdRefreshMissionsPopup>()!.videoButton);
        Assert.Equal((true, null), (pass.NextDailyQuests > due, Scenes.Find<AdRefreshMissionsPopup>()));
    }

    private void Press(Button button)
    {
        Assert.True(Host.RunUntil(() => button.Interactable && VideoOffers.IsReady, 30));
        Host.Click(button.Object);
    }

    private void Watch(Button button)
    {
        Press(button);
        Host.WatchCommercial();
        Host.Run(0.6f);
    }
}
