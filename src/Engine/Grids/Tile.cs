namespace Encore.Engine;

/// <summary>What can lie on a cell. Tiles are told apart by identity: load the same one, do not make a like one.</summary>
public sealed class Tile(string name, Picture? picture = null)
{
    public string Name { get; } = name;

    /// <summary>Drawn with its pivot on the cell's corner; null for tiles that only mark a cell.</summary>
    public Picture? Picture { get; } = picture;

    public override string ToString() => Name;
}
