using System.Numerics;
using Encore.Engine;
using Encore.Game.DadaZererazo;

namespace Encore.Game.Tests;

public sealed class SelectorTests : HallRun
{
    private readonly List<RiroData> idols;

    /// <summary>The first of five idols is on stage.</summary>
    public SelectorTests()
    {
        Enter(idols: 1);
        idols = HallTrip.LineUp(5);
    }

    private static RiroConcertSlot[] Places => Stage.StageController.RiroSlots;

    private static RiroSelectorPopup Tray => Scenes.Find<RiroSelectorPopup>()!;

    private static RiroSelectorViewItem CardOf(RiroData idol) => Tray.GetRiroButton(idol.id)!.Get<RiroSelectorViewItem>()!;

    private static Vector2 Over(int place, float aside = 0) =>
        PixelOf(Places[place].Object.WorldPosition.X + aside, Places[place].Object.WorldPosition.Y + RiroSelectorViewItem.PlaceMiddle.Y);

    private void Open(int place)
    {
        Host.Click(Over(place));
        Host.Run(0.5f);
    }

    private void Tap(RiroData idol)
    {
        Host.Click(CardOf(idol).Object);
        Host.Run(0.5f);
    }

    [Fact]
    public void Taps_fill_the_free_places_in_order_and_then_the_one_that_opened_the_tray()
    {
        Open(2);
        var heard = new List<int>();
        Tray.onSelectRiro = (entry, _) => heard.Add(entry.id);
        Assert.False(Hud.BackBtn.Active);

        foreach (var idol in idols[1..4]) Tap(idol);

        Assert.Equal([idols[0].id, idols[1].id, idols[3].id], Places.Select(static place => place.RiroID));
        Assert.Equal([idols[1].id], heard);
        Assert.Equal([true, true, false, true, false], idols.Select(static idol => CardOf(idol).isLocked));
        Host.Press(Key.Escape);
        Host.Run(0.5f);
        Assert.True(Hud.BackBtn.Active);
        Host.AssertNoErrors();
    }

    [Theory, InlineData(0.6f, true), InlineData(0.8f, false)]
    public void A_dragged_card_goes_to_a_place_within_reach_and_otherwise_back(float aside, bool arrives)
    {
        Open(1);

        Host.Drag(Host.MiddleOf(CardOf(idols[1]).Object), Over(2, aside));
        Host.Run(0.6f);

        Assert.Equal([idols[0].id, 0, arrives ? idols[1].id : 0], Places.Select(static place => place.RiroID));
        Assert.Equal(Vector3.Zero, CardOf(idols[1]).rectIcon.Position);
        Assert.True(RiroSelectorViewItem.CanDrag);
    }

    [Fact]
    public void The_tray_makes_way_when_the_concert_ends()
    {
        Open(1);

        Skip(Venue.concertDuration);

        Assert.Null(Zevra.PopUp!.Top);
        // The end waits until a note has been read.
        Host.Run(6);
        Assert.IsType<ComplateStage_Popup>(Zevra.PopUp.Top);
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_swipe_along_the_tray_places_nobody()
    {
        Open(1);

        Host.Drag(CardOf(idols[3]).Object, CardOf(idols[2]).Object);
        Host.Run(0.6f);

        Assert.Single(Places, static place => place.IsInUse);
    }

    [Fact]
    public void Whoever_cannot_come_says_why()
    {
        idols[1].SetDateBussy(NTimeManager.CurrentTime.AddHours(1));
        idols[2].level = Venue.MaxLevelRequired + 1;
        idols[3].MoveAtStation(true);
        Open(1);

        foreach (var (idol, reason) in idols.Zip(["Info_RiroInConcert", "Info_HasRequest", "Info_ConcertRequirements", "Info_HasRequest"]))
        {
            Tap(idol);
            Assert.Equal("@" + reason, Hud.InfoNoteController.tmpro!.Text);
        }
        Assert.True(Host.MiddleOf(Hud.InfoNoteController.Object).Y > 500, "The note covers the cards.");
        Assert.Single(Places, static place => place.IsInUse);
    }

    [Fact]
    public void The_tray_turns_to_the_first_idol_who_can_come()
    {
        var all = HallTrip.LineUp(10);
        foreach (var idol in all[1..9]) idol.MoveAtStation(true);
        Open(1);
        Host.Run(1);

        Tap(all[9]);

        Assert.Equal(all[9].id, Places[1].RiroID);
    }

    [Fact]
    public void Closing_the_tray_while_a_card_jumps_lets_it_arrive_and_leaves_the_next_tray_working()
    {
        Open(1);
        Host.Click(CardOf(idols[1]).Object);

        Tray.CloseSelector();
        Host.Run(0.5f);
        Open(2);
        Tap(idols[2]);

        Assert.Equal(idols[..3].Select(static idol => idol.id), Places.Select(static place => place.RiroID));
    }
}
