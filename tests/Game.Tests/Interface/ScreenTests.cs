/*
 * Checks that a point placed by a share of the window's width keeps that share when the window
 * changes, by projecting its world position back through the main camera.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class ScreenTests : GameRun
{
    [Fact]
    public void Points_keep_their_part_of_the_window()
    {
        var camera = new Camera();
        Scenes.Current.Add(new SceneObject("Camera") { Tag = Camera.MainTag, Position = new(0, 0, -10), Components = { camera } });
        var point = new SceneObject("Point") { Components = { new SetXPositionAspectRatioDependant { screenRange = 75 } } };
        Scenes.Current.Add(point);
        // A screenRange of 75 means 75 %: x is 750 in a window 1000 wide and 1500 in one of 2000.
        // The second width shows that the point follows a later change and is not placed only
        // once.
        foreach (var width in (float[])[1000, 2000])
        {
            Host.ScreenSize = new Vector2(width, 500);
            Host.Step();
            Assert.Equal(width * 0.75f, camera.WorldToScreen(point.WorldPosition).X, 0.5f);
        }
    }
}
