/*
 * Keeps values of mixed types in one static dictionary, shared by name and apart from the save
 * catalogue.
 */
namespace Encore.Game;

// Values by name that live for the run only.
public static partial class SaveManager
{
    private static readonly Dictionary<string, object?> GlobalVars = [];

    public static void SetGlobalVar<T>(string name, T value) => GlobalVars[name] = value;

    /// <summary>
    /// Nothing is converted: an int 5 read as float gives the default, as does a stored null,
    /// though ExistVar is true for both.
    /// </summary>
    public static T? GetGlobalVar<T>(string name, T? defaultValue = default) =>
        GlobalVars.TryGetValue(name, out var value) && value is T typed ? typed : defaultValue;

    public static string? GetStringGlobalVar(string name) =>
        GlobalVars.TryGetValue(name, out var value) ? Convert.ToString(value, SaveCulture.Instance) : null;

    public static Type? GetGlobalType(string name) => GlobalVars.GetValueOrDefault(name)?.GetType();

    public static bool ExistVar(string name) => GlobalVars.ContainsKey(name);
}
