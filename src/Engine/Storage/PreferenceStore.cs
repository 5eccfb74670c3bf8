namespace Encore.Engine;

internal sealed class PreferenceStore
{
    private readonly Lock gate = new();
    private readonly Dictionary<string, object> values = [];

    public object? Get(string key)
    {
        lock (gate) return values.GetValueOrDefault(key);
    }

    public void Set<T>(string key, T value) where T : notnull
    {
        lock (gate)
        {
            if (values.TryGetValue(key, out var old) && old is T same && EqualityComparer<T>.Default.Equals(same, value)) return;
            values[key] = value;
        }
    }

    public void Delete(string key)
    {
        lock (gate) values.Remove(key);
    }

    public void DeleteAll()
    {
        lock (gate) values.Clear();
    }
}
