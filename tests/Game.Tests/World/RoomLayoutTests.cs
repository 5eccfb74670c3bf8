/*
 * Checks how a room's layout is loaded, changed and stored: its pieces, floor, wallpaper and
 * trash. A test puts up a room with Room, changes it, and compares Saved, the pieces with their
 * cell and facing, or Record, the stored layout. Wallpaper reaches the record at once, but pieces
 * only when decoration mode ends, so a test that reads them from the record has to leave that mode
 * first. The last test counts the waiting rooms on the grounds instead.
 */
using Encore.Engine;

namespace Encore.Game.Tests.World;

public class RoomLayoutTests : DecoratingRun
{
    [Fact]
    public void A_new_room_comes_furnished_and_adds_its_pieces_to_what_the_player_has()
    {
        // The player starts with 3 chairs, so the 4 expected below shows that the room's own chair
        // is added to the amount and does not replace it.
        Item("Chair").InventoryItemData!.SetAmount(3);
        var room = Room(3001, saved: null);
        var record = Record(room);
        Assert.Equal((2010, 2011, 0, ""), (record.floorID, record.wallID, record.trashOnFloor, record.trashDate));
        Assert.Equal(AcademyPlan.FindRoom(3001)!.pieces.Count, record.placeables.Count);
        Assert.Equal(record.placeables.Count, room.LayoutConfig.placeablesInRoom.Count);
        Assert.Equal((1, 4), (Item("Desk").InventoryItemData!.GetAmount(), Item("Chair").InventoryItemData!.GetAmount()));
        Assert.Contains(room.Object.GetAllInChildren<InteractionFurniture>(), static station => station.Type == StationType.Work);
    }

    /// <summary>
    /// The new room hangs WallNight on its walls, and that must not use up the player's rolls: with
    /// 0 set beforehand 0 are left, with 3 set 3 are left.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void The_paper_of_a_new_room_leaves_the_player_as_many_rolls_as_before(int rolls)
    {
        var night = Material("WallNight");
        night.InventoryItemData!.SetAmount(rolls);
        Room(3002, saved: null);
        Assert.Equal(rolls, DecorationItem.LeftOf(night));
    }

    [Fact]
    public void Pieces_are_saved_when_the_player_stops_decorating()
    {
        var room = Room(3001);
        Put(room, "Sofa", 2, 3, PlaceableDecorationItemController.Orientation.Right);
        Put(room, "WallPoster", 4, 10, PlaceableDecorationItemController.Orientation.Back);
        // The record is still empty here although two pieces stand in the room. ExitDecorationMode
        // is what writes them.
        Assert.Empty(Record(room).placeables);
        House.ExitDecorationMode();
        Assert.Equal(2, Record(room).placeables.Count);

        // The list is filled now, before the room it is read from is removed.
        var before = Saved(room).ToList();
        room.Object.Parent!.Remove();
        Host.Step();
        // With null no layout is handed in, so the pieces can only come back from what the first
        // room stored.
        var again = Room(3001, saved: null);
        Assert.Equal(before, Saved(again));
        // The sofa was put down turned Right, so after loading it must take 3 by 1 cells again,
        // not 1 by 3.
        Assert.Equal(new Cell(3, 1, 1), again.floorPlaceables.GetInChildren<PlaceableDecorationItemController>()!.itemArea.Size);
    }

    [Fact]
    public void Unknown_and_overlapping_pieces_stay_away()
    {
        // Of the four pieces only the first chair may stay. 99999 is no known item, 2010 is a
        // floor and not a piece, and the second chair lies on the first. The unknown floor 77777
        // gives way to FloorWood. Three dollar signs keep the JSON braces literal, so only triple
        // braces insert the id.
        var chair = Item("Chair").id;
        var room = Room(3001, $$$"""
            {"floorID":77777,"placeables":[{"id":99999,"position":{"x":0,"y":1}},{"id":2010,"position":{"x":0,"y":1}},
            {"id":{{{chair}}},"position":{"x":0,"y":1}},{"id":{{{chair}}},"position":{"x":0,"y":1},"orientation":1}]}
            """);
        Assert.Equal([("Chair", new Cell(2, 2), 0)], Saved(room));
        Assert.True(room.FurnitureLoaded);
        Assert.Equal("FloorWood", room.currentFloor!.Name);
    }

