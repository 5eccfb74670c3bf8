/*
 * Checks which cells of a room a piece may take, where the room puts pieces by itself and in what
 * order cells are drawn. Every test puts up room 3001, whose floor is 10 by 10 cells, numbered 0
 * to 9 each way, while its wall cells have a coordinate above 10. Several tests first occupy cells
 * with TakeArea or Put and then ask the room for a place, so what was taken earlier decides the
 * answer.
 */
using Encore.Engine;
using static Encore.Game.PlaceableType;

namespace Encore.Game.Tests.World;

public class RoomGridTests : DecoratingRun
{
    /// <summary>What lies on a cell decides what else can: F furniture, C carpet, "" nothing.</summary>
    [Theory]
    [InlineData("", true, true)]
    [InlineData("F", false, true)]
    [InlineData("C", true, false)]
    [InlineData("FC", false, false)]
    [InlineData("CF", false, false)]
    public void Furniture_and_carpets_share_the_floor(string taken, bool takesFurniture, bool takesCarpet)
    {
        var room = Room(3001);
        var area = new CellBox(4, 4, 2, 1);
        // Each letter takes the same two cells, 4, 4 and 5, 4, so FC and CF differ only in their
        // order.
        foreach (var what in taken) room.TakeArea(area, what == 'F' ? Floor : Carpet);

        Assert.Equal((takesFurniture, takesCarpet), (room.CanTakeArea(area, Floor), room.CanTakeArea(area, Carpet)));
        foreach (var what in taken) room.ClearArea(area, what == 'F' ? Floor : Carpet);
        // Clearing must undo the taking in full: the floor counts all its 10 by 10 cells again.
        Assert.Equal(100, room.GetAvailablePlaces(room.mainTilemap.Cells, Floor));
        Assert.True(room.CanTakeArea(area, Carpet));
    }

    [Fact]
    public void Nothing_fits_over_the_edge()
    {
        var room = Room(3001);
        // One cell wide and two deep from 9, 9, the box also needs row 10, one past the last.
        Assert.False(room.CanTakeArea(new CellBox(9, 9, 1, 2), Floor));
        // Two cells wide from 9, 3, the piece would reach column 10. The cell that is still on the
        // floor gets the bad mark, and following the piece to 2, 3 must wipe that mark again.
        Assert.False(room.FollowPlaceable(new CellBox(0, 0, 2, 2), room.Grid.CornerOf(new Cell(9, 3)), Floor));
        Assert.Equal("Tile_HighlightBad", room.selectionTilemap[new Cell(9, 3)]?.Name);
        Assert.True(room.FollowPlaceable(new CellBox(0, 0, 2, 2), room.Grid.CornerOf(new Cell(2, 3)), Floor));
        Assert.Null(room.selectionTilemap[new Cell(9, 3)]);
    }

    /// <summary>From the menu, wall pieces fill the right wall first. On the left one they hang mirrored, whatever their size.</summary>
    [Theory, InlineData("WallClock"), InlineData("WallPoster"), InlineData("WallWindow")]
    public void Wall_pieces_hang_on_the_wall_they_are_drawn_for(string name)
    {
        var room = Room(3001);
        var sides = new HashSet<bool>();
        // Spawning goes on until no place is left, so both walls get filled and the set sees both
        // sides.
        while (room.CanSpawnPlaceable(Item(name).ItemController!.Get<PlaceableDecorationItemController>()!))
        {
            var piece = room.SpawnPlaceable(Item(name).ItemController!);
            var isLeft = piece.Object.WorldPosition.X < room.WallFlipLimit;
            Assert.Equal(isLeft, piece.Object.Scale.X < 0);
            sides.Add(isLeft);
            var (cell, fromCorner) = (piece.itemArea.Position, Math.Abs(piece.Object.WorldPosition.X - room.WallFlipLimit));
            // A piece keeps at least half its longer side away from the corner, so one 2 cells
            // long stays 1 unit off and never bends around it.
            Assert.InRange(fromCorner, Math.Max(piece.itemArea.Size.X, piece.itemArea.Size.Y) / 2f, 5);
            Assert.True(Math.Max(cell.X, cell.Y) > 10, "It stands on the floor.");
        }
        Assert.Equal([false, true], sides);
    }

