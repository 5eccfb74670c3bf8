using System.Numerics;
using Encore.Engine;
using static Encore.Game.DecorationPopup;

namespace Encore.Game.Tests.World;

public class DecorationMenuTests : DecoratingRun
{
    private readonly EditableRoom room;

    public DecorationMenuTests()
    {
        House.ExitDecorationMode();
        Give(0, [.. DecorationItemsDatabase.GetAllItems().Where(static item => !item.isAlwaysOwned)]);
        room = Room(3001);
    }

    private static DecorationPopup Menu => Scenes.Find<DecorationPopup>()!;

    [Fact]
    public void Decoration_mode_lasts_as_long_as_the_menu()
    {
        Give(1, Item("Sofa"));
        Open();
        Assert.True(House.IsEditingModeOn);
        Assert.Equal((0, false), (Hud.Alpha, Hud.BlocksPointer));
        Assert.Equal(["Sofa 1"], Cells());

        Tap("Sofa");
        Close();
        Assert.False(House.IsEditingModeOn);
        Assert.Equal((1, true), (Hud.Alpha, Hud.BlocksPointer));
        Assert.Single(Record(room).placeables);
        Assert.Null(Scenes.Find<DecorationPopup>());
    }

    [Fact]
    public void Pages_stop_at_both_ends()
    {
        Give(1, [.. DecorationItemsDatabase.GetAllItemsOfType<PlaceableDecorationItemData>().Where(static i => i.PlaceableType != PlaceableType.Wall).Take(12)]);
        Open();
        Assert.Equal(("1/2", 9), (Menu.pageText!.Text, Cells().Count));
        var first = Cells();
        Turn(forward: true);
        Assert.Equal(("2/2", 3), (Menu.pageText.Text, Cells().Count));
        Turn(forward: true);
        Assert.Equal("2/2", Menu.pageText.Text);
        Turn(forward: false);
        Assert.Equal(first, Cells());

        Host.ScreenSize = new(1080, 1920);
        Host.Run(0.1f);
        Assert.Equal(("1/2", 10), (Menu.pageText.Text, Cells().Count));
        Assert.Equal(424 / 1080f, CameraController.CoveredLeft, 0.01f);

        void Turn(bool forward)
        {
            Menu.ChangePage(forward);
            Host.Run(0.3f);
        }
    }

    [Fact]
    public void Turning_the_page_skips_nothing_after_some_of_it_has_moved_into_the_room()
    {
        Give(1, [.. DecorationItemsDatabase.GetAllItemsOfType<PlaceableDecorationItemData>().Where(static i => i.PlaceableType != PlaceableType.Wall).Take(12)]);
        Open();
        var left = Cells();
        for (var i = 0; i < 2; i++) Tap(Menu.CurrentItems[0].data!.Name);
        House.DeselectCurrentPlaceable();
        Menu.ChangePage(forward: true);
        Host.Run(0.3f);
        Assert.Equal(("1/2", 9), (Menu.pageText!.Text, Cells().Count));
        Assert.Equal(left.Skip(2), Cells().Take(7));
        Menu.ChangePage(forward: true);
        Assert.Single(Cells());
    }

    [Theory]
    [InlineData(FilterFurniture.None, "Plant Treadmill Toilet Bed Sofa")]
    [InlineData(FilterFurniture.Rest, "Sofa")]
    [InlineData(FilterFurniture.Sleep, "Bed")]
    [InlineData(FilterFurniture.Clean, "Toilet")]
    [InlineData(FilterFurniture.Training, "Treadmill")]
    public void Filters_leave_what_serves_a_need(FilterFurniture filter, string left)
    {
        PlaceableDecorationItemData[] pieces = [Item("Plant"), Item("Treadmill"), Item("Toilet"), Item("Bed"), Item("Sofa")];
        Assert.Equal(left, string.Join(' ', FurnitureFilter.Apply(pieces, filter).Select(static piece => piece.Name)));
    }

    [Fact]
    public void A_second_press_takes_a_filter_off_and_another_tab_too()
    {
        Give(1, Item("Sofa"), Item("Bed"), Item("WallPoster"));
        Open();
        Press("sleep");
        Assert.Equal(["Bed 1"], Cells());
        Press("sleep");
        Assert.Equal(2, Cells().Count);
        Press("rest");
        Press("wall-piece");
        Assert.Equal(["WallPoster 1"], Cells());
        Press("decorate");
        Assert.Equal(2, Cells().Count);
    }

