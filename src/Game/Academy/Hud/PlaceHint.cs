using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Brings a place of the academy into view, and points at it until the player presses anywhere or a popup covers it.</summary>
internal static class PlaceHint
{
    private const float HandSeconds = 5;

    /// <summary>What lies so near to the window's edge counts as out of view.</summary>
    private const float Edge = 1.5f;

    public static void Show(Vector3 place) => Show(place, hands => hands.SetHand(ZTTutorialController.HandsType.Select, place, background: false));

    /// <param name="sign">A button that hangs in the world.</param>
    public static void Show(Button sign) =>
        Show(sign.Object.WorldPosition, hands => hands.SetHand(ZTTutorialController.HandsType.Select, sign.Object, background: false));

    /// <param name="button">One of the HUD's, which is always in view.</param>
    public static void PointAt(SceneObject button) =>
        ZTGameManager.ZTTutorialController.StartRoutine(Point(hands => hands.SetHand(ZTTutorialController.HandsType.Select, button, background: false)));

    private static void Show(Vector3 place, Action<ZTTutorialController> point)
    {
        // The player may be about to press what is in sight already.
        var camera = ZTGameManager.CameraController;
        if (!camera.FreeView.Grow(-Edge).Contains(place.AsVector2())) camera.Center(place);
        // A lesson needs the hand for itself.
        if (ZTTutorialController.Finished) ZTGameManager.ZTTutorialController.StartRoutine(Point(point));
    }

    private static IEnumerator<Wait> Point(Action<ZTTutorialController> point)
    {
        var hands = ZTGameManager.ZTTutorialController;
        point(hands);
        yield return Zevra.SecondsInView(HandSeconds, static () => (Input.PointerPressed && Input.PointerClicks == 1) || Zevra.PopUp?.IsAnyPopupOpen() == true);
        hands.TurnOffHand();
    }
}
