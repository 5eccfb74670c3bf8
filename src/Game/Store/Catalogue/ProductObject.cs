namespace Encore.Game;

/// <summary>The sale of one item of the inventory.</summary>
public class ProductObject : GenericObject
{
    /// <summary>Number of the item, used where <see cref="itemGUID"/> is empty: tables written by hand are easier to read with it.</summary>
    public int oldID;
    public string itemGUID = "";

    /// <summary>What comes back, in each of the currencies, when one item is sold.</summary>
    public double[] sellAmmounts = [0];
    public bool defaultSellCurrency = true;
    public NCurrency[] sellCurrencies = [new()];
    public int oldSellAmmount;

    /// <summary>May be offered again to somebody who has it.</summary>
    public bool isRenewable;

    /// <summary>Replaces the item's name for this run.</summary>
    [NonSerialized] public string? currname;

    private Guid _itemGUID;

    public ProductObject()
    {
    }

    public ProductObject(Guid item)
    {
        itemGUID = item.ToString();
        (sellAmmounts, costAmmounts) = (Free(), Free());
    }

    public ProductObject(InventoryData? inventory, int item) : this(InventoryDatabase.GetItemByID(item)?.UniqueGUID ?? Guid.Empty)
    {
    }

    public Guid ItemGUID
    {
        get
        {
            if (_itemGUID == Guid.Empty) Guid.TryParse(itemGUID, out _itemGUID);
            return _itemGUID;
        }
    }

    public string name => currname ?? GetInventoryItem()?.dataName ?? "";
    public int inventoryId => GetInventoryItem()?.id ?? -1;
    public InventoryData? inventoryType => GetInventoryItem()?.parentInventory;
    public Engine.Picture? sprite => GetInventoryItem()?.icon;

    /// <summary>Its number in the catalogue, or -1.</summary>
    public int index => TradingManager.GetProductIndex(this);

    /// <summary>The first amount that comes back for it.</summary>
    public int sellAmmount
    {
        get => ValueText.Cut(sellAmmounts[0]);
        set => sellAmmounts[0] = value;
    }

    public InventoryItemData? GetInventoryItem()
    {
        if (itemGUID.Length > 0) return InventoryDatabase.GetItemByUniqueID(ItemGUID);
        var item = InventoryDatabase.GetItemByID(oldID);
        itemGUID = item?.uniqueID ?? "";
        return item;
    }

    public int GetSalePrice(DateTime date) => sellAmmount;

    public double[] GetSalesPrices(DateTime date) => sellAmmounts;

    /// <summary>Takes items back and pays for them, if the player has as many.</summary>
    public bool SellItem(int amount)
    {
        if (amount < 0 || GetInventoryItem() is not { } item || item.GetAmount() < amount) return false;
        item.ChangeAmount(-amount);
        CurrencyValues = [.. CurrencyValues.Select((balance, i) => balance + sellAmmounts.ElementAtOrDefault(i) * amount)];
        return true;
    }

    public override void InitilizeCurrencies(VariableBase? variable)
    {
        base.InitilizeCurrencies(variable);
        sellCurrencies = [new NCurrency(variable)];
    }

    private static double[] Free() => new double[TradingManager.GetDefaultCurrencies().Length];
}
