using System.Numerics;
using Encore.Engine;
using Encore.Game.Kestrow.Cameras.Drag;

namespace Encore.Game.Tests;

public sealed class SceneCameraTests : StoryRun
{
    protected override void Declare()
    {
        base.Declare();
        Assets.Declare("Test/Far", static () => new SceneObject { Position = new(4, 0, 0), Components = { new NActivityController() } });
    }

    [Fact]
    public void A_change_of_scene_shows_the_activity_that_it_is_about_and_lets_the_player_look_around()
    {
        Add(first, Ann);
        var far = Add(first, Ben);
        far.activityControllerTemplatePathInResources = "Test/Far";
        first.cameraSettings = new CameraSettings { position = new(0, 1, -10), frontMoveBounds = new Bounds(Vector3.Zero, new(50, 50, 0)) };
        foreach (var o in ZevraObjects.Declare()) Scenes.Current.Add(o);
        var drag = new CameraDrag();
        Scenes.Current.Add(new SceneObject("Camera") { Tag = Camera.MainTag, Components = { new Camera { IsPerspective = true }, drag } });

        NSceneManager.ChangeToSceneWithoutTransition(first.id, [far.id], focusActivity: true);
        Assert.Equal(new Vector3(4, 1, -10), drag.Position);
        Assert.Equal(CameraDrag.DragDirection.All, drag.draggableDirection);
    }
}
