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
        if (version is not null) version.Text = Assets.Find<string>("GameVersion")?.Trim() ?? "";
    }

    public void OpenLanguagePopup() => Present<ModalWithClosePopup>("LanguagePopup");

    public void OpenCodesPopup() => Present<ModalWithClosePopup>("Codes_Popup");

    /// <summary>Grown-ups go to the page at once; minors are asked first whether they want to leave the game.</summary>
    public void GoPrivacyPolicy()
    {
        if (!CCPA.isMinor) GoToWebsite.Go_to_website(privacyPolicy);
        else Present<WarningExitPopup>("WarningExitPopup", warning => warning.url = privacyPolicy);
    }

    public void WriteToUs()
    {
        var subject = Uri.EscapeDataString("Encore Academy - " + version?.Text);
        Device.OpenUrl($"mailto:{support}?subject={subject}");
    }

    /// <summary>Lays a popup over this one; both its buttons close it.</summary>
    private static void Present<T>(string name, Action<T>? prepare = null) where T : ModalWithClosePopup
    {
        if (Zevra.PopUp is not { } stack || stack.GetPopup<T>(name) is not { } popup) return;
        prepare?.Invoke(popup);
        popup.SetOnAccept(stack.PopPresentedNavigationItem);
        popup.SetonClose(stack.PopPresentedNavigationItem);
        stack.PresentNavigationItem(popup);
    }
}
