/*
 * Plays the life of litter in room 3001, from its arrival through three taps to the next date for
 * new litter. Enter stores a layout as JSON, builds the room from its template and steps the host
 * once. The tests then compare three views of the same litter: the pieces in the scene, the count
 * in the room's JSON and the floor cells the pieces block.
 */
using Encore.Engine;
using Encore.Game.Tests.World;

namespace Encore.Game.Tests;

public sealed class TrashTests : WorldRun
{
    private static List<RoomTrash> Trash => Scenes.FindAll<RoomTrash>();

    private EditableRoom Enter(string saved)
    {
        // The layout must be stored before the room is instantiated, or the room would start
        // without the state the test asks for.
        SaveManager.SetPersistentVariable(AcademyPlan.FindRoom(3001)!.LayoutVariable, saved);
        var room = Assets.Load<Template>("Rooms/3001").Instantiate<EditableRoom>();
        Host.Step();
        return room;
    }

    private static int Saved(EditableRoom room) => PlainRecord.Read<RoomData>(room.LayoutConfig.RoomDataJson).trashOnFloor;

    [Theory]
    [InlineData("{}", 0, 1)]
    [InlineData("{}", 0.99, 3)]
    [InlineData("""{"trashDate":"2025-06-02T10:30:00"}""", 0, 0)]
    [InlineData("""{"trashOnFloor":2,"trashDate":"2025-06-02T10:30:00"}""", 0, 2)]
    public void Trash_comes_when_it_is_time_and_stays_until_it_is_cleaned(string saved, double drawn, int count)
    {
        // Without a date litter is due, and the draw sets how much: 0 gives one piece, 0.99 gives
        // three. With the date of the last two rows nothing is added, so 0 stays 0 and 2 stays 2.
        Chance.Source = () => drawn;
        var room = Enter(saved);
        Assert.Equal(count, Trash.Count);
        Assert.Equal(count, Saved(room));
        Assert.All(Trash, piece => Assert.False(room.CanTakeArea(piece.bounds, PlaceableType.Floor)));
    }

    [Fact]
    public void Three_taps_clean_a_piece_and_the_last_piece_brings_an_hour_of_peace()
    {
        var room = Enter("""{"trashOnFloor":1}""");
        var piece = Trash[0];
        for (var i = 0; i < 2; i++) Host.Click(piece.Object);
        Assert.Equal(100, Game.currencyController!.Coins);
        Assert.False(room.CanTakeArea(piece.bounds, PlaceableType.Floor));

        Host.Click(piece.Object);
        Assert.InRange(Game.currencyController.Coins, 101, 102);
        // The floor is free as soon as the third tap lands, while the object itself may take up to
        // half a second to go.
        Assert.True(room.CanTakeArea(piece.bounds, PlaceableType.Floor));
        // One tap too many on a piece already cleaned must not lower the count below 0.
        piece.OnTap();
        Assert.Equal((0, 60), (Saved(room), (int)Math.Round((room.LayoutConfig.TrashDate - NTimeManager.CurrentTime).TotalMinutes)));
        Host.Run(0.5f);
        Assert.Empty(Trash);
        Assert.Null(Input.FocusInteractable);
        Host.AssertNoErrors();
    }

    [Fact]
    public void Pressing_elsewhere_right_after_a_tap_is_no_error()
    {
        Enter("""{"trashOnFloor":1}""");
        Host.Click(Trash[0].Object);
        Assert.Equal(Trash[0], Input.FocusInteractable);
        // This click lands while the piece still holds the focus from the tap before.
        Host.Click(Pixel(-8, -4));
        Host.Run(1);
        Host.AssertNoErrors();

        // Left alone, the piece gives the focus back by itself.
        Host.Click(Trash[0].Object);
        Host.Run(0.6f);
        Assert.Null(Input.FocusInteractable);
    }

    [Fact]
    public void A_full_room_takes_what_it_can()
    {
        var room = Enter("""{"trashDate":"2099-01-01T00:00:00"}""");
        var last = new Cell(4, 4);
        foreach (var cell in room.mainTilemap!.Cells)
            if (cell != last) room.TakeArea(new CellBox(cell, new Cell(1, 1, 1)), PlaceableType.Floor);
        // Three pieces are asked for but one cell is free, so one is placed, and the saved count
        // is what was placed.
        room.SpawnTrash(3);
        Assert.Equal(last, Assert.Single(Trash).bounds.Position);
        Assert.Equal(1, Saved(room));
    }

    [Fact]
    public void Trash_keeps_apart_from_furniture_also_from_what_the_player_puts_beside_it()
    {
        var room = Enter("""{"trashDate":"2099-01-01T00:00:00"}""");
        // A full room but for two gaps, each with one cell that lies apart.
        Take(0, 0, 10, 10);
        // The gaps cover x 1 to 3 with y 1 to 3 and y 5 to 7, so only the centres (2, 2) and (2,
        // 6) have free floor all round.
        foreach (var y in (int[])[1, 5]) room.ClearArea(new CellBox(1, y, 3, 3), PlaceableType.Floor);
        room.SpawnTrash(1);
        var piece = Assert.Single(Trash);
        var first = piece.bounds.Position;
        Assert.True(room.IsFloorFreeAround(first), $"{first}");

        Game.decorationManager!.EnterDecorationMode();
        // Taking the cell beside the piece spoils its gap. A piece at (2, 2) loses (3, 2) and has
        // to move to (2, 6), which happens after decoration mode is left.
        Take(first.X + 1, first.Y, 1, 1);
        Game.decorationManager.ExitDecorationMode();
        Host.Run(0.1f);
        Assert.NotEqual(first, piece.bounds.Position);
        Assert.True(room.IsFloorFreeAround(piece.bounds.Position), $"{piece.bounds.Position}");
        Assert.True(room.CanTakeArea(new CellBox(first, new Cell(1, 1, 1)), PlaceableType.Floor));

        void Take(int x, int y, int width, int depth) => room.TakeArea(new CellBox(x, y, width, depth), PlaceableType.Floor);
    }

    [Fact]
    public void Nobody_cleans_while_decorating()
    {
        Enter("""{"trashOnFloor":1}""");
        Game.decorationManager!.EnterDecorationMode();
        Host.Click(Trash[0].Object);
        Assert.Equal(0, Trash[0].tapCount);
        Game.decorationManager.ExitDecorationMode();
        // The same click counts now, which proves that the mode and not the aim stopped the first
        // one.
        Host.Click(Trash[0].Object);
        Assert.Equal(1, Trash[0].tapCount);
    }
}
