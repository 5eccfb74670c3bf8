using System.Numerics;
using Encore.Engine;
using Encore.Game.ZiraReduvazo;

namespace Encore.Game.Tests.World;

/// <summary>A piece of the academy's world: its camera, its input and the managers that those ask.</summary>
public abstract class WorldRun : GameRun
{
    /// <summary>Pixels of one world unit in the window of 1920 by 1080.</summary>
    protected const float UnitPixels = 108;

    protected WorldRun()
    {
        var view = new SceneObject("Camera")
        {
            Tag = Camera.MainTag,
            Position = new(0, 0, -10),
            Components = { new Camera { OrthographicSize = 5 }, CameraController },
        };
        var managers = new SceneObject("Managers")
        {
            Components = { new ZTGameManager { worldInputManager = Input, cameraController = CameraController }.As(out var game), Input, new PointerEvents() },
        };
        Game = game;
        Scenes.Current.Add(view);
        Scenes.Current.Add(managers);
        CameraController.Initialize("");
    }

    protected ZTGameManager Game { get; }
    protected WorldInputManager Input { get; } = new();
    protected CameraController CameraController { get; } = new() { minZoom = 2, restrictPositionInsideBounds = false };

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
