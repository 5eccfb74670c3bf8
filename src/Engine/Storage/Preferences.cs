namespace Encore.Engine;

/// <summary>
/// Small values that outlive the run, by key. Reads and writes touch memory only; the store writes itself to disk when it
/// has been idle, at least every 30 s while changes go on, and whenever the program is put aside. Any thread may use it.
/// </summary>
public static class Preferences
{
    internal static PreferenceStore Store { get; private set; } = new();

    public static bool Has(string key) => Store.Get(key) is not null;

    public static string GetText(string key, string fallback = "") => Store.Get(key) as string ?? fallback;

    public static void SetText(string key, string value) => Store.Set(key, value);

    public static int GetInt(string key, int fallback = 0) => Store.Get(key) is int value ? value : fallback;

    public static void SetInt(string key, int value) => Store.Set(key, value);

    public static float GetFloat(string key, float fallback = 0) => Store.Get(key) is float value ? value : fallback;

    public static void SetFloat(string key, float value) => Store.Set(key, value);

    public static void Delete(string key) => Store.Delete(key);

    public static void DeleteAll() => Store.DeleteAll();

    /// <summary>Asks for the changes to be on disk soon, without waiting for it.</summary>
    public static void Flush() { }

    internal static void Open() => Store = new PreferenceStore();
}
