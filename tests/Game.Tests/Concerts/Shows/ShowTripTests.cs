using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>From the line-up through a tap concert to its pay.</summary>
public sealed class ShowTripTests : ShowRun
{
    private static List<RiroData> Idols => ZTGameManager.UserIdolsManager.MyIdols;

    private static ConcertAdButon Tile => (ConcertAdButon)ZTGameManager.MainHud.BottomLayoutController.Concert;

    private Concert_Popup OpenLineUp(ConcertData venue)
    {
        Host.Run(2);
        ZTGameManager.RequestManager.currentRequest.Clear();
        Press(Tile.Button!.Face!);
        ZTGameManager.RequestManager.currentRequest.Clear();
        Press(Scenes.Find<Concert_Popup2>()!.stageButton.Object);
        var popup = Scenes.Find<Concert_Popup>()!;
        for (var i = 0; i < 6 && popup.CurrentConcert != venue; i++) Press(popup.ButtonsChangeConcert[1]);
        return popup;
    }

    private void Press(SceneObject button)
    {
        Host.Click(button);
        Host.Run(0.8f);
    }

    private static int Number(Label label) => int.Parse(label.Text, SaveCulture.Instance);

    [Theory]
    [InlineData("Club"), InlineData("Garden")]
    public void The_clock_of_a_first_show_starts_with_a_tap_that_counts(string id)
    {
        Enter(Shows.Venue(id), Personality.Sport, Personality.Sweet);
        var full = Clock;
        Host.Run(30);
        Assert.Equal((full, true), (Clock, Game.hint.Active));
        Assert.Empty(Shows.Balloons);
        Host.Click(Shows.Nowhere);
        Assert.True(Game is not ConcertMinigameManagerV2 { HeatValue: 0 });
        Host.Run(1.1f);
        Assert.NotEqual(full, Clock);

        LeaveShow();
        Host.WaitForHome();
        Enter(Shows.Venue(id), Personality.Sport, Personality.Sweet);
        Host.Run(1.1f);
        Assert.NotEqual(full, Clock);
    }

    [Fact]
    public void Whoever_sends_the_idol_that_wished_to_sing_to_town_can_hear_the_next_wish()
    {
        var wishes = ZTGameManager.RequestManager;
        var pia = Scenes.Find<RiroInteractionController>()!;
        wishes.AddRequestToRiro(pia.RiroID, RequestTypes.Concert);
        wishes.ToggleRequestOpen(true);
        var talk = pia.Flowchart!.Get<RequestEndCaller>()!;
        talk.InitRiro(pia.RiroRequest!);
        talk.OpenConcert();
        Host.Run(1);
        Concerts.LoadEvent(Shows.Venue("Green"), [pia.RiroData!], null);
        Host.Run(5);
        Zevra.PopUp!.PopNavigationItem();
        Host.Run(1);
        Assert.Equal((false, false), (pia.IsAlive(), wishes.ResquestOpen));
    }

    [Fact]
    public void Taps_on_the_cover_start_no_clock()
    {
        Concerts.RiroOrders = [Assets.Load<RiroInventoryItemData>("Inventory/Idols/Pia")];
        Concerts.LoadShow(Garden);
        Host.RunUntil(() =>
        {
            Host.Click(Shows.Nowhere);
            return Scenes.Find<ConcertGame>() is not null && !ZTGameManager.MainHud.Transition.IsTransitioning;
        }, 5);
        Assert.True(Game.IsFirstVisit);
    }

    [Theory, InlineData("Garden"), InlineData("Club")]
    public void A_show_waits_also_for_whoever_left_the_window_on_the_way_there(string id)
    {
        foreach (var visited in (string[])[SaveVariables.GardenVisited, SaveVariables.ClubVisited]) SaveManager.SetPersistentVariable(visited, true);
        Concerts.RiroOrders = [.. HallTrip.LineUp(2).Select(static idol => idol.Entry)];
        Concerts.LoadShow(Shows.Venue(id));
        Host.Run(1);
        Host.Focused = false;
        Host.Run(60, frame: 0.1f);
        Host.Focused = true;
        Host.WaitForStage();
        Assert.InRange(Game.Timer.SecondsLeft, 15, 60);
    }

