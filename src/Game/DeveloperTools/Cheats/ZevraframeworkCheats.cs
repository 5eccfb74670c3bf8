/*
 * Offers cheats as static methods that pass their work on to the cheats manager, the pointer
 * display, the ad test suite and the consent settings. A mail address or key is checked first, and
 * bad input ends in Refuse instead of reaching the manager. Both consent popups run through
 * AskAboutTracking, whose two answers call the matching setter; an opt-out then leads to the
 * closing notice and QuitApp.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The cheats that need nothing of the academy: the way in, the overlay, privacy and commercials.</summary>
[CheatClass("9D99A232-12D2-4E5C-B411-698E98A24CE7", "Contains the cheats for any Zevraframework based game")]
public sealed class ZevraframeworkCheats : CheatDefinition
{
    [CheatMethod("C6189084-7BD0-4E3C-9FCC-7B7E8B67E6C4", "ñRevealTool: Snapshots, GodMode...", isInternal: true)]
    public static void OpenCheatsPopup()
    {
        // The menu is pushed over whatever popup is open, so the others are closed first. Without
        // a manager they still close, and no panel opens.
        Zevra.PopUp?.CloseAll();
        Zevra.CheatsManager?.OpenCheatsMenu();
    }

    /// <summary>
    /// A null cheat or parameter is passed on as empty text.
    /// </summary>
    [CheatMethod("6C9C9D04-B4DB-47E5-8701-D0FB6A007882", "Run a cheat", isInternal: true)]
    public static void RunCheat(string cheat, string parameter) => HttpPasswordRequest.CallZevraCheat(cheat ?? "", parameter ?? "");

    [CheatMethod("BBA2DE0D-49D3-41B4-8624-6407988B71D5", "Subscribe a user to cheats system", isInternal: true)]
    public static void SubscribeUser(string email)
    {
        var address = (email ?? "").ToLowerInvariant();
        // A bare name gets the developers' domain, so "Ann" becomes "ann@" and that domain. Text
        // with an @ keeps its own, and the result is still validated.
        if (!address.Contains('@')) address += "@" + ServiceSettings.Current.developersMailDomain;
        if (PasswordController.IsValidEmail(address)) CheatsManager.SubscribeMe(address, disableTokenCheck: false);
        else Refuse($"SubscribeMe: Not subscribed (Invalid email address: {OutsideText.Plain(address)})");
    }

    [CheatMethod("FAAC838E-BC28-468F-9750-78F4275EDF6B", "Validate device to use cheats system", isInternal: true)]
    public static void VerifyUser(string key)
    {
        if (IsKey(key)) CheatsManager.VerifyMe(key, null, null);
        else Refuse("VerifyUser - Invalid key: " + OutsideText.Plain(key));
    }

    [CheatMethod("E0CDC787-6BB0-4C13-9543-D3C2858D0830", "Download Snapshot", isInternal: true)]
    public static void DownloadSnapshot(string key)
    {
        if (IsKey(key)) CheatsManager.DownloadSnapshot(key);
        else Refuse("DownloadSnapshot - Invalid key: " + OutsideText.Plain(key));
    }

    /// <summary>
    /// Calling it again reverses the display, as the new state is the opposite of IsShown.
    /// </summary>
    [CheatMethod("4EC3BB66-D2A3-46C4-B4E5-90176608AC5F", "Show touch points in screen. Param: With cross = true", isInternal: true)]
    public static void ShowPointers(bool withCross) => PointerInput.SetActive(!PointerInput.IsShown, OnlyPointers: !withCross);

    [CheatMethod("4ED13DC3-8578-436B-B207-66BEDFF9606B", "Open CCPA Popup", isInternal: true)]
    public static void OpenCCPAPopup() => AskAboutTracking("@CCPA_Heading", "@CCPA_Body", SetCCPATracking);

    [CheatMethod("F306C6F4-969E-459F-86F0-293556639FA0", "Open GDPR Popup", isInternal: true)]
    public static void OpenGDPRPopup() => AskAboutTracking("@GDPR_Heading", "@GDPR_Body", SetGDPRTracking);

    [CheatMethod("0A97D69C-45AB-4A94-AEA8-93023DA4ACBC", "Open Ironsource TestSuite", isInternal: true)]
    public static void OpenIronsourceTestSuite() => LevelPlayAds.OpenTestSuite();

    public static void SetGDPRTracking(bool value)
    {
        // The value means consent but the callee takes an opt-out, hence the negation: false calls
        // GDPROptOut(true) and then shows the closing notice.
        CCPA.GDPROptOut(!value);
        if (!value) TellOfClosing();
    }

    public static void SetCCPATracking(bool value)
    {
        CCPA.CCPAOptOut(!value);
        if (!value) TellOfClosing();
    }

    public static void QuitApp() => App.Quit();

    private static void AskAboutTracking(string title, string text, Action<bool> track) =>
        Question.Ask(title, text, "@GDPR_OptOut", () => track(false), "@GDPR_Return", () => track(true));

    /// <summary>Services that have started learn of an opt-out only with the next start, so the back key quits too.</summary>
    private static void TellOfClosing() => Question.Tell("", "@Closing_App", QuitApp, "@GenericOk")?.SetOpenCloseCallbacks(null, QuitApp);

    /// <summary>
    /// Needs six characters that parse as a whole number: "12345" fails on length, "12a456" on
    /// parsing, and null on the pattern.
    /// </summary>
    private static bool IsKey(string? key) => key is { Length: 6 } && Numbers.TryWhole(key, out _);

    /// <summary>
    /// The same text goes to the toast and the log, so callers pass outside input through
    /// OutsideText.Plain first.
    /// </summary>
    private static void Refuse(string why)
    {
        Toast.Show("warning", why);
        Log.Error(why);
    }
}
