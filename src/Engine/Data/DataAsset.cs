namespace Encore.Engine;

/// <summary>
/// A piece of content that is written in a table under "assets/data" and shared by all who use it. Kinds are plain classes with
/// fields; a field may refer to another asset by its path.
/// </summary>
public abstract class DataAsset
{
    /// <summary>Finds the asset again, such as "Inventory/InventoryDatabase"; "" for one made in code.</summary>
    public string Path { get; internal set; } = "";

    public string Name => Path[(Path.LastIndexOf('/') + 1)..];

    public override string ToString() => $"{GetType().Name} \"{Path}\"";
}
