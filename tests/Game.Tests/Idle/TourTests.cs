/*
 * Travels between venues by the map: a full check list opens the next venue, a concert that is
 * left runs on, and the last list of the tour leads to a finale. OpenMap and Tap click and then
 * run frames, because the map and the trip need time to start; a test that travels calls
 * HallTrip.Arrive before it looks at the new stage. Venue and Stage refer to the present hall and
 * change with each trip, so a venue that is needed afterwards is kept in a local or looked up with
 * Named. Further tests check the map's layout in different windows and languages.
 */
using Encore.Engine;

namespace Encore.Game.Tests.Idle;

using Encore.Game.DadaZererazo;

/// <summary>From one venue to the next, by the map.</summary>
public sealed class TourTests : HallRun
{
    private static MapPopup Map => Scenes.Find<MapPopup>()!;

    private static bool HasBadge => Hud.Map.Get<ZTButton>()!.alert!.Active;

    private static ConcertData Named(string id) => Tour.Venues.Single(venue => venue.ID == id);

    private void OpenMap()
    {
        Host.Click(Hud.Map.Object);
        Host.Run(1.5f);
    }

    /// <summary>
    /// The 0.6 seconds are enough for the trip to begin, not for it to end.
    /// </summary>
    private void Tap(string id)
    {
        Host.Click(Map.Items.Single(item => item.Venue.ID == id).Object.Find("Touch")!);
        Host.Run(0.6f);
    }

    [Fact]
    public void The_last_check_list_of_the_tour_gets_a_word_and_once_the_map_is_closed_a_finale()
    {
        HallTrip.Enter(Host, Tour.Venues[^1].ID);
        Purse.Coins = 1e9;
        // The first entry is skipped because the start of the concert has already bought it. The
        // large purse keeps prices out of the test.
        foreach (var entry in Stage.StageController.CheckListController!.UpgradeItems.Skip(1)) entry.Purchase();
        var note = Hud.InfoNoteController;
        Assert.Equal((true, "@Hall_TourComplete"), (note.isEnabled, note.tmpro!.Text));

        OpenMap();
        Assert.False(note.isEnabled);
        // The map is left open for 15 seconds to show that the finale waits for it to be closed.
        Host.Run(15);
        Host.Press(Key.Escape);
        Host.Run(1);
        var finale = Assert.IsType<TourFinale>(Zevra.PopUp!.Top);
        // The cast are the two idols that HallTrip.Enter puts on stage by default.
        Assert.Equal(2, finale.cast.Count(static idol => idol.Object.Active));
        finale.Leave();
        Host.Run(3);
        Host.Click(finale.Object.Find("Show/Button")!);
        Host.Run(1);
        Assert.False(Zevra.PopUp.IsAnyPopupOpen());
        Host.AssertNoErrors();
    }

    [Fact]
    public void Whoever_completes_the_tour_just_before_the_show_ends_sees_the_finale_before_the_end_s_panel()
    {
        CompleteTour();
        // Jumps to the exact end while the finale is still pending, so that both popups are due at
        // once and their order shows.
        Skip(Stage.TimeLeft!.Value.TotalMinutes);
        Assert.True(Stage.IsOver);
        LeaveFinale();
        Host.Run(2);
        Assert.IsType<ComplateStage_Popup>(Zevra.PopUp!.Top);
        Host.AssertNoErrors();
    }

    [Fact]
    public void Whoever_goes_home_at_once_sees_the_finale_on_the_next_visit_and_never_again()
    {
        CompleteTour();
        HallTrip.GoHome(Host);
        HallTrip.Enter(Host, "Dome");
        LeaveFinale();
        Host.Run(4);
        HallTrip.GoHome(Host);
        HallTrip.Enter(Host, "Dome");
        // Time enough for a finale to appear, as LeaveFinale waits no longer than this for one.
        Host.Run(15);
        Assert.False(Zevra.PopUp!.IsAnyPopupOpen());
        Host.AssertNoErrors();
    }

    /// <summary>
    /// Returns right after the last purchase, before the finale opens, so that the caller decides
    /// what happens in between.
    /// </summary>
    private void CompleteTour()
    {
        HallTrip.Enter(Host, "Dome");
        Purse.Coins = 1e9;
        foreach (var entry in Stage.StageController.CheckListController!.UpgradeItems.Skip(1)) entry.Purchase();
    }

