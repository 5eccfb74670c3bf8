/*
 * Covers who lives where: an idol that is drawn gets a place at home, in the next open academy or
 * at the door, and otherwise is only stored. Most tests call Fill to use up both places at home,
 * then draw or move one more idol and read its record, its figure and the note or toast. Records
 * change at once, but letting somebody in from the door takes time, so those tests run the host
 * for three seconds before they look. The order of MyIdols matters, since tests reach Pia as the
 * first entry and Honey as the second.
 */
using System.Numerics;
using Encore.Engine;
using Encore.Game.Tests.World;

namespace Encore.Game.Tests;

/// <summary>Idols come, find homes in two academies with room for two and for one, and wait outside.</summary>
public sealed class RosterTests : HouseRun
{
    private readonly Label note = new();

    /// <summary>
    /// Only "home" is in the save, so the harbour takes nobody until OpenHarbour is called. The
    /// popup writes into the note label, where tests read the message key.
    /// </summary>
    public RosterTests()
    {
        Game.vizevazManager!.vizevazSave.academies = ["home"];
        Game.mainHudController!.popUpInfo = new PopUpInfoController { tmpro = note };
        AddToScene(note, Game.mainHudController.popUpInfo);
        // Nobody wishes for anything.
        Game.requestManager!.leftRequests = -1;
    }

    /// <summary>
    /// Both the save and the academy's own flag are set, so the two agree that the harbour is open.
    /// </summary>
    private void OpenHarbour()
    {
        Game.vizevazManager!.vizevazSave.AddVizevaz("harbour");
        Harbour.unlocked = true;
    }

    /// <summary>
    /// Drawing a name that is already owned gives back the same record with one more duplicate, as
    /// long as the Gacha lesson is finished.
    /// </summary>
    private RiroData Draw(string name) => Roster.UnlockRiroByInventory(Entry(name))!;

    /// <summary>
    /// An entry can outlive its object, so being listed is not enough and the object has to be
    /// alive too.
    /// </summary>
    private bool IsSeen(RiroData idol) => Roster.UserIdolsGameObjects.TryGetValue(idol.id, out var seen) && seen.IsAlive();

    /// <summary>
    /// Takes both places at home, so whoever is drawn next finds none there.
    /// </summary>
    private void Fill()
    {
        Draw("Pia");
        Draw("Honey");
    }

    [Fact]
    public void A_new_idol_stands_in_a_room_and_is_saved()
    {
        var idol = Draw("Pia");
        Assert.Equal((true, "home"), (idol.isAtHome, idol.vizevazID));
        Assert.True(IsSeen(idol));
        Assert.True(Entry("Pia").IsUnlocked());
        Assert.Contains("300001", Roster.UserData);

        Assert.Same(idol, Draw("Pia"));
        Assert.Equal(1, idol.duplicates);
        Assert.Single(Roster.MyIdols);
    }

    [Fact]
    public void Whoever_finds_no_room_moves_to_the_next_academy_or_waits_outside_alone()
    {
        Fill();
        var third = Draw("Wren");
        Assert.Equal((false, true), (third.isAtHome, third.isOutside));
        Assert.True(IsSeen(third));
        // Nobody can be put to work from there, not in the next run either.
        Assert.False(Roster.UserIdolsGameObjects[third.id].Get<RiroInteractionController>()!.IsInteractable());
        // Removing and rebuilding the figure stands in for a new run: the ban on tapping must come
        // from the saved state, not from the old object.
        Roster.DestroyRiro(third.id);
        Roster.InstantiateUserIdols();
        Assert.False(Roster.UserIdolsGameObjects[third.id].Get<RiroInteractionController>()!.IsInteractable());
        var fourth = Draw("Ines");
        // The door has room for one, so the fourth idol takes the third one's place there, and the
        // third is neither outside nor seen.
        Assert.Equal((false, false), (third.isOutside, IsSeen(third)));
        Assert.Same(fourth, Roster.GetRiroOutside());

        OpenHarbour();
        var fifth = Draw("Mimi");
        // Home is still full, so the fifth idol lives in the harbour. It has no figure because the
        // player is at home.
        Assert.Equal(("harbour", true, false), (fifth.vizevazID, fifth.isAtHome, IsSeen(fifth)));
    }

    [Fact]
    public void A_new_place_lets_the_waiting_idol_in()
    {
        Fill();
        var waiting = Draw("Wren");
        Home.initialRiroLimit = 3;
        // The higher limit alone moves nobody in this test; unlocking a room is the event that has
        // the roster look at the door again.
        Game.roomsManager!.UnlockRoom();
        Host.Run(3);
        Assert.Equal((true, false, "home"), (waiting.isAtHome, waiting.isOutside, waiting.vizevazID));
        Assert.NotNull(Roster.UserIdolsGameObjects[waiting.id].Get<RiroInteractionController>()!.currentRoom);
    }

