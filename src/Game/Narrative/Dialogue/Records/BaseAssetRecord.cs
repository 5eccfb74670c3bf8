using Encore.Engine;

namespace Encore.Game;

/// <summary>The dialogue templates of one kind by key. Each run fills it anew from the kind's folder.</summary>
public abstract class BaseAssetRecord<T> : DataAsset where T : Component
{
    protected readonly Dictionary<string, Template> assetRegistry = [];

    public virtual bool RecordIsEmpty() => assetRegistry.Count == 0;

    public abstract void Refresh();

    public virtual Template? GetAssetByKey(string key) => assetRegistry.GetValueOrDefault(key);

    public virtual void AddToRecord(string characterName, Template obj) => assetRegistry[characterName] = obj;

    public virtual Template? GetAsset(string key) => assetRegistry.GetValueOrDefault(key);

    /// <summary>Null while the record is empty.</summary>
    public virtual List<string>? GetCharacterNames() => assetRegistry.Count == 0 ? null : [.. assetRegistry.Keys];

    /// <summary>The components on the templates, as they are declared.</summary>
    public virtual List<T> GetAssets() => [.. assetRegistry.Values.Select(static t => t.Get<T>()).OfType<T>()];

    public virtual bool ContainsKey(string key) => assetRegistry.ContainsKey(key);

    public virtual bool Remove(string key) => assetRegistry.Remove(key);

    protected static IEnumerable<Template> TemplatesIn(string folder) => Assets.All<Template>(folder);

    protected void RefreshByName(string folder)
    {
        assetRegistry.Clear();
        foreach (var template in TemplatesIn(folder)) assetRegistry[template.Name] = template;
    }
}
