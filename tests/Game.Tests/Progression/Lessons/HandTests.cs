using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class HandTests : GameRun
{
    private static ZTTutorialController Hands => ZTGameManager.ZTTutorialController;

    [Fact]
    public void Two_hands_point_at_places_of_another_scene_and_keep_no_touch_away()
    {
        Scenes.Load("main");
        Host.Run(3);
        Scenes.Load("stage");
        Host.Run(1);
        ZTGameManager.MainCanvas.Object.Active = false;
        var camera = new Camera { OrthographicSize = 16, Background = Color.White };
        Scenes.Current.Add(new SceneObject("Camera") { Tag = Camera.MainTag, Position = new(0, 0, -10), Components = { camera } });
        Vector3 right = new(10, 4, 0), left = new(-10, 4, 0);

        Hands.tutorialCanvas!.Active = false;
        Hands.UpdateCamera();
        Hands.SetHand(ZTTutorialController.HandsType.Select, right, background: true);
        Hands.SetHandSecundary(left, background: true);
        Hands.ResizeBackground(100, 200);
        camera.Object.Position += new Vector3(3, 0, 0);
        Host.Run(1);
        var mask = Hands.hand!.Shade.Mask;
        foreach (var (hand, place) in new[] { (Hands.hand, right), (Hands.secondHand!, left) })
        {
            Assert.True(hand.Hand.ActiveInHierarchy);
            Assert.InRange(Vector2.Distance(hand.Hand.ToScreen(), camera.WorldToScreen(place)), 0, 30);
            Assert.False(mask.Contains(ScreenPoints.ToLocal(mask.Object, camera.WorldToScreen(place))));
        }
        Assert.Equal((true, false), (mask.Object.ActiveInHierarchy, mask.CatchesPointer));

        Hands.SetHand(ZTTutorialController.HandsType.Down, left, background: false);
        Assert.Equal((false, false), (Hands.secondHand!.Object.Active, mask.Object.Active));
    }
}
