using System.Numerics;
using Encore.Engine;
using static Encore.Game.PlaceableDecorationItemController;

namespace Encore.Game.Tests.World;

public class FurnitureTests : DecoratingRun
{
    [Fact]
    public void A_held_piece_is_carried_to_another_place()
    {
        var room = Room(3001);
        var chair = Put(room, "Chair", 1, 1);
        var placed = new List<SpriteRenderer>(chair.frontSlices);

        Carry(chair, room, 4.5f, 1.5f);
        Assert.Equal([("Chair", new Cell(4, 1), 0)], Saved(room));
        Assert.Equal(room.Grid.CornerOf(new Cell(4, 1)), chair.Object.WorldPosition);
        Assert.True(room.CanTakeArea(new CellBox(1, 1, 1, 1), PlaceableType.Floor));
        Assert.False(room.CanTakeArea(new CellBox(4, 1, 1, 1), PlaceableType.Floor));
        Assert.All(placed, static slice => Assert.Equal("Furniture", slice.SortingLayer));
        Assert.Null(room.selectionTilemap[new Cell(4, 1)]);
    }

    [Fact]
    public void A_drop_where_it_does_not_fit_goes_back_to_the_last_good_place()
    {
        var room = Room(3001);
        Put(room, "Table", 4, 2);
        var chair = Put(room, "Chair", 1, 1);
        Carry(chair, room, 4.5f, 2.5f);
        Assert.Contains(("Chair", new Cell(1, 1), 0), Saved(room));
        Assert.Equal(2, Saved(room).Count());
    }

    [Theory]
    [InlineData("Bed", 2, true)]
    [InlineData("Chair", 3, false)]
    public void A_selected_rug_shows_through_what_hides_it_and_can_be_carried_away(string above, int cell, bool hides)
    {
        var room = Room(3001);
        var cover = Put(room, above, cell, cell);
        var rug = Put(room, "CarpetStar", 2, 2);
        var covered = PixelOf(room, cell + 0.5f, cell + 0.5f);
        Color Seen() => Host.Capture()[(int)covered.X, (int)(Host.ScreenSize.Y - covered.Y)];
        var before = Seen();
        rug.OnTap();
        Assert.NotEqual(before, Seen());

        Press(covered);
        Host.Run(0.8f);
        Assert.Equal((hides, !hides), (rug.IsCarried, cover.IsCarried));
        Release();
        House.DeselectCurrentPlaceable();
        // The dust settles.
        Host.Run(3);
        Assert.Equal(before, Seen());
    }

    [Fact]
    public void A_chair_before_an_empty_bathtub_hides_all_of_it()
    {
        var room = Room(3001);
        var chair = Put(room, "Chair", 3, 3).Object.WorldPosition;
        var back = Pixel(chair.X + 0.35f, chair.Y + 0.75f);
        Color Seen() => Host.Capture()[(int)back.X, (int)(Host.ScreenSize.Y - back.Y)];
        var before = Seen();
        Put(room, "Bathtub", 4, 2);
        Host.Step();
        Assert.Equal(before, Seen());
    }

    [Fact]
    public void A_piece_moves_into_another_room_with_its_record()
    {
        var (first, second) = (Room(3001), Room(3002));
        var chair = Put(first, "Chair", 9, 0);
        CameraController.Center(new Vector3(5.5f, 2.5f, 0));
        Host.Run(1);

        Carry(chair, second, 1.5f, 6.5f);
        Assert.Empty(Saved(first));
        Assert.Equal([("Chair", new Cell(1, 6), 0)], Saved(second));
        Assert.Same(second, House.CurrentRoom);
        Assert.Same(second, chair.Object.GetInParents<EditableRoom>());
    }

