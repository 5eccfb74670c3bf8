using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>Sound, language, gift codes and privacy.</summary>
public class SettingsPopup : ModalWithClosePopup
{
    public Label? version;

    protected override void OnEnable()
    {
        base.OnEnable();
        version?.Text = AppInfo.VersionText;
    }

    public void OpenLanguagePopup() => Zevra.PopUp?.PresentPopup<ModalWithClosePopup>("LanguagePopup");

    public void OpenCodesPopup() => Zevra.PopUp?.PresentPopup<ModalWithClosePopup>("Codes_Popup");

    public static void OpenPrivacy() => Zevra.PopUp?.PushPopup<ModalWithClosePopup>(PrivacyScreen.Name);

    public static void GoPrivacyPolicy() => PrivacyPolicy.Open();

    public static void OpenMoreGames()
    {
        if (Zevra.PopUp is not { } popups || popups.GetPopup<MoreGamesPopup>(MoreGamesPopup.PopupName) is not { } games) return;
        games.SetonClose(popups.PopNavigationItem);
        popups.PushNavigationItem(games);
    }

    public static void WriteToUs() => Zevra.PopUp?.PresentPopup<ModalWithClosePopup>(ContactScreen.Name);
}