    [Fact]
    public void A_show_that_is_left_while_it_stands_still_holds_up_nothing_else()
    {
        Enter(Garden, Personality.Sport);
        Host.Focused = false;
        Host.Run(1);
        Assert.Equal(0, Time.Scale);
        Concerts.ReturnToVizevaz();
        Scenes.Load(AcademyScene.Name);
        Host.Run(1);
        Assert.Equal(1, Time.Scale);
    }

    [Theory, InlineData("Garden"), InlineData("Hall")]
    public void A_level_of_fame_that_comes_on_the_way_to_the_stage_is_celebrated_at_home(string id)
    {
        Concerts.RiroOrders = [Assets.Load<RiroInventoryItemData>("Inventory/Idols/Pia")];
        Concerts.LoadShow(Shows.Venue(id));
        Host.Run(1);
        ZTGameManager.BFDManager.BFD_LevelUp!.SetLevelUp(2);
        Host.Run(8);
        Assert.Equal((true, 0), (Concerts.ReturnToShow, RevealShow.Showing));
        if (id == "Hall") DadaZererazo.ZTGameManager.TransitionController.CloseBtn();
        else LeaveShow();
        Host.WaitForHome();
        Assert.True(Host.RunUntil(static () => RevealShow.Showing == 1, 3));
    }

    [Theory]
    [InlineData("Club", 120, 420), InlineData("Garden", 45, 180)]
    public void A_concert_pays_its_preview_and_its_winnings_and_the_stage_rests(string id, int least, int most)
    {
        var venue = Shows.Venue(id);
        var popup = OpenLineUp(venue);
        Host.Drag(popup.SlotsOrder[1].CurrentRiro!.Object, popup.SlotsOrder[2].Object);
        Host.Run(0.5f);
        var (coins, fame) = (Purse.Coins + Number(popup.rewardCoins), Purse.Experience + Number(popup.rewardFame));
        var (before, stay) = (Purse.Coins, Idols[0].CurrentTime);
        Host.Click(popup.AcceptButton!.Object);
        Host.WaitForStage();
        Assert.Equal([Idols[0].id, 0, Idols[1].id], venue.ConcertSave.IdolsInConcert.Take(3));
        Assert.True(Idols[0].CurrentTime > stay);

        Host.Play(120);
        Host.Run(2.6f);
        Assert.Equal("00:00", Clock);
        var won = Game.Winnings;
        Host.Click(Game.EndPopup.ExitButton.Object);
        Host.WaitForHome();

        Assert.Equal((coins + won.Coins, fame + won.Fame), (Purse.Coins, Purse.Experience));
        Assert.InRange(Purse.Coins - before, least, most);
        Assert.All(Idols, static idol => Assert.True(ZTGameManager.UserIdolsManager.UserIdolsGameObjects[idol.id].IsAlive() && idol is { isAtHome: true, isInConcert: false }));
        Assert.Equal((false, false, default(ConcertEarnings)), (venue.ConcertAvaliable(), venue.ConcertSave.availableClaim, ConcertManager.WinningsOf(venue)));
        Assert.Null(ConcertMinigameManagerV2.Instance);
        Host.AssertNoErrors();
    }

    [Fact]
    public void Who_leaves_early_keeps_the_winnings_and_is_paid_when_the_concert_has_ended()
    {
        EnterClub();
        Pop(Put(ConcertTapperRewards.Shards));
        Host.Click(Game.back.Object);
        Host.Run(1);
        var clock = Clock;
        Host.Run(2);
        Assert.Equal(clock, Clock);
        Host.Press(Key.Escape);
        Host.Run(2);
        Assert.NotEqual(clock, Clock);

        var left = Game.Timer.SecondsLeft;
        LeaveShow();
        Assert.Equal(left, (Club.ConcertSave.ConcertDate - Host.LocalNow).TotalSeconds, 3.0);
        Assert.False(Game.EndPopup.Object.Active);
        // From here on only what was saved counts.
        Host.WaitForHome();

        var popup = OpenLineUp(Club);
        Assert.Equal((false, true, "+1"), (popup.AutoConcertBtn.Object.Active, popup.timerText.Object.ActiveInHierarchy, popup.rewardShards.Text));
        Zevra.PopUp!.CloseAll();
        var shards = Purse.Cash;
        Host.LocalNow += TimeSpan.FromMinutes(4);
        Host.Run(1.5f);
        Press(Tile.Button!.Face!);
        Assert.Equal(shards + 1, Purse.Cash);
        Assert.Equal(default, ConcertManager.WinningsOf(Club));
    }

