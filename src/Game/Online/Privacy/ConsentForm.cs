using Encore.Engine;

namespace Encore.Game;

public enum ConsentStatus
{
    /// <summary>The age is not known yet.</summary>
    Unknown,
    NotRequired,
    Required,
    Obtained,
}

/// <summary>Asks a grown-up once whether play may be counted, if the settings want it asked.</summary>
public static class ConsentForm
{
    /// <summary>The partners that the player has agreed to, in the form that advertising services read.</summary>
    public const string PartnersKey = "IABTCF_AddtlConsent";

    public const string AnswerKey = "ConsentAnswered";

    public static ConsentStatus Status =>
        !ServiceSettings.Current.asksConsent ? ConsentStatus.NotRequired
        : !CCPA.IsAgeKnown ? ConsentStatus.Unknown
        : Preferences.Has(AnswerKey) ? ConsentStatus.Obtained
        : CCPA.isMinor() ? ConsentStatus.NotRequired : ConsentStatus.Required;

    /// <summary>A step of the start. It costs no frame where nothing is to be asked.</summary>
    public static IEnumerator<Wait> Ask()
    {
        if (Status != ConsentStatus.Required) yield break;
        var form = Scenes.Current.Add(Kit.Alone(ConsentPopup.Card("Consent_Data", out var yes, out var no)).Named(nameof(ConsentForm)));
        (yes.Clicked, no.Clicked) = (static () => Answer(true), static () => Answer(false));
        yield return Wait.While(static () => Status == ConsentStatus.Required);
        form.Remove();
    }

    public static void OpenPrivacyOptions() => Zevra.PopUp?.PresentQuestion("GDPR_OptOut");

    public static void Answer(bool agrees)
    {
        if (ServiceSettings.Current.asksConsent)
        {
            Preferences.SetInt(AnswerKey, 1);
            Preferences.SetText(PartnersKey, agrees ? "1~2878" : "1~");
        }
        CCPA.GDPROptOut(!agrees);
    }
}
