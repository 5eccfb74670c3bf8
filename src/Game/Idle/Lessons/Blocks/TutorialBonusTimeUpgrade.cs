using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The first purchase with the main button. It comes into view in the first bonus time, and stays until it is made.</summary>
public sealed class TutorialBonusTimeUpgrade : ZTTutorialBlock
{
    /// <summary>So long bonus time has the player to itself.</summary>
    private const float Seconds = 5;

    private static bool HasBought => Stores.StageProgress > 0;

    protected override IEnumerator<Wait> Teach()
    {
        yield return Wait.Until(static () => Bonus.TimeInBonus >= Seconds || HasBought);
        Log.Info("CHECK UPGRADE BUTTON");
        if (!HasBought) yield return Lead(static () => HasBought, static () => InHall(ToPurchase()));
        ZTAnalytics.Send("T2_GeneralUpgradeButton");
    }
}
