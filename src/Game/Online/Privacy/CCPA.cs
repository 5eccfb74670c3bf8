using Encore.Engine;

namespace Encore.Game;

/// <summary>The privacy gate: asked before anything about the player is kept or sent, and before the player is led out of the game.</summary>
public static class CCPA
{
    public const string AgeKey = "PlayerAge";
    public const string GDPRKey = "GDPROut";
    public const string CCPAKey = "CCPAOut";
    public const int AdultAge = 16;

    /// <summary>Raised when the age or an opt-out was set.</summary>
    public static event Action? Changed;

    /// <summary>Until it is, the gate takes the player for an adult: whoever writes or sends something waits for this.</summary>
    public static bool IsAgeKnown => Preferences.Has(AgeKey);

    /// <summary>By age alone, whatever the player has opted out of.</summary>
    public static bool IsOfAge => Preferences.GetInt(AgeKey, 99) >= AdultAge;

    /// <summary>Too young, or opted out.</summary>
    public static bool isMinor() => !IsOfAge || isGDPRorCCPAOut();

    public static bool isGDPR() => Preferences.GetInt(GDPRKey) != 0;

    public static bool isCCPA() => Preferences.GetInt(CCPAKey) != 0;

    public static bool isGDPRorCCPAOut() => isGDPR() || isCCPA();

    /// <summary>The save knows the age too: the academy's own start goes by it.</summary>
    public static void SetAge(int age)
    {
        Preferences.SetInt(AgeKey, age);
        SaveManager.SetPersistentVariable(SaveVariables.PlayerAge, age);
        Changed?.Invoke();
    }

    public static void GDPROptOut(bool value) => OptOut(GDPRKey, value);

    public static void CCPAOptOut(bool value) => OptOut(CCPAKey, value);

    private static void OptOut(string key, bool value)
    {
        AdvancedPreferences.SetBool(key, value);
        Preferences.Flush();
        EngineAnalytics.Enabled = EngineAnalytics.DeviceStatsEnabled = EngineAnalytics.PerformanceReportingEnabled = !isGDPRorCCPAOut();
        Changed?.Invoke();
    }
}
