using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Brings a place of the academy into view, and points at it until the player presses anywhere.</summary>
internal static class PlaceHint
{
    private const float HandSeconds = 5;

    public static void Show(Vector3 place)
    {
        ZTGameManager.CameraController.Center(place);
        // A lesson needs the hand for itself.
        if (ZTTutorialController.Finished) ZTGameManager.ZTTutorialController.StartRoutine(PointAt(place));
    }

    private static IEnumerator<Wait> PointAt(Vector3 place)
    {
        var (hands, until) = (ZTGameManager.ZTTutorialController, Time.Now + HandSeconds);
        hands.SetHand(ZTTutorialController.HandsType.Select, place, background: false);
        yield return Wait.NextFrame;
        yield return Wait.Until(() => (Input.PointerPressed && Input.PointerClicks == 1) || Time.Now > until);
        hands.TurnOffHand();
    }
}
