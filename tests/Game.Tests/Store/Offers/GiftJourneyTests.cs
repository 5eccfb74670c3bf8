using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>The first days of a new academy.</summary>
public sealed class GiftJourneyTests : GameRun
{
    public GiftJourneyTests()
    {
        Scenes.Load("main");
        Host.Step();
        Host.RunUntil(static () => !ZTGameManager.MainHud.Transition.IsTransitioning && ZTGameManager.UserIdolsManager.UserIdolsGameObjects.Count == 2);
    }

    private static DailyRewardsManager Gifts => ZTGameManager.DailyRewardManager;
    private static StarterPackManager Starter => ZTGameManager.StarterPackManager;
    private static DailyRewardPopup? Gift => Scenes.Find<DailyRewardPopup>();
    private static StarterPackPopup? Offer => Scenes.Find<StarterPackPopup>();
    private static CurrencyController Purse => ZTGameManager.CurrencyController;

    private void Wait(float seconds) => Host.Run(seconds, 0.1f);

    [Fact]
    public void A_gift_interrupts_no_talk()
    {
        Wait(1);
        // Of all wishes only hunger leads to a talk.
        ZTGameManager.RequestManager.GenerateFoodRequest();
        Wait(9);
        Scenes.FindAll<RiroIdleRequest>().Find(static bubble => bubble.IsShowingBubble)!.OpenRequest();
        Host.LocalNow = Host.LocalNow.AddDays(1);
        Wait(30);
        Assert.Null(Gift);
        Assert.NotNull(Scenes.Find<ZevraSayDialog>());
    }

    [Fact]
    public void An_offer_waits_until_the_gift_has_been_seen()
    {
        Gifts.DaysClaimed = Assets.Load<DailyRewardList>("DailyRewards/Calendar").dailyRewardList.FindIndex(static gift => gift.dailyRewardType == DailyRewardType.Food);
        Gifts.ShowDailyReward();
        Wait(1);
        Host.Press(Key.Escape);
        Wait(10);
        Assert.Null(Offer);
        // Takes the curtain away.
        Host.Press(Key.Escape);
        Wait(6);
        Assert.NotNull(Offer);
    }

    [Fact]
    public void The_first_gift_waits_only_for_a_free_screen_and_the_next_one_comes_after_midnight()
    {
        Gifts.DaysClaimed = 0;
        Gifts.CheckDayReward();
        ZTGameManager.MainHud.OpenStorePopup();
        Wait(60);
        Assert.Null(Gift);
        Zevra.PopUp!.PopNavigationItem();
        Wait(2);
        Assert.Equal(3, Gift!.currentReward!.amount);

        // The back key takes it too, and only one of it.
        Host.Press(Key.Escape);
        Wait(0.3f);
        Assert.Equal((13, 1, true), (Purse.Cash, Gifts.DaysClaimed, Gifts.WasRewardedToday));

        // The offer for new players follows. A click that was meant for the gift buys nothing.
        Assert.True(Host.RunUntil(() => Offer is { animating: false }));
        Host.Click(Offer!.buyButton.Object);
        Assert.Equal(13, Purse.Cash);
        Wait(2);
        Host.Click(Offer!.buyButton.Object);
        Wait(2);
        Assert.Equal((5, 400, false), (Purse.Cash, Purse.Coins, Starter.IsAvailable()));
        Assert.Equal(1, Assets.Load<DecorationInventoryData>("Inventory/DecorationSet_11_Living/Aquarium").GetAmount());
        Wait(10);
        Host.Press(Key.Escape);
        Wait(5);

        Host.LocalNow = Host.LocalNow.Date.AddDays(1).AddMinutes(-1);
        Wait(50);
        Assert.Null(Gift);
        Wait(40);
        Assert.Equal((2, DailyRewardType.Coins), (Gift!.days.Count(static day => day.claimed.Active || day.today!.Active), Gift.currentReward!.dailyRewardType));
        Zevra.PopUp!.PopNavigationItem();
        Wait(5);
        Assert.Equal((2, 480), (Gifts.DaysClaimed, Purse.Coins));
        Assert.Null(Offer);
        Host.AssertNoErrors();
    }
}
