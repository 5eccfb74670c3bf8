namespace Encore.Engine;

/// <summary>
/// A dictionary that saved records and data tables can hold. It keeps the order of its entries. Keys are texts, whole numbers or
/// enumerations; in JSON it is an object with one member per entry.
/// </summary>
public class SerializableDictionary<TKey, TValue> : OrderedDictionary<TKey, TValue> where TKey : notnull;