    [Fact]
    public void Four_turns_go_round_and_a_blocked_one_changes_nothing()
    {
        var room = Room(3001);
        var sofa = Put(room, "Sofa", 3, 3);
        var seen = new List<(Orientation, Cell, bool, bool)>();
        for (var i = 0; i < 4; i++)
        {
            sofa.Rotate(sofa.itemArea.Position, freeFirst: true);
            seen.Add((sofa.currentOrientation, sofa.itemArea.Size, sofa.frontContainer!.Active, sofa.Object.Scale.X < 0));
        }
        var (deep, wide) = (new Cell(1, 3, 1), new Cell(3, 1, 1));
        Assert.Equal([(Orientation.Left, wide, true, true), (Orientation.Back, deep, false, false), (Orientation.Right, wide, false, true), (Orientation.Front, deep, true, false)], seen);

        Put(room, "Plant", 5, 3);
        sofa.Rotate(sofa.itemArea.Position, freeFirst: true);
        Assert.Equal((Orientation.Front, new CellBox(3, 3, 1, 3)), (sofa.currentOrientation, sofa.itemArea));
        Assert.Equal(2, Saved(room).Count());
        Assert.False(room.CanTakeArea(new CellBox(3, 5, 1, 1), PlaceableType.Floor));
    }

    [Fact]
    public void Only_the_piece_that_the_buttons_mean_breathes()
    {
        var room = Room(3001);
        var (chair, table) = (Put(room, "Chair", 1, 1), Put(room, "Table", 4, 2));
        (float, float) Sizes() => (chair.frontContainer!.Scale.Y, table.frontContainer!.Scale.Y);
        chair.OnTap();
        Host.Run(0.5f);
        Assert.True(Sizes() is ( > 1.05f, 1));
        table.OnTap();
        Host.Run(0.5f);
        Assert.True(Sizes() is (1, > 1.05f));
        House.DeselectCurrentPlaceable();
        Assert.Equal((1, 1), Sizes());
    }

    [Fact]
    public void Buttons_over_a_piece_turn_it_and_put_it_away()
    {
        var room = Room(3001);
        var sofa = Put(room, "Sofa", 3, 2);
        Host.Click(Host.MiddleOf(sofa.frontContainer!));
        Assert.Same(sofa, House.selectedPlaceable);

        Host.Click(sofa.Object.FindDeep("rotate")!.GetInChildren<Button>()!.Object);
        Assert.Equal(Orientation.Left, sofa.currentOrientation);
        Host.Run(0.5f);
        Host.Click(sofa.Object.FindDeep("store-away")!.GetInChildren<Button>()!.Object);
        Assert.False(sofa.IsAlive());
        Assert.Empty(Saved(room));
        Assert.Null(House.selectedPlaceable);
    }

    [Fact]
    public void A_picture_crosses_the_corner_and_hangs_the_other_way()
    {
        var room = Room(3001);
        CameraController.Center(new Vector3(0, 5, 0));
        Host.Run(1);
        var poster = Put(room, "WallPoster", 13, 6);
        var rest = poster.Object.Scale;

        Press(Pixel(poster.Object.WorldPosition.X - 0.3f, poster.Object.WorldPosition.Y + 0.7f));
        Host.Run(0.8f);
        Move(Pixel(-2.5f, 3.75f + 0.9f));
        Host.Run(0.5f);
        Release();
        Host.Run(0.5f);
        Assert.Equal(new Vector2(-rest.X, rest.Y), poster.Object.Scale);
        var (name, cell, facing) = Assert.Single(Saved(room));
        Assert.Equal(("WallPoster", 11, 2), (name, cell.Y, facing));
        Assert.Equal(1, House.SpawnedItemsOnHouse(Item("WallPoster")));
    }

    [Theory]
    [InlineData(2.2f, 0.75f)]
    [InlineData(2.4f, 0.75f)]
    [InlineData(-2.2f, 1.75f)]
    [InlineData(-2.4f, 2.6f)]
    public void A_picture_lands_on_the_cells_that_lit_up(float x, float height)
    {
        var room = Room(3001);
        CameraController.Center(new Vector3(0, 5, 0));
        Host.Run(1);
        var poster = Put(room, "WallPoster", 13, 6);
        Press(Pixel(poster.Object.WorldPosition.X - 0.3f, poster.Object.WorldPosition.Y + 0.7f));
        Host.Run(0.8f);
        Move(Pixel(x, 5 - Math.Abs(x) / 2 + height));
        Host.Run(0.5f);
        var lit = room.WallTilemap.Cells.Where(cell => room.selectionTilemap[cell] is not null).ToList();
        Release();
        Assert.Equal(lit, poster.itemArea);
    }

