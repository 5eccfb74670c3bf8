/*
 * Turns the game's events into Firebase calls, and counts sessions and ad impressions among the
 * preferences. SendEvent and SetUserProperty first ask IsEnabled. Events of both kinds, free and
 * predefined, end in Forward, which the service settings can switch off. SessionStart publishes
 * the counters as user properties, among them the one that TrackAdImpressionEvent raises.
 */
using System.Globalization;
using Encore.Engine;
using Parameter = System.Collections.Generic.KeyValuePair<string, object>;

namespace Encore.Game;

public enum AnalyticProviders { Engine = 0, Firebase = 1, IronSource = 2 }

/// <summary>Hands events and facts about the player to the online backend, behind the privacy gate.</summary>
public static class QXAnalyticsAdapter
{
    /// <summary>
    /// Part of the stored keys: with another prefix, the counts and the install stamp of existing
    /// players would start over.
    /// </summary>
    private const string Prefix = "Analytics.User.";
    private const string Sessions = Prefix + "Total_Sessions", Installed = Prefix + "Install_TimeStamp", AdsWatched = Prefix + "Total_Ads_Watched";
    private const int SecondsPerDay = 86400;

    /// <summary>Off: logs and counters go on, but nothing is handed over.</summary>
    private static bool usesFirebaseAnalytics => ServiceSettings.Current.usesFirebaseAnalytics;

    public static bool IsEnabled() => !CCPA.isMinor();

    /// <summary>
    /// 39 characters pass, 40 do not.
    /// </summary>
    public static bool IsEventNameValid(string eventName) => eventName.Length < 40;

    public static void SendEvent(string eventName) => SendEvent(eventName, []);

    public static void SendEvent(string eventName, Dictionary<string, object> data)
    {
        if (IsEnabled()) SendEventTo(eventName, data, AnalyticProviders.Firebase);
    }

    /// <summary>
    /// Sends the name without parameters. An unknown provider throws, but only after those before
    /// it in the list have been served.
    /// </summary>
    public static void SendEventTo(string eventName, params ReadOnlySpan<AnalyticProviders> providers)
    {
        foreach (var provider in providers)
        {
            switch (provider)
            {
                case AnalyticProviders.Firebase: Forward(eventName, []); break;
                case AnalyticProviders.Engine: Log.Warning("The engine's analytics is not supported"); break;
                case AnalyticProviders.IronSource: Log.Warning("IronSource Analytics is not supported at the moment"); break;
                default: throw new ArgumentOutOfRangeException(nameof(providers));
            }
        }
    }

    /// <summary>Every value travels as its text.</summary>
    public static void SendEventTo(string eventName, Dictionary<string, object> data, params ReadOnlySpan<AnalyticProviders> providers)
    {
        foreach (var provider in providers)
        {
            // Other providers are passed over without a log line, unlike in the overload without
            // data.
            if (provider != AnalyticProviders.Firebase) continue;
            // Entries with an empty key are dropped, and a null value becomes "". The invariant
            // culture keeps 1.5 as "1.5" on a device that writes decimals with a comma.
            Forward(eventName, [.. from entry in data
                                   where entry.Key.Length > 0
                                   select new Parameter(entry.Key, Convert.ToString(entry.Value, CultureInfo.InvariantCulture) ?? "")]);
        }
    }

    public static void SetUserProperty(string property, string value)
    {
        if (!IsEnabled()) return;
        Log.Info($"Analytics. SetUserProperty: '{property}', value: {value}");
        if (usesFirebaseAnalytics) FirebaseManager.SetUserProperty(property, value);
    }

    public static void TrackAdImpressionEvent(string adSource, string placementName, string adFormat, double revenue, string adName)
    {
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"Analytics. Ad impression: {adSource}, {placementName}, {adFormat}, {revenue}, {adName}"));
        // Counted before the event is forwarded, and whether or not Firebase is in use. The new
        // total reaches the user properties at the next SessionStart.
        Preferences.SetInt(AdsWatched, Preferences.GetInt(AdsWatched) + 1);
        // Revenue travels as a number here, not as text.
        Forward("ad_impression",
        [
            new("ad_platform", "IronSource"), new("ad_source", adSource), new("placement_name", placementName), new("ad_format", adFormat),
            new("currency", "USD"), new("value", revenue), new("ad_name", adName),
        ]);
    }

    public static void TrackCurrencyEarnedEvent(string currencyName, int amount, string source) => TrackCurrency("earn_virtual_currency", currencyName, amount, source);

    public static void TrackCurrencySpentEvent(string currencyName, int amount, string sink) => TrackCurrency("spend_virtual_currency", currencyName, amount, sink);

    /// <summary>
    /// Each call counts as one more session, so it belongs once in a run.
    /// </summary>
    public static void SessionStart(Dictionary<string, string>? gameSpecificUserProperties = null)
    {
        var sessions = Preferences.GetInt(Sessions) + 1;
        Preferences.SetInt(Sessions, sessions);
        // Only the first session finds no text and writes the stamp; later ones keep it, and so
        // the install date holds.
        if (Preferences.GetText(Installed).Length == 0) UnixStamp.Write(Installed);
        // A stamp that is unreadable or in the future counts as age 0, which reports today as the
        // install date.
        var age = UnixStamp.AgeOf(Installed) ?? 0;

        SetUserProperty("user_total_sessions", Numbers.Plain(sessions));
        // Only full days count: an age of 200000 seconds gives 200000 / 86400 = 2.
        SetUserProperty("user_install_days", Numbers.Plain((int)(age / SecondsPerDay)));
        // Now minus the age leads back to the stamp, so this is the UTC day of the install.
        SetUserProperty("user_install_date", Device.UtcNow.AddSeconds(-age).ToString("yyyyMMdd", CultureInfo.InvariantCulture));
        SetUserProperty("user_total_ads_watched", Numbers.Plain(Preferences.GetInt(AdsWatched)));
        SetUserProperty("user_total_purchases", Numbers.Plain(Preferences.GetInt(Prefix + "Total_Purchases")));
        // The spend is stored as text, unlike the counters, and reads "0" until something has been
        // written.
        SetUserProperty("user_total_spend", Preferences.GetText(Prefix + "Total_Spend", "0"));
        // Sent last, so a game's value follows the standard one if both use the same name. Null
        // adds nothing.
        foreach (var (property, value) in gameSpecificUserProperties ?? []) SetUserProperty(property, value);
    }

    /// <summary>
    /// The item is the source of what was earned, or the sink of what was spent.
    /// </summary>
    private static void TrackCurrency(string eventName, string currencyName, int amount, string item) =>
        Forward(eventName, [new("virtual_currency_name", currencyName), new("value", amount), new("item_name", item)]);

    private static void Forward(string eventName, List<Parameter> parameters)
    {
        if (usesFirebaseAnalytics) FirebaseManager.SendEvents(eventName, parameters);
    }
}
