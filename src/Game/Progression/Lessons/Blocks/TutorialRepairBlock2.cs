using Encore.Engine;

namespace Encore.Game;

/// <summary>The repair, talked over face to face.</summary>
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
        return base.Teach();
    }
}
