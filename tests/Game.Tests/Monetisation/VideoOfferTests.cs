using Encore.Game.Tests.Screens;
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>The buttons of other areas that offer a video, with the real commercials behind them.</summary>
public sealed class VideoOfferTests : GameRun
{
    public VideoOfferTests() => ScreenTable.EnterAcademy(Host);

    private void Open(string screen)
    {
        ScreenTable.All.Single(row => row.Name == screen).Open(Host);
        Host.Run(1.5f);
    }

    private InteractionTimer BeginStay()
    {
        Scenes.Find<RiroInteractionController>()!.OptionsController!.GoToStation(StationType.Work);
        Assert.True(Host.RunUntil(static () => Scenes.Find<InteractionTimer>() is { IsOnTimer: true }));
        return Scenes.Find<InteractionTimer>()!;
    }

    [Fact]
    public void The_gift_of_the_day_is_doubled()
    {
        Open(DailyRewardPopup.PopupName);
        var popup = Scenes.Find<DailyRewardPopup>()!;
        Host.Click(popup._adClaimButton.Object);
        Host.WatchCommercial();
        Assert.NotSame(popup, Zevra.PopUp!.Top);
        Assert.True(popup.doubleReward);
    }

    [Fact]
    public void A_stay_ends_for_a_video_that_quick_taps_on_other_things_do_not_set_off()
    {
        var stay = BeginStay();
        stay.currentDuration = NTimeManager.CurrentTime.AddHours(1);
        Host.Run(1);
        Host.Click(new System.Numerics.Vector2(1700, 500));
        Host.Click(stay.videoButton!);
        Host.Run(1);
        Assert.False(CommercialScreen.IsOnAir);
        Host.Click(stay.videoButton!);
        Host.WatchCommercial();
        Assert.False(stay.IsOnTimer);
    }

    [Fact]
    public void A_video_whose_wait_has_ended_by_itself_meanwhile_costs_none_of_the_days()
    {
        var stay = BeginStay();
        stay.currentDuration = NTimeManager.CurrentTime.AddSeconds(13);
        Host.Run(1);
        WatchFor(stay.videoButton!, stay.adKey);
        Assert.False(stay.IsOnTimer);

        Open("Store_popup, food");
        var tab = Scenes.Find<StoreConsumables>()!;
        tab.ReloadTime = NTimeManager.CurrentTime.AddSeconds(13);
        WatchFor(tab.refreshButton.Object, tab.adReloadKey);
        Assert.True(tab.ReloadTime > NTimeManager.CurrentTime.AddHours(3));

        void WatchFor(SceneObject button, string placement)
        {
            Host.Click(button);
            Assert.True(CommercialScreen.IsOnAir);
            Host.Run(13, frame: 0.25f);
            Host.WatchCommercial();
            Assert.Equal(0, VideosOfToday.Count(placement));
        }
    }

    [Fact]
    public void A_stay_offers_its_video_only_once_a_press_would_play_it_and_not_just_before_its_end()
    {
        TutorialManager.Reset(TutorialKeys.Request);
        var stay = BeginStay();
        stay.currentDuration = NTimeManager.CurrentTime.AddHours(1);
        Host.Run(1);
        Assert.False(stay.videoButton!.Active);
        TutorialManager.ForceFinish(TutorialKeys.Request);
        Host.Run(1.1f);
        Assert.True(stay.videoButton.Active);
        stay.currentDuration = NTimeManager.CurrentTime.AddSeconds(9);
        Host.Run(1.1f);
        Assert.False(stay.videoButton.Active);
    }

    [Fact]
    public void The_stores_present_can_be_had_after_a_video_that_was_left_and_its_shelves_are_refreshed()
    {
        Open("Store_popup, food");
        var tab = Scenes.Find<StoreConsumables>()!;
        Host.Click(tab.refreshButton.Object);
        Host.WatchCommercial();
        Assert.Equal(1, VideosOfToday.Count(tab.adReloadKey));

        var present = tab.adProduct!.GetInventoryItem()!;
        var owned = present.GetAmount();
        Host.Click(tab.adButton.Object);
        Host.LeaveCommercial();
        Assert.Equal(owned, present.GetAmount());
        Host.Click(tab.adButton.Object);
        Host.WatchCommercial();
        Assert.Equal(owned + 1, present.GetAmount());
    }

    [Fact]
    public void A_button_whose_videos_are_used_up_for_today_looks_so_and_still_says_why()
    {
        for (var i = 0; i < 4; i++) VideosOfToday.Add("AD_ReloadConsumablesStore");
        Open("Store_popup, food");
        var button = Scenes.Find<StoreConsumables>()!.refreshButton;
        Assert.Equal(1, button.Get<CanvasGroup>()!.Alpha);
        Host.Click(button.Object);
        Host.WatchCommercial();
        Host.Run(0.1f);
        Assert.Equal(0.5f, button.Get<CanvasGroup>()!.Alpha);
        Host.Click(button.Object);
        Assert.Equal(Localization.GetFormat("Commercial_Capped", 5), Toast.Showing);
    }

    [Fact]
    public void A_banner_is_drawn_from()
    {
        var banners = ZTGameManager.Instance!.gachaDatabaseManager!;
        banners.gachaTutorial2 = null;
        Open("Store_popup");
        var offer = Scenes.Find<GatchaStore>()!.gachaItems.Single(static item => item.gachaData.type == GachaType.Ad);
        offer.ButtonBuy.Click();
        Host.WatchCommercial();
        Assert.Equal(1, banners.GachaSave.gachas.Find(entry => entry.ID == offer.gachaData.id)!.GachaUses);
    }

    [Fact]
    public void A_song_begins_again_only_when_the_interstitial_before_it_has_closed()
    {
        Open(MinigameResultsPopup.PopupName);
        Host.Run(2);
        var results = Scenes.Find<MinigameResultsPopup>()!;
        Scenes.Find<InterstitialController>()!.InterstitialCount = 2;
        results.Retry();
        Host.Run(1);
        Assert.Same(results, Zevra.PopUp!.Top);
        Host.CloseInterstitial();
        Assert.NotSame(results, Zevra.PopUp.Top);
    }
}
