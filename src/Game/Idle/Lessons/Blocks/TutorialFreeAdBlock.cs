using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The crowd comes once without a video.</summary>
public sealed class TutorialFreeAdBlock : ZTTutorialBlock
{
    private static Button Offer => Hud.AdFans!;

    private static SceneObject AdIcon => Offer.Object.FindDeep("video-badge")!;

    /// <summary>Goes on without the crowd.</summary>
    public void EndConcert() => OnFinish();

    protected override IEnumerator<Wait> Teach()
    {
        // What was just bought is worth a look.
        yield return Wait.Seconds(1.1f);
        yield return Wait.Until(static () => IsAnybodyOnStage);
        AdIcon.Active = false;
        yield return Lead(static () => ZTGameManager.ConcertManager.IsInCrowEffect, Next);
        ZTAnalytics.Send("T_FirstAd");
    }

    protected override void Restore()
    {
        AdIcon.Active = true;
        Offer.Object.Parent!.Active = false;
    }

    private static Hint? Next()
    {
        // Each bonus time takes the offers away.
        Offer.Object.Parent!.Active = !Bonus.isDoingEffect;
        return OutsideBonus(new Hint(Offer.Object));
    }
}
