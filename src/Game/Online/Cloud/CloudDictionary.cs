using Encore.Engine;

namespace Encore.Game;

/// <summary>A part of the cloud copy.</summary>
public interface IDataCloud
{
    /// <summary>Enters the part in the cloud manager's list, once.</summary>
    void Initialize();

    /// <summary>The name of the part's class, and its JSON.</summary>
    KeyValuePair<string, string> Serialize();

    /// <summary>What the text lacks keeps its value. Throws <see cref="System.Text.Json.JsonException"/>, before anything is changed.</summary>
    void Deserialize(string json);
}

/// <summary>The cloud copy as one text: its parts by name. Back ends store it as it is.</summary>
public sealed class CloudDictionary()
{
    public List<CloudKeyValue?>? keyValueList = [];

    public CloudDictionary(IEnumerable<KeyValuePair<string, string>> parts) : this() =>
        keyValueList = [.. parts.Select(static part => new CloudKeyValue { Key = part.Key, Value = part.Value })];

    /// <summary>Throws <see cref="System.Text.Json.JsonException"/> for a text that is no JSON of this form.</summary>
    public static CloudDictionary FromJson(string? json) => GeneralJson.Read<CloudDictionary>(json?.TrimStart('\uFEFF')) ?? new CloudDictionary();

    public string ToJson() => GeneralJson.Write(this);

    public Dictionary<string, string> ToDictionary()
    {
        var parts = new Dictionary<string, string>();
        foreach (var part in keyValueList ?? [])
            if (part is { Key: { } key, Value: { } value }) parts.TryAdd(key, value);
        return parts;
    }
}

public sealed class CloudKeyValue
{
    public string? Key, Value;
}
