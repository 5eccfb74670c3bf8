namespace Encore.Engine;

/// <summary>One file of tables: an asset, with those that are defined inside it.</summary>
internal sealed class DataTable(string path, Dictionary<string, DataAsset> assets)
{
    /// <summary>Puts an asset where others find it: the outermost under the file's path, inner ones under their name below it.</summary>
    public void Add(DataAsset asset, string name, FormReader reader)
    {
        if (!assets.ContainsKey(path)) asset.Path = path;
        else if (name.Length > 0) asset.Path = $"{path}/{name}";
        else return;
        if (!assets.TryAdd(asset.Path, asset)) reader.Report($"\"{asset.Path}\" is there twice");
    }
}
