using Encore.Engine;

namespace Encore.Game;

/// <summary>A table of balance values, one row for each key. Readers ask only for keys that exist.</summary>
public abstract class KeyedTable<TKey, TRow> : DataAsset where TKey : notnull
{
    [Serialized] private ZevraSerializableDictionary<TKey, TRow> data = [];

    public ZevraSerializableDictionary<TKey, TRow> Data => data;

    public TRow this[TKey key] => data[key];

    public static implicit operator ZevraSerializableDictionary<TKey, TRow>(KeyedTable<TKey, TRow> table) => table.data;
}

/// <summary>A table of balance values whose rows are counted from 0.</summary>
public abstract class ArrayTable<TRow> : DataAsset
{
    [Serialized] private TRow[] data = [];

    public TRow[] Data => data;

    public TRow this[int index] => data[index];

    public static implicit operator TRow[](ArrayTable<TRow> table) => table.data;
}