    [Fact]
    public void A_floor_full_of_rugs_leaves_the_walls_free()
    {
        var room = Room(3001);
        // All 100 floor cells are covered, so a search that checked floor cells for a wall piece
        // would find no place.
        room.TakeArea(new CellBox(0, 0, 10, 10), Carpet);
        Assert.NotNull(House.QuickPlaceFurnitureInHouse(Item("WallPoster").ItemController!));
    }

    [Theory]
    [InlineData(12, 12, 0, 13, 12)]
    [InlineData(10, 1, 0, 11, 1)]
    [InlineData(10, 10, 2, 10, 11)]
    [InlineData(5, 12, 2, 5, 13)]
    [InlineData(11, 10, 0, 11, 10)]
    [InlineData(12, 13, 2, 12, 13)]
    public void Wall_pieces_of_earlier_saves_move_onto_the_rails_and_others_stay(int x, int y, int facing, int nowX, int nowY)
    {
        // Facing 0 shifts x and facing 2 shifts y, from 10 to 11 or from 12 to 13. A piece already
        // at 11 or 13 on that axis keeps its cell.
        var room = Room(3001);
        Put(room, "WallClock", x, y, (PlaceableDecorationItemController.Orientation)facing);
        Assert.Equal(("WallClock", new Cell(nowX, nowY), facing), Assert.Single(Saved(room)));
    }

    [Fact]
    public void A_piece_that_fits_only_turned_arrives_turned()
    {
        var room = Room(3001);
        // Rows 0 to 8 are taken, which leaves row 9, a strip one cell deep. The sofa, 1 by 3 when
        // unturned, fits there only as 3 by 1.
        room.TakeArea(new CellBox(0, 0, 10, 9), Floor);
        var sofa = room.SpawnPlaceable(Item("Sofa").ItemController!);
        Assert.Equal((PlaceableDecorationItemController.Orientation.Left, new CellBox(0, 9, 3, 1)), (sofa.currentOrientation, sofa.itemArea));
        Assert.True(sofa.Object.Scale.X < 0);
    }

    [Fact]
    public void People_stand_near_the_middle_but_not_in_a_station()
    {
        var room = Room(3001);
        var first = room.GetAvailablePositionForPlaceable(new CellBox(0, 0, 1, 1), Floor)!.Value.Position;
        Assert.Equal(new Cell(6, 6), first);

        var chair = Put(room, "Chair", 6, 6);
        // Without an interaction the chair would be no station, and the search below would prove
        // nothing about stations.
        Assert.NotNull(chair.interaction);
        var second = room.GetAvailablePositionForPlaceable(new CellBox(0, 0, 1, 1), Floor)!.Value.Position;
        Assert.True(room.CanTakeArea(new CellBox(second, new Cell(1, 1, 1)), Floor));
        // The corner of the cell behind lies on the chair.
        Assert.DoesNotContain(second, new[] { new Cell(6, 6), new Cell(7, 7) });
    }

    [Fact]
    public void Every_farther_cell_lies_behind()
    {
        // Neighbouring cells are 3 orders apart, from 0 at the far corner 9, 9 to 297 at 0, 0. The
        // gap lets a piece put something between two cells, as the sofa does with its front pivots
        // at one above its nearest cell.
        var room = Room(3001);
        Assert.Equal(3 * 99, room.SortingOrderOf(new Cell(0, 0)));
        Assert.Equal(0, room.SortingOrderOf(new Cell(9, 9)));
        var sofa = Put(room, "Sofa", 2, 3);
        Assert.Equal(new[] { new Cell(2, 5), new Cell(2, 4), new Cell(2, 3) }.Select(room.SortingOrderOf), sofa.frontSlices.Select(static s => s.SortingOrder));
        Assert.Equal(room.SortingOrderOf(new Cell(2, 3)) + 1, sofa.frontPivotsContainer!.SortingOrder);
    }
}