    [Fact]
    public void Nobody_joins_the_one_at_the_door_although_rewards_are_taken_one_right_after_the_other()
    {
        Fill();
        Draw("Wren");
        Own("Ines");
        Own("Mimi");
        Home.initialRiroLimit = 3;
        // With a limit of 3 there is one free place for Wren, Ines and Mimi. The second call comes
        // before a frame has passed, when the first may still be at work, and even so just one
        // idol may end up outside.
        Roster.CheckIdolsOutside();
        Roster.CheckIdolsOutside();
        Host.Run(3);
        Assert.Single(Roster.MyIdols, static idol => idol.isOutside);
    }

    [Fact]
    public void Who_moves_from_the_door_to_another_academy_is_seen_here_no_more()
    {
        Fill();
        var waiting = Draw("Wren");
        OpenHarbour();
        // Home is full, so asking for a home leads to the harbour, and the figure at the door has
        // to go with the move.
        Roster.SwitchRiroInHome(waiting.id, inHome: true, force: false, menu: true);
        Assert.Equal(("harbour", false), (waiting.vizevazID, IsSeen(waiting)));
    }

    [Fact]
    public void An_idol_that_is_sent_away_stays_away_and_makes_room()
    {
        Fill();
        var waiting = Draw("Wren");
        var pia = Roster.MyIdols[0];
        pia.MoveAtStation(true);
        // Somebody at a station cannot be sent away by an unforced request: the record stays as it
        // was and the note gives the reason.
        Roster.SwitchRiroInHome(pia.id, inHome: false, force: false, menu: true);
        Assert.True(pia.isAtHome);
        Assert.Equal("@Idols_AtStation", note.Text);

        // Whoever asks for somebody else at once reads what keeps her.
        waiting.MoveInConcert(true);
        Roster.SwitchRiroInHome(waiting.id, inHome: true, force: false, menu: true);
        Assert.Equal("@Info_RiroInConcert", note.Text);
        waiting.MoveInConcert(false);

        pia.MoveAtStation(false);
        // Nothing holds Pia any more, so she leaves, and her place goes to Wren without a further
        // call.
        Roster.SwitchRiroInHome(pia.id, inHome: false, force: false, menu: true);
        Host.Run(3);
        Assert.Equal((false, false), (pia.isAtHome, IsSeen(pia)));
        Assert.True(waiting.isAtHome);
    }

    [Fact]
    public void An_idol_without_a_cell_to_stand_on_is_stored_away()
    {
        var idol = Draw("Pia");
        Roster.SwitchRiroInHome(idol.id, inHome: false, force: true, menu: false);
        // The idol has been forced out, and a later update of those at home must not bring it
        // back.
        Roster.UpdateIdolsInHome(isConcert: false);
        Assert.Equal((false, false), (idol.isAtHome, IsSeen(idol)));
    }

    [Fact]
    public void The_player_may_take_in_an_idol_in_place_of_one_with_nothing_to_do()
    {
        Fill();
        var stored = Own("Wren");
        // Being busy for an hour protects Pia, which leaves Honey as the one who can give way.
        Roster.MyIdols[0].SetDateBussy(NTimeManager.CurrentTime.AddHours(1));
        // Without the menu nobody is moved out for a newcomer, so a full home means a refusal.
        // With the menu Honey leaves, giving true, false, true in the order Pia, Honey, Wren.
        Assert.False(Roster.AssingVizevaz(stored, menu: false));
        Assert.True(Roster.AssingVizevaz(stored, menu: true));
        Assert.Equal([true, false, true], Roster.MyIdols.Select(static i => i.isAtHome));
        Assert.EndsWith("moves out to make room for Wren.", Toast.Showing, StringComparison.Ordinal);

        // The one that came has finished its work, but nobody has paid it yet.
        stored.MoveAtStation(true);
        // Pia is still busy and Wren is at a station, so nobody can make way for Honey.
        Assert.False(Roster.AssingVizevaz(Roster.MyIdols[1], menu: true));
    }

    [Fact]
    public void Who_would_come_back_to_a_taken_place_is_known_before_the_concert()
    {
        Fill();
        var waiting = Draw("Wren");
        var (pia, honey) = (Roster.MyIdols[0], Roster.MyIdols[1]);
        // Wren at the door takes a place as soon as one is free. If Pia goes alone, hers is gone.
        // If both go, one of two is left, and it is Honey who loses although she is named first,
        // so the order of the argument does not decide.
        Assert.Equal([pia], Roster.WhoWouldLoseHome([pia]));
        Assert.Equal([honey], Roster.WhoWouldLoseHome([honey, pia]));

        // From here the forecast is played out: both leave, Wren moves in, and one place remains
        // for two.
        foreach (var idol in new[] { pia, honey }) idol.MoveInConcert("stage", true);
        Roster.UpdateIdolsInHome(isConcert: false);
        Roster.CheckIdolsOutside();
        Host.Run(3);
        Assert.True(waiting.isAtHome);
        Assert.EndsWith(": Wren", Toast.Showing, StringComparison.Ordinal);

        // Pia comes back first and takes the second place, so Honey finds the home full, just as
        // the forecast said.
        foreach (var idol in new[] { pia, honey })
        {
            idol.MoveInConcert(false);
            Roster.SwitchRiroInHome(idol.id, inHome: true, force: false, menu: false);
        }
        Assert.Equal((true, false), (pia.isAtHome, honey.isAtHome));
        Assert.Empty(Roster.WhoWouldLoseHome([]));
    }

