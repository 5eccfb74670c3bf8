using Encore.Engine;

namespace Encore.Game;

/// <summary>The rows of a balance table by their keys.</summary>
public class ZevraSerializableDictionary<TKey, TValue> : SerializableDictionary<TKey, TValue> where TKey : notnull;
