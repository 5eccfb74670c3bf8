using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.World;

/// <summary>The program ends while the player decorates: whatever was done is done, and what is in the hand was never touched.</summary>
public sealed class InterruptedDecoratingTests : IDisposable
{
    private readonly Computer computer = new();

    public InterruptedDecoratingTests() => computer.Start(inAcademy: true);

    private static EditableRoom Room => ZTGameManager.DecorationManager.RoomsInHouse[0];

    private static PlaceableDecorationItemController? Desk => Scenes.FindAll<PlaceableDecorationItemController>().SingleOrDefault(static piece => piece.itemData!.Name == "Desk");

    private static DecorationItemData DeskItem => DecorationItemsDatabase.GetItemByName("Desk")!;

    private static Cell FreeCell => Room.GetAvailablePositionForPlaceable(Desk!.itemArea, PlaceableType.Floor)!.Value.Position;

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_moved_piece_stays_and_a_lifted_one_is_back(bool isKilled)
    {
        Decorate();
        var goal = FreeCell;
        Lift(Desk!);
        Drop(Desk!, goal);
        Lift(Desk!);
        End(isKilled);
        Assert.Equal(goal, Desk!.itemArea.Position);
        Assert.Equal(0, DecorationItem.LeftOf(DeskItem));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_piece_that_was_put_away_and_one_on_its_way_out_of_the_menu_are_in_the_menu(bool isKilled)
    {
        Decorate();
        Desk!.StorePlaceable();
        End(isKilled);
        Assert.Null(Desk);

        Decorate();
        var cell = Scenes.Find<DecorationPopup>()!.CurrentItems.Single(static cell => cell.data == DeskItem);
        computer.Host.MovePointer(computer.Host.MiddleOf(cell.Object));
        computer.Host.PressPointer();
        computer.Host.Step();
        computer.Host.MovePointer(computer.Host.ScreenSize / 2);
        computer.Host.Run(0.5f);
        Assert.True(Desk!.IsCarried);
        End(isKilled);
        Assert.Null(Desk);
        Assert.Equal(1, DecorationItem.LeftOf(DeskItem));
    }

    [Fact]
    public void A_piece_that_a_tap_put_into_the_room_and_a_turned_one_are_there()
    {
        Decorate();
        Desk!.StorePlaceable();
        computer.Host.Run(0.5f);
        computer.Host.Click(Scenes.Find<DecorationPopup>()!.CurrentItems.Single(static cell => cell.data == DeskItem).Object);
        End(isKilled: true);
        var facing = Desk!.currentOrientation;

        Decorate();
        Desk!.Rotate(FreeCell, freeFirst: true);
        Assert.NotEqual(facing, Desk.currentOrientation);
        facing = Desk.currentOrientation;
        End(isKilled: true);
        Assert.Equal(facing, Desk!.currentOrientation);
    }

    private void Decorate()
    {
        ZTGameManager.MainHud.OpenDecorationPopup();
        computer.Host.Run(1);
    }

    private void Lift(PlaceableDecorationItemController piece)
    {
        piece.OnStartDrag(piece.CurrentPos);
        computer.Host.Run(1);
        Assert.True(piece.IsCarried);
    }

    private void Drop(PlaceableDecorationItemController piece, Cell cell)
    {
        piece.OnDrag(Room.Grid.CornerOf(cell) + new Vector3(0, 0.1f, 0));
        computer.Host.Run(0.5f);
        piece.OnEndDrag();
    }

    /// <summary>Ends the program once the save has been written, and starts it again.</summary>
    private void End(bool isKilled)
    {
        computer.Host.Run(4);
        computer.Stop(isKilled);
        computer.Start(inAcademy: true);
    }

    public void Dispose() => computer.Dispose();
}
