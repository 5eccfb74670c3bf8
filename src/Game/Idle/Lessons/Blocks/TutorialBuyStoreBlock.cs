using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Only marks that the first stand is open.</summary>
public sealed class TutorialBuyStoreBlock : ZTTutorialBlock
{
    protected override IEnumerator<Wait> Teach()
    {
        ZTAnalytics.Send("T_FirstBox");
        yield break;
    }
}
