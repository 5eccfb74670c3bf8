namespace Encore.Game;

/// <summary>What the buttons and switches about privacy do.</summary>
public static class SetPrivacyPreferences
{
    public static void EnableGDPRTracking() => CCPA.GDPROptOut(false);

    public static void DisableGDPRTracking() => CCPA.GDPROptOut(true);

    public static void EnableCCPATracking() => CCPA.CCPAOptOut(false);

    public static void DisableCCPATracking() => CCPA.CCPAOptOut(true);
}
