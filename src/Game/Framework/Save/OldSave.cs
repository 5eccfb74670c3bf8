using System.Text.Json.Serialization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The shape of saves from before variables had ids, and of the table that maps them to today's variables.</summary>
public sealed class OldSave : DataAsset
{
    [JsonInclude] public Database? DataBase;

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
