/*
 * Checks the perspective camera of story scenes: its limits, dragging, gliding and the focus moves
 * that take it to a point and back. The constructor builds a full-window surface that feeds
 * CameraDrag, with a button behind it, and applies the preset, so each test starts at (1, 2, -10).
 * DragBy and AddActivity set up the input; tests then let time pass and compare position, angle
 * and rotation.
 */
using System.Numerics;
using Encore.Engine;
using Encore.Game.Kestrow.Cameras.Drag;

namespace Encore.Game.Tests.World;

/// <summary>A story scene 40 units wide, seen from 10 units away; the view is as high as it is far.</summary>
public sealed class CameraDragTests : GameRun
{
    /// <summary>
    /// Half the angle has a tangent of 0.5, so from 10 units away the view reaches 5 up and down
    /// and, at 16:9, 8.9 to each side. The bounds reach 20 and 8 from the origin, which lets the
    /// camera go as far as 11.1 sideways and 3 up or down.
    /// </summary>
    private readonly CameraSettings preset = new()
    {
        position = new(1, 2, -10),
        fov = 2 * float.RadiansToDegrees(MathF.Atan(0.5f)),
        frontMoveBounds = new Bounds(Vector3.Zero, new(20, 8, 0)),
        focusTime = 1,
    };

    private readonly CameraDrag drag;
    private int clicks;

    public CameraDragTests()
    {
        foreach (var o in ZevraObjects.Declare()) Scenes.Current.Add(o);
        var surface = new SceneObject("Surface") { Layout = Place.Fill(), Components = { new Panel { Tint = Color.Clear, CatchesPointer = true } } };
        Scenes.Current.Add(new SceneObject("Screen")
        {
            Components = { new Canvas() },
            Children =
            {
                new SceneObject("Behind") { Layout = Place.Center(200, 200), Components = { new Panel(), new Button { Clicked = () => clicks++ } } },
                surface,
            },
        });
        drag = new CameraDrag { eventsHandlerImage = surface };
        Scenes.Current.Add(new SceneObject("Camera") { Tag = Camera.MainTag, Components = { new Camera { IsPerspective = true }, drag } });
        drag.Initialize(preset);
        Host.Step();
    }

    /// <summary>
    /// The window is 1080 pixels high and shows 10 units at the depth of the scene, so a unit takes
    /// 108 pixels.
    /// </summary>
    private const float UnitPixels = 108;

    private NActivityController AddActivity(FocusSettings focus)
    {
        // Stands at (4, 1), the point from which a focus counts its offset.
        var activity = new NActivityController { data = new NBackgroundActivityData { focusSettings = focus } };
        Scenes.Current.Add(new SceneObject("Activity") { Position = new(4, 1, 0), Components = { activity } });
        return activity;
    }

    /// <summary>Drags slowly and holds still, so that nothing glides on.</summary>
    private void DragBy(float x, float y)
    {
        var middle = new Vector2(960, 300);
        Host.MovePointer(middle);
        Host.PressPointer();
        Host.Step();
        Host.MovePointer(middle + new Vector2(x, y) * UnitPixels);
        Host.Step();
        Host.Run(2);
        Host.ReleasePointer();
        Host.Step();
    }

    [Fact]
    public void A_preset_places_the_camera_where_its_whole_view_is_inside_the_bounds()
    {
        Assert.Same(drag, Zevra.CameraDrag);
        Assert.Equal(new Vector3(1, 2, -10), drag.Position);
        drag.Position = new(50, -50, -10);
        // Half the view is 5 high and 8.9 wide.
        Assert.Equal(new Vector3(20 - 5 * 16 / 9f, -3, -10), drag.Position, Near);
        Host.ScreenSize = new(2160, 1080);
        // Twice as wide as high, the window shows 10 units to each side, so the limit drops from
        // 11.1 to 20 - 10 = 10. The camera is brought back inside without its position being set
        // again.
        Host.Step();
        Assert.Equal(new Vector3(10, -3, -10), drag.Position, Near);
    }

    /// <summary>
    /// The camera moves against the finger: 2 to the right takes it from x 1 to -1. An axis of
    /// Horizontal or Vertical drops the other part of the drag. With Left, a finger going right
    /// still moves the camera left, while a finger going left does nothing.
    /// </summary>
    [Theory]
    [InlineData(CameraSettings.DragAxis.All, CameraDrag.DragDirection.All, 2, 1, -2, -1)]
    [InlineData(CameraSettings.DragAxis.Horizontal, CameraDrag.DragDirection.All, 2, 1, -2, 0)]
    [InlineData(CameraSettings.DragAxis.Vertical, CameraDrag.DragDirection.All, 2, 1, 0, -1)]
    [InlineData(CameraSettings.DragAxis.All, CameraDrag.DragDirection.Left, 2, 0, -2, 0)]
    [InlineData(CameraSettings.DragAxis.All, CameraDrag.DragDirection.Left, -2, 0, 0, 0)]
    [InlineData(CameraSettings.DragAxis.All, CameraDrag.DragDirection.Up, 0, -1, 0, 0)]
    [InlineData(CameraSettings.DragAxis.All, CameraDrag.DragDirection.None, 2, 1, 0, 0)]
    public void The_scene_follows_the_finger_as_far_as_it_may(
        CameraSettings.DragAxis axis, CameraDrag.DragDirection direction, float x, float y, float movedX, float movedY)
    {
        preset.draggableAxis = axis;
        drag.SetDraggableDirection(direction);
        DragBy(x, y);
        Assert.Equal(new Vector3(1 + movedX, 2 + movedY, -10), drag.Position, Near);
    }

