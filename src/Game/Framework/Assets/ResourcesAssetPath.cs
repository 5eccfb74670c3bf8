namespace Encore.Game;

/// <summary>Where an asset lies: folder and name, and the file that holds it.</summary>
public readonly record struct ResourcesAssetPath(string FolderPathInResources, string AssetName, string Extension)
{
    public string FolderFullPath => new ResourcesFolderPath(FolderPathInResources).FullPath;

    /// <summary>The path by which the asset is loaded.</summary>
    public string AssetPathInResources => FolderPathInResources + "/" + AssetName;

    public string AssetFullPath => FolderFullPath + "/" + AssetName + Extension;

    /// <summary>What the log says when the asset cannot be loaded.</summary>
    public string Missing => $"{AssetName} doesn't exist in {AssetFullPath}";
}

/// <summary>As <see cref="ResourcesAssetPath"/>, for an asset that is loaded by its key.</summary>
public readonly record struct AddressablesAssetPath(string FolderPathInResources, string AssetName, string Extension)
{
    public string FolderFullPath => new AddressablesFolderPath(FolderPathInResources).FullPath;

    public string AssetPathInResources => FolderPathInResources + "/" + AssetName;

    public string AssetFullPath => FolderFullPath + "/" + AssetName + Extension;
}
