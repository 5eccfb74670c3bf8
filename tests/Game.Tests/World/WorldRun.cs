using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.World;

/// <summary>A piece of the academy's world: its camera and its input.</summary>
public abstract class WorldRun : AcademyRun
{
    /// <summary>Pixels of one world unit in the window of 1920 by 1080.</summary>
    protected const float UnitPixels = 108;

    protected WorldRun()
    {
        Game.worldInputManager = Input;
        Game.cameraController = CameraController;
        Game.mainHudController = new MainHudController { canvasGroup = Hud, transition = new TransitionUIController() };
        AddToScene(Input, Game.mainHudController, Hud, new PointerEvents());
        Scenes.Current.Add(new SceneObject("Camera")
        {
            Tag = Camera.MainTag,
            Position = new(0, 0, -10),
            Components = { new Camera { OrthographicSize = 5 }, CameraController },
        });
        CameraController.Initialize("");
    }

    /// <summary>Blocked while somebody is in the air.</summary>
    protected CanvasGroup Hud { get; } = new();
    protected WorldInputManager Input { get; } = new();
    protected CameraController CameraController { get; } = new() { minZoom = 2, restrictPositionInsideBounds = false };

    /// <summary>Puts up a room in which nobody has left any trash.</summary>
    protected static EditableRoom AddCleanRoom(int id) => Assets.Load<Template>($"Rooms/{id}")
        .Instantiate<EditableRoom>(prepare: static room => room.Get<RoomTrashController>()!.minTrash = room.Get<RoomTrashController>()!.maxTrash = 0);

    protected static Vector2 Pixel(float x, float y) => Camera.Main!.WorldToScreen(new Vector3(x, y, 0));

    protected void Press(Vector2 pixel)
    {
        Host.MovePointer(pixel);
        Host.PressPointer();
        Host.Step();
    }

    protected void Move(Vector2 pixel)
    {
        Host.MovePointer(pixel);
        Host.Step();
    }

    protected void Release()
    {
        Host.ReleasePointer();
        Host.Step();
    }
}
