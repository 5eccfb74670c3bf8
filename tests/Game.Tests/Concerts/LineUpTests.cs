using System.Numerics;
using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game.Tests;

public sealed class LineUpTests : ConcertRun
{
    private readonly EventPopup popup;

    public LineUpTests()
    {
        Venue.MinIdols = 2;
        Venue.maxIdols = 2;
        Venue.personalitiesBonus = [Personality.Sweet];
        Venue.BonusReward = Line(CurrencyType.Coins, 15);
        foreach (var name in (string[])["Pia", "Honey", "Wren", "Rocco"]) Own(name).MoveAtVizevaz(true, Home.id);
        Roster.MyIdols[3].level = 21;
        popup = (EventPopup)Game.mainHudController!.OpenEvent()!;
        popup.SetLineUps(ConcertUIItem.FreeEntries(), Venue, null);
        Host.Run(1);
    }

    private SceneObject Card(int idol) => popup.LineUpIdols[idol].Object;

    private string OnStage => string.Join(" ", popup.SlotsOrder.Take(2).Select(static slot => slot.CurrentRiro?.RiroInvData?.dataName ?? "-"));

    private void Tap(int idol)
    {
        Host.Click(Card(idol));
        Host.Run(0.4f);
    }

    private void Carry(SceneObject from, SceneObject to)
    {
        Host.Drag(from, to);
        Host.Run(0.4f);
    }

    [Theory]
    [InlineData(4, false), InlineData(1, true), InlineData(0, true)]
    public void In_the_lesson_there_is_a_way_back_only_for_those_who_cannot_start(int idols, bool closes)
    {
        Assert.True(popup._closeButton!.Object.Active);
        Zevra.PopUp!.CloseAll();
        Host.Run(1);
        TutorialManager.Reset(TutorialKeys.Concert);
        var lesson = (EventPopup)Game.mainHudController!.OpenEvent()!;
        lesson.SetLineUps([.. ConcertUIItem.FreeEntries().Take(idols)], Venue, null);
        Assert.Equal(closes, lesson._closeButton!.Object.Active);
    }

    [Fact]
    public void Taps_and_drags_fill_the_places()
    {
        Assert.Equal(2, popup.SlotsOrder.Count(static slot => slot.Object.Active));
        Tap(0);
        Assert.Equal("Pia -", OnStage);
        Assert.False(popup.AcceptButton!.Object.Active);
        Carry(Card(1), popup.SlotsOrder[1].Object);
        Assert.Equal("Pia Honey", OnStage);
        Assert.True(popup.AcceptButton.Object.Active);

        Carry(Card(0), popup.SlotsOrder[1].Object);
        Assert.Equal("Honey Pia", OnStage);
        Carry(Card(2), popup.SlotsOrder[0].Object);
        Assert.Equal("Wren Pia", OnStage);
        Chance.Source = static () => 0.9;
        Tap(1);
        Assert.Equal("Wren Honey", OnStage);
        Tap(1);
        Assert.Equal("Wren -", OnStage);
    }

