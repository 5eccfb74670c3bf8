using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The text that holds the whole save: a compact JSON array with one object for each value.</summary>
internal static class SaveText
{
    public static string Write(IEnumerable<UserVariableBase> values) => GeneralJson.Write(values);

    /// <summary>An empty text and the JSON null are a save without values; false means that the text is damaged.</summary>
    public static bool TryRead(string text, [NotNullWhen(true)] out List<UserVariableBase>? values)
    {
        values = null;
        try
        {
            values = GeneralJson.Read<List<UserVariableBase>>(text) ?? [];
            values.RemoveAll(static v => v is null);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
