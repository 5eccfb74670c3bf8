/*
 * Reads an old save and stores each of its texts under the id of today's variable. OnParse walks
 * collections and their variables as parallel lists of keys and values; CarryOver finds the same
 * two names in the table, takes the id there and sets the value in the catalogue. An entry without
 * a match is skipped and does not stop the rest.
 */
using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Carries the values of an old save over into today's variables.</summary>
public static class OldSaveParser
{
    /// <summary>False if the text is no old save; then nothing was carried over.</summary>
    public static bool OnParse(string text, OldSave table)
    {
        OldSave? save;
        try
        {
            save = GeneralJson.Read<OldSave>(text);
        }
        catch (JsonException error)
        {
            Log.Error("The old save cannot be read: " + error.Message);
            return false;
        }
        Log.Info("JSON:" + text);
        Log.Info("Save: " + save);
        // A readable text without a database counts as done: true, with nothing to carry.
        if (save?.DataBase is not { } old) return true;
        foreach (var (collectionName, collection) in old.m_keys.Zip(old.m_values))
        {
            if (collection.Collection is not { } values) continue;
            foreach (var (name, value) in values.m_keys.Zip(values.m_values)) CarryOver(collectionName, name, value.defaultData, table);
        }
        return true;
    }

    private static void CarryOver(string collectionName, string name, string? value, OldSave table)
    {
        var collection = Find(table.DataBase?.m_keys, table.DataBase?.m_values, collectionName)?.Collection;
        var entry = Find(collection?.m_keys, collection?.m_values, name);
        if (entry is null)
        {
            var missing = collection is null ? "Collection" : "Variable";
            Log.Info($"The {missing} \"{collectionName}:{name}\" don't exist in NewCollection File (Or not parse Guid assigned)");
            return;
        }
        // The text goes in as it is, past the type check that SetPersistentVariable makes.
        if (Guid.TryParse(entry.idData, out var id) && SaveManager.ExistPersistentVariable(id))
            SaveManager.SaveScritableFile.SetVariableValue(id, value);
    }

    /// <summary>
    /// Null for a missing list, an unknown key, or a key beyond the values: index 2 with two values
    /// gives null.
    /// </summary>
    private static T? Find<T>(List<string>? keys, List<T>? values, string key) where T : class =>
        keys?.IndexOf(key) is >= 0 and var index && index < values!.Count ? values[index] : null;
}
