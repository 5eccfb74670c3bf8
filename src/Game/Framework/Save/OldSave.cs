namespace Encore.Game;

/// <summary>The shape of saves from before variables had ids, and of the table that maps them to today's variables.</summary>
public sealed class OldSave
{
    public Database? DataBase { get; set; }

    public sealed class Database
    {
        /// <summary>Collection names, parallel to <see cref="m_values"/>.</summary>
        public List<string> m_keys { get; set; } = [];
        public List<MValue> m_values { get; set; } = [];
    }

    public sealed class MValue
    {
        public Collection? Collection { get; set; }
    }

    public sealed class Collection
    {
        /// <summary>Variable names, parallel to <see cref="m_values"/>.</summary>
        public List<string> m_keys { get; set; } = [];
        public List<MValue2> m_values { get; set; } = [];
    }

    public sealed class MValue2
    {
        public int Type { get; set; }

        /// <summary>In a save: the stored value. In the table: its default.</summary>
        public string? defaultData { get; set; }

        /// <summary>In the table: the id of today's variable.</summary>
        public string? idData { get; set; }
    }
}