    private void LeaveFinale()
    {
        // The player may unwrap the last presents first.
        Assert.True(Host.RunUntil(static () => Zevra.PopUp!.IsAnyPopupOpen(), 15));
        var finale = Assert.IsType<TourFinale>(Zevra.PopUp!.Top);
        Assert.Equal(2, finale.cast.Count(static idol => idol.Object.Active));
        Host.Run(3);
        finale.Leave();
    }

    [Fact]
    public void Whoever_travels_on_before_the_last_presents_are_unwrapped_goes_without_the_finale()
    {
        // Unlocked by hand, since a tap on a locked venue does nothing and the trip would never
        // start.
        Named("Deck").SetUnlocked();
        HallTrip.Enter(Host, "Dome");
        Purse.Coins = 1e9;
        foreach (var entry in Stage.StageController.CheckListController!.UpgradeItems.Skip(1)) entry.Purchase();
        OpenMap();
        Tap("Deck");
        HallTrip.Arrive(Host);
        Host.Run(15);
        Assert.Equal("Deck", Venue.ID);
        Assert.IsNotType<TourFinale>(Zevra.PopUp!.Top);
        Host.AssertNoErrors();
    }

    [Fact]
    public void The_map_s_title_stands_beside_the_counters_in_a_narrow_window()
    {
        Host.ScreenSize = new(1024, 768);
        Enter();
        Hud.OpenMap();
        Host.Run(1);
        var (title, gems) = (Scenes.Find<MapPopup>()!.Object.FindDeep("Ribbon")!, Hud.Currencies.FindDeep("Gems")!);
        // Each rectangle is in its own local units, so both edges are turned into screen pixels
        // before they are compared.
        Assert.True(title.ToScreen(title.LocalRect.Min).X > gems.ToScreen(gems.LocalRect.Max).X);
    }

    [Theory]
    [InlineData(1280, 720, "en"), InlineData(2560, 1080, "de"), InlineData(1024, 768, "fr"), InlineData(720, 1280, "ru")]
    public void The_window_s_edge_cuts_no_words_on_the_map_wherever_it_is_dragged(int width, int height, string language)
    {
        Localization.Instance.SelectLanguage(language);
        Host.ScreenSize = new(width, height);
        Enter();
        OpenMap();
        for (var x = 0f; x < Map.ScrollRect.Range.X; x += 90)
        {
            Map.ScrollRect.Offset = new(x, 0);
            Host.Step();
            // Words that are faded out do not count, as they cannot look cut. NotEmpty keeps the
            // test from passing with nothing shown at all.
            var shown = Map.Items.FindAll(static item => item.words.Get<CanvasGroup>()!.Alpha > 0);
            Assert.NotEmpty(shown);
            Assert.All(shown, item =>
            {
                var area = ScreenPoints.AreaOf(item.words.Object);
                Assert.True(area.Left >= 0 && area.Right <= width, $"{item.Venue.ID} at {x}: {area}");
            });
        }
    }

    [Theory]
    [InlineData("Hall"), InlineData("Park")]
    public void In_a_tall_window_the_map_fills_most_of_the_height_and_cuts_no_name(string id)
    {
        Host.ScreenSize = new(720, 1280);
        Enter(id);
        OpenMap();
        Assert.True(ScreenPoints.AreaOf(Map.land).Height > 0.8f * Host.ScreenSize.Y);
        var plates = Map.Items.Select(static item => ScreenPoints.AreaOf(item.status.Object.Parent!)).ToList();
        // The two strips are the first and last columns of pixels; a plate that touches either of
        // them runs into the window's edge.
        Assert.All(plates, plate => Assert.False(plate.Overlaps(new(0, 0, 1, 1280)) || plate.Overlaps(new(719, 0, 1, 1280))));
    }

