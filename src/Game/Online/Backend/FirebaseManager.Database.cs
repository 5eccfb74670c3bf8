/*
 * Copies settings from a record kept under the device's id into the local preferences, hands out
 * the remote configuration's defaults and keeps a short text log. InitializeDatabase registers
 * HandleValueChanged, which takes one group from each record it hears and gives its plain values
 * to Apply. Apply stores those that differ and reports them to analytics.
 */
using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

// What the developers can set for one device from afar, and the remote configuration's defaults.
public partial class FirebaseManager
{
    public const int kMaxLogSize = 16382;

    private const string AppliedGroup = "Firebase";

    public static bool DatabaseInitialized { get; private set; }
    public static bool RemoteConfigInitialized { get; private set; }

    /// <summary>The client's most recent lines.</summary>
    public string logText { get; private set; } = "";

    private static string RecordPath => "Users/" + Device.Id;

    public virtual void InitializeDatabase()
    {
        if (!CloudUtils.IsUserAdult()) return;
        Backend.Database.Listen(RecordPath, HandleValueChanged);
        DatabaseInitialized = true;
    }

    public void HandleValueChanged(ValueChange change)
    {
        if (change.Error is not null) Log.Error(change.Error);
        // The listener stays registered after the check in InitializeDatabase, so the age is asked
        // again for each record.
        if (change.Error is not null || string.IsNullOrWhiteSpace(change.Json) || !CloudUtils.IsUserAdult()) return;
        try
        {
            using var record = JsonDocument.Parse(change.Json);
            // A root or group that is not a JSON object throws InvalidOperationException, which
            // ends in the same warning as broken JSON.
            if (!record.RootElement.TryGetProperty(AppliedGroup, out var group)) return;
            // For {"Firebase":{"a":"x","b":1.50,"c":null}}, a becomes x, b becomes 1.50 exactly as
            // written, and c is left alone.
            foreach (var entry in group.EnumerateObject())
                if (entry.Value.ValueKind is not (JsonValueKind.Object or JsonValueKind.Array or JsonValueKind.Null))
                    Apply(entry.Name, entry.Value.ValueKind == JsonValueKind.String ? entry.Value.GetString()! : entry.Value.GetRawText());
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            Log.Warning("The device's record is skipped: " + error.Message);
        }
    }

    public void InitializeRemoteConfig() => Backend.SetRemoteDefaults(new Dictionary<string, object>
    {
        ["config_test_string"] = "default local string",
        ["config_test_int"] = 1,
        ["config_test_float"] = 1.0,
        ["config_test_bool"] = false,
    }, _ =>
    {
        DebugLog("RemoteConfig configured and ready!");
        RemoteConfigInitialized = true;
    });

    public void DebugLog(string text)
    {
        Log.Info(text);
        // Whole lines go from the front until the rest fits. The text ends in a line break, so
        // each pass finds one; a single line above the limit leaves the log empty.
        logText += text + "\n";
        while (logText.Length > kMaxLogSize) logText = logText[(logText.IndexOf('\n') + 1)..];
    }

    private static void Apply(string key, string value)
    {
        if (SaveManager.KeepsSaveUnder(key) || key is CCPA.AgeKey or CCPA.GDPRKey or CCPA.CCPAKey or ConsentForm.AnswerKey or ConsentForm.PartnersKey)
        {
            Log.Warning($"The device's record may not set \"{key}\".");
            return;
        }
        // The whole record comes again after every change, so values that already stand are
        // neither written nor reported again.
        if (Preferences.GetText(key, " ") == value) return;
        Preferences.SetText(key, value);
        Backend.Analytics.SetUserProperty(key, value);
    }
}