    [Fact]
    public void A_swipe_glides_on_and_comes_to_rest()
    {
        Host.Drag(new Vector2(1000, 300), new Vector2(500, 300), 0.15f);
        // The pointer is let go in full motion, so the camera must travel more than half a unit
        // further. Later two readings a second apart must be exactly equal, which rules out an
        // endless creep.
        var released = drag.Position.X;
        Host.Run(0.2f);
        var glided = drag.Position.X;
        Assert.True(glided > released + 0.5f, $"{released} {glided}");
        Host.Run(3);
        var rest = drag.Position.X;
        Host.Run(1);
        Assert.Equal(rest, drag.Position.X);
    }

    [Fact]
    public void A_tap_reaches_what_lies_behind_and_a_drag_does_not()
    {
        Host.Click(new Vector2(960, 540));
        Assert.Equal(1, clicks);
        // Thirty pixels to the side is still on the button, so it is the dragging and not the
        // place of release that prevents the click.
        Host.Drag(new Vector2(960, 540), new Vector2(990, 540));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Free_of_its_bounds_the_camera_waits_for_a_direction()
    {
        drag.RestrictPositionInsideBounds = false;
        drag.Position = new(50, 0, -10);
        Assert.Equal(50, drag.Position.X);
        // With the restriction off and no direction set, a drag of 2 units must not move the
        // camera at all.
        DragBy(2, 0);
        Assert.Equal(50, drag.Position.X);
    }

    [Fact]
    public void A_focus_takes_its_time_and_finds_back()
    {
        var finished = 0;
        // Only the chosen axes count: x becomes 4 + 1 = 5 while y stays 2 despite the offset of 9,
        // and of the rotation only the 10 degrees around Z remain.
        var activity = AddActivity(new FocusSettings(30) { positionAxis = CameraDrag.FocusAxis.X, positionOffset = new(1, 9), rotationAxis = CameraDrag.FocusAxis.Z, rotation = new(5, 5, 10) });
        drag.FocusSmoothly(activity, () => finished++);
        Host.Run(0.5f);
        Assert.True(drag is { Focusing: true, Moving: true, ProcessingFocus: true });
        Assert.InRange(drag.Position.X, 2, 4);
        // This drag comes in mid-focus and must not shift the camera. It also lasts over two
        // seconds, so the focus, which takes one, is finished afterwards.
        DragBy(2, 0);
        Assert.Equal((1, false, false), (finished, drag.Focusing, drag.Moving));
        Assert.Equal((new Vector3(5, 2, -10), 30), (drag.Position, drag.FOV));
        Assert.Equal(Quaternion.CreateFromYawPitchRoll(0, 0, MathF.PI / 18), drag.Rotation);

        drag.ResetToStateBeforeFocusSmoothly(() => finished++);
        Assert.True(drag.ResettingFocus);
        // A little more than the focus time of one second, so that the way back is complete.
        Host.Run(1.1f);
        Assert.Equal((2, false, false), (finished, drag.ResettingFocus, drag.ProcessingFocus));
        Assert.Equal((new Vector3(1, 2, -10), preset.fov, Quaternion.Identity), (drag.Position, drag.FOV, drag.Rotation));
    }

    [Fact]
    public void A_smooth_focus_on_a_point_takes_the_angle_off_the_present_one()
    {
        drag.Focus(new FocusSettings(20), new(3, 0), modifyProcessing: false);
        Assert.Equal((3, 20), (drag.Position.X, drag.FOV));
        // For a bare point the 5 is subtracted from the present angle, 20 - 5 = 15; the focus on
        // an activity and the immediate one take the number as the new angle.
        drag.FocusSmoothly(new Vector2(4, 0), new FocusSettings(5), null);
        Host.Run(1.1f);
        Assert.Equal((4, 15), (drag.Position.X, drag.FOV));
    }

    [Fact]
    public void A_move_at_once_breaks_a_smooth_one_off_and_leaves_the_camera_alive()
    {
        // The 0 takes nothing off the angle, so it can be compared with the preset after the
        // break. The callback of a move that is broken off must not run.
        drag.FocusSmoothly(new Vector2(6, 0), new FocusSettings(0), () => Assert.Fail("It was broken off."));
        Host.Run(0.3f);
        drag.Move(0, new(2, 2), Quaternion.Identity);
        Host.Run(1);
        Assert.Equal((2, preset.fov, false), (drag.Position.X, drag.FOV, drag.Focusing));
        // Going from 2 to 1 shows that the camera answers to the finger again.
        DragBy(1, 0);
        Assert.Equal(1, drag.Position.X, 0.01f);
    }

    [Fact]
    public void It_looks_at_a_point_around_the_axes_given()
    {
        var point = drag.Position + new Vector3(3, 3, 3);
        // Turning around Z does not change where the camera looks, so neither the point nor the
        // offset of 9 matters.
        Assert.Equal(Quaternion.Identity, drag.ComputeLookRotation(point, new(9), CameraDrag.FocusAxis.Z));
        // Turning around Y alone can follow only the sideways part of the direction, so the height
        // drops out; around X alone the sideways part does.
        Assert.Equal(Vector3.Normalize(new(3, 0, 3)), Ahead(CameraDrag.FocusAxis.Y), Near);
        Assert.Equal(Vector3.Normalize(new(0, 3, 3)), Ahead(CameraDrag.FocusAxis.X), Near);
        Assert.Equal(Vector3.Normalize(new(3, 3, 3)), Ahead(CameraDrag.FocusAxis.Everything), Near);

        // Gives the direction the camera faces, which is +Z without any rotation.
        Vector3 Ahead(CameraDrag.FocusAxis axes) => Vector3.Transform(Vector3.UnitZ, drag.ComputeLookRotation(point, Vector3.Zero, axes));
    }

    /// <summary>
    /// Allows 0.02 units, about two pixels at this distance.
    /// </summary>
    private static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.02f;
}
