using Encore.Engine;
using Encore.Game.DadaZererazo;
using static Encore.Game.DadaZererazo.GameBalance;

namespace Encore.Game.Tests;

public sealed class BoostTests : EconomyRun
{
    private static AdType? OnOffer => Offers.AdsButtons.FindIndex(static button => button.Object.ActiveInHierarchy) is >= 0 and var index ? (AdType)index : null;

    private static FanAdSlot OfferFan => Stage.StageController.FansAds[0];

    private void Watch(SceneObject button)
    {
        Host.Click(button);
        Host.WatchCommercial();
        Host.Run(0.1f);
    }

    [Fact]
    public void The_four_offers_pay_one_after_the_other_and_only_for_a_whole_video()
    {
        Enter(idols: 1);
        Host.Click(Hud.AdCoins!.Object);
        Host.LeaveCommercial();
        Assert.Empty(Stores.Multipliers);
        Assert.Equal(AdType.DoubleCoins, OnOffer);

        Watch(Hud.AdCoins.Object);
        Assert.Equal(2 * Stage.CoinsRewardBrut, Stage.CoinsReward);
        Watch(Hud.AdTime!.Object);
        Assert.Equal(2, Stores.MultiplierOf(MultiplierType.Timer));
        var (coins, academyCoins) = (Purse.Coins, ZiraReduvazo.ZTGameManager.CurrencyController.Coins);
        Watch(Hud.AdPlusCoins!.Object);
        Assert.Equal((coins + 90, academyCoins), (Purse.Coins, ZiraReduvazo.ZTGameManager.CurrencyController.Coins));
        Watch(Hud.AdFans!.Object);
        Assert.True(Stage.CrowActive);
        Assert.Equal(AdType.DoubleCoins, OnOffer);
    }

    [Fact]
    public void An_offer_stays_for_a_minute_and_no_crowd_is_offered_to_a_full_hall()
    {
        Enter(idols: 3, level: 2);
        Host.Run(55, 0.1f);
        Assert.Equal(AdType.DoubleCoins, OnOffer);
        Host.Run(6, 0.1f);
        Assert.Equal(AdType.DoubleTime, OnOffer);

        Stage.SetCrowConcert(60);
        Assert.True(Host.RunUntil(static () => Stage.CurrentFansPerc > 80));
        Offers.ForceNextAd();
        Host.Run(0.1f);
        Offers.ForceNextAd();
        Host.Run(0.1f);
        Assert.Equal(AdType.DoubleCoins, OnOffer);
    }

    [Fact]
    public void A_strolling_fan_makes_double_coins_longer_and_the_game_s_clock_ends_them()
    {
        Enter("Dome");
        Watch(Hud.AdCoins!.Object);
        Host.LocalNow += TimeSpan.FromMinutes(1);
        Assert.True(Host.RunUntil(static () => OfferFan.Bubble.Object.Active, 12));
        Host.Run(0.4f);
        Host.Click(OfferFan.Bubble.Object);
        Host.Run(1);
        Host.LeaveCommercial();
        Host.Run(0.4f);
        Watch(OfferFan.Bubble.Object);
        var boost = Assert.Single(Stores.Multipliers);
        Assert.Equal((2, 600), (boost.Multiplier, boost.Duration.TotalSeconds));
        Assert.Single(Hud.AdTimerController!.Object.Children);

        var ends = 0;
        Stores.onRemoveMultiplier += _ => ends++;
        Host.LocalNow = boost.StartTime + boost.Duration;
        Host.Run(0.5f);
        Assert.Equal((1, Stage.CoinsRewardBrut), (ends, Stage.CoinsReward));
        Assert.Empty(Hud.AdTimerController.Object.Children);
        Assert.False(OfferFan.HasFan);
    }

