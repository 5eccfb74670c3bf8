using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The player has a second room repaired.</summary>
public abstract class RepairLesson : ZTTutorialBlock
{
    private UnlockRoomController? firstRoomController;

    public string FirstRoomID => Plan.room;

    /// <summary>A room that is open already has no lock any more.</summary>
    protected UnlockRoomController? FindLock() => Scenes.FindAll<UnlockRoomController>().Find(room => room.Name.StartsWith(FirstRoomID, StringComparison.Ordinal));

    public virtual void OnDialogueOver() => AfterTalk(Repair());

    /// <summary>The player may have quit with the repair paid, or with the room open already: nobody asks for it again.</summary>
    protected override IEnumerator<Wait> Teach()
    {
        if (FindLock()?.RoomData is not { IsCompleted: false } room) yield break;
        HoldCamera();
        yield return StartRoutine(room.IsUnlocked ? Repair() : Talk("Repair"));
    }

    private IEnumerator<Wait> Repair()
    {
        firstRoomController = FindLock();
        if (firstRoomController?.RoomData is not { IsCompleted: false }) yield break;
        // A repair that was begun in an earlier run shows by itself.
        if (!firstRoomController.RoomData.IsUnlocked) firstRoomController.ChangeStatusFromTutorial();
        yield return StartRoutine(Lead(() => !firstRoomController.IsAlive() && !IsAnyPopupOpen, Next));
        ZTAnalytics.Send("T_CloseBFDUnlocks");
    }

    private Hint? Next()
    {
        if (Scenes.Find<UnlockRoomBfdPopup>() is { } reveal) return new Hint(reveal.CloseButton!.Object);
        if (Scenes.Find<PopupUnlockRoomPurchase>() is { } offer) return new Hint(offer.AcceptButton!.Object, "T_TapOnRepairMenu");
        if (IsAnyPopupOpen) return WayOut();
        if (firstRoomController.OrNone() is not { } room) return null;
        ZTGameManager.CameraController.Center(room.Object.WorldPosition + new Vector3(0, 2, 0));
        if (room.DoneGameObject.Active) return new Hint(room.DoneGameObject.GetInChildren<Button>()!.Object, "T_TapOnDone");
        return room.RepairGameObject.Active ? new Hint(room.RepairButton.Object, "T_TapOnRepair") : null;
    }
}
