using Encore.Engine;

namespace Encore.Game;

/// <summary>The repair, talked over face to face. Whoever comes back to it finds the room closed again.</summary>
public sealed class TutorialRepairBlock2 : RepairLesson
{
    public override void OnDialogueOver()
    {
        ZTAnalytics.Send("T_RepairDialogsEnd");
        base.OnDialogueOver();
    }

    protected override IEnumerator<Wait> Teach()
    {
        FaceToFaceIdols();
        CloseRoom();
        Delay(tutorialController.CenterToTutorial, 0.5f);
        return base.Teach();
    }

    private void CloseRoom()
    {
        if (FindLock() is not { RoomData: { IsCompleted: false } saved, Room: var firstRoomInventory } site) return;
        saved.ResetData();
        firstRoomInventory.SetAmount(0);
        ZTGameManager.RoomsManager.SaveProgress();
        site.CheckStatusOfRoom();
    }
}
