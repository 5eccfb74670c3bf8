using Encore.Engine;

namespace Encore.Game;

/// <summary>Chooses between the button to the consent form and "Do not sell my data".</summary>
public sealed class ShowCCPAOrUMP : Component
{
    public required SceneObject _doNotSellMyDataButton, _privacyOptionsButton;

    public static void OpenPrivacyOptionsSettings() => ConsentForm.OpenPrivacyOptions();

    public static void OpenDoNotSellMyDataSettings() => Zevra.PopUp?.PresentQuestion("CCPA_OptOut");

    /// <summary>Opting out ends the game, since some services look at the gate only when they start.</summary>
    public static void SetCCPATracking(bool value)
    {
        CCPA.CCPAOptOut(!value);
        if (value) return;
        Preferences.Save();
        // However the notice is left.
        Question.Tell("", "@Privacy_Reset", button: "@Privacy_ResetOk")?.SetOpenCloseCallbacks(null, App.Quit);
    }

    protected override void OnEnable()
    {
        CCPA.Changed += Choose;
        Choose();
    }

    protected override void OnDisable() => CCPA.Changed -= Choose;

    /// <summary>Whoever opts out counts as a minor, but the button that did it stays: it is the way back.</summary>
    private void Choose()
    {
        var currency = Preferences.GetText("CountryCurrencyCode", "nan");
        Log.Info("CCPA " + currency);
        var isForPlayer = Preferences.GetInt("IsQAPlaying") == 1 || currency is "USD" or "nan";
        var showsOptions = CCPA.IsOfAge && ConsentForm.Status == ConsentStatus.Obtained && (CCPA.isGDPR() || !CCPA.isMinor());
        _privacyOptionsButton.Active = showsOptions;
        _doNotSellMyDataButton.Active = CCPA.IsOfAge && (CCPA.isCCPA() || !showsOptions && !CCPA.isMinor() && isForPlayer);
    }
}
