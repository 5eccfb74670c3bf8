using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.World;

public class CarryTests : HouseRun
{
    private static readonly Cell Start = new(1, 2), Goal = new(5, 1);

    private readonly RiroInteractionController idol;

    public CarryTests()
    {
        idol = AddIdol();
        idol.ForcePointPlace(Start, First);
        Host.Step();
    }

    [Fact]
    public void Somebody_stands_in_the_middle_of_a_cell_that_nobody_else_can_take()
    {
        Assert.Equal(First.Grid.CornerOf(Start) + new Vector3(0, 0.3f, -0.01f), idol.Object.WorldPosition);
        Assert.False(IsFree(First, Start));
        var other = AddIdol("Rocco");
        other.ForcePointPlace(Start, First);
        Assert.NotEqual(Start, other.ItemArea.Position);
        Assert.False(IsFree(First, other.ItemArea.Position));
    }

    [Fact]
    public void Held_and_carried_over_it_moves_into_the_other_room()
    {
        Lift(idol);
        Assert.True(CharacterDragingController.isDragging);
        Assert.True(IsFree(First, Start));
        CarryTo(idol, MiddleOf(Second, Goal));
        Release();
        Assert.False(CharacterDragingController.isDragging);
        Assert.Equal((Second, Goal), (idol.currentRoom, idol.ItemArea.Position));
        Assert.False(IsFree(Second, Goal));
        Assert.Equal(Second, idol.Object.GetInParents<EditableRoom>());
        Assert.Equal(idol.Object.WorldPosition.X, idol.RiroData!.position.X);
    }

    [Fact]
    public void Whoever_jumps_when_the_player_begins_to_decorate_leaves_the_floor_free()
    {
        Roster.UserIdolsGameObjects[idol.RiroID] = idol.Object;
        idol.VisitRoom(Second, static () => { });
        Host.Run(0.5f);
        Game.decorationManager!.EnterDecorationMode();
        Roster.HideIdols();
        Host.Run(2);
        var cell = idol.ItemArea.Position;
        Assert.Equal((false, true), (idol.Object.Active, IsFree(Second, cell)));

        Game.decorationManager.ExitDecorationMode();
        Roster.EnableIdols();
        Assert.Equal((true, Second, cell), (idol.Object.Active, idol.currentRoom, idol.ItemArea.Position));
        Assert.False(IsFree(Second, cell));
    }

    [Fact]
    public void A_drop_where_no_place_is_brings_it_back_whatever_rooms_it_passed()
    {
        Lift(idol);
        CarryTo(idol, MiddleOf(Second, Goal));
        CarryTo(idol, new Vector3(5.5f, -1.5f, 0));
        Release();
        Assert.Equal((First, Start), (idol.currentRoom, idol.ItemArea.Position));
        Assert.False(IsFree(First, Start));
        Assert.True(IsFree(Second, Goal));
    }

    [Fact]
    public void Once_dropped_it_is_lifted_without_a_hold_until_somebody_else_is_tapped()
    {
        Lift(idol);
        CarryTo(idol, MiddleOf(First, Goal));
        Release();
        Host.Run(0.3f);
        Host.Click(Pixel(5.5f, -2));
        Assert.Equal(idol, Input.FocusInteractable);
        Press(Host.MiddleOf(idol.Object));
        Host.Run(0.05f);
        Assert.Equal(CharacterDragingController.State.DragMove, idol.state);
        Release();

        var other = AddIdol("Rocco");
        other.ForcePointPlace(new(1, 6), First);
        Host.Click(other.Object);
        Assert.Equal(CharacterDragingController.State.Idle, idol.state);
    }

    [Fact]
    public void Whoever_is_removed_in_the_air_is_carried_no_more()
    {
        Lift(idol);
        idol.Object.Remove();
        Host.Step();
        Assert.False(CharacterDragingController.isDragging);
        Release();
        Host.AssertNoErrors();
    }

    [Fact]
    public void Without_a_free_cell_nobody_is_placed()
    {
        foreach (var room in (EditableRoom[])[First, Second]) room.TakeArea(new CellBox(0, 0, 10, 10), PlaceableType.Floor);
        Assert.False(AddIdol("Rocco").PlaceOnAvailableCell(random: true));
    }

    [Fact]
    public void A_jump_lands_though_the_idols_are_hidden_meanwhile()
    {
        var start = idol.Object.WorldPosition;
        idol.ClearRoomArea();
        idol.JumpToFreeSpace();
        Assert.False(Hud.Interactable);
        Host.Run(0.6f);
        Assert.True(idol.Object.WorldPosition.Y > start.Y);
        Assert.True(idol.isJumping);
        idol.Object.Active = false;
        Host.Run(1);
        Assert.False(idol.isJumping);
        Assert.True(Hud.Interactable);
        Assert.Equal(idol.Object.WorldPosition, idol.currentRoom!.Grid.CornerOf(idol.ItemArea.Position) + new Vector3(0, 0.3f, -0.01f));
    }

    [Fact]
    public void A_jump_ends_with_the_feet_on_the_floor()
    {
        var figure = idol.Object.GetInChildren<CharacterFigure>()!;
        var standing = figure.Bounds.Bottom;
        idol.ClearRoomArea();
        idol.JumpToFreeSpace();
        Assert.True(Host.RunUntil(() => figure.FloorBelow > 0, 1));
        Assert.True(Host.RunUntil(() => figure.FloorBelow == 0, 1));
        Assert.Equal(standing, figure.Bounds.Bottom, 0.1f);
    }

