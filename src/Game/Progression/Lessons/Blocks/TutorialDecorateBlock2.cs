using Encore.Engine;

namespace Encore.Game;

/// <summary>The furniture that idols need first.</summary>
public sealed class TutorialDecorateBlock2 : DecorateLesson
{
    protected override float OverRoom => 1.5f;

    public override void InitFlowchartEnds()
    {
        ZTAnalytics.Send("T_DecoDialogs");
        base.InitFlowchartEnds();
    }

    protected override IEnumerator<Wait> Teach()
    {
        FaceToFaceIdols();
        return base.Teach();
    }
}
