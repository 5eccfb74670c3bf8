using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>Sound, language, gift codes and privacy.</summary>
public class SettingsPopup : ModalWithClosePopup
{
    public Label? version;

    /// <summary>Where the privacy policy can be read, and who answers letters.</summary>
    public string privacyPolicy = "", support = "";

    protected override void OnEnable()
    {
        base.OnEnable();
        version?.Text = Assets.Find<string>("GameVersion")?.Trim() ?? "";
    }

    public void OpenLanguagePopup() => Zevra.PopUp?.PresentPopup<ModalWithClosePopup>("LanguagePopup");

    public void OpenCodesPopup() => Zevra.PopUp?.PresentPopup<ModalWithClosePopup>("Codes_Popup");

    public void GoPrivacyPolicy() => Leave(privacyPolicy);

    /// <summary>Support also learns whether the device's clock was set back.</summary>
    public void WriteToUs() =>
        Leave($"mailto:{support}?subject={Uri.EscapeDataString($"Encore Academy - {version?.Text}{TimeTravelerController.Mark}")}");

    /// <summary>Grown-ups go at once; minors are asked first whether they want to leave the game.</summary>
    private static void Leave(string url)
    {
        if (!CCPA.isMinor()) GoToWebsite.Go_to_website(url);
        else Zevra.PopUp?.PresentPopup<WarningExitPopup>("WarningExitPopup", warning => warning.SetData(url));
    }
}
