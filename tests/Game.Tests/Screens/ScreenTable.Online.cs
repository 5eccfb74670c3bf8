namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    private static Screen[] Online =>
    [
        Plain("Privacy_Popup"),
        new("Privacy_Popup, opted out", Steps(static () => CCPA.CCPAOptOut(true), SettingsPopup.OpenPrivacy)),
        Plain("Policy_Popup"),
        new("Account_Popup, register", Steps(GrowUp, OpenAccount)),
        new("Account_Popup, letter", Steps(GrowUp, Register, static () => FirebaseManager.Instance.SignOut(), OpenAccount, static () =>
        {
            Find<AuthViewController>().SwitchToSignInScreen();
            Find<LoginView>().emailField.Text = Address;
            Find<LoginView>().passwordField.Text = "secret";
            Find<LoginView>().OnSentPasswordMail();
        })),
        new("Account_Popup, guest", Steps(GrowUp, OpenAccount, static () => FirebaseManager.Instance.SignInAnonymously())),
        new("Account_Popup, saved", Steps(GrowUp, Register, OpenAccount, static () => CloudManager.Instance.UploadLocalSave())),
        new("SettingsPopup, saved", Steps(GrowUp, Register, static () => ServiceSettings.Current.rateAddress = "https://example.org/rate", static () => Hud.CallModalPopupWithName("SettingsPopup"), static () => CloudManager.Instance.UploadLocalSave())),
        new("Password_Popup", Steps(static () => PasswordPopup.Ask("Link", null, static (_, _, _) => { }))),
        new("SyncFolder_Popup", Steps(static () => PlayGamesManager.AuthenticatePlayGames(silent: false))),
        new("Conflict_Popup", Steps(GrowUp, Register, static () => CloudManager.Instance.UploadLocalSave(), static () =>
        {
            ZTGameManager.CurrencyController.Coins += 6350;
            ZTGameManager.CurrencyController.Cash -= 3;
            SaveManager.SetPersistentVariable(SaveVariables.SaveDate, new DateTime(2025, 3, 3, 21, 7, 0));
            CloudManager.Instance.SaveChecked = false;
            CloudManager.Instance.DownloadDataFromCloud();
        })),
    ];

    private const string Address = "robin@example.org";

    private static void GrowUp()
    {
        PasswordHash.NewRounds = 1;
        CCPA.SetAge(30);
    }

    private static void OpenAccount() => Hud.CallModalPopupWithName(AccountScreen.Name);

    private static void Register() => ZevraAuthenticationManager.Instance.EmailAuthenticationManager.CreateUserWithEmailAndPasswordAsync(Address, "secret", "Robin", "");
}
