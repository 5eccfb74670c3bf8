using Encore.Engine;

namespace Encore.Game;

/// <summary>What lies over the game while somebody is shown around: the shade and two hands.</summary>
internal static class HandsScreen
{
    /// <summary>The shade lies over popups and counters, the hands over notes too.</summary>
    private const int Order = 158, HandOrder = 162;

    /// <summary>From the tip of the drawn finger to the picture's middle.</summary>
    private const float TipBelow = -62, TipBeside = 6;

    public static SceneObject Declare(ZTTutorialController controller)
    {
        var shade = new HandShade(new Spotlight { CornerRadius = 36, CatchesPointer = true });
        controller.anywhere = new SceneObject("Anywhere") { Layout = Place.Bottom(300, 100, 100) };
        return controller.tutorialCanvas = new SceneObject("Hands")
        {
            Components = { new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = Order } },
            Children =
            {
                new SceneObject("Shade") { Layout = Place.Fill(), Components = { shade.Mask } }.Off(),
                Hand("Pointing", shade, out controller.hand),
                Hand("Second", shade, out controller.secondHand),
                controller.anywhere,
            },
        };
    }

    private static SceneObject Hand(string name, HandShade shade, out HandMaskUI hand)
    {
        var picture = new SceneObject("Hand")
        {
            Layout = Place.BottomLeft(0, 0, 0, 0),
            Components = { new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = HandOrder } },
            Children = { Kit.Icon("hand", 150).At(Place.Center(150, 150, TipBeside, TipBelow)) },
        };
        shade.Hands.Add(hand = new HandMaskUI { Hand = picture, Shade = shade });
        return new SceneObject(name) { Layout = Place.Fill(), Components = { hand }, Children = { picture } }.Off();
    }
}
