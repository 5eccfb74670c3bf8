using System.Globalization;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class PackTests : StoreRun
{
    private static StoreUI Weekly => Store.Object.GetInChildren<StoreUI>(includeInactive: true)!;
    private static StoreIAP Packs => Store.Object.GetInChildren<StoreIAP>(includeInactive: true)!;

    private static int Deal => Array.FindIndex(Weekly.specialDeals, static deal => deal.Active);

    private void OpenPacks() => Open(Game.mainHudController!.OpenStoreIAP);

    private void Buy(int coins) =>
        Packs.rewardsToConfig.First(pack => pack.rewardAmountCoins == coins && pack.button.Object.ActiveInHierarchy).button.button.Click();

    [Fact]
    public void Coins_are_bought_with_shards()
    {
        Purse.Cash = 6;
        OpenPacks();
        Buy(300);
        Assert.Equal((1300, 1), (Purse.Coins, Purse.Cash));
        Buy(150);
        Assert.Equal((1300, 1, "@Store_EarnShards"), (Purse.Coins, Purse.Cash, Note.Text));
    }

    [Fact]
    public void Shards_are_bought_with_coins_and_no_round_trip_gains()
    {
        Purse.Cash = 0;
        OpenPacks();
        var shards = Packs.rewardsToConfig.Single(static pack => pack.rewardAmountShards > 0);
        Click(shards.button.button);
        Host.Run(0.4f);
        Click(shards.button.button);
        Assert.Equal((0, 5, "@Store_EarnMore"), (Purse.Coins, Purse.Cash, Note.Text));
        Assert.All(Packs.rewardsToConfig, pack => Assert.True(pack.rewardAmountCoins / pack.button.price * shards.rewardAmountShards < shards.button.price));
    }

    [Fact]
    public void Three_videos_bring_coins_and_then_the_card_rests()
    {
        Videos.Exist = true;
        OpenPacks();
        var offer = Scenes.Find<AdCoinsStore>()!;
        Videos.AreSeenToTheEnd = false;
        Click(offer.adButton);
        Videos.AreSeenToTheEnd = true;
        for (var i = 0; i < 2; i++) Click(offer.adButton);
        Assert.Equal((1120, "2/3"), (Purse.Coins, offer.usesText.Text));
        for (var i = 0; i < 2; i++) Host.Click(ScreenPoints.MiddleOf(offer.countDownButton.Object));
        Assert.Equal((1180, 0), (Purse.Coins, offer.Uses));

        Close();
        Host.LocalNow = offer.LastTime.AddMinutes(-90);
        OpenPacks();
        offer = Scenes.Find<AdCoinsStore>()!;
        Assert.StartsWith("1:29:", offer.countDown.Text);
        offer.Uses = -1;
        Host.LocalNow = offer.LastTime;
        Host.Run(1);
        Assert.Equal(("0/3", true), (offer.usesText.Text, offer.adButton.Object.Active));
    }

    [Fact]
    public void A_pack_names_one_thing_and_pays_everything()
    {
        Purse.Cash = 0;
        OpenPacks();
        var pack = Packs.rewardsToConfig[0];
        (pack.currencyType, pack.rewardAmountCoins, pack.rewardAmountShards) = (CurrencyController.CurrencyType.Cash, 20, 120);
        pack.controller.initText = @"A heap:\n[amount]!";
        Packs.Object.Active = false;
        Packs.Object.Active = true;
        Assert.Equal("A heap:\r\n120 shards!", pack.controller.amountText.Text);
        Packs.AwardPurchase(pack);
        Assert.Equal((1020, 120), (Purse.Coins, Purse.Cash));
    }

    [Theory]
    [InlineData("2025-06-04 15:00", "2025-06-08 10:00")]
    [InlineData("2025-06-08 09:00", "2025-06-15 10:00")]
    public void Another_deal_comes_on_Sunday(string first, string change)
    {
        Host.LocalNow = DateTime.Parse(first, CultureInfo.InvariantCulture);
        OpenPacks();
        Assert.Equal((0, DateTime.Parse(change, CultureInfo.InvariantCulture)), (Deal, StoreUI.NextDealTime));
        // Several weeks make one change.
        Host.LocalNow = StoreUI.NextDealTime.AddDays(14).AddSeconds(1);
        Host.Run(1);
        Assert.Contains(Deal, new[] { 1, 2 });
        Assert.Same(Weekly.PageCircles[Deal], Weekly.PageSelector!.Parent);
        Assert.Equal(DateTime.Parse(change, CultureInfo.InvariantCulture).AddDays(21), StoreUI.NextDealTime);
    }

    [Fact]
    public void Dates_are_kept_by_their_names()
    {
        DateEvents.UpdateDatePair("One", new DateTime(2025, 1, 2, 3, 4, 5));
        DateEvents.UpdateDatePair("Two", new DateTime(2026, 1, 2));
        Preferences.Delete("One");
        DateEvents.LoadDateData();
        Assert.Equal((DateTime.MinValue, new DateTime(2026, 1, 2)), (DateEvents.GetDate("One"), DateEvents.GetDate("Two")));
        DateEvents.SaveDates();
        DateEvents.LoadDateData();
        Assert.Equal(new DateTime(2026, 1, 2), Assert.Single(DateEvents.dates).Value);
    }
}
