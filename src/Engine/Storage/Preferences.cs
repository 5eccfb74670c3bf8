namespace Encore.Engine;

/// <summary>
/// Small values that outlive the run, by key. Reads and writes touch memory only; the store writes itself to disk when it
/// has been idle, at least every 30 s while changes go on, and whenever the program is put aside. Any thread may use it.
/// </summary>
public static class Preferences
{
    internal static PreferenceStore Store { get; private set; } = new();

    /// <summary>Tells the player about trouble with the save, by default in a message of the system's own.</summary>
    public static Action<SaveNotice> Tell { get; set; } = ShowMessage;

    /// <summary>No change waits for the disk. After <see cref="Save"/> it tells whether that went well.</summary>
    public static bool IsWritten => Store.IsWritten;

    public static bool Has(string key) => Store.Get(key) is not null;

    public static string GetText(string key, string fallback = "") => Store.Get(key) as string ?? fallback;

    public static void SetText(string key, string? value) => Store.Set(key, value ?? "");

    public static int GetInt(string key, int fallback = 0) => Store.Get(key) is int value ? value : fallback;

    public static void SetInt(string key, int value) => Store.Set(key, value);

    public static float GetFloat(string key, float fallback = 0) => Store.Get(key) is float value ? value : fallback;

    public static void SetFloat(string key, float value) => Store.Set(key, value);

    public static void Delete(string key) => Store.Delete(key);

    public static void DeleteAll() => Store.DeleteAll();

    /// <summary>Names who sets the values that the game still holds elsewhere, before anything is written: what belongs together reaches the disk together.</summary>
    public static void GatherWith(Action gather) => Store.Gather = gather;

    /// <summary>Asks for the changes to be on disk soon, without waiting for it.</summary>
    public static void Flush() => Store.Flush();

    /// <summary>Begins a run with what a store holds. The one before is given free without being written, as if its program had crashed.</summary>
    internal static void Open(PreferenceStore store)
    {
        Store.Dispose();
        Store = store;
        Tell = ShowMessage;
    }

    internal static void Tick(float seconds)
    {
        Store.Tick(seconds);
        PassOnNotices();
    }

    /// <summary>Writes what has changed before the program goes on, or ends.</summary>
    public static void Save()
    {
        Store.Save();
        PassOnNotices();
    }

    private static void PassOnNotices()
    {
        while (Store.TryTakeNotice(out var notice)) Tell(notice);
    }

    private static void ShowMessage(SaveNotice notice) => Device.Platform.ShowMessage("Save", notice.Text);
}
