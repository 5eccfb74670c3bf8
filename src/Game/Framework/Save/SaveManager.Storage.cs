using Encore.Engine;

namespace Encore.Game;

// How the save gets to the preference store and back.
public static partial class SaveManager
{
    private const string Key = "CollectionN";

    /// <summary>Keeps a save text that could not be read, so that it can still be mended.</summary>
    private const string DamagedKey = "DamagedCollectionN";

    /// <summary>Whether a key of the preferences holds the save, in any of its forms.</summary>
    public static bool KeepsSaveUnder(string key) => key is Key or DamagedKey or OldKey or OldBackupKey;

    public static bool CollectionPlayerPrefExist => Preferences.Has(Key);

    public static string CollectionPlayerPref
    {
        get => Preferences.GetText(Key);
        set => Preferences.SetText(Key, value);
    }

    public static void Deserialize()
    {
        ClockWatch.Forget();
        var file = SaveScritableFile;
        if (!CollectionPlayerPrefExist)
        {
            file.ReplaceValues([]);
            Serialize();
        }
        else if (SaveText.TryRead(CollectionPlayerPref, out var values)) file.ReplaceValues(values ?? []);
        else
        {
            Log.Error("The save text is damaged; it is kept aside and the game starts afresh.");
            Preferences.SetText(DamagedKey, CollectionPlayerPref);
            file.ReplaceValues([]);
            SaveMessages.Tell("Save_PutAside");
        }
        OldSave();
        OnDeserializeSave?.Invoke();
    }

    /// <summary>Writes all values now.</summary>
    public static void Serialize()
    {
        ClockWatch.Keep();
        OnSerializeSave?.Invoke();
        SaveScritableFile.StopSaveTimer();
        CollectionPlayerPref = SaveText.Write(SaveScritableFile.UserValuesCollection);
    }

    /// <summary>The save as last written; call <see cref="Serialize"/> first to have the latest changes in it.</summary>
    public static string MakeBackup() => CollectionPlayerPref;

    /// <summary>Whether a text is a save: readable, and with at least one value of a variable.</summary>
    public static bool IsBackup(string text) =>
        SaveText.TryRead(text, out var values) && values?.Exists(static entry => Guid.TryParse(entry.IdVariable, out _) && entry.value is not null) == true;

    /// <summary>Replaces the save, under whoever uses it: <see cref="SaveReplacement"/> is the safe road. What is no save changes nothing.</summary>
    public static bool RestoreBackup(string text)
    {
        if (!IsBackup(text))
        {
            Log.Error("Refused to restore a damaged or empty save.");
            return false;
        }
        Log.Info("Restore");
        // What has changed since the last write belongs to the save that goes.
        SaveScritableFile.StopSaveTimer();
        CollectionPlayerPref = text;
        Preferences.Flush();
        Deserialize();
        OnSaveRestoreBackUp?.Invoke();
        return true;
    }
}
