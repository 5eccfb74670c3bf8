using Encore.Game.Tests.Screens;
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>The house commercials, as the player meets them in the academy.</summary>
public sealed class CommercialTests : GameRun
{
    private const string Capped = "AD_CompleteTraining";

    private readonly List<(string Placement, string Type, bool Completed)> results = [];

    public CommercialTests() => ScreenTable.EnterAcademy(Host);

    private static ToolAdsManager Ads => Zevra.Ads!;

    private void Request(string placement = Capped) => Ads.ShowVideoAd((reward, completed) => results.Add((reward.PlacementName, reward.Type, completed)), placement);

    [Fact]
    public void A_video_pays_a_moment_after_its_close_and_the_game_is_muted_meanwhile()
    {
        AudioMixer.MasterVolume = 0.8f;
        Request();
        Host.Run(6.5f);
        Assert.Equal(0, AudioMixer.MasterVolume);
        Assert.False(ZTGameManager.MainHud.IsFree);

        Host.Press(Key.Enter);
        Host.Run(0.15f);
        Assert.Equal(0.8f, AudioMixer.MasterVolume);
        Assert.Empty(results);
        Assert.True(CommercialScreen.IsOnAir);
        Host.Run(0.3f);
        Assert.Equal([(Capped, "EndStay", true)], results);
        Assert.False(Ads.loaderObject!.Active);
        Assert.Equal(2, ((HouseMediation)MonetisationStart.Mediation!).Segment!.Level);
        Assert.Equal(1, Preferences.GetInt("AdsWatched"));
    }

    [Fact]
    public void The_snack_surprise_promises_a_present_and_shares_the_cap_of_all_draws()
    {
        ZTGameManager.GachalDatabaseManager.GiveSecondRiroBase = true;
        var foods = ZTGameManager.ConsumablesDatabaseManager.ConsumablesInventory.Items;
        var before = foods.Sum(static food => food.GetAmount());
        ZTGameManager.MainHud.OpenStorePopup();
        Host.Run(1);
        var snacks = Scenes.Find<GatchaStore>()!.gachaItems.Find(static offer => offer.gachaData.id == "SnackBox")!;
        // The store has shown the free audition, which lies further down.
        snacks.Object.GetInParents<ScrollView>()!.Reveal(snacks.Object);
        Host.Run(0.5f);
        Host.Click(snacks.buttonAd.Object);
        Host.Run(0.5f);
        Assert.Contains(CommercialScreen.Current!.Object.GetAllInChildren<Label>(includeInactive: true), static label => label.Text == "A present");
        Host.WatchCommercial();
        Assert.Equal((before + 3, 1), (foods.Sum(static food => food.GetAmount()), VideosOfToday.Count("AD_Gacha")));
    }

    [Fact]
    public void The_jingle_is_heard_beside_the_master_volume_at_the_level_of_the_music_slider()
    {
        Request();
        Host.Run(0.2f);
        Assert.True(Level(0.3f) > 0.02f);
        Host.LeaveCommercial();

        Zevra.AudioManager!.SetVolumeLevelForTrack(ACollectionGroup.MUSIC, AudioGroup.Silence);
        Zevra.AudioManager.SetVolumeLevelForTrack(ACollectionGroup.SFX, 0);
        Host.Run(1);
        Request();
        Host.Step();
        Zevra.AudioManager.PlaySFXByName("SFX_Crowd_Cheer");
        Assert.Equal(0, Level(0.3f));

        float Level(float seconds)
        {
            var heard = Host.Record();
            Host.Run(seconds);
            return heard.Level(0.05f, seconds - 0.02f);
        }
    }

    [Fact]
    public void Who_leaves_early_gets_nothing_loses_nothing_and_keeps_what_was_open()
    {
        var settings = ZTGameManager.MainHud.CallModalPopupWithName("SettingsPopup");
        Host.Run(0.5f);
        Request();
        Host.Run(5);
        Host.LeaveCommercial();

        Assert.Empty(results);
        Assert.Equal((1, false), (AudioMixer.MasterVolume, Ads.loaderObject!.Active));
        Assert.Equal(0, VideosOfToday.Count(Capped));
        Assert.Same(settings, Zevra.PopUp!.Top);
    }

    [Theory]
    [InlineData(5, false), InlineData(7, true)]
    public void Who_closes_the_window_gets_what_was_seen_to_its_end(float seconds, bool isPaid)
    {
        Request();
        Host.Run(seconds);
        Host.Quit();
        Assert.Equal((isPaid, isPaid ? 1 : 0), (results.Exists(static result => result.Completed), VideosOfToday.Count(Capped)));
    }

    [Fact]
    public void Who_closes_the_window_after_the_video_for_fan_mail_has_the_letters()
    {
        var (coins, box) = (ZTGameManager.CurrencyController.Coins, Scenes.Find<MailboxController>()!);
        Ads.ShowVideoAd(box.WatchAd, "AD_FanMail");
        Host.Run(7);
        Host.Quit();
        Assert.True(ZTGameManager.CurrencyController.Coins > coins);
        Assert.False(box.isReady);
    }

