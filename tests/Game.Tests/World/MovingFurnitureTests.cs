using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.World;

/// <summary>Furniture is moved in the whole academy, among its idols.</summary>
public sealed class MovingFurnitureTests : GameRun
{
    private readonly PlaceableDecorationItemController desk;

    public MovingFurnitureTests()
    {
        Scenes.Load("main");
        Host.Step();
        Host.RunUntil(static () => !ZTGameManager.MainHud.Transition.IsTransitioning && ZTGameManager.UserIdolsManager.UserIdolsGameObjects.Count == 2);
        desk = Scenes.FindAll<PlaceableDecorationItemController>().Single(static piece => piece.itemData!.Name == "Desk");
    }

    private static Vector2 PixelOf(Vector3 point) => Camera.Main!.WorldToScreen(point);

    private void HoldDesk()
    {
        Host.MovePointer(PixelOf(desk.Object.WorldPosition + new Vector3(0, 0.1f, 0)));
        Host.PressPointer();
        Host.Run(1.5f);
    }

    private void LetGo()
    {
        Host.ReleasePointer();
        Host.Run(0.5f);
    }

    private void AddRoom()
    {
        var rooms = ZTGameManager.Instance!.roomsManager!;
        rooms.UnlockManualRoom(Assets.Load<RoomInventoryData>("Inventory/Rooms/Room3002"));
        rooms.CheckFameRequired();
        Host.Run(1);
        Assert.Equal(2, ZTGameManager.DecorationManager.RoomsInHouse.Count);
    }

