using Encore.Engine;

namespace Encore.Game;

/// <summary>The privacy gate: asked before anything is sent to anyone.</summary>
public static class CCPA
{
    public const string AgeKey = "PlayerAge";
    public const string OptOutKey = "CCPA_OptOut";
    public const string SaleOptOutKey = "CCPA_SaleOptOut";

    /// <summary>Younger than 16, or opted out.</summary>
    public static bool isMinor =>
        Preferences.GetInt(AgeKey, 99) < 16 || AdvancedPreferences.GetBool(OptOutKey) || AdvancedPreferences.GetBool(SaleOptOutKey);
}
