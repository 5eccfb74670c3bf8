using System.Numerics;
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
        // Both doubles last until the end already.
        Assert.Equal(AdType.PlusCoins, OnOffer);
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
    public void Videos_are_offered_only_while_what_they_bring_still_buys_something()
    {
        Enter("Dome");
        var cards = BuyAllButCards();
        Assert.Equal(AdType.DoubleCoins, OnOffer);

        // Nobody auditions for coins who is one of the rarest, but gems buy every card, and fans lead to gems.
        foreach (var card in cards.SkipLast(1)) Complete(card);
        Host.Run(0.6f);
        Assert.Equal(AdType.DoubleTime, OnOffer);
        Offers.ForceNextAd();
        Host.Run(0.1f);
        Assert.Equal(AdType.CrowdFans, OnOffer);

        Complete(cards[^1]);
        Host.LocalNow += TimeSpan.FromMinutes(1);
        Host.Run(15);
        Assert.Equal((null, false), (OnOffer, OfferFan.HasFan));
    }

    [Fact]
    public void Packs_are_sold_only_while_their_money_still_buys_something()
    {
        Enter();
        var cards = BuyAllButCards();
        Assert.Equal((true, true), OnSale());
        foreach (var card in cards.SkipLast(1)) Complete(card);
        Assert.Equal((false, true), OnSale());
        Complete(cards[^1]);
        Assert.Equal((false, false), OnSale());

        (bool Coins, bool Gems) OnSale()
        {
            IdleStorePopup.Show(IdleStorePopup.PacksPage);
            Host.Run(0.6f);
            var packs = Scenes.Find<IdleStoreIAP>()!.rewardsToConfig;
            Zevra.PopUp!.CloseAll();
            Host.Run(0.6f);
            return (packs[0].button.button.Object.Active, packs[^1].button.button.Object.Active);
        }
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
    public void Each_time_the_clock_goes_back_concert_and_boost_last_no_longer_than_from_their_start()
    {
        Enter("Dome");
        Stores.Double(MultiplierType.Earnings);
        var boost = Assert.Single(Stores.Multipliers);
        for (var i = 0; i < 2; i++)
        {
            Skip(1);
            Skip(-60);
            Assert.InRange(boost.TimeLeft, boost.Duration - TimeSpan.FromSeconds(2), boost.Duration);
            var concert = TimeSpan.FromMinutes(Venue.concertDuration);
            Assert.InRange(TimeUtils.TimeUntil(Venue.ConcertSave.ConcertDate), concert - TimeSpan.FromSeconds(2), concert);
        }
        Skip(boost.Duration.TotalMinutes);
        Assert.Empty(Stores.Multipliers);
    }

    [Fact]
    public void A_boost_counts_down_to_the_end_of_its_concert_and_another_of_its_kind_is_not_offered_before()
    {
        Enter();
        Host.LocalNow = Venue.ConcertSave.ConcertDate.AddSeconds(-100);
        Assert.True(AdsController.IsWorthAVideo(AdType.DoubleCoins));
        Stores.Double(MultiplierType.Earnings);
        Host.Run(0.1f);
        Assert.StartsWith("X2 01:3", Assert.Single(Hud.AdTimerController!.Object.Children).GetInChildren<Label>()!.Text, StringComparison.Ordinal);
        Assert.Equal((false, true), (AdsController.IsWorthAVideo(AdType.DoubleCoins), AdsController.IsWorthAVideo(AdType.DoubleTime)));

        Skip(2);
        Host.Run(1);
        Assert.Empty(Stores.Multipliers);
        Assert.Empty(Hud.AdTimerController.Object.Children);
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
    public void Taps_for_speed_start_no_video_on_their_way()
    {
        Enter("Dome");
        StopRequests();
        Host.LocalNow += TimeSpan.FromMinutes(1);
        Assert.True(Host.RunUntil(static () => OfferFan.Bubble.Object.Active, 12));
        Host.Run(0.5f);
        var bubble = Host.MiddleOf(OfferFan.Bubble.Object);
        for (var x = -200; x <= 200; x += 40)
        {
            Host.Click(bubble + new Vector2(x, 0));
            Host.Run(0.15f);
        }
        Assert.False(CommercialScreen.IsOnAir);

        // A mouse takes a coin on its way to it, and clicks a moment later.
        Host.Run(1);
        TapperManager.Instace!.GetTapperInstance(RewardType.Coins, bonus: false)!.Spawn(Camera.Main!.ScreenToWorld(bubble), 0);
        Host.Run(1);
        var coins = Purse.Coins;
        Host.MovePointer(bubble);
        Host.Run(0.15f);
        Host.Click(bubble);
        Assert.Equal((true, false), (Purse.Coins > coins, CommercialScreen.IsOnAir));

        var bonus = DadaZererazo.ZTGameManager.BonusTimeLoveUI;
        bonus.AddLove(Stage.LoveRequired, default, "OverUI");
        for (var end = 0d; end == 0 || Time.Now < end; Host.Run(0.15f))
        {
            Host.Click(Host.MiddleOf(OfferFan.Bubble.Object));
            if (end == 0 && !bonus.isDoingEffect) end = Time.Now + 1;
        }
        Assert.False(CommercialScreen.IsOnAir);

        Host.Run(1);
        Host.Click(OfferFan.Bubble.Object);
        Assert.True(CommercialScreen.IsOnAir);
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
    public void A_boost_that_comes_too_late_pays_what_a_minute_of_the_concert_has_brought()
    {
        Enter();
        StopRequests();
        Stage.SetMutliplier("Test", DadaZererazo.ConcertManager.DropMultiply.TargetType.Coins, DadaZererazo.ConcertManager.DropMultiply.EffectType.Reward, 1000);
        var drop = TapperManager.Instace!.GetTapperInstance(RewardType.Coins, bonus: false)!;
        drop.SpawnDrop(default, 0, despawn: true);
        Host.Run(0.8f);
        drop.Tap();
        var taken = Purse.Coins;

        Hud.AdCoins!.Click();
        Host.LocalNow = Venue.ConcertSave.ConcertDate;
        Host.WatchCommercial();
        Assert.Equal(taken / Venue.concertDuration, Purse.Coins - taken, taken / 100);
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
