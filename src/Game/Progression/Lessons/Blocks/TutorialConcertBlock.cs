using Encore.Engine;

namespace Encore.Game;

/// <summary>Leads through the line-up onto a stage. The concert has hands of its own, and its reward finishes the step.</summary>
public sealed class TutorialConcertBlock : ConcertLesson
{
    /// <summary>So long after the return a reward may take. Whoever left without one is led there again.</summary>
    private const float RewardSeconds = 8;

    /// <summary>The dock's tile leads straight to the line-up meanwhile.</summary>
    public static bool IsTeaching =>
        TutorialManager.Triggered(TutorialKeys.Concert) && ZTGameManager.ZTTutorialController.TutorialBlocks.GetValueOrDefault(TutorialKeys.Concert) is TutorialConcertBlock;

    protected override string Form => Classic;

    public void ConcertHand() => AfterTalk(Perform());

    protected override IEnumerator<Wait> Teach()
    {
        Log.Info("START BLOCK");
        return Talk("Concert");
    }

    private IEnumerator<Wait> Perform()
    {
        var concerts = ZTGameManager.ConcertManager;
        while (Venue.IsUnlocked)
        {
            ForceReturnIdols();
            yield return StartRoutine(LeadToConcert(() => concerts.IsOnConcert, Next));
            yield return Wait.Until(() => concerts.ReturnToShow);
            yield return StartRoutine(WaitForAcademy());
            yield return Wait.Seconds(RewardSeconds);
        }
    }

    private static Hint? Next()
    {
        if (Scenes.Find<Concert_Popup>() is not { } lineUp) return ToConcerts("TapOnConertBtn");
        return lineUp.AcceptButton is { Object.ActiveInHierarchy: true } accept ? new Hint(accept.Object, "T_TapOnLaunchConcert") : ToFreePlace(lineUp);
    }
}
