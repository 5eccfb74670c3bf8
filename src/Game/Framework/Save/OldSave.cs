using System.Text.Json.Serialization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The shape of saves from before variables had ids, and of the table that maps them to today's variables.</summary>
public sealed class OldSave : DataAsset
{
    public const string TablePath = "SaveManager/Collections";

    [JsonInclude] public Database? DataBase;

    /// <summary>The table: each old name leads to the variable that bears it today.</summary>
    internal static OldSave MakeTable()
    {
        var table = new Database();
        foreach (var variables in SaveManager.SaveScritableFile.Variables.GroupBy(static variable => variable.nameCollection))
        {
            table.m_keys.Add(variables.Key);
            table.m_values.Add(new MValue
            {
                Collection = new Collection
                {
                    m_keys = [.. variables.Select(static variable => variable.nameVariable)],
                    m_values = [.. variables.Select(static variable => new MValue2 { defaultData = variable.defaultValue, idData = variable.idVariable })],
                },
            });
        }
        return new OldSave { DataBase = table };
    }

    public sealed class Database
    {
        /// <summary>Collection names, parallel to <see cref="m_values"/>.</summary>
        [JsonInclude] public List<string> m_keys = [];
        [JsonInclude] public List<MValue> m_values = [];
    }

    public sealed class MValue
    {
        [JsonInclude] public Collection? Collection;
    }

    public sealed class Collection
    {
        /// <summary>Variable names, parallel to <see cref="m_values"/>.</summary>
        [JsonInclude] public List<string> m_keys = [];
        [JsonInclude] public List<MValue2> m_values = [];
    }

    public sealed class MValue2
    {
        [JsonInclude] public int Type;

        /// <summary>In a save: the stored value. In the table: its default.</summary>
        [JsonInclude] public string? defaultData;

        /// <summary>In the table: the id of today's variable.</summary>
        [JsonInclude] public string? idData;
    }
}