    [Fact]
    public void A_full_check_list_opens_the_next_venue_and_the_concert_that_is_left_runs_on()
    {
        Enter();
        var hall = Venue;
        var end = hall.ConcertSave.ConcertDate;
        Assert.False(HasBadge);
        Purse.Coins = 1e6;
        foreach (var entry in Stage.StageController.CheckListController!.UpgradeItems.Skip(1)) entry.Purchase();
        // One full list opens one venue, so the Deck stays locked.
        Assert.Equal((true, true, false), (HasBadge, Named("Park").IsUnlocked, Named("Deck").IsUnlocked));
        Assert.False(Stage.IsOver);

        OpenMap();
        Assert.Same(Named("Park"), Map.NextStage!.Venue);
        Tap("Park");
        // Read between the tap and the arrival: leaving has noted the time by then, and Venue does
        // not yet matter because the hall is held in a local.
        var left = hall.ConcertSave.LastConcertDate;
        HallTrip.Arrive(Host);

        Assert.Equal(("Park", 12, false, false), (Venue.ID, Stage.StageController.Fans.Length, Stage.ConcertEnabled, HasBadge));
        // The time of leaving must lie between the start, five minutes before the end, and now.
        Assert.InRange(left, end.AddMinutes(-5), NTimeManager.CurrentTime);
        Assert.Equal((end, 2), (hall.ConcertSave.ConcertDate, ZiraReduvazo.ConcertManager.OnStage(hall).Count));
        Assert.False(Hud.Transition.IsTransitioning);

        // A venue rests after a start, but its running concert can be joined.
        TheAcademy.Concerts.SetCooldownResetTime(hall);
        OpenMap();
        Tap("Hall");
        HallTrip.Arrive(Host);
        Assert.Equal(("Hall", true), (Venue.ID, Stage.ConcertEnabled));
        HallTrip.GoHome(Host);
        Host.AssertNoErrors();
    }

    [Fact]
    public void Whoever_comes_back_by_the_map_after_the_end_hears_of_the_show_and_not_of_places()
    {
        Named("Park").SetUnlocked();
        HallTrip.LineUp(2).ForEach(static idol => idol.level = 3);
        Enter();
        OpenMap();
        Tap("Park");
        HallTrip.Arrive(Host);
        // The Hall's concert runs out while the player stands in the Park.
        Skip(5);
        OpenMap();
        Tap("Hall");
        HallTrip.Arrive(Host);
        // What the stands have earned meanwhile comes first.
        Host.Run(1);
        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.IsType<ComplateStage_Popup>(Zevra.PopUp!.Top);
    }

    /// <summary>
    /// The three cases are the venue one is in, a locked one, and an open one that still rests
    /// after a start. The map staying on top and the stage still standing show that no trip began.
    /// </summary>
    [Theory]
    [InlineData("Hall", false)]
    [InlineData("Park", false)]
    [InlineData("Park", true)]
    public void The_present_venue_a_locked_and_a_resting_one_cannot_be_tapped(string id, bool rests)
    {
        if (rests)
        {
            Named(id).SetUnlocked();
            TheAcademy.Concerts.SetCooldownResetTime(Named(id));
        }
        Enter();
        OpenMap();
        Tap(id);

        Assert.False(Stage.IsTornDown);
        Assert.Same(Map, Zevra.PopUp!.Top);
    }

    [Theory]
    [InlineData("Hall", 3, 8, 3, 16)]
    [InlineData("Park", 3, 12, 3, 20)]
    [InlineData("Deck", 4, 16, 4, 24)]
    [InlineData("Dome", 5, 20, 4, 28)]
    public void A_venue_whose_list_is_bought_shows_all_that_was_drawn_for_it(string id, int idols, int fans, int stands, int entries)
    {
        // The flags are set before Enter, one for each entry, so the venue is built as if
        // everything had been bought earlier.
        Named(id).ConcertUpgrades.AddRange(Enumerable.Repeat(true, entries));
        Enter(id);
        // Bought stands can still be wrapped in boxes, and these have to be opened before the
        // stands are counted.
        foreach (var box in Scenes.FindAll<UpgradeBoxController>()) box.GetTap();
        Host.Run(2);

        var stage = Stage.StageController;
        Assert.Equal((idols, fans, stands, entries), (Venue.MaxIdols, stage.Fans.Length, Scenes.FindAll<StoreController>().Count, Venue.UpgradesList.Count));
        var art = HallArt.Current.Venues[Venue.tourSite];
        var shown = stage.Object.GetAllInChildren<SpriteRenderer>().Select(static sprite => sprite.Picture?.Name).ToList();
        // Pictures are compared by number and not just by name: one that the art uses three times
        // has to be shown three times.
        Assert.All(art.Behind.Concat(art.Decorations).GroupBy(static piece => piece.Picture), kind => Assert.Equal(kind.Count(), shown.Count(name => name == kind.Key)));
    }
}