    [Fact]
    public void A_quick_second_tap_meets_nobody_else()
    {
        var places = popup.LineUpIdols.Select(idol => Host.MiddleOf(idol.Object)).ToList();
        Tap(0);
        Assert.Equal(places[1..], popup.LineUpIdols.Skip(1).Select(idol => Host.MiddleOf(idol.Object)));
        Tap(0);
        Assert.Equal(places, popup.LineUpIdols.Select(idol => Host.MiddleOf(idol.Object)));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_next_tap_meets_nobody_who_has_moved_up(bool isFinger)
    {
        var places = popup.LineUpIdols.Select(idol => Host.MiddleOf(idol.Object)).ToList();
        foreach (var place in places[..2])
        {
            Press(place);
            Host.Run(2);
        }
        Assert.Equal(("Pia Honey", places[2]), (OnStage, Host.MiddleOf(Card(2))));
        // What else the player touches lets the others move up.
        Press(Host.MiddleOf(popup.concertPreview.Object));
        Host.Run(0.1f);
        Assert.NotEqual(places[2], Host.MiddleOf(Card(2)));

        void Press(Vector2 place)
        {
            if (!isFinger)
            {
                Host.Click(place);
                return;
            }
            Host.PressTouch(1, place);
            Host.Step();
            Host.ReleaseTouch(1, place);
            Host.Step();
        }
    }

    [Fact]
    public void An_idol_of_the_wrong_level_stays_and_says_why()
    {
        Tap(3);
        Assert.Equal("- -", OnStage);
        Assert.True(Game.mainHudController!.PopUpInfo.isEnabled);
    }

    [Theory]
    [InlineData("wish", "@Info_HasRequest"), InlineData("station", "@Info_HasRequest"), InlineData("door", "@Info_WaitsOutside")]
    public void Who_has_a_wish_or_waits_somewhere_is_listed_last_with_a_bubble_and_stays(string reason, string note)
    {
        Zevra.PopUp!.CloseAll();
        Host.Run(1);
        Venue.MinIdols = 1;
        if (reason == "station") Roster.MyIdols[0].MoveAtStation(true);
        else if (reason == "door") Roster.MyIdols[0].MoveOutside(true);
        else Game.requestManager!.AddRequestToRiro(Roster.MyIdols[0].id, RequestTypes.Food);
        var again = (EventPopup)Game.mainHudController!.OpenEvent()!;
        again.SetLineUps(ConcertUIItem.FreeEntries(), Venue, null);
        Host.Run(1);
        Assert.Equal([false, false, false, true], again.LineUpIdols.Select(static idol => idol.requestIcon.Object.ActiveInHierarchy));
        Host.Click(again.LineUpIdols[3].Object);
        Host.Run(0.4f);
        Assert.Equal(("0/2", note), (again.idolscountTxt.Text, Game.mainHudController.PopUpInfo.tmpro!.Text));
    }

    [Theory]
    [InlineData(1920, 1080), InlineData(1440, 1080), InlineData(1080, 1920)]
    public void The_warning_that_homes_may_be_taken_keeps_clear_of_the_button(int width, int height)
    {
        Zevra.PopUp!.CloseAll();
        Host.Run(1);
        Host.ScreenSize = new(width, height);
        Localization.Instance.SelectLanguage("de");
        Venue.maxIdols = 3;
        foreach (var name in (string[])["Ines", "Mimi", "Noel"]) Own(name);
        var full = (EventPopup)Game.mainHudController!.OpenEvent()!;
        full.SetLineUps(ConcertUIItem.FreeEntries(), Venue, null);
        Host.Run(1);
        foreach (var idol in full.LineUpIdols.Take(3).ToList())
        {
            Host.Click(idol.Object);
            Host.Run(0.4f);
        }
        Assert.Contains("Pia, Honey, Wren", full.warning.Text);
        var words = full.warning.TextSize * Canvas.PixelsPerUnit;
        var warning = new Rect(Host.MiddleOf(full.warning.Object) - words / 2, words);
        Assert.False(warning.Grow(12).Overlaps(ScreenPoints.AreaOf(full.AcceptButton!.Object)));
        Assert.True(ScreenPoints.AreaOf(full.card.Object).Contains(warning.Min - new Vector2(12)));
    }

    [Fact]
    public void The_preview_counts_idols_and_the_bonus()
    {
        var (pia, honey) = (Roster.MyIdols[0].GetCoins(), Roster.MyIdols[1].GetCoins());
        Tap(0);
        Assert.Equal($"+{50 + pia}", popup.rewardCoins.Text);
        Tap(1);
        Assert.Equal(($"+{100 + pia + honey + 15}", true), (popup.rewardCoins.Text, Save.hasBonus));
        Tap(1);
        Assert.Equal(($"+{50 + pia}", false), (popup.rewardCoins.Text, Save.hasBonus));
    }
}