    [Fact]
    public void The_newest_things_come_first_across_new_year()
    {
        Give(1, Item("Sofa"), Item("Plant"), Item("Bed"));
        Item("Sofa").InventoryItemData!.SetFirstUnlockDate("12/30/2025 10:00:00");
        Item("Plant").InventoryItemData!.SetFirstUnlockDate("01/02/2026 10:00:00");
        Item("Bed").InventoryItemData!.SetFirstUnlockDate("02/01/2025 10:00:00");
        Open();
        Assert.Equal(["Plant 1", "Sofa 1", "Bed 1"], Cells());
    }

    [Fact]
    public void The_last_piece_leaves_the_menu_with_its_placing_and_returns_when_it_is_put_away()
    {
        Give(1, Item("Sofa"), Item("Plant"));
        Give(2, Item("Lamp"));
        Open();
        Tap("Lamp");
        Assert.Contains("Lamp 1", Cells());
        Tap("Sofa");
        Assert.Contains("Sofa 0", Cells());
        var sofa = House.selectedPlaceable!;
        House.DeselectCurrentPlaceable();
        Assert.DoesNotContain("Sofa 0", Cells());

        sofa.StorePlaceable();
        Assert.Equal("Sofa 1", Cells()[0]);
    }

    [Fact]
    public void A_piece_in_the_hand_is_not_offered_again()
    {
        Give(1, Item("Sofa"), Item("Plant"));
        Open();
        Tap("Sofa");
        var sofa = House.selectedPlaceable!;
        Tap("Plant");
        Carry(sofa, room, 6.5f, 6.5f);
        Assert.Empty(Cells());
    }

    [Fact]
    public void A_piece_is_dragged_into_the_room()
    {
        Give(1, Item("Chair"));
        Open();
        DragOut("Chair");
        Assert.Equal(["Chair 0"], Cells());
        Move(PixelOf(room, 4.5f, 2.5f));
        Host.Run(0.5f);
        Release();
        Host.Run(0.5f);
        Assert.Equal([("Chair", new Cell(4, 2), 0)], Saved(room));
        Assert.Null(Menu.CurrentDecorationItem);
    }

    [Fact]
    public void A_piece_that_comes_back_to_the_menu_is_put_away()
    {
        Give(1, Item("Chair"));
        Open();
        DragOut("Chair");
        Move(PixelOf(room, 4.5f, 2.5f));
        Host.Run(0.2f);
        Move(new Vector2(300, 300));
        Release();
        Host.Step();
        Assert.Empty(Saved(room));
        Assert.Equal(["Chair 1"], Cells());
    }

    [Fact]
    public void Closing_the_menu_puts_away_what_is_in_the_hand()
    {
        Give(1, Item("Chair"));
        Open();
        DragOut("Chair");
        Move(PixelOf(room, 4.5f, 2.5f));
        Host.Run(0.2f);
        Close();
        Release();
        Assert.Empty(Record(room).placeables);
        Assert.True(room.CanTakeArea(new CellBox(0, 0, 10, 10), PlaceableType.Floor));
        Assert.Equal(0, House.SpawnedItemsOnHouse(Item("Chair")));
    }

    [Fact]
    public void Taps_paper_one_wall_after_the_other_also_while_other_rolls_come_back()
    {
        Give(2, Material("WallStars"), Material("WallStripes"));
        Open("wallpaper");
        foreach (var name in (ReadOnlySpan<string>)["WallStripes", "WallStars", "WallStripes"])
        {
            var pointer = Host.MiddleOf(CellOf(name).Object);
            for (var i = 0; i < 2; i++)
            {
                Host.Click(pointer);
                Host.Run(0.6f);
            }
            Assert.All(room.EditableWalls, wall => Assert.Same(Material(name), wall.currentWallpaper));
            Assert.DoesNotContain(Cells(), cell => cell.StartsWith(name, StringComparison.Ordinal));
        }
    }

    [Theory]
    [InlineData(1, "@Decoration_OneWall")]
    [InlineData(2, "")]
    [InlineData(3, "@Decoration_AllWalls")]
    public void Each_roll_papers_one_wall_and_who_expects_more_is_told(int rolls, string note)
    {
        var label = new Label();
        AddToScene(label, Game.mainHudController!.popUpInfo = new PopUpInfoController { tmpro = label });
        Give(rolls, Material("WallStars"));
        Open("wallpaper");
        for (var i = 0; i < rolls; i++)
        {
            Tap("WallStars");
            Host.Run(0.6f);
        }
        Assert.Equal(note, label.Text);
        Assert.Equal(Math.Min(rolls, 2), House.SpawnedItemsOnHouse(Material("WallStars")));
    }

