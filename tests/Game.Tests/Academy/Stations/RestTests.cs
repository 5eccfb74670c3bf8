/*
 * Looks at how idols take and leave furniture for resting, and whether they find back to it when
 * their figures are rebuilt. There are two ways in: being dropped on a piece rests without an end,
 * while MoveToFurniture starts a timer that ends in care. A restart is imitated by DestroyRiro, a
 * step and InstantiateUserIdols, so whatever survives it must come from the idol's record. A
 * figure without a RiroActivityController counts as standing, and IsAvailable tells whether the
 * seat was given back.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class RestTests : StationRun
{
    [Fact]
    public void Put_down_on_a_bed_an_idol_lies_there_as_long_as_it_likes()
    {
        var bed = Find("Bed");
        Lift(Seen);
        CarryTo(Seen, bed.Object.WorldPosition + new System.Numerics.Vector3(0, 0.6f, 0));
        Release();
        Host.Run(1);
        Assert.Same(bed, Seen.RiroActivityController!.CurrentFurniture);
        // A drop starts no timer and does not count as being at a station, yet the bed is taken.
        Assert.Equal(("Riro_Sleep", false, false), (Pia.currentActivity, Pia.isAtStation, Timer.IsOnTimer));
        Assert.False(bed.IsAvailable);
        Assert.Equal(0, Pia.currentTime);

        Lift(Seen);
        // Lifting alone frees the bed, before the idol is put down elsewhere.
        Assert.True(bed.IsAvailable);
        CarryTo(Seen, MiddleOf(First, new Cell(5, 2)));
        Release();
        Assert.Equal("", Pia.currentActivity);
    }

    [Fact]
    public void Whoever_makes_room_for_a_neighbour_does_not_end_up_in_the_bed_beside()
    {
        foreach (var piece in First.Object.GetAllInChildren<PlaceableDecorationItemController>()) piece.StorePlaceable();
        // Here a place is not always exactly what it was set to.
        First.Object.Parent!.Position = new(-0.3f, 0, 0);
        var rocco = Own("Rocco");
        rocco.MoveAtVizevaz(true, Home.id);
        Roster.InstantiateUserIdols();
        var neighbour = Roster.UserIdolsGameObjects[rocco.id].Get<RiroInteractionController>()!;
        // Rows that fail are collected instead of stopping at the first, so a failure names all of
        // them.
        var lying = new List<int>();
        for (var row = 0; row < 8; row++)
        {
            var bed = Put(First, DecorationItemsDatabase.GetItemByName("Bed")!, 4, row);
            // The neighbour goes to column 2 and the idol to column 3, squeezed between it and the
            // bed at column 4. Giving way must not carry the idol onto the bed.
            neighbour.ForcePointPlace(new(2, row), First);
            Seen.ForcePointPlace(new(3, row), First);
            if (Seen.RiroActivityController is not null) lying.Add(row);
            // The bed is put away so that the next row is tried with a single bed.
            bed.PlaceableDeco!.StorePlaceable();
        }
        Assert.Empty(lying);
    }

    [Fact]
    public void Sent_to_rest_it_is_cared_for_once_and_gets_up()
    {
        var chair = Seen.OptionsController!.MoveToFurniture(ActivityTag.RiroSit)!;
        var cared = 0;
        // The handler ends the rest itself, so a second call would show that the care had been
        // repeated.
        chair.OnFinishCare += idol =>
        {
            cared++;
            idol.RiroActivityController!.CurrentFurniture!.FinishInteraction();
        };
        Host.RunUntil(() => Timer is { IsOnTimer: true }, 3);
        // The length has to be read now, because the value has changed by the time the care is
        // over.
        var length = Pia.CurrentTime;
        Host.Run(length + 0.5f, 0.1f);
        Assert.Equal(1, cared);
        // After the care the time reads a quarter more than the first length, rounded down: a
        // length of 10 would give 12.
        Assert.Equal(MathF.Floor(length * 1.25f), Pia.CurrentTime);
        Host.Run(5);
        Assert.Null(Seen.RiroActivityController);
        Assert.True(Hud.Interactable);
        Assert.True(chair.IsAvailable);
    }

    [Theory]
    [InlineData(RequestTypes.Food)]
    [InlineData(RequestTypes.Sleep)]
    public void Whoever_sits_can_still_be_cared_for(RequestTypes wish)
    {
        Host.Run(3, 0.1f);
        // Seats the idol without a jump, so the wish is added to somebody already sitting.
        Seen.InstantMoveToFurniture(Scenes.FindAll<InteractionFurniture>().First(static piece => piece.Offers(ActivityTag.RiroSit)));
        var wishes = Game.requestManager!;
        wishes.AddRequestToRiro(Pia.id, wish);
        Seen.RiroRequest!.Init(Pia);
        Host.Run(1.5f, 0.05f);
        Host.Click(Seen.Object.FindDeep("Sign")!);
        Host.Run(1.5f, 0.05f);
        // Three outcomes count as being cared for: a dialog opens, the idol is at a station, or it
        // is jumping there.
        Assert.True(Scenes.Find<ZevraSayDialog>() is not null || Pia.isAtStation || Seen.isJumping);
    }

    [Fact]
    public void A_sleeper_wakes_up_by_itself_also_after_a_restart()
    {
        Seen.OptionsController!.MoveToFurniture(ActivityTag.RiroSleep);
        Host.RunUntil(() => Timer is { IsOnTimer: true }, 3);
        Roster.DestroyRiro(Pia.id);
        Host.Step();
        Roster.InstantiateUserIdols();
        // The sleep goes on from the time kept in the record, and five more seconds leave room for
        // getting up.
        Host.Run(Pia.CurrentTime + 5, 0.1f);
        Assert.Null(Seen.RiroActivityController);
        Assert.True(Find("Bed").IsAvailable);
    }

    /// <summary>Wherever a piece seats people, however it is turned: the saved place must lead back to it.</summary>
    [Fact]
    public void Everybody_finds_back_to_any_piece()
    {
        var lost = new List<string>();
        foreach (var piece in Second.Object.GetAllInChildren<PlaceableDecorationItemController>()) piece.StorePlaceable();
        // Every item that can be used is tried in every orientation on the same cell of an emptied
        // room, so a miss can only come from the piece and its turn.
        foreach (var item in DecorationItemsDatabase.GetAllItems().OfType<PlaceableDecorationItemData>().Where(static i => i.UseInteraction))
            foreach (var facing in Enum.GetValues<PlaceableDecorationItemController.Orientation>())
            {
                var piece = Put(Second, item, 4, 4, facing);
                Seen.InstantMoveToFurniture(piece);
                Host.Step();
                Roster.DestroyRiro(Pia.id);
                Host.Step();
                Roster.InstantiateUserIdols();
                Host.Run(0.4f, 0.1f);
                if (Seen.RiroActivityController?.CurrentFurniture != piece) lost.Add($"{item.Name} {facing}");
                // An idol that sits is put back as a standing figure before its piece is stored,
                // so the next round begins from the same state.
                if (Seen.RiroActivityController is { } activity) activity.ReturnMainRiro(DestroyAndPlace: true, place: false)!.Active = true;
                piece.PlaceableDeco!.StorePlaceable();
                Host.Step();
            }
        Assert.Empty(lost);
        Host.AssertNoErrors();
    }

    [Fact]
    public void Nobody_comes_back_to_what_stands_in_front_of_his_place()
    {
        foreach (var piece in Second.Object.GetAllInChildren<PlaceableDecorationItemController>()) piece.StorePlaceable();
        var piano = Put(Second, DecorationItemsDatabase.GetItemByName("Piano")!, 4, 4, PlaceableDecorationItemController.Orientation.Right);
        // The bathtub stands close to the piano's seat, so the way back must lead to the piece the
        // idol used and not to the one beside it.
        Put(Second, DecorationItemsDatabase.GetItemByName("Bathtub")!, 2, 2, PlaceableDecorationItemController.Orientation.Right);
        Seen.InstantMoveToFurniture(piano);
        Roster.DestroyRiro(Pia.id);
        Host.Step();
        Roster.InstantiateUserIdols();
        Host.Run(0.4f, 0.1f);
        Assert.Same(piano, Seen.RiroActivityController!.CurrentFurniture);
    }

    [Fact]
    public void Without_its_bed_an_idol_stands_in_the_room_again()
    {
        var bed = Find("Bed");
        Seen.InstantMoveToFurniture(bed);
        Roster.DestroyRiro(Pia.id);
        // The bed goes while the idol has no figure, so the rebuilt one finds a saved activity
        // whose piece is gone and has to clear it.
        bed.Object.Remove();
        Host.Step();
        Roster.InstantiateUserIdols();
        Host.Run(0.5f);
        Assert.Null(Seen.RiroActivityController);
        Assert.Equal("", Pia.currentActivity);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Moved_off_its_bed_an_idol_uses_what_is_there_or_gets_up(bool toDesk)
    {
        var (bed, desk) = (Find("Bed"), Find("Desk"));
        Seen.InstantMoveToFurniture(bed);
        Host.Step();
        Seen.Object.WorldPosition = toDesk ? desk.PlacePosition : MiddleOf(First, new Cell(5, 2));
        // Setting the position alone does not end the rest; this call makes the idol look at what
        // lies beneath it now.
        Seen.RiroActivityController!.UpdatePosition();
        Host.Run(0.2f);
        // The bed is free in both cases. Over the desk the idol goes on to work there, and on bare
        // floor it gets up.
        Assert.Equal((true, toDesk, toDesk), (bed.IsAvailable, desk.IsBussy, Pia.isAtStation));
        // One figure must be left, with no sitting copy beside the standing one.
        Assert.Same(Seen, Assert.Single(Scenes.FindAll<RiroInteractionController>()));
    }
}
