using Encore.Engine;

namespace Encore.Game;

/// <summary>The player draws the first idol, who then says hello.</summary>
public sealed class TutorialGachaBlock2 : GachaLesson
{
    public override void OpenDialogue(RiroInventoryItemData idol)
    {
        FaceToFaceIdols();
        if (FirstIdol is { } newcomer) ZTGameManager.CameraController.Center(newcomer.Object.WorldPosition);
    }

    public void FirstTapOnDialog() => ZTAnalytics.Send("T_FirstTapDialogGacha");

    public override void EndTutorial()
    {
        base.EndTutorial();
        ZTAnalytics.Send("T_EndGacha");
    }

    protected override IEnumerator<Wait> Teach()
    {
        tutorialController.CleanInventory();
        foreach (var idol in Roster.MyIdols.ToList()) Roster.DestroyRiro(idol.id);
        Roster.CleanUserData();
        ZTGameManager.GachalDatabaseManager.gachaCount = 0;
        yield return StartRoutine(Draw());
        yield return StartRoutine(Talk("Met"));
    }
}
