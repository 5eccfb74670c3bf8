/*
 * Tests the menu through which the player sends an idol to work, train or rest, and the notes that
 * explain a refusal. A choice in the menu leads to GoToStation or MoveToFurniture, which reserve a
 * piece and start a jump, so tests run the host until the idol has landed. Idol, rooms and note
 * label come from the shared station setup, and tests add furniture with Put.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class OptionsTests : StationRun
{
    private RiroOptionsController Options => Seen.OptionsController!;

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_tap_opens_the_menu_and_its_work_button_or_the_word_below_sends_the_idol(int part)
    {
        Host.Click(Seen.Object);
        Host.Run(0.6f);
        Assert.True(Options.AreOptionsOpen);
        // Child 0 and child 1 of the entry are its two parts, and a click on either has to send
        // the idol.
        Host.Click(Options.OptionsMenu!.Find("work")!.Children[part]);
        Assert.True(Seen.isJumping);
        Host.Run(0.5f);
        Assert.False(Options.AreOptionsOpen);
        // The idol is already on its way, so a second order is refused.
        Assert.False(Options.GoToStation(StationType.Work));
        Host.Run(1.5f);
        Assert.Equal("Riro_Desk", Pia.currentActivity);
    }

    [Fact]
    public void The_nearest_free_station_is_chosen_and_a_note_tells_when_there_is_none()
    {
        Assert.False(Options.GoToStation(StationType.Training));
        Assert.Equal("@Care_NoTraining", Note.Text);
        Game.mainHudController!.PopUpInfo.HidePopup();
        // Owning a mat that stands in no room changes the reason from having none to having put it
        // away.
        DecorationItemsDatabase.GetItemByName("Mat")!.InventoryItemData!.SetAmount(1);
        Assert.False(Options.GoToStation(StationType.Training));
        Assert.Equal("@Care_PutAway", Note.Text);

        // The farther piece is placed first, so taking simply the first one found would fail the
        // test.
        Put(Second, DecorationItemsDatabase.GetItemByName("Treadmill")!, 1, 1);
        var near = Put(First, DecorationItemsDatabase.GetItemByName("Mat")!, 1, 5);
        Assert.True(Options.GoToStation(StationType.Training));
        Host.Run(2);
        Assert.Same(near, Seen.RiroActivityController!.CurrentFurniture);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_has_nothing_left_to_learn_needs_no_place_to_train(bool hasPlace)
    {
        if (hasPlace) Put(First, DecorationItemsDatabase.GetItemByName("Mat")!, 1, 5);
        Pia.level = Pia.GetMaxLevel();
        // The level is judged before the furniture: even without a mat the note speaks of the
        // level and not of the missing place.
        Assert.False(Options.GoToStation(StationType.Training));
        Assert.Equal("@Idols_MaxLevel", Note.Text);
    }

    [Theory]
    [InlineData("Toilet", ActivityTag.RiroToilet, "bath")]
    [InlineData("Bathtub", ActivityTag.RiroSpa, "bath")]
    [InlineData("Chair", ActivityTag.RiroSit, "rest")]
    public void The_countdown_shows_what_the_idol_does(string piece, ActivityTag activity, string icon)
    {
        Put(First, DecorationItemsDatabase.GetItemByName(piece)!, 1, 5);
        Assert.NotNull(Options.MoveToFurniture(activity));
        Host.Run(2);
        Assert.Equal(Kit.IconPicture(icon), Scenes.Find<InteractionTimer>()!.icons[0].Picture);
    }

    [Theory]
    [InlineData("Desk", "@Station_Work")]
    [InlineData("Mat", "@Station_Train")]
    [InlineData("Bed", "")]
    public void A_tap_on_a_free_station_tells_how_to_send_somebody_there(string name, string note)
    {
        Put(First, DecorationItemsDatabase.GetItemByName("Mat")!, 1, 5);
        Find(name).PlaceableDeco!.OnTap();
        // The bed expects an empty note, since a tap on it gives no hint.
        Assert.Equal(note, Note.Text);
    }

    [Fact]
    public void A_tap_on_somebody_at_work_shows_where_to_tap_and_holds_no_attention()
    {
        SendToWork();
        Host.Run(1);
        Host.Click(Seen.Object);
        Assert.Null(Input.FocusInteractable);
        // After 0.05 seconds the sign is caught in the middle of its movement, when its scale is
        // not 1.
        Host.Run(0.05f);
        Assert.NotEqual(1, Timer.TimerPrefab!.Find("Sign")!.Scale.X);
    }

    [Fact]
    public void Whoever_leaves_in_the_middle_of_the_jump_keeps_no_seat()
    {
        var desk = Find("Desk");
        Options.GoToStation(StationType.Work);
        // The seat is reserved when the jump starts, not on landing. Removing the idol in between
        // must give back both the seat and the use of the HUD.
        Assert.False(desk.IsAvailable);
        Roster.DestroyRiro(Pia.id);
        Host.Run(2);
        Assert.True(desk.IsAvailable);
        Assert.True(Hud.Interactable);
    }

    [Fact]
    public void After_a_drop_its_menu_stays_until_the_place_is_confirmed()
    {
        Lift(Seen);
        CarryTo(Seen, MiddleOf(First, new Cell(5, 1)));
        Release();
        Host.Run(0.5f);
        Assert.True(Options.AreOptionsOpen);
        // The menu outlasts the drop by itself; the click on the check mark closes it and releases
        // the focus.
        Host.Click(Options.movementMenu!.Find("check")!.Children[0]);
        Host.Run(0.1f);
        Assert.False(Options.AreOptionsOpen);
        Assert.Null(Input.FocusInteractable);
    }

    [Fact]
    public void One_idol_at_a_time_has_a_menu_for_its_new_place()
    {
        var other = AddIdol("Honey");
        other.OptionsController!.OpenMoveMenu();
        // Opening the second menu has to close the one that is already open on the other idol.
        Options.OpenMoveMenu();
        Assert.Equal((true, false), (Options.AreOptionsOpen, other.OptionsController.AreOptionsOpen));
    }
}