    [Fact]
    public void An_idol_without_a_record_can_come_again()
    {
        Draw("Pia");
        Roster.CleanUserData();
        Assert.Equal("{\"idols\":[]}", Roster.UserData);
        Assert.False(Entry("Pia").IsUnlocked());
        // The inventory is filled again before the draw, and 0 duplicates shows that a new record
        // was made instead of an old one being counted up.
        Entry("Pia").SetAmount(1);
        Assert.Equal(0, Draw("Pia").duplicates);
    }

    [Fact]
    public void Before_the_lesson_about_new_idols_the_same_one_comes_twice()
    {
        Draw("Pia");
        // While this block is unfinished, a repeated draw adds a second record with the same id
        // instead of raising the duplicates.
        TutorialManager.Blocks[TutorialKeys.Gacha].Finished = false;
        Draw("Pia");
        Assert.Equal(2, Roster.MyIdols.Count(static i => i.id == 300001));
    }

    [Fact]
    public void A_damaged_record_is_put_aside_and_the_player_is_told()
    {
        // The text breaks off in the middle of the list, so it cannot be parsed.
        Roster.UserData = "{\"idols\":[{\"id\":300001},";
        Roster.LoadProgress();
        // Saving right after the failed load overwrites the record with an empty list, so the
        // damaged text must already be kept under its own key by then.
        Roster.SaveProgress();
        Assert.Equal("{\"idols\":[]}", Roster.UserData);
        Assert.Equal("{\"idols\":[{\"id\":300001},", SaveManager.GetPersistentVariable("Academy", "Idols_PutAside", ""));
        Assert.Single(Host.Messages);
    }

    [Fact]
    public void Idols_are_hidden_and_shown_again_where_they_stood()
    {
        Fill();
        Host.Run(0.2f);
        var spawned = Roster.UserIdolsGameObjects.Values.ToList();
        var places = spawned.ConvertAll(static o => o.WorldPosition);
        // Hiding only switches the objects off, which is why the same list can be checked again
        // once they are shown.
        Roster.HideIdols();
        Assert.All(spawned, static o => Assert.False(o.Active));
        Roster.EnableIdols();
        Host.Run(0.2f);
        Assert.Equal(places, spawned.ConvertAll(static o => o.WorldPosition));
    }

    [Fact]
    public void Free_idols_gather_and_look_at_each_other()
    {
        Fill();
        Roster.SetIdolsInGroup();
        Host.Run(0.2f);
        var (a, b) = (Roster.UserIdolsGameObjects[300001], Roster.UserIdolsGameObjects[300003]);
        // The lower bound keeps them off the same spot and the upper one keeps them together. Two
        // different orientations are what is checked of their looking at each other.
        Assert.InRange(Vector3.Distance(a.WorldPosition, b.WorldPosition), 0.1f, 1.5f);
        Assert.NotEqual(a.Get<CharacterActivityController>()!.currentOrientation, b.Get<CharacterActivityController>()!.currentOrientation);
    }

    [Theory]
    [InlineData(2, 0, 1, 2)]
    [InlineData(3, 0, 2, 2)]
    [InlineData(6, 0, 1, 6)]
    public void A_group_has_a_cell_for_everyone(int idols, double chance, int least, int most)
    {
        // With the draw fixed at 0 the shape is known: 2 idols get 1 by 2, 3 get 2 by 2 with a
        // cell to spare, and 6 get a row of 1 by 6. Sorting the sides makes the check independent
        // of which way the block is turned.
        Chance.Source = () => chance;
        var (width, depth) = UserIdolsManager.SizeFor(idols);
        Assert.Equal((least, most), (Math.Min(width, depth), Math.Max(width, depth)));
        Assert.True(width * depth >= idols);
    }

    [Fact]
    public void Worn_clothes_are_counted_without_the_one_who_asks()
    {
        foreach (var name in new[] { "Pia", "Honey" }) Own(name).SavePersonalization("{\"DressDatas_ID\":[1107]}");
        // The second argument is the id left out of the count. No idol here has id 0, so both
        // wearers count; with Pia's id only Honey is left.
        Assert.Equal(2, Roster.GetDressingUsed(1107, 0));
        Assert.Equal(1, Roster.GetDressingUsed(1107, 300001));
        Assert.Equal(0, Roster.GetDressingUsed(1108, 0));
    }
}
