using Encore.Game.Tests.Screens;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class PromotionTests : GameRun
{
    private const string Icon = "ICON_128x128";

    private readonly LoopbackServer server;

    public PromotionTests()
    {
        server = new LoopbackServer();
        ScreenTable.EnterAcademy(Host);
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    private static CrossPromoPromotedApplication App(string id, string file = "icon.png", int weight = 1) =>
        new() { id = id, googleId = id, weight = weight, media = [new() { filename = file, imageSize = Icon, enabled = true }] };

    private void Serve(byte[]? picture = null, int spacing = 0, params List<CrossPromoPromotedApplication> apps)
    {
        ServiceSettings.Current.crossPromoServer = server.Address;
        var config = new CrossPromoData { data = new() { cdnUrl = server.Address + "/cdn/", application = new() { spacingLength = spacing, crossSale = apps } } };
        server.Plays = request => request.Method == "POST" ? LoopbackServer.Reply(GeneralJson.Write(config)) : LoopbackServer.Reply(picture ?? new Pixels(4, 4).ToPng());
    }

    /// <summary>As at the start of a run.</summary>
    private CrossPromoManager Begin()
    {
        CrossPromoManager.Instance?.Object.Remove();
        MonetisationStart.BeginPromotion();
        Host.Run(0.2f);
        return CrossPromoManager.Instance!;
    }

    private int Queries => server.Requests.Count(static request => request.Method == "POST");

    [Fact]
    public void More_games_shows_four_titles_answers_words_and_takes_its_promotion_along()
    {
        var page = ScreenTable.MoreGames(Host);
        Assert.Equal(["Noodle Knights", "Puddle Post", "Moth & Lantern", "Tiny Tram Town"], page.Object.GetAllInChildren<ZevraCrossGameObject>().Select(static card => card.game!.name));
        Assert.All(page.Object.GetAllInChildren<WebImage>(), static image => Assert.NotNull(image.Picture));

        var words = page.Object.GetInChildren<ZevraNetInputField>()!;
        foreach (var (word, answer) in ((string, string)[])[("Moth", "You light up the night."), ("OpenBonusX", "Cheater cheater!"), ("openbonusx", "Never heard that one.")])
        {
            words.field.Text = word;
            Host.Click(page.Object.FindDeep("Try")!);
            Host.Run(0.1f);
            Assert.Equal(("", answer), (words.field.Text, words.field.Placeholder));
        }
        Host.Type("x");
        Host.Press(Key.Backspace);
        Assert.Equal("Know a secret word?", words.field.Placeholder);

        page.OnCloseButton();
        Host.Run(0.6f);
        Assert.Equal((null, null), (Scenes.Find<HouseBanner>(), Scenes.Find<CrossPromoItem>()));
        SettingsPopup.OpenMoreGames();
        Host.Run(0.8f);
        Assert.Null(Scenes.Find<FrontScreen>());
        Host.AssertNoErrors();
    }

    [Fact]
    public void Escape_takes_a_surprise_away_and_leaves_the_page()
    {
        var page = ScreenTable.MoreGames(Host);
        for (var i = 0; i < 3; i++)
        {
            Host.Run(1);
            Host.Click(page.Object.FindDeep("Surprise")!);
            Host.Run(1);
            Assert.NotNull(Scenes.Find<FrontScreen>());
            Host.Press(Key.Escape);
            Host.Run(1);
            Assert.Equal((null, page), (Scenes.Find<FrontScreen>(), Zevra.PopUp!.Top));
        }
    }

    [Fact]
    public void A_promoted_title_leads_to_its_page_or_is_coming_soon()
    {
        const string Page = "https://example.org/noodles";
        foreach (var title in TitleTable.Current.titles[1..]) title.weight = 0;
        TitleTable.Current.titles[0].link = Page;
        var page = ScreenTable.MoreGames(Host);
        Assert.Equal(["Visit", "Coming soon", "Coming soon", "Coming soon"], page.Object.GetAllInChildren<ZevraCrossInstallButton>().Select(static door => door.Object.GetInChildren<Label>()!.Shown));
        Host.Click(page.Object.FindDeep("Visit")!);
        // The first banner is always of the first title.
        foreach (var banner in page.Object.GetInChildren<ZevraCrossPromo>()!.banners) Host.Click(banner);
        Assert.Equal([Page, Page], Host.OpenedUrls);
        Assert.Null(Toast.Showing);

        Assert.True(CrossPromoExample.ShowFullscreen());
        Host.Run(1);
        var poster = Scenes.Find<FrontScreen>()!.Object;
        Host.Click(poster.FindDeep("Visit")!);
        Assert.Equal(3, Host.OpenedUrls.Count);
        TitleDoor.Lead(poster, "");
        Host.Click(poster.FindDeep("Picture")!);
        Assert.Equal((3, "Coming soon"), (Host.OpenedUrls.Count, poster.FindDeep("Soon")!.GetInChildren<Label>()!.Shown));
        Host.AssertNoErrors();
    }

    [Fact]
    public void Dead_servers_are_named_and_never_replaced_by_our_own_tables()
    {
        var settings = ServiceSettings.Current;
        settings.gamesServer = settings.crossPromoServer = settings.legacyRewardServer = LoopbackServer.Dead;
        var page = ScreenTable.MoreGames(Host);
        Assert.Equal("@Games_Failed", page.status.Text);
        Assert.Empty(page.Object.GetAllInChildren<ZevraCrossGameObject>());
        Assert.False(CrossPromoExample.ShowPopup());

        var words = page.Object.GetInChildren<ZevraNetInputField>()!;
        words.field.Text = "moth";
        words.CallPromoCode();
        Host.Run(0.1f);
        Assert.Equal(("u.u", "@Codes_Unreachable"), (words.field.Placeholder, Toast.Showing));
    }

    [Fact]
    public void A_stored_list_of_our_own_titles_does_not_hide_a_dead_server()
    {
        ScreenTable.MoreGames(Host).OnCloseButton();
        Host.Run(0.6f);
        ServiceSettings.Current.gamesServer = LoopbackServer.Dead;

        Assert.Equal("@Games_Failed", ScreenTable.MoreGames(Host).status.Text);
    }

    [Fact]
    public void An_offer_pays_once_and_a_child_is_offered_nothing()
    {
        SaveManager.SetPersistentVariable(SaveVariables.VideosFinished, 4);
        var shards = ZTGameManager.CurrencyController.Cash;
        var page = ScreenTable.MoreGames(Host);
        Host.Click(page.offers);
        Host.Run(0.6f);
        var wall = Zevra.PopUp!.Top!.Object;
        foreach (var goal in (string[])["Photos", "Commercials", "Commercials"]) Host.Click(wall.Find($"Card/{goal}/Collect")!);
        Assert.Equal((shards + 5, "2", 5), (ZTGameManager.CurrencyController.Cash, page.offersLeft.Text, Preferences.GetInt("currentEarnedCurrencyBalance")));

        Zevra.PopUp.CloseAll();
        Host.Run(0.5f);
        CCPA.SetAge(12);
        Zevra.Ads!.ShowOfferwall(null);
        Assert.Null(Zevra.PopUp.Top);
        Assert.False(ScreenTable.MoreGames(Host).offers.Active);
    }

    [Fact]
    public void Only_videos_that_were_watched_to_the_end_count_for_their_offer()
    {
        var offer = OfferTable.All.Single(static offer => offer.goal == OfferTable.Goal.Commercials);
        Zevra.Ads!.ShowVideoAd(null, "");
        Host.LeaveCommercial();
        Zevra.Ads.ShowInterstitial(null, "");
        Host.CloseInterstitial();
        Assert.Equal(0, offer.Progress);

        Zevra.Ads.ShowVideoAd(null, "");
        Host.WatchCommercial();
        Assert.Equal(1, offer.Progress);
    }

    [Fact]
    public void A_picture_that_was_deleted_by_hand_is_fetched_again()
    {
        Serve(null, 0, App("a"));
        Begin();
        Storage.User.Delete("crosspromo/a/icon.png");
        Assert.False(CrossPromoExample.ShowIcon());
        Host.Run(0.2f);
        Assert.True(CrossPromoExample.ShowIcon());
    }

    [Fact]
    public void A_child_is_asked_over_a_poster_before_its_link_opens()
    {
        CCPA.SetAge(12);
        TitleTable.Current.titles.ForEach(static title => title.link = "https://example.org/game");
        SettingsPopup.OpenMoreGames();
        Host.Run(1.2f);
        Host.Click(Scenes.Find<FrontScreen>()!.Object.Find("Card/Door/Visit")!);
        Host.Run(0.4f);
        Assert.Empty(Host.OpenedUrls);
        Host.Click(Scenes.Find<OutAppMessage>()!.acceptButton.Object);
        Assert.Equal(["https://example.org/game"], Host.OpenedUrls);
    }

    [Fact]
    public void A_configuration_counts_for_an_hour_and_one_age_group_and_its_spacing_holds()
    {
        Serve(null, 300, App("a"));
        Begin();
        Assert.True(CrossPromoExample.ShowIcon());
        Host.LocalNow += TimeSpan.FromSeconds(290);
        Assert.False(CrossPromoExample.ShowIcon());

        Begin();
        Assert.Equal(1, Queries);
        Host.LocalNow += TimeSpan.FromHours(1);
        Begin();
        CCPA.SetAge(9);
        Begin();
        Assert.Equal(3, Queries);
        Assert.Contains("\\\"kid\\\"", server.Requests.Last(static request => request.Method == "POST").Text, StringComparison.Ordinal);
    }

    [Fact]
    public void Names_from_the_server_stay_inside_the_media_folder_which_is_kept_tidy()
    {
        foreach (var file in (string[])["crosspromo/gone/icon.png", "crosspromo/good/old.png", "photo.png"]) Storage.User.WriteText(file, "x");
        Serve(null, 0, App(".."), App("a/b"), App("bad", "../../photo.png"), App("good"));
        Begin();

        Assert.Equal(["good"], Storage.User.ListFolders("crosspromo"));
        Assert.Equal(["icon.png"], Storage.User.List("crosspromo/good"));
        Assert.Equal("x", Storage.User.ReadText("photo.png"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4097)]
    public void What_is_no_picture_or_too_large_is_neither_kept_nor_shown(int width)
    {
        Serve(width == 0 ? "<html>"u8.ToArray() : new Pixels(width, 1).ToPng(), 0, App("a"));
        Begin();
        Assert.False(CrossPromoExample.ShowIcon());
        Assert.Empty(Storage.User.List("crosspromo/a"));
    }

    [Fact]
    public void Titles_are_drawn_by_weight_and_installed_ones_never()
    {
        Serve(null, 0, App("installed", weight: int.MaxValue), App("often", weight: 3), App("never", weight: 0), App("seldom"));
        TitleTable.Current.installed.Add("installed");
        var promotion = Begin();
        Assert.Equal(["often", "often", "seldom"], ((double[])[0, 0.74, 0.76]).Select(draw =>
        {
            Chance.Source = () => draw;
            return promotion.ChooseAppForAd(CrossPromoMedia.ImageSize.Icon)!.id;
        }));
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{"data": {"application": {"crossSale": null}}, "games": 3}""")]
    [InlineData("""{"data": {"cdnUrl": "file:///", "application": {"crossSale": []}}}""")]
    [InlineData("""{"data": {"cdnUrl": "https://example.org/", "application": {"crossSale": []}}, "games": []}""", 1_000_000)]
    public void A_reply_that_is_of_no_use_or_has_no_end_is_not_stored(string reply, int blanks = 0)
    {
        ServiceSettings.Current.crossPromoServer = ServiceSettings.Current.gamesServer = server.Address;
        server.Plays = _ => LoopbackServer.Reply(reply + new string(' ', blanks));
        Assert.Equal("@Games_Failed", ScreenTable.MoreGames(Host).status.Text);
        Assert.False(Preferences.Has("CrossPromoManager.configData") || Preferences.Has("ZEVRA_CROSS_PROMOTION_JSON_STRING"));
    }

    [Fact]
    public void A_short_list_leaves_banners_hidden_and_this_game_is_never_promoted()
    {
        ServiceSettings.Current.gamesServer = server.Address;
        var picture = server.Address + "/a.png";
        var list = new ZevraGames { games = [new() { name = AppInfo.ProductName, cross_promotion = 2, crossPromo = picture, intersitial = picture }, new() { name = "Other", crossPromo = picture }] };
        server.Plays = request => request.Method == "POST" ? LoopbackServer.Reply(GeneralJson.Write(list)) : LoopbackServer.Reply(new Pixels(4, 4).ToPng());
        SettingsPopup.OpenMoreGames();
        Host.Run(1);

        Assert.Equal([true, false, false], Scenes.Find<ZevraCrossPromo>()!.banners.Select(static banner => banner.Active));
        Assert.Null(Scenes.Find<FrontScreen>());
        Host.LocalNow += TimeSpan.FromHours(24.1);
        Assert.Null(CrossPromotionState.games);
    }
}
