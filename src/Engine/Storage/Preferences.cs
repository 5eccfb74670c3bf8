namespace Encore.Engine;

/// <summary>
/// Small values that outlive the run, by key. Reads and writes touch memory only; the store writes itself to disk when it
/// has been idle, at least every 30 s while changes go on, and whenever the program is put aside.
/// </summary>
public static class Preferences
{
    public static bool Has(string key) => throw new NotImplementedException();

    public static string GetText(string key, string fallback = "") => throw new NotImplementedException();

    public static void SetText(string key, string value) => throw new NotImplementedException();

    public static int GetInt(string key, int fallback = 0) => throw new NotImplementedException();

    public static void SetInt(string key, int value) => throw new NotImplementedException();

    public static float GetFloat(string key, float fallback = 0) => throw new NotImplementedException();

    public static void SetFloat(string key, float value) => throw new NotImplementedException();

    public static void Delete(string key) => throw new NotImplementedException();

    public static void DeleteAll() => throw new NotImplementedException();

    /// <summary>Asks for the changes to be on disk soon, without waiting for it.</summary>
    public static void Flush() => throw new NotImplementedException();
}
