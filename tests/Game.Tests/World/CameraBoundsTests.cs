/*
 * Checks how the orthographic size follows the shape of the window and how bounds become a range
 * of allowed camera positions. The constructor adds the main camera to the scene, and each test
 * sets the window size first because the width of the view depends on it.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class CameraBoundsTests : GameRun
{
    private readonly Camera camera = new();

    public CameraBoundsTests() => Scenes.Current.Add(new SceneObject("Camera") { Tag = Camera.MainTag, Position = new(0, 0, -10), Components = { camera } });

    /// <summary>
    /// Below 16:9 the size grows as the window narrows: 1700 by 1000 gives 5 * 1.778 / 1.7 = 5.229.
    /// For 2048 by 1536 the same sum gives 6.67, but the size stops at 5.5.
    /// </summary>
    [Theory]
    [InlineData(2048, 1536, 5.5f, true)]
    [InlineData(1700, 1000, 5.229f, true)]
    [InlineData(1920, 1080, 5, false)]
    [InlineData(2400, 1080, 5, false)]
    public void Narrow_windows_show_more_height(float width, float height, float size, bool isNarrow)
    {
        AddToScene(new CameraAspectRatioAdjust());
        Host.ScreenSize = new Vector2(width, height);
        Host.Step();
        Assert.Equal(size, camera.OrthographicSize, 0.01f);
        Assert.Equal(isNarrow, CameraAspectRatioAdjust.SmallerThan16_9);
    }

    [Fact]
    public void The_camera_stays_where_its_whole_view_is_inside_the_bounds()
    {
        Host.ScreenSize = new Vector2(1000, 500);
        camera.OrthographicSize = 2;
        var settings = new CameraSettings { frontMoveBounds = new Bounds(new(1, 0, 0), new(10, 5, 0)) };
        // The bounds reach from -9 to 11 and from -5 to 5. Half the view is 4 wide and 2 high,
        // which leaves -5 to 7 and -3 to 3.
        var room = settings.GetBoundsForCamera(camera);
        Assert.Equal((new Vector3(-5, -3, 0), new Vector3(7, 3, 0)), (room.Min, room.Max));
        Assert.Equal(new Vector3(7, -1, -10), CameraSettings.GetClampedPosition(new(20, -1, -10), room));

        // A view larger than the bounds holds still in their middle.
        camera.OrthographicSize = 8;
        Assert.Equal(new Vector3(1, 0, -10), CameraSettings.GetClampedPosition(new(20, 9, -10), settings.GetBoundsForCamera(camera)));
    }

    [Fact]
    public void A_side_of_the_bounds_is_where_the_view_ends()
    {
        Host.ScreenSize = new Vector2(1000, 500);
        camera.OrthographicSize = 2;
        var settings = new CameraSettings();
        settings.SetSideOfBounds(camera, CameraSettings.Side.Left);
        Assert.True(settings.HasSetBounds);
        camera.Object.Position += new Vector3(3, 0, 0);
        settings.SetSideOfBounds(camera, CameraSettings.Side.Right);
        // Half the view is 4 wide: the left side was set at 0 - 4, the right one at 3 + 4.
        Assert.Equal((-4f, 7f), (settings.frontMoveBounds.Min.X, settings.frontMoveBounds.Max.X));
    }
}