    [Fact]
    public void A_gift_that_an_offer_hangs_over_opens_at_a_tap()
    {
        Enter();
        var coins = Entry(MultiplierType.DropCoin, 1.5f);
        Buy(coins);
        var fan = Stage.StageController.FansAds[1];
        fan.CallFan();
        Assert.True(Host.RunUntil(() => fan.Bubble.Object.Active, 12));
        fan.StopAllRoutines();
        Host.Run(0.5f);
        var gift = coins.Box!;
        fan.RequestCanvas.Parent!.Position += gift.Object.WorldPosition - fan.RequestCanvas.WorldPosition;

        Host.Click(gift.boxes[0]);
        Assert.True(gift.IsOpened);
    }

    [Fact]
    public void A_boost_whose_concert_ends_during_the_video_pays_coins_and_later_nothing_is_offered()
    {
        Enter();
        foreach (var button in (Button[])[Hud.AdCoins!, Hud.AdFans!])
        {
            var coins = Purse.Coins;
            button.Click();
            Host.LocalNow = Venue.ConcertSave.ConcertDate;
            Host.WatchCommercial();
            Assert.Equal((coins + 90, 0, false), (Purse.Coins, Stores.Multipliers.Count, Stage.CrowActive));
        }
        // The end waits until the note has been read.
        Assert.Equal((true, null), (Hud.InfoNoteController.isEnabled, Zevra.PopUp!.Top));
        Host.Run(6);
        Assert.IsType<ComplateStage_Popup>(Zevra.PopUp.Top);

        Offers.Initialize();
        Assert.Null(OnOffer);
        Assert.False(OfferFan.HasFan);
    }

    [Fact]
    public void A_stage_without_idols_offers_only_coins_until_its_concert_begins()
    {
        Enter(idols: 0);
        Host.LocalNow += TimeSpan.FromMinutes(1);
        Host.Run(0.5f);
        Assert.Equal((AdType.PlusCoins, false, false), (OnOffer, OfferFan.HasFan, AdsController.IsWorthAVideo(AdType.DoubleCoins)));

        var idol = HallTrip.LineUp(1)[0];
        Stage.StageController.RiroSlots[0].SetData(idol.Entry!, idol);
        Stage.SaveProgress(fromInit: false);
        Assert.True(AdsController.IsWorthAVideo(AdType.DoubleCoins));
    }

    [Fact]
    public void Shortly_before_the_end_only_coins_are_offered()
    {
        Enter("Dome");
        Host.LocalNow += TimeSpan.FromMinutes(1);
        Host.Run(0.5f);
        Assert.Equal((AdType.DoubleCoins, true), (OnOffer, OfferFan.HasFan));
        Venue.ConcertSave.ConcertDate = Host.LocalNow.AddSeconds(25);
        Host.Run(0.5f);
        Assert.Equal((AdType.PlusCoins, false), (OnOffer, OfferFan.HasFan));
        Host.Run(20, 0.1f);
        Assert.Equal(AdType.PlusCoins, OnOffer);
    }

    [Fact]
    public void A_venue_that_pays_no_coins_offers_five_minutes_of_its_stands()
    {
        Enter();
        Venue.concertRewards.Clear();
        FirstStand.OverrideStoreEarningsMultiplier(1.125f);
        // 4.5 a fan is 4, and a fan takes 2.5 s.
        Assert.Equal("+480", Offers.GetAdd(AdType.PlusCoins, out var take).text);

        FirstStand.OverrideStoreEarningsMultiplier(5);
        take();
        Host.WatchCommercial();
        Assert.Equal(480, Purse.Coins);
    }
}

public sealed class HallWithoutVideosTests : EconomyRun
{
    protected override void Declare() => Commercials.SwitchOff();

    [Fact]
    public void Nothing_is_offered_that_cannot_be_had()
    {
        Enter();
        ComeBack(secondsAway: 120);
        Host.LocalNow += TimeSpan.FromMinutes(1);
        Host.Run(1);
        Assert.False(Zevra.PopUp!.IsAnyPopupOpen());
        Assert.DoesNotContain(Offers.AdsButtons, static button => button.Object.ActiveInHierarchy);
        Assert.DoesNotContain(Stage.StageController.FansAds, static place => place.HasFan);
    }
}