    [Fact]
    public void Holding_a_piece_opens_the_menu_and_its_new_place_is_saved()
    {
        var room = desk.currentRoom!;
        ZTGameManager.UserIdolsManager.HideIdols();
        var goal = room.Grid.CornerOf(room.GetAvailablePositionForPlaceable(desk.itemArea, PlaceableType.Floor)!.Value.Position);
        HoldDesk();
        Assert.NotNull(Scenes.Find<DecorationPopup>());
        Host.MovePointer(PixelOf(goal + new Vector3(0, 0.25f, 0)));
        Host.Step();
        LetGo();
        Host.Press(Key.Escape);
        Host.Run(1);
        var saved = PlainRecord.Read<RoomData>(room.LayoutConfig.RoomDataJson).placeables;
        Assert.Equal(goal.AsVector2(), Assert.Single(saved, piece => piece.id == desk.itemData!.id).position);
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_piece_that_is_let_go_where_it_does_not_fit_says_so()
    {
        var bed = Scenes.FindAll<PlaceableDecorationItemController>().First(piece => piece.currentRoom == desk.currentRoom && piece.itemData!.Name.Contains("Bed", StringComparison.Ordinal));
        HoldDesk();
        Host.MovePointer(PixelOf(bed.Object.WorldPosition + new Vector3(0, 0.25f, 0)));
        Host.Step();
        LetGo();
        Assert.Equal("@Decoration_NoFit", ZTGameManager.MainHud.popUpInfo!.tmpro!.Text);
    }

    [Fact]
    public void The_menu_leaves_the_whole_room_in_sight_of_a_tall_window()
    {
        Host.ScreenSize = new(720, 1280);
        Host.Run(1);
        var view = ZTGameManager.CameraController;
        var before = view.FreeView.Width;
        ZTGameManager.MainHud.OpenDecorationPopup();
        Host.Run(1);
        var (seen, room) = (view.FreeView, DecorationManager.Instance!.CurrentRoom!);
        var (near, far) = (room.MinGridLimit, room.MaxGridLimit);
        Assert.InRange(room.Grid.CornerOf(new Cell(near.X, far.Y + 1)).X, seen.Left, seen.Right);
        Assert.InRange(room.Grid.CornerOf(new Cell(far.X + 1, near.Y)).X, seen.Left, seen.Right);
        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.Equal(before, view.FreeView.Width, 0.01f);
    }

    [Fact]
    public void Who_drags_a_piece_without_holding_it_learns_to_hold_it()
    {
        bool MoveQuickly()
        {
            Host.Run(1);
            Host.Drag(PixelOf(desk.Object.WorldPosition + new Vector3(0, 0.1f, 0)), new Vector2(500, 500));
            return ZTGameManager.MainHud.popUpInfo is { isEnabled: true, tmpro.Text: "@Decoration_Hold" };
        }

        ZTGameManager.MainHud.OpenDecorationPopup();
        Assert.True(MoveQuickly());
        Host.Run(5);
        HoldDesk();
        LetGo();
        DecorationManager.Instance!.DeselectCurrentPlaceable();
        Assert.False(MoveQuickly());
    }

    [Fact]
    public void A_piece_without_space_to_turn_says_so()
    {
        var sofa = Scenes.FindAll<PlaceableDecorationItemController>().Find(static piece => piece.itemData!.Name.StartsWith("Sofa", StringComparison.Ordinal))!;
        ZTGameManager.MainHud.OpenDecorationPopup();
        sofa.currentRoom!.TakeArea(sofa.currentRoom.mainTilemap.Cells, PlaceableType.Floor);
        sofa.OnTap();
        Host.Run(1);
        Host.Click(sofa.Object.FindDeep("rotate")!.GetInChildren<Button>()!.Object);
        Assert.Equal("@Decoration_NoTurn", ZTGameManager.MainHud.popUpInfo!.tmpro!.Text);
    }

    [Fact]
    public void A_floor_goes_to_the_room_at_the_edge_of_the_view_that_the_player_aims_at()
    {
        var room = desk.currentRoom!;
        ZTGameManager.MainHud.OpenDecorationPopup();
        var menu = Scenes.Find<DecorationPopup>()!;
        Host.Run(1);
        menu.TapOnFloorButton();
        Host.Run(1);
        var aim = room.RoomCenterWorldspace;
        ZTGameManager.CameraController.Center(aim - new Vector3(ZTGameManager.CameraController.FreeView.Width * 0.47f, 0, 0));
        Host.Run(1);
        var cell = menu.CurrentItems.First(cell => cell.itemAvailable && cell.data != room.currentFloor);
        var floor = cell.data;
        Host.Drag(Host.MiddleOf(cell.Object), PixelOf(aim), seconds: 2);
        Assert.Same(floor, room.currentFloor);
    }

    [Fact]
    public void A_piece_that_opens_the_menu_brings_its_room_into_view()
    {
        AddRoom();
        var house = ZTGameManager.DecorationManager;
        house.CurrentRoom = house.RoomsInHouse.Find(room => room != desk.currentRoom);
        // As after a hold that ends in the frame in which the piece lets itself be lifted.
        desk.OnStartDrag(desk.Object.WorldPosition);
        Assert.Same(desk.currentRoom, house.CurrentRoom);
    }

    [Fact]
    public void The_menu_opens_on_the_room_in_the_middle_of_the_view()
    {
        AddRoom();
        var house = ZTGameManager.DecorationManager;
        // Idols who gather leave the rooms in any order.
        house.roomsInHouse = [.. house.roomsInHouse.OrderBy(room => room == desk.currentRoom)];
        var other = house.roomsInHouse[0].RoomCenterWorldspace;
        ZTGameManager.CameraController.Center(Vector3.Lerp(desk.currentRoom!.RoomCenterWorldspace, other, 0.4f));
        Host.Run(1);
        ZTGameManager.MainHud.OpenDecorationPopup();
        Assert.Same(desk.currentRoom, house.CurrentRoom);
    }

    [Fact]
    public void A_station_whose_wage_waits_is_grey_and_stays_where_it_is()
    {
        var idol = ZTGameManager.UserIdolsManager.Idols.First();
        var seconds = idol.RiroData!.CurrentTime;
        Assert.True(idol.OptionsController!.GoToStation(StationType.Work));
        Host.Run(seconds + 4, 0.1f);
        ZTGameManager.MainHud.OpenDecorationPopup();
        Host.Run(2);
        Assert.NotEqual(Color.White, desk.frontSlices[0].Tint);

        Host.Click(PixelOf(desk.Object.WorldPosition + new Vector3(0, 0.1f, 0)));
        Assert.Equal("@InfoStationInUse", ZTGameManager.MainHud.popUpInfo!.tmpro!.Text);

        var before = desk.dataToSave;
        HoldDesk();
        LetGo();
        Assert.True(desk is { Placed: true, HoldForDrag: true, interaction.IsBussy: true });
        Assert.Same(before, desk.dataToSave);
        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.Equal(Color.White, desk.frontSlices[0].Tint);
    }
}