    [Theory]
    [InlineData("WallStars", 2.5f, 5.5f, true)]
    [InlineData("WallStars", 0, 2, false)]
    [InlineData("FloorHearts", 0, 2, true)]
    [InlineData("FloorHearts", 2.5f, 5.5f, true)]
    [InlineData("FloorHearts", 8, -3, false)]
    public void Floors_and_wallpapers_are_dropped_where_they_belong(string name, float x, float y, bool isUsed)
    {
        var material = Material(name);
        Give(1, material);
        Open(material.materialType == FloorWallType.Wall ? "wallpaper" : "floor");
        DragOut(name);
        Assert.Equal(material.materialType == FloorWallType.Wall, room.EditableWalls[0].highlight!.Active);
        Move(Pixel(x, y));
        Host.Step();
        Release();
        Host.Run(0.5f);
        Assert.Equal(isUsed ? 1 : 0, House.SpawnedItemsOnHouse(material));
        Assert.False(room.EditableWalls[0].highlight!.Active);
        Assert.Null(Scenes.Find<MaterialDecorationItemController>());
    }

    [Fact]
    public void A_wallpaper_in_the_hand_is_not_used_when_the_menu_closes()
    {
        Give(1, Material("WallStars"));
        Open("wallpaper");
        DragOut("WallStars");
        Move(Pixel(2.5f, 5.5f));
        Close();
        Release();
        Assert.Equal(0, House.SpawnedItemsOnHouse(Material("WallStars")));
        Assert.False(room.EditableWalls[0].highlight!.Active);
    }

    [Fact]
    public void New_things_go_to_the_room_in_sight()
    {
        var second = Room(3002);
        Give(1, Item("Chair"));
        Open();
        CameraController.Center(second.RoomCenterWorldspace);
        Host.Run(1);
        Tap("Chair");
        Assert.Single(Saved(second));
    }

    [Fact]
    public void All_buttons_of_a_piece_at_the_edge_stay_in_a_narrow_window()
    {
        Host.ScreenSize = new(720, 1280);
        var chair = Put(room, "Chair", 9, 1);
        Open();
        var place = chair.Object.WorldPosition;
        Host.Click(Pixel(place.X, place.Y + 0.1f));
        Host.Run(0.5f);
        var last = ScreenPoints.MiddleOf(chair.SelectionCanvas!.Object.FindDeep("check")!);
        Assert.InRange(last.X, 360, 700);
    }

    private static void Give(int amount, params DecorationItemData[] items)
    {
        foreach (var item in items)
        {
            item.InventoryItemData!.hasDefaultValue = false;
            item.InventoryItemData.SetAmount(amount);
            item.InventoryItemData.SetFirstUnlockDate("");
        }
    }

    private void Open(string tab = "decorate")
    {
        Game.mainHudController!.CallModalPopupWithName<DecorationPopup>("PopUp_Decoration")!.ForceSetData();
        Host.Run(1);
        if (tab != "decorate") Press(tab);
    }

    private void Close()
    {
        Host.Press(Key.Escape);
        Host.Run(1);
    }

    private void Press(string button)
    {
        Host.Click(Menu.Object.FindDeep(button)!);
        Host.Run(0.4f);
    }

    /// <summary>What the cells of the page show, in the order in which the player reads them.</summary>
    private static List<string> Cells() =>
        [.. Menu.Object.FindDeep("Page")!.Children.Where(static o => o.Active).Select(static o => o.Get<DecorationItem>()!).Select(static cell => $"{cell.data!.Name} {cell.amountLeft.Text}")];

    private static DecorationItem CellOf(string name) => Menu.CurrentItems.Single(cell => cell.data!.Name == name);

    private void Tap(string name)
    {
        Host.Click(CellOf(name).Object);
        Host.Run(0.5f);
    }

    private void DragOut(string name)
    {
        var start = Host.MiddleOf(CellOf(name).Object);
        Press(start);
        Move(start + new Vector2(30, 0));
        Move(start + new Vector2(60, 0));
    }
}