    [Fact]
    public void Nobody_trains_beyond_the_top()
    {
        var treadmill = new InteractionFurniture { type = StationType.Training };
        AddToScene(treadmill);
        Assert.True(idol.CanTrain());
        idol.RiroData!.level = idol.RiroData.GetMaxLevel();
        Assert.False(idol.MoveToStation(treadmill));
        Assert.False(idol.RiroData.isAtStation);
    }

    [Fact]
    public void The_player_keeps_a_seat_while_idols_are_hidden_and_until_the_furniture_moves()
    {
        Roster.usePlayerAvatar = true;
        Roster.LoadPlayerAvatar();
        Host.Run(0.2f);
        var avatar = Roster.playerAvatar!;
        var chair = First.Object.GetAllInChildren<PlaceableDecorationItemController>().Single(static piece => piece.itemData!.Name == "Chair");
        Lift(avatar);
        CarryTo(avatar, chair.Object.WorldPosition + new Vector3(0, 0.2f, 0));
        Release();
        Assert.Same(avatar, chair.Character);

        Game.decorationManager!.EnterDecorationMode();
        Roster.ToggleIdols(false);
        chair.Rotate(chair.itemArea.Position, freeFirst: true);
        Roster.ToggleIdols(true);
        Assert.True(avatar.Object.GetInChildren<CharacterFigure>()!.IsSitting);
        Assert.Same(chair, avatar.Object.GetInParents<PlaceableDecorationItemController>());

        Roster.ToggleIdols(false);
        var free = First.GetAvailablePlaces(First.mainTilemap!.Cells, PlaceableType.Floor);
        chair.StorePlaceable();
        Assert.Equal(free + 1, First.GetAvailablePlaces(First.mainTilemap.Cells, PlaceableType.Floor));
        Roster.ToggleIdols(true);
        Assert.False(avatar.isOnFurniture);
        Assert.Equal(First, avatar.Object.GetInParents<EditableRoom>());
    }

    [Fact]
    public void Trash_on_the_players_place_does_not_send_the_player_to_another_room()
    {
        var place = Second.Grid.CornerOf(Goal);
        SaveManager.SetPersistentVariable(SaveVariables.PlayerAvatar, PlainRecord.Write(new PlayerAvatarData { position = place }));
        Second.TakeArea(new CellBox(Goal, new Cell(1, 1, 1)), PlaceableType.Floor);
        Roster.LoadPlayerAvatar();
        Host.Run(0.2f);
        Assert.Equal(Second, Roster.playerAvatar!.currentRoom);
    }

    [Fact]
    public void The_player_is_back_in_place_before_idols_look_for_theirs()
    {
        idol.RiroData!.MoveAtVizevaz(true, Home.id);
        foreach (var room in (EditableRoom[])[First, Second]) room.TakeArea(new CellBox(0, 0, 10, 10), PlaceableType.Floor);
        Second.ClearArea(new CellBox(Start, new Cell(1, 1, 1)), PlaceableType.Floor);
        Second.ClearArea(new CellBox(Goal, new Cell(1, 1, 1)), PlaceableType.Floor);
        SaveManager.SetPersistentVariable(SaveVariables.PlayerAvatar, PlainRecord.Write(new PlayerAvatarData { position = Second.Grid.CornerOf(Goal) }));
        Roster.usePlayerAvatar = true;
        Chance.Source = static () => 0;
        Roster.StartRoutine(Roster.WaitToLoadAllRooms());
        Host.Run(0.2f);
        Assert.Equal((Second, Goal), (Roster.playerAvatar!.currentRoom, Roster.playerAvatar.ItemArea.Position));
    }

    [Fact]
    public void Idols_sit_on_the_same_turned_sofa_after_a_restart()
    {
        var sofa = AddSofa();
        var data = idol.RiroData!;
        data.MoveAtVizevaz(true, Home.id);
        idol.CheckFurniture(sofa.Pivots[0].frontPivot.WorldPosition);
        sofa.Rotate(sofa.itemArea.Position, freeFirst: true);
        Assert.Single(sofa.interaction!.CurrentIdolsActivity);

        Roster.DestroyRiro(data.id);
        Host.Step();
        Assert.Empty(sofa.interaction.CurrentIdolsActivity);
        Roster.InstantiateUserIdols();
        Host.Run(0.5f);
        Assert.Single(sofa.interaction.CurrentIdolsActivity);
    }

    [Fact]
    public void The_player_sits_on_the_same_turned_sofa_after_a_restart()
    {
        var sofa = AddSofa();
        Roster.LoadPlayerAvatar();
        Host.Run(0.2f);
        var before = Roster.playerAvatar!;
        before.CheckFurniture(sofa.Pivots[0].frontPivot.WorldPosition);
        sofa.Rotate(sofa.itemArea.Position, freeFirst: true);
        Assert.Same(before, sofa.Character);

        before.ClearRoomArea();
        before.Object.Remove();
        Host.Step();
        Roster.LoadPlayerAvatar();
        Host.Run(0.2f);
        Assert.Same(Roster.playerAvatar, sofa.Character);
    }

    private PlaceableDecorationItemController AddSofa()
    {
        var corner = First.Grid.CornerOf(First.GetAvailablePositionForPlaceable(new CellBox(0, 0, 3, 3), PlaceableType.Floor)!.Value.Position);
        First.LoadPlaceables([new PlaceableData { id = DecorationItemsDatabase.GetItemByName("Sofa")!.id, position = new(corner.X, corner.Y) }]);
        return First.Object.GetAllInChildren<PlaceableDecorationItemController>()[^1];
    }
}