    [Fact]
    public void A_damaged_record_is_put_aside()
    {
        // The JSON breaks off in the middle. The room must still open, empty and with one message,
        // and the broken text must survive under the backup key once UpdateTrash has stored a new
        // record.
        var room = Room(3001, "{\"floorID\":20");
        Assert.Empty(Saved(room));
        Assert.Single(Host.Messages);
        room.LayoutConfig.UpdateTrash(2);
        Assert.Equal("{\"floorID\":20", SaveManager.GetPersistentVariable("Rooms", KeptRecord.BackupOf("Layout_3001"), ""));
        Assert.Equal(2, Record(room).trashOnFloor);
    }

    [Fact]
    public void A_wallpaper_covers_one_wall_after_the_other_and_is_saved_at_once()
    {
        var room = Room(3002);
        var (night, stars) = (Material("WallNight"), Material("WallStars"));
        var removed = new List<string?>();
        EditableRoom.OnItemRemoved += item => removed.Add(item?.Name);
        var roll = stars.ItemController!.Instantiate<MaterialDecorationItemController>();
        // Each of the first two rolls covers one wall and removes a WallNight. The third finds
        // both walls in WallStars already and must remove nothing, so two removals are expected
        // from three calls.
        for (var i = 0; i < 3; i++) roll.SetStyle(room);

        Assert.All(room.EditableWalls, wall => Assert.Same(stars, wall.currentWallpaper));
        Assert.Equal([night.Name, night.Name], removed);
        Assert.Equal((stars.id, stars.id, stars.id), (Record(room).wallID, Record(room).backLeftWallID, Record(room).backRightWallID));
        Assert.Equal((2, 0), (House.SpawnedItemsOnHouse(stars), House.SpawnedItemsOnHouse(night)));
        Assert.NotSame(room.EditableWalls[0].wall.Picture, room.EditableWalls[1].wall.Picture);

        // A floor material is refused: the wall keeps its paper and an error is logged.
        room.EditableWalls[0].SetWallpaper(Material("FloorWood"));
        Assert.Same(stars, room.EditableWalls[0].currentWallpaper);
        Assert.Equal("Tried assigning material to wall that's not wall type", Host.Errors.Last());
    }

    /// <summary>
    /// A room has two walls, so after 1 tap the counts are 1 old and 1 new, after 2 taps 0 and 2.
    /// The campus data must give the same numbers as the house itself.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Wallpapers_count_the_same_from_another_academy(int taps)
    {
        var room = Room(3001, saved: null);
        var (old, stars) = (room.EditableWalls[0].currentWallpaper!, Material("WallStars"));
        for (var i = 0; i < taps; i++) MaterialDecorationItemController.Apply(stars, room);
        var campus = Assets.All<VizevazData>("Vizevaz").First(static academy => academy.VizevazID == 3);
        Assert.Equal((2 - taps, taps), (House.SpawnedItemsOnHouse(old), House.SpawnedItemsOnHouse(stars)));
        Assert.Equal((2 - taps, taps), (campus.GetItemsInVizevaz(old, false), campus.GetItemsInVizevaz(stars, false)));
    }

    [Fact]
    public void Resets_keep_trash_and_wait_for_the_next_start()
    {
        var room = Room(3001, saved: null);
        room.LayoutConfig.UpdateTrash(2);
        // Counted before the first reset, which may change floor and walls but must leave each
        // piece standing.
        var standing = Saved(room).Count();
        DecorationManager.ResetFloorAndWalls();
        Assert.All(room.EditableWalls, static wall => Assert.Equal(2011, wall.currentWallpaper!.id));
        Assert.Equal(standing, Saved(room).Count());

        DecorationManager.ResetRoomsInHouse();
        // The second reset ends the game, so its effect is read from the record: no pieces, the
        // default floor, and the 2 pieces of trash kept.
        Assert.True(Host.HasQuit);
        Assert.Equal((0, 2, 2010), (Record(room).placeables.Count, Record(room).trashOnFloor, Record(room).floorID));
    }

    [Fact]
    public void A_room_takes_the_place_of_the_one_that_waited_for_repair()
    {
        // The grounds start with 4 active waiting rooms. Putting up room 3003 hides one of them,
        // and removing it brings that one back after a step.
        var grounds = Assets.Load<Template>("Academies/campus/Grounds").Instantiate();
        Assert.Equal(4, Waiting());
        var room = Room(3003);
        Assert.Equal(3, Waiting());
        room.Object.Parent!.Remove();
        Host.Step();
        Assert.Equal(4, Waiting());

        int Waiting() => grounds.Children.Count(static layer => layer is { Name: "Waiting room", Active: true });
    }
}
