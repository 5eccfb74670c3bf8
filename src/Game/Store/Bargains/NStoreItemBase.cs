namespace Encore.Game;

/// <summary>What is kept of a place on a restocking shelf. Its fields are the record, in this order.</summary>
public sealed class NStoreItemSerializable
{
    /// <summary>The product's number in the catalogue.</summary>
    public int itemId;

    /// <summary>It was bought.</summary>
    public bool tierUnlocked;

    /// <summary>The place.</summary>
    public int prefId;
}

/// <summary>Something that lies on a restocking shelf.</summary>
public class NStoreItemBase(NStoreObject store, InventoryItemData? inventoryItem, GenericObject item, int index)
{
    public NStoreItemBase(NStoreObject store, ProductObject product) : this(store, product.GetInventoryItem(), product, product.index)
    {
    }

    public GenericObject Item => item;
    public InventoryItemData? InventoryItem => inventoryItem;

    /// <summary>Its number in the catalogue.</summary>
    public int Index => index;
    public NStoreItemSerializable? SerializedData { get; private set; }
    public bool IsSold => SerializedData is { tierUnlocked: true };

    /// <summary>What the store would charge now, in each currency and in the main one.</summary>
    public double[] Costs => store.GetPrice(item, NTimeManager.CurrentTime);
    public double Cost => Costs[0];

    public virtual void SetSerializableData(NStoreItemSerializable record) => SerializedData = record;

    /// <summary>Pays and hands over, or does neither.</summary>
    public virtual bool OnBuy(NStoreControllerBase screen, int quantity) => !IsSold && screen.store.TryBuy(item, quantity);

    /// <summary>Takes one back and pays for it, if the player has one.</summary>
    public virtual bool OnSell() => item is ProductObject product && product.SellItem(1);
}
