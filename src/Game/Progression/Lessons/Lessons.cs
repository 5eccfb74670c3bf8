/*
 * Builds the layer over the academy: a canvas with the shade, the pointing hand and one child
 * object per lesson. Declare also fills the controller's hand and anywhere fields, so lessons can
 * reach both without searching the tree. The children stand in teaching order, and a LessonChain
 * above them takes its list from the lesson components it finds below itself.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The lessons in their order, and what lies over the academy while somebody is shown around: the shade and the hand.</summary>
internal static class Lessons
{
    /// <summary>Over popups and counters, under notes.</summary>
    private const int Order = 158;

    /// <summary>From the tip of the drawn finger to the picture's middle.</summary>
    private const float TipBelow = -62, TipBeside = 6;

    public static SceneObject Declare(ZTTutorialController controller)
    {
        // One Spotlight serves twice: HandMaskUI keeps it as its mask, and the Shade object below
        // carries it as a component. Two instances would leave the hand steering a shade that is
        // not shown.
        var shade = new Spotlight { CornerRadius = 36, CatchesPointer = true };
        var picture = new SceneObject("Hand")
        {
            Layout = Place.BottomLeft(0, 0, 0, 0),
            Children = { Kit.Icon("hand", 150).At(Place.Center(150, 150, TipBeside, TipBelow)) },
        };
        controller.anywhere = new SceneObject("Anywhere") { Layout = Place.Bottom(300, 100, 100) };
        controller.hand = new HandMaskUI { Hand = picture, Mask = shade };
        return new SceneObject("Lessons")
        {
            Components = { new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = Order } },
            Children =
            {
                new SceneObject("Pointing")
                {
                    Layout = Place.Fill(),
                    Components = { controller.hand },
                    Children = { new SceneObject("Shade") { Layout = Place.Fill(), Components = { shade } }, picture },
                }.Off(),
                controller.anywhere,
                Lesson<TutorialStartBlock2>(TutorialKeys.Start),
                Lesson<TutorialGachaBlock2>(TutorialKeys.Gacha),
                Lesson<TutorialRepairBlock2>(TutorialKeys.Repair),
                Lesson<TutorialConcertEventBlock>(TutorialKeys.Concert),
                Lesson<TutorialDecorateBlock2>(TutorialKeys.Decorate),
                Lesson<TutorialRequestBlock2>(TutorialKeys.Request),
                Lesson<TutorialEndBlock2>(TutorialKeys.End),
                Lesson<TutorialNewLocationBlock>(TutorialKeys.NewLocation),
            },
        };
    }

    /// <summary>
    /// The key is set as the component is made, because LessonChain uses it both to skip finished
    /// lessons and to trigger the next.
    /// </summary>
    private static SceneObject Lesson<T>(TutorialKeys key) where T : ZTTutorialBlock, new() => new(key.ToString()) { Components = { new T { key = key } } };
}
