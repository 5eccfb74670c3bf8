/*
 * Steers the world camera by finger, wheel, two touches and direct calls, then compares the
 * resulting view. WorldRun supplies the running world and the pointer helpers. Most moves take
 * effect over several frames, so tests run the host for a while before they look. World points are
 * turned into pixels and back to prove that the ground keeps its place under the pointer.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.World;

public class CameraControllerTests : WorldRun
{
    private static Camera View => Camera.Main!;

    [Fact]
    public void The_ground_stays_under_the_finger()
    {
        Press(new(1000, 500));
        Move(new(1004, 500));
        // Remembers which ground point lies under the finger before the long move. It must show up
        // at the pixel the finger goes to, and stay there after the release.
        var point = View.ScreenToWorld(new Vector2(1004, 500));
        Move(new(700, 650));
        Host.Run(1);
        Assert.Equal(new Vector2(700, 650), View.WorldToScreen(point), Near);
        Release();
        Host.Run(1);
        Assert.Equal(new Vector2(700, 650), View.WorldToScreen(point), Near);
    }

    [Fact]
    public void The_wheel_zooms_around_the_pointer_within_its_limits()
    {
        var pixel = new Vector2(1500, 300);
        var point = View.ScreenToWorld(pixel);
        Host.MovePointer(pixel);
        Host.Wheel(2);
        Host.Run(1);
        Assert.InRange(View.OrthographicSize, 4, 4.5f);
        Assert.Equal(pixel, View.WorldToScreen(point), Near);
        // Fifty notches go far past the limits, so the size must come to rest at exactly 2, and on
        // the way back at 5.
        Host.Wheel(50);
        Host.Run(1);
        Assert.Equal(2, View.OrthographicSize, 0.001f);
        Host.Wheel(-50);
        Host.Run(1);
        Assert.Equal(5, View.OrthographicSize, 0.001f);
    }

    [Theory]
    [InlineData(CanvasSpace.World, true), InlineData(CanvasSpace.Screen, false)]
    public void The_wheel_zooms_through_a_sign_in_the_world_but_not_through_the_interface(CanvasSpace space, bool zooms)
    {
        Scenes.Current.Add(new SceneObject("Sign") { Components = { new Canvas { Space = space } }, Children = { Kit.Mint("").At(Place.Center(4000, 4000)) } });
        Host.Run(0.1f);
        var before = View.OrthographicSize;
        Host.MovePointer(new Vector2(900, 500));
        // The sign lies under the pointer and blocks a tap in both cases; only the wheel treats
        // the two kinds of canvas differently.
        Assert.False(Scenes.Find<WorldInputManager>()!.IsTapValid());
        Host.Wheel(2);
        Host.Run(1);
        Assert.Equal(zooms, View.OrthographicSize < before);
    }

    /// <summary>
    /// Spreading the fingers by 100 pixels takes 0.25 off the size of 5. At that rate one pixel
    /// would give 4.9975, which the tolerance of 0.001 rejects, so such a small move must have no
    /// effect.
    /// </summary>
    [Theory]
    [InlineData(1, 5)]
    [InlineData(100, 4.75f)]
    public void Two_fingers_that_move_apart_zoom_in(int pixels, float size)
    {
        Host.PressTouch(1, new(500, 500));
        Host.PressTouch(2, new(900, 500));
        Host.Step();
        Host.MoveTouch(2, new(900 + pixels, 500));
        Host.Step();
        Host.Step();
        Assert.Equal(size, View.OrthographicSize, 0.001f);
    }

    [Fact]
    public void The_view_never_leaves_the_grounds()
    {
        var grounds = new CameraBoundsProvider { Bounds = new Rect(-12, -8, 24, 16) };
        AddToScene(grounds);
        CameraController.restrictPositionInsideBounds = true;
        // The target lies far outside, so the view has to stop with its right edge at 12 and its
        // lower edge at -8.
        CameraController.Center(new(100, -100, 0));
        Host.Run(1);
        Assert.Equal(new Vector2(12, -8), new Vector2(View.VisibleArea.Right, View.VisibleArea.Bottom), Near);

        // Narrower than the view: the view shrinks first.
        grounds.Bounds = new Rect(-4, -8, 8, 16);
        Host.Step();
        Assert.Equal(8, View.VisibleArea.Width, 0.01f);
        // Once there is room again, the view regains its height of 10 without any call to zoom.
        grounds.Bounds = new Rect(-12, -8, 24, 16);
        Host.Step();
        Assert.Equal(10, View.VisibleArea.Height, 0.01f);
    }

    [Fact]
    public void A_tall_window_shows_as_much_across_as_a_wide_one_shows_up()
    {
        Host.ScreenSize = new(1080, 1920);
        Host.Step();
        // The width now measures the zoom: 10 units across 1080 pixels, which is a size of 5 *
        // 1920 / 1080 = 8.89.
        Assert.Equal(10, View.VisibleArea.Width, 0.01f);
    }

    [Fact]
    public void Beginning_anew_after_zooming_in_keeps_the_largest_view()
    {
        CameraController.availableZooms.Add(new CameraZoomSetting { name = "Near", zoomSize = 4 });
        CameraController.Initialize("Near");
        CameraController.Zoom(1);
        // Starting again must return to 4 and must not take the zoomed-in size as the new upper
        // limit. The unknown name further down has to end the same way.
        CameraController.Initialize("Near");
        Assert.Equal((4, 4), (View.OrthographicSize, CameraController.maxZoom));
        CameraController.Zoom(1);
        CameraController.Initialize("unknown");
        Assert.Equal((4, 4), (View.OrthographicSize, CameraController.maxZoom));
    }

    [Fact]
    public void Locked_it_waits_with_where_it_is_sent()
    {
        CameraController.Locked = true;
        // The lock holds the target back but does not drop it: after unlocking, the camera gets to
        // 3 without a second call.
        CameraController.Center(new(3, 0, 0));
        Host.Run(0.5f);
        Assert.Equal(0, CameraController.Position.X);
        CameraController.Locked = false;
        Host.Run(1);
        Assert.Equal(3, CameraController.Position.X, 0.01f);
    }

    [Fact]
    public void It_follows_what_is_dragged_only_near_the_edge_and_stays_there()
    {
        Move(new(960, 540));
        CameraController.FollowTarget(new(8, 0, 0));
        // With the pointer in the middle of the window the call has no effect, though the target
        // is 8 units away.
        Assert.Equal(0, CameraController.Position.X);
        Move(new(1900, 540));
        for (var frame = 0; frame < 30; frame++)
        {
            CameraController.FollowTarget(new(8, 0, 0));
            Host.Step();
        }
        var reached = CameraController.Position.X;
        Assert.True(reached > 1, $"{reached}");
        // Once the calls stop, the camera neither goes on towards 8 nor returns.
        Host.Run(0.5f);
        Assert.Equal(reached, CameraController.Position.X, 0.01f);
    }

    [Fact]
    public void A_picture_over_the_window_drags_it_and_lets_buttons_behind_be_clicked()
    {
        var clicks = 0;
        var over = new SceneObject("Over") { Layout = Place.Fill(), Components = { new Panel { CatchesPointer = true } } };
        Scenes.Current.Add(new SceneObject("HUD")
        {
            Components = { new Canvas() },
            Children = { new SceneObject("Button") { Layout = Place.Center(200, 200), Components = { new Panel { CatchesPointer = true }, new Button { Clicked = () => clicks++ } } }, over },
        });
        CameraController.eventsHandlerImage = over;
        CameraController.Initialize("");
        Host.Step();
        Host.Click(new Vector2(960, 540));
        // The picture is the later child, so it lies above the button and catches the pointer; the
        // click counts only if it is handed on.
        Assert.Equal(1, clicks);
        // One unit's worth of pixels to the left moves the camera right by about one unit.
        Host.Drag(new Vector2(300, 300), new Vector2(300 - UnitPixels, 300));
        Host.Run(0.5f);
        Assert.InRange(CameraController.Position.X, 0.8f, 1.01f);
    }

    /// <summary>
    /// Half a pixel where screen points are compared, but half a world unit where the edges of the
    /// view are.
    /// </summary>
    private static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.5f;
}
