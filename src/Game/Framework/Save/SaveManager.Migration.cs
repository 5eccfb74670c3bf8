using Encore.Engine;

namespace Encore.Game;

// Saves of the first version lay under another key and knew variables by name only.
public static partial class SaveManager
{
    private const string OldKey = "Collection";
    private const string OldBackupKey = "OldCollection";

    public static string OldSavePlayerPref
    {
        get => Preferences.GetText(OldKey);
        set => Preferences.SetText(OldKey, value);
    }

    public static string OldSaveBackup
    {
        get => Preferences.GetText(OldBackupKey);
        set => Preferences.SetText(OldBackupKey, value);
    }

    public static bool CheckCollection() => Preferences.Has(OldKey);

    /// <summary>Carries an old save over, if there is one, and keeps its text aside.</summary>
    public static void OldSave()
    {
        if (!CheckCollection()) return;
        Log.Info("Exist");
        var table = Assets.Find<OldSave>(Game.OldSave.TablePath);
        Log.Info("Scriptble: " + table);
        if (table is null || !OldSaveParser.OnParse(OldSavePlayerPref, table)) return;
        // The carried values are written before their source goes, or a crash in between would lose them.
        Serialize();
        Log.Info("Reading");
        OldSaveBackup = OldSavePlayerPref;
        Log.Info("Set : " + OldSaveBackup);
        Preferences.Delete(OldKey);
        Log.Info("Delete");
        Preferences.Flush();
    }

    /// <summary>Puts the old save back, so that the next start carries it over again.</summary>
    public static void RestoreOldSave()
    {
        if (!Preferences.Has(OldBackupKey)) return;
        OldSavePlayerPref = OldSaveBackup;
        Preferences.Delete(OldBackupKey);
        Preferences.Flush();
    }
}