    [Theory]
    [InlineData(1632.9f, false)]
    [InlineData(1633, true)]
    public void From_the_first_pixel_outside_the_band_the_camera_follows_a_carried_piece_at_full_speed(float x, bool follows)
    {
        var chair = Put(Room(3001), "Chair", 1, 1);
        Press(Pixel(chair.Object.WorldPosition.X, chair.Object.WorldPosition.Y + 0.1f));
        Host.Run(0.8f);
        var before = CameraController.targetPosition.X;
        Move(new Vector2(x, 540));
        Host.Run(0.25f);
        Assert.InRange(CameraController.targetPosition.X - before, follows ? 1 : 0, follows ? 3 : 0);
    }

    [Fact]
    public void A_room_keeps_floor_for_its_idols()
    {
        var (room, other) = (Room(3001), Room(3002));
        room.TakeArea(new CellBox(0, 0, 10, 9), PlaceableType.Floor);
        room.TakeArea(new CellBox(0, 9, 7, 1), PlaceableType.Floor);
        DecorationItemData? stored = null;
        EditableRoom.OnItemRemoved += item => stored = item;
        // For two idols, the player and two pieces of litter, each of two rooms keeps three cells.
        var (first, second) = (Put(room, "Plant", 7, 9), Put(other, "Plant", 9, 9));
        Carry(first, room, 9.5f, 9.5f);
        Assert.Equal([("Plant", new Cell(9, 9), 0)], Saved(room));
        Carry(second, room, 8.5f, 9.5f);
        Assert.Equal((false, Item("Plant")), (second.IsAlive(), stored));
        Assert.Empty(Saved(other));
        Assert.Single(Saved(room));
        other.TakeArea(new CellBox(0, 0, 10, 10), PlaceableType.Floor);
        Assert.Null(House.QuickPlaceFurnitureInHouse(Item("Plant").ItemController!));
    }

    [Fact]
    public void A_piece_does_not_go_back_to_the_last_floor_of_a_room_on_its_way()
    {
        var (room, other) = (Room(3001), Room(3002));
        other.TakeArea(new CellBox(0, 0, 10, 9), PlaceableType.Floor);
        other.TakeArea(new CellBox(0, 9, 9, 1), PlaceableType.Floor);
        Put(room, "Table", 4, 2);
        var chair = Put(room, "Chair", 1, 1);
        chair.OnStartDrag(chair.CurrentPos);
        foreach (var place in (Vector3[])[other.Grid.CornerOf(new Cell(9, 9)), room.Grid.CornerOf(new Cell(4, 2))])
        {
            chair.OnDrag(place + new Vector3(0, 0.1f, 0));
            Host.Step();
        }
        chair.OnEndDrag();
        Assert.Empty(Saved(other));
    }

    [Fact]
    public void Litter_costs_no_piece_its_place()
    {
        var (room, other) = (Room(3001), Room(3002));
        room.TakeArea(new CellBox(0, 0, 10, 9), PlaceableType.Floor);
        room.TakeArea(new CellBox(0, 9, 6, 1), PlaceableType.Floor);
        room.SpawnTrash(2);
        var plant = Put(other, "Plant", 1, 1);
        var free = room.GetAvailablePositionForPlaceable(new CellBox(0, 0, 1, 1), PlaceableType.Floor)!.Value.Position;
        Carry(plant, room, free.X + 0.5f, free.Y + 0.5f);
        Assert.Single(Saved(room));
    }

    [Fact]
    public void A_piece_from_the_menu_goes_to_a_room_with_space_and_can_be_put_away()
    {
        var (full, free) = (Room(3001), Room(3002));
        full.TakeArea(new CellBox(0, 0, 10, 10), PlaceableType.Floor);
        var sofa = House.QuickPlaceFurnitureInHouse(Item("Sofa").ItemController!)!;
        Assert.Same(free, sofa.currentRoom);
        Assert.Equal(1, House.SpawnedItemsOnHouse(Item("Sofa")));

        sofa.StorePlaceable();
        Assert.Equal(0, House.SpawnedItemsOnHouse(Item("Sofa")));
        Assert.Null(Input.FocusInteractable);
        Assert.True(free.CanTakeArea(new CellBox(0, 0, 10, 10), PlaceableType.Floor));
    }
}
