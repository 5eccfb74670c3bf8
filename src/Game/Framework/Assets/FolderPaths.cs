using System.Globalization;

namespace Encore.Game;

public readonly record struct ResourcesFolderPath(string PathInResources)
{
    /// <summary>The path without its last name.</summary>
    public string FolderName => PathInResources[..Math.Max(0, PathInResources.LastIndexOf('/'))];

    public string FullPath => "Assets/Resources/" + PathInResources;
}

public readonly record struct AddressablesFolderPath(string PathInResources)
{
    public string FolderName => new ResourcesFolderPath(PathInResources).FolderName;

    public string FullPath => "Assets/Resources_moved/" + PathInResources;
}

/// <summary>A folder's path with gaps, such as "Sets/Set ({0})".</summary>
public readonly record struct ResourcesFolderPathFormat(string Format)
{
    public ResourcesFolderPath With(params string[] arguments) => new(string.Format(CultureInfo.InvariantCulture, Format, arguments));
}

public readonly record struct AddressablesFolderPathFormat(string Format)
{
    public AddressablesFolderPath With(params string[] arguments) => new(string.Format(CultureInfo.InvariantCulture, Format, arguments));
}
