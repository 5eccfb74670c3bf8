using Encore.Engine;

namespace Encore.Game;

// What is asked or shown before the game, strictly one after the other.
public partial class SplashScreenController
{
    private const int AgeNotAsked = 999;
    private const int AgeOfEverybody = 36;
    private const float Poll = 0.3f;

    public IEnumerator<Wait> LoadPopups()
    {
        // What need not be asked costs no frame.
        if (StartRoutine(GDPR()) is { IsRunning: true } consent) yield return consent;
        SetProgress(0.25f, 0.55f);
        if (StartRoutine(AgeGate()) is { IsRunning: true } age) yield return age;
        SetProgress(0.33f, 0.7f);
        if (!CCPA.isMinor() && StartRoutine(ConsentForm.Ask()) is { IsRunning: true } form) yield return form;
        yield return StartRoutine(ATT());
        MonetisationStart.Begin();
        SetProgress(0.5f, 0.95f);
        if (StartRoutine(CrossPromo()) is { IsRunning: true } news) yield return news;
    }

    private IEnumerator<Wait> GDPR()
    {
        if (!IsEuropean || Preferences.GetInt(GDPRPopUp.AnswerKey) != 0) yield break;
        if (Show(data.GDPR)?.Get<GDPRPopUp>() is not { } panel) yield break;
        panel.SetGDPRStatus(true);
        while (panel.IsGDPROn())
        {
            SetProgress(0.2f, 0.5f);
            yield return Wait.RealSeconds(Poll);
        }
        panel.Object.Remove();
    }

    private IEnumerator<Wait> AgeGate()
    {
        if (data.isGlobalAudience) Preferences.SetInt(CCPA.AgeKey, AgeOfEverybody);
        if (Preferences.GetInt(CCPA.AgeKey, AgeNotAsked) != AgeNotAsked) yield break;
        if (Show(data.NumericAgeGate) is not { } gate) yield break;
        gate.Active = false;
        yield return Wait.RealSeconds(1);
        QXLogo?.Active = true;
        gate.Active = true;
        while (gate.Active)
        {
            SetProgress(0.3f, 0.65f);
            yield return Wait.RealSeconds(Poll);
        }
        gate.Remove();
    }

    private static IEnumerator<Wait> ATT()
    {
        AttributionService.Start(tracks: !CCPA.isMinor());
        yield return Wait.NextFrame;
    }

    /// <summary>No desktop asks whether it may track: there is nothing to explain first.</summary>
    public IEnumerator<Wait> ShowATT(SceneObject? aTTPrePrompt)
    {
        yield return Wait.NextFrame;
    }

    /// <summary>News of other titles, on every third run of players who have learned the game.</summary>
    private IEnumerator<Wait> CrossPromo()
    {
        if (!IsCrossPromoDue) yield break;
        var shown = false;
        if (CrossPromoManager.Instance is { } news)
        {
            yield return Wait.Seconds(1);
            shown = news.ShowFullscreen(fullscreenpopup);
        }
        OnStartLoading?.Invoke();
        var placement = shown && fullscreenpopup is { Children: [var first, ..] } ? first : null;
        while (placement is { IsRemoved: false, Active: true })
        {
            SetProgress(0.6f, 1);
            yield return Wait.RealSeconds(Poll);
        }
        OnStartLoading?.Invoke();
    }

    internal static bool IsCrossPromoDue => AdvancedPreferences.GetBool("TutorialFinished") && Preferences.GetInt(Sessions, 1) % 3 == 0;

    private SceneObject? Show(Template? question) => question?.Instantiate(questions ?? Object);
}
