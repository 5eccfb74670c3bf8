namespace Encore.Game;

/// <summary>Food for idols.</summary>
public class ConsumableInventoryData : InventoryItemData
{
    /// <summary>Key of its name in the texts.</summary>
    public string name = "";
    public string tag = "";

    public new string Name => name;
    public string Tag => tag;

    public void SetTag(string newTag) => tag = newTag;
}

/// <summary>A piece for the rooms.</summary>
public class DecorationInventoryData : InventoryItemData
{
    public string name = "";

    public new string Name => name;
}

/// <summary>Clothes.</summary>
public class DressingInventoryData : InventoryItemData
{
    public string name = "";

    public new string Name => name;
}