    [Fact]
    public void It_runs_in_real_time_but_waits_under_its_question_and_while_minimised()
    {
        Time.Scale = 0;
        Request();
        Host.Paused = true;
        Host.Run(10, frame: 0.25f);
        Host.Paused = false;
        Host.Press(Key.Escape);
        Host.Run(10, frame: 0.25f);
        Host.Press(Key.Escape);
        Host.Run(5.5f, frame: 0.25f);
        var endCard = CommercialScreen.Current!.Object.Find("EndCard")!;
        Assert.False(endCard.Active);
        Host.Run(0.6f);
        Assert.True(endCard.Active);
    }

    [Fact]
    public void A_placement_has_five_videos_a_day_and_says_when_they_are_used_up()
    {
        for (var i = 0; i < 5; i++)
        {
            Assert.True(Ads.IsAdCappedAvailable(Capped));
            Request();
            Host.WatchCommercial();
        }
        SaveManager.Serialize();
        SaveManager.Deserialize();
        results.Clear();

        Request();
        Assert.Equal([("", "", false)], results);
        Assert.Equal(Localization.GetFormat("Commercial_Capped", 5), Toast.Showing);
        Assert.Equal((false, 1, false), (CommercialScreen.IsOnAir, AudioMixer.MasterVolume, Ads.loaderObject!.Active));
        Assert.True(Ads.IsAdCappedAvailable("AD_QuickRoomRepair"));

        Host.LocalNow = Host.LocalNow.Date.AddDays(1);
        Assert.True(Ads.IsAdCappedAvailable(Capped));
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_request_inside_a_callback_is_paid_too_and_an_unknown_placement_keeps_its_name()
    {
        Ads.ShowVideoAd((_, _) => Request("AD_Unheard"), Capped);
        Host.WatchCommercial();
        Host.WatchCommercial();

        Assert.Equal([("AD_Unheard", "Thanks", true)], results);
        Assert.Equal((-1, 2), (Ads.GetRewardVideoAd("AD_Unheard"), Ads.GetRewardVideoAd("AD_DoubleDailyReward")));
    }

    [Fact]
    public void Videos_still_pay_in_the_rhythm_game_and_back_in_the_academy()
    {
        ZTGameManager.MainHud.GoToMinigame();
        Host.Run(4, frame: 0.1f);
        Request();
        Host.WatchCommercial();
        ZTGameManager.MainHud.ReturnToVizevaz();
        Assert.True(Host.RunUntil(static () => ZTGameManager.MainHud.IsFree));
        Request();
        Host.WatchCommercial();

        Assert.Equal([true, true], results.Select(static result => result.Completed));
    }

    [Fact]
    public void An_interstitial_closes_after_two_seconds_and_tells_each_callback_once()
    {
        List<string> heard = [];
        Ads.LoadInterstitial(() => heard.Add("loaded"), () => heard.Add("shown"));
        Ads.SetInterstitialClickAction(() => heard.Add("clicked"));
        Ads.ShowInterstitial(closed => heard.Add($"closed {closed}"), "AD_InterstitialMinigame");
        Host.Press(Key.Escape);
        Host.Click(Host.ScreenSize / 2);
        Assert.Equal(["loaded", "shown", "clicked"], heard);
        Host.CloseInterstitial();

        Assert.True(Ads.IsInterstitialAvaible());
        Ads.LoadInterstitial(onShow: () => heard.Add("again"));
        Ads.ShowInterstitial(null, "");
        Host.Run(7, frame: 0.25f);
        Assert.Equal(["loaded", "shown", "clicked", "closed True", "again"], heard);
        Assert.Equal((false, 1), (CommercialScreen.IsOnAir, AudioMixer.MasterVolume));
    }

    [Fact]
    public void A_new_banner_takes_the_place_of_the_last()
    {
        List<string> heard = [];
        Ads.ShowBanner();
        Ads.LoadBanner(() => heard.Add("first"), null, null, BannerPosition.TopCenter, "", true, true);
        Ads.LoadBanner(() => heard.Add("second"), () => heard.Add("click"), null, BannerPosition.BottomCenter, "", true, true);
        Ads.ToggleAutoRefresh(false);
        Host.Run(20, frame: 0.25f);
        Assert.Equal(["second"], heard);

        Host.Click(Assert.Single(Scenes.FindAll<HouseBanner>()).Object.Children[0]);
        Assert.Contains("click", heard);
        Ads.DestroyBanner();
        Assert.Empty(Scenes.FindAll<HouseBanner>());
    }

    [Fact]
    public void Every_commercial_and_every_reward_has_its_texts()
    {
        var keys = Programme.All.SelectMany(static film => new[] { "_Slogan", "_Small1", "_Small2", "_Small3" }.Select(end => film.Name + end))
            .Concat(PlacementTable.Current.placements.Select(static entry => "AdReward_" + entry.rewardName));
        Assert.All(keys, static key => Assert.True(Localization.KeyExist(key), key));
    }
}
