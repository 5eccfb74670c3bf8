using System.Globalization;
using System.Text.Json;
using static Encore.Game.PersistentTypeData;

namespace Encore.Game;

/// <summary>What has been changed in the variable editor and is not in the save yet. It lasts for the run.</summary>
public static class PendingEdits
{
    private static readonly List<Guid> variablesToSaveID = [];
    private static readonly List<string> variablesToSaveValue = [];

    public static event Action? CountChanged;

    /// <summary>The pending variables of a collection, or all, in the order of their first edit.</summary>
    public static List<VariableBase> In(Collection? collection) =>
        [.. variablesToSaveID.Where(id => collection?.ContainVariable(id) != false).Select(SaveManager.SaveScritableFile.GetVariable).OfType<VariableBase>()];

    public static string? ValueOf(Guid id) => variablesToSaveID.IndexOf(id) is >= 0 and var index ? variablesToSaveValue[index] : null;

    public static void Stage(Guid id, string text)
    {
        if (variablesToSaveID.IndexOf(id) is >= 0 and var index)
        {
            variablesToSaveValue[index] = text;
            return;
        }
        variablesToSaveID.Add(id);
        variablesToSaveValue.Add(text);
        CountChanged?.Invoke();
    }

    public static void Drop(Guid id)
    {
        var index = variablesToSaveID.IndexOf(id);
        if (index < 0) return;
        variablesToSaveID.RemoveAt(index);
        variablesToSaveValue.RemoveAt(index);
        CountChanged?.Invoke();
    }

    /// <summary>Writes a variable's edit into the save. A text that is not of its type stays pending.</summary>
    public static bool TrySave(VariableBase variable)
    {
        if (ValueOf(variable.IdVariable) is not { } text || !IsOfType(text, variable)) return false;
        SaveManager.SaveScritableFile.SetVariableValue(variable.IdVariable, text);
        Drop(variable.IdVariable);
        return true;
    }

    // Stricter than the save's own reading, which cuts a number down to what fits.
    private static bool IsOfType(string text, VariableBase variable) => variable.IdType switch
    {
        TypeData.Int => Numbers.TryWhole(text, out _),
        TypeData.Float => float.TryParse(text, NumberStyles.Float, SaveCulture.Instance, out var number) && float.IsFinite(number),
        TypeData.Double => double.TryParse(text, NumberStyles.Float, SaveCulture.Instance, out var number) && double.IsFinite(number),
        TypeData.Null => text.Length == 0 || IsJson(text),
        _ => ValueText.TryRead(text, variable.DataType ?? typeof(string), out _),
    };

    private static bool IsJson(string text)
    {
        try
        {
            JsonDocument.Parse(text).Dispose();
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