    [Fact]
    public void The_dock_offers_to_end_the_concert_and_then_the_rest()
    {
        Assert.Equal("", Offered());
        EnterClub();
        LeaveShow();
        Host.WaitForHome();
        Assert.Equal("concert", Offered());
        Host.Click(Tile.AdAutonBtn!);
        Host.WatchCommercial();
        Assert.Equal("claim", Offered());
        var coins = Purse.Coins;
        Press(Tile.ClaimAutoBtn!);
        Assert.True(Purse.Coins > coins);

        // Who comes home has a wish, so that nobody could play yet.
        Assert.Equal("", Offered());
        ZTGameManager.RequestManager.currentRequest.Clear();
        Assert.Equal("rest", Offered());
        Host.Click(Tile.AdBtn!);
        Host.WatchCommercial();
        Assert.Equal(("", true), (Offered(), Club.ConcertAvaliable()));

        string Offered()
        {
            Host.Run(1);
            return (Tile.AdBtn!.Active ? "rest" : "") + (Tile.AdAutonBtn!.Active ? "concert" : "") + (Tile.ClaimAutoBtn!.Active ? "claim" : "");
        }
    }

    [Fact]
    public void Videos_end_a_rest_in_the_line_up_and_a_concert_on_its_card()
    {
        Concerts.SetCooldownResetTime(Garden);
        var popup = OpenLineUp(Garden);
        Host.Click(popup.adButton);
        Host.WatchCommercial();
        Assert.True(popup.AcceptButton!.Object.Active);

        Zevra.PopUp!.CloseAll();
        Concerts.LoadEvent(Shows.Venue("Green"), [Idols[0]], null);
        Host.Run(12);
        Press(Tile.Button!.Face!);
        var card = Scenes.Find<ConcertUIItem>()!;
        Host.Click(card.adSkipButton.Object);
        Host.WatchCommercial();
        Assert.True(card.claimPanel.Active);
    }

    [Theory]
    [InlineData("Garden"), InlineData("Club")]
    public void In_the_lesson_hands_lead_to_five_hearts_which_are_paid_at_home(string id)
    {
        var venue = Shows.Venue(id);
        var teacher = ZTGameManager.ZTTutorialController;
        TutorialManager.Reset(TutorialKeys.Concert);
        TutorialManager.SetState(TutorialKeys.Concert, TutorialBlockStateType.Triggered, true);
        var (coins, fame) = (Purse.Coins, Purse.Experience);
        Enter(venue, Personality.Sport, Personality.Sweet);
        Host.Press(Key.Escape);
        Host.Run(2);
        Assert.True(teacher.secondHand!.Object.ActiveInHierarchy);
        Assert.Equal((false, false, 0), (Game.Timer.Object.Active, Game.IsOver, Buttons.Count));

        for (var i = 0; i < 400 && !Game.IsOver; i++)
        {
            if (teacher.hand is { Object.ActiveInHierarchy: true, Place: { } place }) Host.Click(Camera.Main!.WorldToScreen(place));
            Host.Run(0.2f);
            Assert.True(Shows.Balloons.Count + Game.Fans.Count(static fan => fan.CanTap) <= 1);
        }
        Assert.Equal((true, false), (Game.IsOver, teacher.hand!.Object.ActiveInHierarchy));
        Host.WaitForHome();
        Assert.True(Host.RunUntil(static () => ZTTutorialController.ConcertFinished, 4));
        Assert.Equal((coins, fame + 5), (Purse.Coins, Purse.Experience));
        Assert.Equal((false, default(ConcertEarnings)), (venue.AutoConcertInProgress(), ConcertManager.WinningsOf(venue)));
        Host.AssertNoErrors();
    }
}
