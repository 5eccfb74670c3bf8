using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.Progression;

/// <summary>An academy with room for two, one of another academy, and a third who lives nowhere.</summary>
public sealed class EditAcademyTests : ScreenRun
{
    private readonly RiroData pia, honey, wren, mimi;
    private EditVizevazPopup popup = null!;

    public EditAcademyTests()
    {
        (pia, honey) = (Own("Pia", "home"), Own("Honey", "home"));
        (wren, mimi) = (Own("Wren", ""), Own("Mimi", "harbour"));
        Roster.InstantiateUserIdols();
    }

    private void Open(VizevazData? academy = null) => popup = Open<EditVizevazPopup>(() => Hall.OpenEditVizevaz(academy ?? Home));

    private RiroDragIconBase IconOf(RiroData idol) => popup.dragIdols.Find(icon => icon.RiroData == idol)!;

    private IEnumerable<RiroData?> Places => popup.riroSlots.Select(static slot => slot.CurrentRiro?.RiroData);

    private void Drag(RiroData idol, SceneObject to)
    {
        Host.Drag(IconOf(idol).Object, to);
        Host.Run(0.3f);
    }

    /// <summary>As it is until the second academy comes.</summary>
    private TutorialNewLocationBlock AwaitLesson()
    {
        TutorialManager.Reset(TutorialKeys.NewLocation);
        var lesson = new TutorialNewLocationBlock { key = TutorialKeys.NewLocation };
        AddToScene(Game.ztTutorialController!.tutorialBlocks[TutorialKeys.NewLocation] = lesson);
        return lesson;
    }

    private void Close() => Click(popup.CloseButton!);

    private bool IsSeen(RiroData idol) => Roster.UserIdolsGameObjects.TryGetValue(idol.id, out var seen) && seen.IsAlive();

    [Fact]
    public void Idols_are_dragged_and_tapped_into_places_and_out_of_them()
    {
        Open();
        Assert.Equal([pia, honey], Places);
        // Onto another one: they change places.
        Drag(pia, popup.riroSlots[1].Object);
        Assert.Equal([honey, pia], Places);
        // From the list onto somebody, who goes back there.
        Drag(wren, popup.riroSlots[0].Object);
        Assert.Equal([wren, pia], Places);
        var cell = IconOf(honey).Object.Parent!;
        Assert.True(cell.ActiveInHierarchy);
        // A tap sends away, another one calls back; what misses returns to the list.
        Click(IconOf(pia));
        Assert.Equal([wren, null], Places);
        Click(IconOf(honey));
        Assert.Equal([wren, honey], Places);
        // Once the pointer is elsewhere, the others move up.
        Host.Run(2);
        Assert.True(cell.ActiveInHierarchy);
        Host.MovePointer(popup.vizevazPreview.Object);
        Host.Run(0.1f);
        Assert.False(cell.ActiveInHierarchy);
        Drag(wren, popup.vizevazPreview.Object);
        Assert.Equal([null, honey], Places);
        Assert.Equal(1, IconOf(wren).Object.Scale.X);
        Host.AssertNoErrors();
    }

    [Fact]
    public void Who_closes_the_window_keeps_the_choice_too()
    {
        Open();
        Drag(mimi, popup.riroSlots[0].Object);
        Host.Quit();
        Assert.Equal(("home", "home"), (mimi.vizevazID, honey.vizevazID));
        Host.AssertNoErrors();
    }

    [Fact]
    public void While_the_lesson_leads_an_idol_that_misses_lands_in_a_free_place_but_in_nobody_elses()
    {
        AwaitLesson().ManualTrigger(wren.Entry!);
        Open();
        Drag(honey, popup.vizevazPreview.Object);
        Assert.Equal([pia, honey], Places);
        Click(IconOf(honey));
        Drag(pia, popup.vizevazPreview.Object);
        Assert.Equal([null, pia], Places);
    }

    /// <summary>Her card in the list of idols offered to send her away.</summary>
    [Fact]
    public void Whoever_waits_outside_for_a_place_in_the_second_academy_can_be_taken_in()
    {
        AwaitLesson().ManualTrigger(mimi.Entry!);
        Host.Run(1);
        Assert.Same(mimi, Roster.GetRiroOutside());
        Open<PopupInventory>(Hall.OpenInventoryPopup);
        Assert.True(Scenes.Find<InventoryIdolsTab>()!.GetRiroButton(mimi.id)!.noInhomeTag!.Active);
    }

    [Fact]
    public void While_the_lesson_waits_idols_can_be_dragged_back_to_the_list()
    {
        AwaitLesson();
        Open();
        Drag(honey, popup.Scroll.Object);
        Assert.Equal([pia, null], Places);
    }

    [Fact]
    public void Scrolling_the_list_moves_nobody_in()
    {
        foreach (var name in new[] { "Rocco", "Ines", "Zuri", "Noel", "Theodora", "Vivienne", "Dante", "Lulu" }) Own(name, "");
        AwaitLesson().ManualTrigger(wren.Entry!);
        Open();
        // As it is, the list has room for all of them.
        popup.Scroll.Object.Parent!.Layout = Place.TopStrip(26, 240, 20, 20);
        Host.Step();
        var from = ScreenPoints.MiddleOf(IconOf(wren).Object);
        Host.Drag(from, from + new Vector2(0, 40));
        Host.Run(0.3f);
        Assert.Equal([pia, honey], Places);
    }

