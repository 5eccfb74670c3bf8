using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The developer tools' manager: shows the cheats button, opens the panel, and counts the cheats that this device has redeemed.
/// Every scene has a new one, so what must last is static.
/// </summary>
public partial class CheatsManager : ZevraToolManager
{
    /// <summary>Holds the device's id while it is to show the button.</summary>
    public const string MenuKey = "QA_MENU";
    public const string RecordKey = "CEMS";

    /// <summary>Over popups, notes, reveals and the shade of the lessons.</summary>
    internal const int ButtonOrder = 180;

    /// <summary>How often each cheat was redeemed.</summary>
    private static Dictionary<string, int> cheats = [];

    /// <summary>Where the button goes; without one it goes under the manager.</summary>
    public SceneObject? MenuToShow;

    public delegate void NotifyCheatSystem(string message);

    /// <summary>Reaches the panel's result line.</summary>
    public static event NotifyCheatSystem? OnResultNotifyCheatSystem;

    public static string SnapshotModeCode => ServiceSettings.Current.snapshotModeCode;

    /// <summary>The cheats button, while it is shown.</summary>
    public SceneObject? menu { get; private set; }

    public override void Init()
    {
        if (!BeginInit()) return;
        if (Preferences.Has(MenuKey) && Preferences.GetText(MenuKey) == Engine.Device.Id) ShowButtonInMenu();
        var isReadable = TryReadRecord(out cheats);
        if (cheats.ContainsKey(SnapshotModeCode)) OpenSnapshots();
        else if (isReadable) DeleteSnapshots();
        if (App.IsDeveloperRun) _ = DeveloperStart.Instance;
    }

    /// <summary>Shows or hides the button, now and in every later scene and run.</summary>
    public static void KeepButton(bool shown)
    {
        if (shown)
        {
            Preferences.SetText(MenuKey, Engine.Device.Id);
            Zevra.CheatsManager?.ShowButtonInMenu();
        }
        else
        {
            Preferences.Delete(MenuKey);
            Zevra.CheatsManager?.HideButtonMenu();
        }
    }

    public void ShowButtonInMenu()
    {
        if (menu.IsAlive()) return;
        menu = CheatsScreen.DeclareButton(OpenCheatsMenu);
        (MenuToShow ?? Object).Children.Add(menu);
    }

    public void HideButtonMenu()
    {
        menu?.Remove();
        menu = null;
    }

    public void OpenCheatsMenu()
    {
        if (Zevra.PopUp is { Top: not CheatsPopup } popups) popups.PushPopup<CheatsPopup>(CheatsPopup.PopupName);
    }

    public void AddCheatUses(string name)
    {
        CountUse(name);
        if (cheats.ContainsKey(SnapshotModeCode)) OpenSnapshots();
    }

    public static int GetCheatUses(string name) => cheats.GetValueOrDefault(name);

    /// <summary>Whether this is a developer's device: enrolled, and with snapshots on. Hands out a copy of the record.</summary>
    public static bool CheckSubscribeMe(out Dictionary<string, int> cheats)
    {
        TryReadRecord(out cheats);
        return cheats.ContainsKey(SnapshotModeCode) && IsEnrolled;
    }

    /// <summary>Reads one row of values with commas between; answers them trimmed, and joined again without blanks.</summary>
    public static List<string>? CleanParameters(string? parameter, out string cleanParameter)
    {
        var fields = CsvReader.Parse(parameter ?? "").FirstOrDefault()?.ConvertAll(static field => field.Trim());
        cleanParameter = string.Join(',', fields ?? []);
        return fields;
    }

    public static void TriggerResultNotification(string message) => OnResultNotifyCheatSystem?.Invoke(message);

    private static void CountUse(string name)
    {
        // A damaged record is about to be replaced; without the code in the new one, the next start would delete the snapshots.
        if (!TryReadRecord(out cheats) && Storage.User.Exists(SnapshotFiles.Database)) cheats[SnapshotModeCode] = 1;
        cheats[name] = GetCheatUses(name) + 1;
        Preferences.SetText(RecordKey, GeneralJson.Write(cheats));
    }

    private static bool TryReadRecord(out Dictionary<string, int> record)
    {
        record = [];
        if (!Preferences.Has(RecordKey)) return true;
        try
        {
            if (GeneralJson.Read<Dictionary<string, int>>(Preferences.GetText(RecordKey)) is not { } read) return false;
            record = read;
            return true;
        }
        catch (JsonException error)
        {
            Log.Warning("The record of redeemed cheats cannot be read: " + error.Message);
            return false;
        }
    }
}
