using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Two stages: on the first Pia and Honey play, with a free place between them. Wren is at home.</summary>
public sealed class StageLineUpTests : ConcertRun
{
    public StageLineUpTests()
    {
        Scenes.Current.Add(new SceneObject("Timers") { Components = { new ZiraReduvazo.TimersManager() } });
        Venue.concerType = ConcertData.ConcerType.Concert;
        Concerts.concertDatas.Add(new() { ID = "Barn", isUnlocked = true, MaxLevelRequired = 20 });
        foreach (var name in (string[])["Pia", "Honey", "Wren"]) Own(name).MoveAtVizevaz(true, Home.id);
        Concerts.RiroOrders = [Entry("Pia"), null, Entry("Honey")];
        Concerts.Book(Venue);
    }

    private Concert_Popup Open()
    {
        var popup = Game.mainHudController!.CallModalPopupWithName<Concert_Popup>(Concert_Popup.PopupName)!;
        popup.SetLineUps(ConcertUIItem.FreeEntries());
        Host.Run(1);
        return popup;
    }

    private static string LineUp(Concert_Popup popup) => string.Join(" ", popup.GetIdolsOrder().Select(static idol => idol?.dataName ?? "-"));

    [Fact]
    public void A_running_concert_shows_who_plays_and_then_its_reward()
    {
        var popup = Open();
        Assert.Equal(("Pia - Honey", true, false), (LineUp(popup), popup.AutoConcertBtn.Object.Active, popup.AcceptButton!.Object.Active));
        Host.Click(popup.LineUpIdols[0].Object);
        Assert.Equal(("Pia - Honey", "@Info_GoAutoConcert"), (LineUp(popup), Game.mainHudController!.PopUpInfo.tmpro!.Text));

        Host.LocalNow = Save.ConcertDate;
        Host.Run(1.5f);
        var promised = Game.currencyController!.Coins + int.Parse(popup.rewardCoins.Text, SaveCulture.Instance);
        Host.Click(popup.ClaimConcert.Object);
        Host.Run(1);
        Assert.Equal((promised, false), (Game.currencyController.Coins, Venue.HasReward()));
    }

    [Fact]
    public void Whoever_opened_the_list_hears_that_it_was_left_for_a_stage()
    {
        var heard = "";
        Concerts.OpenShow(() => heard += "entered", () => heard += "closed");
        Host.Run(1);
        Host.Click(Open().AutoConcertBtn.Object);
        Host.Run(0.5f);
        Assert.Equal("entered", heard);
    }

    [Fact]
    public void Leafing_through_the_stages_leaves_no_empty_cells_on_the_shelf()
    {
        var popup = Open();
        for (var i = 0; i < 3; i++)
        {
            popup.ToggleConcert(right: true);
            Host.Run(0.05f);
        }
        Host.Run(1);
        Assert.Equal(("Wren", true), (LineUp(popup), popup.alertArrows[0].Active));
        Assert.Single(popup.idolsParent.Children);
    }

    /// <param name="frames">Since the player leafed to it; its idols hop to their places one after the other.</param>
    [Theory]
    [InlineData(1), InlineData(2), InlineData(9), InlineData(10), InlineData(11)]
    public void A_running_concert_can_be_entered_before_its_line_up_has_come(int frames)
    {
        var popup = Open();
        popup.ToggleConcert(right: true);
        popup.ToggleConcert(right: true);
        Host.Run(frames / 60f);
        Host.Click(popup.AutoConcertBtn.Object);
        Host.Run(1);
        Host.AssertNoErrors();
    }

    /// <param name="wishing">How many of the three wish for something else.</param>
    /// <param name="level">That the stage asks for.</param>
    /// <param name="note">What the player reads.</param>
    [Theory]
    [InlineData(0, 1, "Idols needed on this stage: 3 or more")]
    [InlineData(1, 1, "Bring at least 3 idols onto the stage. Whoever wishes for something else stays home.")]
    [InlineData(3, 1, "@Info_ConcertLocked")]
    [InlineData(0, 2, "@Hall_Beginners")]
    public void A_stage_tells_how_many_idols_it_needs_and_what_keeps_them(int wishing, int level, string note)
    {
        Free();
        (Venue.MinIdols, Venue.MinLeveRequired) = (3, level);
        foreach (var idol in Roster.MyIdols.Take(wishing)) Game.requestManager!.AddRequestToRiro(idol.id, RequestTypes.Food);
        var popup = Open();
        Game.mainHudController!.PopUpInfo.HidePopup();
        if (wishing == 0 && level == 1) Host.Click(popup.LineUpIdols[0].Object);
        Host.Click(popup.AcceptButton!.Object);
        Assert.Equal(note, Game.mainHudController.PopUpInfo.tmpro!.Text);
    }