    [Fact]
    public void An_icon_that_gave_up_its_cell_stays_in_its_place()
    {
        Open();
        Click(IconOf(honey));
        var cell = IconOf(wren).Object.Parent;
        IconOf(wren).SetSlotDelay(popup.riroSlots[1], destroyParent: true);
        Assert.Equal([pia, null], Places);
        Host.Run(0.3f);
        Click(IconOf(wren));
        Assert.Equal([pia, wren], Places);
        Assert.False(cell.IsAlive());
    }

    [Fact]
    public void Whoever_is_busy_stays_where_it_is()
    {
        pia.SetDateBussy(NTimeManager.CurrentTime.AddHours(1));
        Game.requestManager!.AddRequestToRiro(pia.id, RequestTypes.Food);
        mimi.MoveAtStation(true);
        wren.SetDateBussy(NTimeManager.CurrentTime.AddHours(1));
        honey.MoveInConcert("stage", true);
        Open();
        Assert.Equal([true, true, false, true], popup.dragIdols.Select(static icon => icon.IsLocked));
        Drag(wren, popup.riroSlots[0].Object);
        Assert.Equal([pia, null], Places);
        Click(IconOf(pia));
        Assert.Equal("@Info_HasRequest", Note.Text);
        Click(IconOf(honey));
        Assert.Equal("@Info_RiroInConcert", Note.Text);
        Assert.Equal([pia, null], Places);
    }

    [Fact]
    public void Closing_moves_idols_in_and_out_and_a_free_place_goes_to_one_who_had_none()
    {
        mimi.SetActivity("Riro_Sleep");
        Open();
        Drag(mimi, popup.riroSlots[0].Object);
        Click(IconOf(honey));
        Assert.Equal(("home", "home"), (pia.vizevazID, honey.vizevazID));
        Close();
        Host.Run(1);
        Assert.Equal(("", "", "home", ""), (pia.vizevazID, honey.vizevazID, mimi.vizevazID, mimi.currentActivity));
        Assert.Equal(("home", true), (wren.vizevazID, wren.isAtHome));
        Assert.Equal((false, false, true, true), (IsSeen(pia), IsSeen(honey), IsSeen(mimi), IsSeen(wren)));
        Assert.Contains("\"vizevazID\":\"home\"", Roster.UserData);
        Host.AssertNoErrors();
    }

    /// <summary>What the popup says of free places also holds for whoever owns nobody else.</summary>
    [Fact]
    public void Whoever_had_to_leave_takes_a_place_that_nobody_else_wants()
    {
        Game.vizevazManager!.vizevazSave.academies = ["home", "harbour"];
        Harbour.unlocked = true;
        wren.MoveAtVizevaz(true, "home");
        Home.initialRiroLimit = 3;
        Open();
        Drag(mimi, popup.riroSlots[0].Object);
        Click(IconOf(honey));
        Close();
        Host.Run(1);
        // The other academy comes first, and the arranged one takes who finds no place there.
        Assert.Equal(("harbour", "home", "home", "home"), (pia.vizevazID, honey.vizevazID, wren.vizevazID, mimi.vizevazID));
        Assert.Equal((false, true, true), (IsSeen(pia), IsSeen(honey), IsSeen(mimi)));
    }

    [Fact]
    public void The_map_behind_counts_whoever_fills_a_place_that_was_left_free()
    {
        var map = Open<MapProgressionPopup>(Hall.OpenLocation);
        Click(map.MapLocationUiItems[0].EditButton.Get<Button>()!);
        popup = Scenes.Find<EditVizevazPopup>()!;
        Click(IconOf(honey));
        Close();
        Host.Run(1);
        Assert.Equal(("home", "2/2"), (wren.vizevazID, map.MapLocationUiItems[0].textRiroLimit.Text));
        Host.AssertNoErrors();
    }

    [Fact]
    public void Whoever_moves_to_another_academy_is_gone_from_this_one_and_the_back_key_keeps_the_choice()
    {
        Harbour.initialRiroLimit = 3;
        Open(Harbour);
        Assert.Equal([mimi, null, null], Places);
        Click(IconOf(pia));
        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.Equal(("harbour", "harbour", true), (pia.vizevazID, mimi.vizevazID, pia.isAtHome));
        Assert.Equal((false, true), (IsSeen(pia), IsSeen(honey)));
    }

    [Fact]
    public void The_one_at_the_door_comes_in()
    {
        wren.MoveOutside(true);
        Roster.InstantiateUserIdols();
        Open();
        Drag(wren, popup.riroSlots[0].Object);
        Close();
        Host.Run(2);
        Assert.Equal((false, true, "home"), (wren.isOutside, wren.isAtHome, wren.vizevazID));
        Assert.NotNull(Roster.UserIdolsGameObjects[wren.id].Get<RiroInteractionController>()!.currentRoom);
    }
}
