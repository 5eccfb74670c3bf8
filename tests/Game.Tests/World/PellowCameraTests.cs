using System.Numerics;
using Encore.Engine;
using Encore.Game.Kestrow.Pellowmere;

namespace Encore.Game.Tests.World;

public sealed class PellowCameraTests : GameRun
{
    private readonly List<string> told = [];
    private readonly Camera view = new() { OrthographicSize = 5 };
    private readonly PellowCameraController controller;

    public PellowCameraTests()
    {
        foreach (var o in ZevraObjects.Declare()) Scenes.Current.Add(o);
        controller = new PellowCameraController { cam = view, cameraSmooth = 0 };
        controller.onStartTouch += _ => told.Add("start");
        controller.onEndTouch += _ => told.Add("end");
        controller.onTap += _ => told.Add("tap");
        controller.onSwipe += _ => told.Add("swipe");
        Scenes.Current.Add(new SceneObject("Camera") { Tag = Camera.MainTag, Position = new(0, 0, -10), Components = { view, controller } });
        Host.Step();
    }

    private Vector3 Position => view.Object.WorldPosition;

    [Theory]
    [InlineData(0.3f, 30, "start swipe tap end")]
    [InlineData(0.41f, 0, "start end")]
    [InlineData(0.1f, 41, "start swipe end")]
    public void A_tap_is_short_and_stays_in_its_place(float seconds, float pixels, string expected)
    {
        foreach (var useMouse in (bool[])[true, false])
        {
            told.Clear();
            controller.useMouse = useMouse;
            if (useMouse) Host.MovePointer(new Vector2(500, 500));
            if (useMouse) Host.PressPointer();
            else Host.PressTouch(1, new(500, 500));
            Host.Step();
            if (useMouse) Host.MovePointer(new Vector2(500 + pixels, 500));
            else Host.MoveTouch(1, new(500 + pixels, 500));
            Host.Run(seconds);
            if (useMouse) Host.ReleasePointer();
            else Host.ReleaseTouch(1, new(500 + pixels, 500));
            Host.Step();
            Assert.Equal(expected, string.Join(' ', told));
        }
    }

    [Fact]
    public void The_world_follows_a_swipe_unless_it_is_cancelled_or_forbidden()
    {
        Host.Drag(new Vector2(500, 500), new Vector2(500 + 108, 500));
        Assert.Equal(new Vector3(-1, 0, -10), Position, Near);

        Host.PressPointer();
        Host.Step();
        controller.CancelCamera();
        Host.MovePointer(new Vector2(900, 500));
        Host.Step();
        Host.ReleasePointer();
        Host.Step();
        Assert.Equal(-1, Position.X, 0.01f);
        Assert.True(controller.cameraControlEnabled);

        told.Clear();
        PellowCameraController.allowSwipe = false;
        Host.Drag(new Vector2(500, 500), new Vector2(700, 500));
        Assert.Equal(["start", "end"], told);
        Assert.Equal(-1, Position.X, 0.01f);
    }

    [Fact]
    public void A_pinch_keeps_the_point_between_the_fingers_and_the_limits()
    {
        var zooms = new List<(float, float, float)>();
        PellowCameraController.OnZoomProgress += (progress, range, largest) => zooms.Add((progress, range, largest));
        controller.useMouse = false;
        var middle = new Vector2(700, 300);
        Host.PressTouch(1, middle - new Vector2(100, 0));
        Host.PressTouch(2, middle + new Vector2(100, 0));
        Host.Step();
        var point = view.ScreenToWorld(middle);
        Host.MoveTouch(1, middle - new Vector2(200, 0));
        Host.MoveTouch(2, middle + new Vector2(200, 0));
        Host.Step();
        Assert.Equal(4, view.OrthographicSize);
        Assert.Equal(point, view.ScreenToWorld(middle), Near);
        Assert.Equal([(0, 3, 7)], zooms);
    }

    [Fact]
    public void The_view_stays_inside_the_bounds()
    {
        (controller.useBounds, controller.boundMinX, controller.boundMaxX) = (true, -10, 10);
        view.OrthographicSize = 7;
        view.Object.WorldPosition = new(30, 200, -10);
        Host.Step();
        Assert.Equal(20 * 9 / 32f - 0.001f, view.OrthographicSize, 0.0001f);
        Assert.Equal(new Vector3(0, 150 - view.OrthographicSize, -10), Position, Near);
    }

    [Fact]
    public void A_focus_holds_the_camera_and_an_open_popup_has_limits_of_its_own()
    {
        controller.FocusTarget(new(3, 2, 0), zoomOut: false, locksCamera: true, useFocusedLimits: true, overrideZoom: false);
        Host.Run(1.1f);
        Assert.Equal((new Vector3(3, 2, -10), 2.5f), (Position, view.OrthographicSize));
        Host.Drag(new Vector2(500, 500), new Vector2(700, 500));
        Assert.Equal(3, Position.X);

        Zevra.PopUp!.PushNavigationItem(Zevra.PopUp.GetPopup<SettingsPopup>("SettingsPopup")!);
        controller.PercentageZoom(0, overrideZoom: false);
        Assert.Equal(4, view.OrthographicSize);
        controller.PercentageZoom(0, overrideZoom: true);
        Assert.Equal(2.5f, view.OrthographicSize);
        PellowCameraController.overrideZoomInPopup = true;
        Host.MovePointer(new Vector2(500, 500));
        Host.Wheel(1);
        Host.Run(1.1f);
        Assert.Equal((4.75f, 2.5f), (Position.X, view.OrthographicSize));

        controller.ResetFocus();
        Host.Run(0.2f);
        Assert.Equal((new Vector3(0, 2, -10), 5.5f, true), (Position, view.OrthographicSize, controller.controlCamera));
    }

    private static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.02f;
}
