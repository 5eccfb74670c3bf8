using Encore.Engine;

namespace Encore.Game;

/// <summary>Pictures of requested items.</summary>
public class ItemData : DataAsset
{
    public Item[] items = [];

    public class Item
    {
        public string InventoryVar = "";
        public Picture? sprite;
        public ZiraReduvazo.Type type;
    }
}
