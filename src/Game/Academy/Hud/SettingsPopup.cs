using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>Sound, language, gift codes and privacy.</summary>
public class SettingsPopup : ModalWithClosePopup
{
    public Label? version;

    /// <summary>Who answers letters.</summary>
    public string support = "";

    protected override void OnEnable()
    {
        base.OnEnable();
        version?.Text = Assets.Find<string>("GameVersion")?.Trim() ?? "";
    }

    public void OpenLanguagePopup() => Zevra.PopUp?.PresentPopup<ModalWithClosePopup>("LanguagePopup");

    public void OpenCodesPopup() => Zevra.PopUp?.PresentPopup<ModalWithClosePopup>("Codes_Popup");

    public static void OpenPrivacy() => Zevra.PopUp?.PushPopup<ModalWithClosePopup>(PrivacyScreen.Name);

    public static void GoPrivacyPolicy() => PrivacyPolicy.Open();

    /// <summary>Support also learns whether the device's clock was set back.</summary>
    public void WriteToUs() =>
        GoToWebsite.Leave($"mailto:{support}?subject={Uri.EscapeDataString($"Encore Academy - {version?.Text}{TimeTravelerController.Mark}")}");
}
