using Encore.Engine;

namespace Encore.Game.TestScenes;

// The smallest record, inventory, item and component: what a game of its own would start from.

public sealed class MyClass
{
    public int i;
    public string str = "";
}

public class CustomInventoryDataExample : InventoryData
{
    [Serialized] private bool hasIsNewProperty = false;

    public bool HasIsNewProperty => hasIsNewProperty;

    /// <summary>The place to look after saved values that the inventory adds; this one adds none.</summary>
    public virtual void CheckIsNewSaveManagerVariables()
    {
    }
}

public class ExampleInventoryItemData : InventoryItemData;

public sealed class CheatResponse : Component;
