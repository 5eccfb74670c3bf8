using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.World;

/// <summary>Two furnished rooms side by side, seen whole.</summary>
public abstract class HouseRun : WorldRun
{
    protected HouseRun()
    {
        First = AddCleanRoom(3001);
        Second = AddCleanRoom(3002);
        Game.roomsManager!.dataLoaded = true;
        CameraController.Position = new Vector3(5, 4, -10);
        CameraController.Initialize("");
        Camera.Main!.OrthographicSize = 7;
        CameraController.Locked = true;
        Host.Step();
    }

    protected EditableRoom First { get; }
    protected EditableRoom Second { get; }

    protected RiroInteractionController AddIdol(string name = "Pia")
    {
        var idol = Assets.Load<Template>("Activities/Idol").Instantiate<RiroInteractionController>();
        idol.Init(Own(name));
        return idol;
    }

    /// <summary>Holds somebody until he hangs from the pointer.</summary>
    protected void Lift(CharacterDragingController person)
    {
        Press(Host.MiddleOf(person.Object));
        Host.RunUntil(() => person.state == CharacterDragingController.State.DragMove, 1);
    }

    /// <summary>Moves the pointer so that the carried person's feet come over a point of the floor.</summary>
    protected void CarryTo(CharacterDragingController person, Vector3 floor)
    {
        var feet = person.currentPos;
        Move(Pixel(floor.X, floor.Y) - Pixel(feet.X, feet.Y) + Encore.Engine.Input.PointerPosition);
        Host.Run(0.1f);
    }

    protected static Vector3 MiddleOf(EditableRoom room, Cell cell) => room.Grid.CornerOf(cell) + new Vector3(0, 0.25f, 0);

    protected static bool IsFree(EditableRoom room, Cell cell) => room.CanTakeArea(new CellBox(cell, new Cell(1, 1, 1)), PlaceableType.Floor);
}