    [Theory]
    [InlineData(false, 3600, true), InlineData(true, 3600, false), InlineData(false, 12, false)]
    public void A_video_opens_a_resting_stage_only_if_somebody_can_play_there_and_not_just_before_it_opens(bool hasWish, int seconds, bool isOffered)
    {
        Zevra.Instance!.adsManager = new Videos { Exist = true };
        Venue.Couldowns = [3600];
        (Save.ConcertDate, Save.availableClaim, Save.CooldownDate) = (DateTime.MinValue, false, Host.LocalNow.AddSeconds(seconds));
        Save.IdolsInConcert.Clear();
        if (hasWish) Game.requestManager!.AddRequestToRiro(Entry("Wren").id, RequestTypes.Food);
        var popup = Open();
        Host.Run(2);
        Assert.Equal((isOffered, !isOffered), (popup.adButton.Active, popup.restText.Active));
    }

    [Fact]
    public void A_line_up_that_was_saved_without_an_end_takes_its_places_once()
    {
        (Save.ConcertDate, Save.availableClaim) = (DateTime.MinValue, false);
        var popup = Open();
        var first = popup.SlotsOrder[0].CurrentRiro;
        Host.Run(2);
        Assert.NotNull(first);
        Assert.Same(first, popup.SlotsOrder[0].CurrentRiro);
        Assert.Equal((true, false), (popup.AutoConcertBtn.Object.Active, popup.timerText.Object.ActiveInHierarchy));
    }

    [Theory]
    [InlineData(false, "Wren - -")]
    [InlineData(true, "Pia Honey Wren")]
    public void Whoever_was_chosen_during_a_rest_keeps_the_place_when_it_ends_and_only_an_empty_stage_gets_a_proposal(bool isEmpty, string lineUp)
    {
        Free();
        (Venue.Couldowns, Save.CooldownDate) = ([3600], Host.LocalNow.AddSeconds(3));
        var popup = Open();
        Assert.Equal("- - -", LineUp(popup));
        if (!isEmpty) Host.Click(popup.LineUpIdols.Single(static idol => idol.RiroInvData == Entry("Wren")).Object);
        Host.Run(4);
        Assert.Equal((lineUp, true), (LineUp(popup), popup.AcceptButton!.Object.Active));
    }

    [Fact]
    public void Whoever_aims_at_an_idol_meets_nobody_else_when_others_hop_to_their_places()
    {
        Free();
        (Venue.maxIdols, Venue.Couldowns, Save.CooldownDate) = (1, [3600], Host.LocalNow.AddSeconds(3));
        var popup = Open();
        var wren = popup.LineUpIdols[2].Object;
        var place = Host.MiddleOf(wren);
        Host.MovePointer(place);
        Host.Run(4);
        Assert.Equal(("Pia", place), (LineUp(popup), Host.MiddleOf(wren)));
    }

    /// <param name="seconds">That the player looks at each stage; the first idol hops to her place at once, the second a moment later.</param>
    [Theory, InlineData(1), InlineData(0.1f), InlineData(0.02f)]
    public void A_look_at_another_stage_leaves_the_chosen_line_up_of_this_one(float seconds)
    {
        Free();
        (Venue.Couldowns, Save.CooldownDate) = ([3600], Host.LocalNow.AddHours(1));
        var popup = Open();
        foreach (var name in (string[])["Wren", "Pia"]) Host.Click(popup.LineUpIdols.Single(idol => idol.RiroInvData == Entry(name)).Object);
        for (var i = 0; i < 4; i++)
        {
            popup.Leaf(right: true);
            Host.Run(seconds);
        }
        Host.Run(1);
        Assert.Equal("Wren Pia -", LineUp(popup));
        popup.Leaf(right: true);
        Host.Run(1);
        Assert.Equal("Pia", LineUp(popup));
    }

    [Fact]
    public void Whoever_starts_before_all_have_hopped_to_their_places_starts_with_all()
    {
        Free();
        var popup = Game.mainHudController!.CallModalPopupWithName<Concert_Popup>(Concert_Popup.PopupName)!;
        popup.SetLineUps(ConcertUIItem.FreeEntries());
        var started = "";
        popup.SetOnAccept(() => started = LineUp(popup));
        for (var end = Time.Now + 2; started.Length == 0 && Time.Now < end; Host.Step()) popup.AcceptButton!.Click();
        Assert.Equal(("Pia Honey Wren", false), (started, Game.mainHudController.PopUpInfo.isEnabled));
    }

    /// <summary>All three are at home.</summary>
    private void Free()
    {
        (Save.ConcertDate, Save.availableClaim) = (DateTime.MinValue, false);
        Save.IdolsInConcert.Clear();
        foreach (var idol in Roster.MyIdols)
        {
            idol.MoveInConcert(false);
            idol.MoveAtVizevaz(true, Home.id);
        }
    }
}
