namespace Encore.Game;

/// <summary>Where an asset lies: folder and name, and the file that holds it.</summary>
public readonly record struct ResourcesAssetPath(string FolderPathInResources, string AssetName, string Extension)
{
    private const string Root = "Assets/Resources/";

    public string FolderFullPath => Root + FolderPathInResources;

    /// <summary>The path by which the asset is loaded.</summary>
    public string AssetPathInResources => FolderPathInResources + "/" + AssetName;

    public string AssetFullPath => FolderFullPath + "/" + AssetName + Extension;
}
