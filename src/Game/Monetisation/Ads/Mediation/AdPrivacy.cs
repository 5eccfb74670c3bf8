using Encore.Engine;

namespace Encore.Game;

/// <summary>What the mediation service and its networks must know about the player before the first advertisement.</summary>
internal static class AdPrivacy
{
    private const string OwnProviderNumber = "2878";

    /// <summary>The flags in the order in which they are sent; null is not sent.</summary>
    private static readonly (string Key, string Child, string? Adult)[] Flags =
    [
        ("do_not_sell", "true", "false"),
        ("AdColony_COPPA", "true", "false"),
        ("AdColony_APP_Child_Directed", "true", "false"),
        ("AdMob_TFCD", "true", "false"),
        ("AdMob_TFUA", "true", "false"),
        ("Google_Family_Self_Certified_SDKS", "true", null),
        ("AppLovin_AgeRestrictedUser", "true", "false"),
        ("Chartboost_Coppa", "true", "false"),
        ("DT_IsChild", "true", "false"),
        ("Meta_Mixed_Audience", "true", "false"),
        ("Mintegral_COPPA", "true", "false"),
        ("Pangle_COPPA", "1", "0"),
        ("tapjoy_coppa", "true", "false"),
        ("Tapjoy_optOutAdvertisingID", "true", "false"),
        ("House_COPPA", "true", "false"),
        ("Vungle_coppa", "true", "false"),
    ];

    public static void Tell(IAdMediation service, bool isMinor)
    {
        if (isMinor)
        {
            service.SetMetadata("HyprMX_ageRestricted", "true");
            service.SetMetadata("is_deviceid_optout", "true");
        }
        service.SetMetadata("is_child_directed", isMinor ? "true" : "false");
        if ((isMinor ? false : AdultConsent()) is { } consent) service.SetConsent(consent);
        foreach (var (key, child, adult) in Flags)
            if ((isMinor ? child : adult) is { } value) service.SetMetadata(key, value);
    }

    /// <summary>The form leaves a version, "~", and the allowed providers with dots between. Null for a version that we cannot read.</summary>
    private static bool? AdultConsent() => Preferences.GetText(ConsentForm.PartnersKey).Split('~') switch
    {
        { Length: < 2 } => ConsentForm.Status != ConsentStatus.Obtained,
        ["1" or "2", var providers, ..] => providers.Split('.').Contains(OwnProviderNumber),
        _ => null,
    };
}
