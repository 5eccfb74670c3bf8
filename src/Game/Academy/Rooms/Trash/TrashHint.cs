using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows the player where trash lies, and tells how it is cleaned.</summary>
internal static class TrashHint
{
    private const float HandSeconds = 5;

    /// <summary>From a piece's corner to the middle of its picture.</summary>
    private static readonly Vector3 Middle = new(0, 0.35f, 0);

    /// <summary>Points at a piece in the room that is nearest to being clean.</summary>
    public static void Show()
    {
        ZTGameManager.MainHud.popUpInfo?.HidePopup();
        if (Scenes.FindAll<RoomTrashController>().Where(static room => room.Pieces.Count > 0).MinBy(static room => room.Pieces.Count) is not { } dirty)
        {
            Tell("Trash_None");
            return;
        }
        dirty.BringIntoSight();
        var place = dirty.Pieces[0].Object.WorldPosition + Middle;
        ZTGameManager.CameraController.Center(place);
        Explain();
        // A lesson needs the hand for itself.
        if (ZTTutorialController.Finished) ZTGameManager.ZTTutorialController.StartRoutine(PointAt(place));
    }

    public static void Explain() => Tell("Trash_Taps");

    private static void Tell(string key) => ZTGameManager.Instance?.mainHudController.OrNone()?.popUpInfo?.Tell(key, PopUpInfoController.TypeInfo.Trash);

    private static IEnumerator<Wait> PointAt(Vector3 place)
    {
        var (hands, until) = (ZTGameManager.ZTTutorialController, Time.Now + HandSeconds);
        hands.SetHand(ZTTutorialController.HandsType.Select, place, background: false);
        yield return Wait.NextFrame;
        yield return Wait.Until(() => Input.PointerPressed || Time.Now > until);
        hands.TurnOffHand();
    }
}
