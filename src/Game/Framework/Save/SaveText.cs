using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The text that holds the whole save: a compact JSON array with one object for each value.</summary>
internal static class SaveText
{
    public static string Write(IEnumerable<UserVariableBase> values) => GeneralJson.Write(values);

    /// <summary>False means that the text is damaged; an empty one and the JSON null give null, for no save at all.</summary>
    public static bool TryRead(string text, out List<UserVariableBase>? values)
    {
        values = null;
        try
        {
            values = GeneralJson.Read<List<UserVariableBase>>(text);
            values?.RemoveAll(static v => v is null);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
