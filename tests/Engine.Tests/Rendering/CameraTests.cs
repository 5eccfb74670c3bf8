using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class CameraTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    private static void AssertNear(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.001f, $"{actual} is not {expected}");

    [Fact]
    public void Pixels_count_from_the_lower_left_corner_and_follow_the_window()
    {
        var camera = Camera.Main!;
        stage.View.Position = new Vector3(3, 1, -10);
        AssertNear(new Vector2(110, 60), camera.WorldToScreen(new Vector3(4, 2, 7)));
        Assert.Equal(new Vector3(-7, -4, 0), camera.ScreenToWorld(Vector2.Zero));
        AssertNear(new Vector2(0.5f), camera.WorldToViewport(new Vector3(3, 1, 0)));

        stage.Host.ScreenSize = new Vector2(100, 200);
        Assert.Equal(0.5f, camera.Aspect);
        Assert.Equal(new Vector3(0.5f, -4, 0), camera.ScreenToWorld(Vector2.Zero));
        Assert.Equal(new Rect(0.5f, -4, 5, 10), camera.VisibleArea);
    }

    [Fact]
    public void A_perspective_camera_sees_more_of_what_is_farther_away()
    {
        var camera = Camera.Main!;
        camera.IsPerspective = true;
        camera.FieldOfView = 90;
        AssertNear(new Vector2(20, 10), Flat(camera.ScreenToWorld(new Vector3(200, 100, 10))));
        AssertNear(new Vector2(150, 50), camera.WorldToScreen(new Vector3(10, 0, 0)));
        AssertNear(new Vector2(125, 50), camera.WorldToScreen(new Vector3(10, 0, 10)));

        // Turned a quarter of a right angle to the right, it looks at a point as far aside as it is away.
        camera.Rotation = Quaternion.CreateFromYawPitchRoll(MathF.PI / 4, 0, 0);
        AssertNear(new Vector2(10, 0), Flat(camera.ScreenToWorld(new Vector2(100, 50))));
        AssertNear(new Vector2(100, 50), camera.WorldToScreen(new Vector3(10, 0, 0)));

        static Vector2 Flat(Vector3 v) => new(v.X, v.Y);
    }

    [Fact]
    public void Cameras_share_the_window_hide_layers_and_draw_into_targets()
    {
        stage.Add(new SceneObject("red") { Layer = 3, Scale = new Vector2(40), Components = { new Patch { Tint = new Color(1, 0, 0) } } });
        var second = stage.Add(new SceneObject("second")
        {
            Components = { new Camera { Depth = 1, Viewport = new Rect(0.5f, 0, 0.5f, 0.5f), CullingMask = ~(1 << 3), Background = new Color(0, 0, 1) }.As(out var camera) },
        });
        var shot = stage.Capture();
        Assert.Equal("red red blue", $"{shot.At(10, 10)} {shot.At(190, 90)} {shot.At(190, 10)}");

        camera.Target = new RenderTarget(8, 4);
        camera.Viewport = new Rect(0, 0, 1, 1);
        Assert.Equal("blue", new Shot(camera.Target.Read()).At(7, 3));
        Assert.Equal("red", stage.Capture().At(190, 10));
        second.Remove();
        stage.Host.Step();
        Assert.Equal("black", new Shot(camera.Target.Read()).At(7, 3));
    }

    private sealed class Watcher : Component, IVisibilityWatcher
    {
        public readonly List<bool> Changes = [];

        public void OnVisibleChanged(bool visible) => Changes.Add(visible);
    }

    [Fact]
    public void Components_hear_when_a_camera_sees_them_and_when_none_does()
    {
        var watcher = new Watcher();
        var o = stage.Add(new SceneObject("lock")
        {
            Position = new Vector3(50, 0, 0),
            Components = { watcher },
            Children = { new SceneObject("sign") { Components = { new Patch() } } },
        });
        stage.Host.Step();
        Assert.Empty(watcher.Changes);
        stage.View.Position = new Vector3(45, 0, -10);
        stage.Host.Step();
        stage.Host.Step();
        Assert.Equal([true], watcher.Changes);
        o.Position = new Vector3(-50, 0, 0);
        stage.Host.Step();
        Assert.Equal([true, false], watcher.Changes);
    }

    [Fact]
    public void Interface_and_world_meet_in_pixels()
    {
        stage.Add(new SceneObject("manager")
        {
            Position = new Vector3(5, 5, 0),
            Children = { new SceneObject("hud") { Components = { new Canvas() }, Children = { new SceneObject("counter") { Layout = Place.TopRight(0, 0, 216, 216) } } } },
        });
        var counter = Scenes.Find("counter")!;
        AssertNear(new Vector2(200, 100), counter.ToScreen());
        AssertNear(Vector2.Zero, ScreenPoints.ToLocal(counter, new Vector2(200, 100)));
        var sofa = stage.Add(new SceneObject("sofa") { Position = new Vector3(1, 1, 0) });
        AssertNear(new Vector2(110, 60), sofa.ToScreen());
    }
}
