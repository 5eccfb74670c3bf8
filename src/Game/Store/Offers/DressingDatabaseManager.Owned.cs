namespace Encore.Game;

// The clothes that the player owns, from the first day or by now.
public partial class DressingDatabaseManager
{
    /// <summary>Everybody owns exactly one of each of these, and no store offers them.</summary>
    public List<DressData> datasDefault = [];

    private readonly List<int> defaultProducts = [];
    private readonly List<InventoryData> dressingInventory = [];
    private readonly List<DressData> dressingDatas = [];

    public List<InventoryData> DressingInventory => dressingInventory;
    public List<int> DefaultProducts => defaultProducts;

    protected override void OnCreate()
    {
        var items = datasDefault.Select(static dress => dress.inventoryItemData).OfType<InventoryItemData>().ToList();
        defaultProducts.AddRange(items.Select(static item => item.id));
        foreach (var set in DressDatabase.GetProfileByName(AcademyWardrobe.ProfileName)?.dressSetsDatas ?? [])
            if (set.inventoryData is { } inventory) dressingInventory.Add(inventory);
        foreach (var item in items)
            if (item.GetAmount() != 1) item.SetAmount(1);
    }

    public void UpdateMyInventory()
    {
        dressingDatas.Clear();
        foreach (var item in dressingInventory.SelectMany(static inventory => inventory.items))
            if (item.GetAmount() > 0 && DressDatabase.GetDressByInventoryID(item.id) is { } dress) dressingDatas.Add(dress);
    }

    /// <summary>Whether anything to wear is left to buy.</summary>
    public bool HasDressToBuy() => GetLeftPoolDressing().Count > 0;

    /// <summary>What the player owns for exactly these zones, as of the last <see cref="UpdateMyInventory"/>.</summary>
    public List<DressData> GetMyDressings(int mask) => dressingDatas.ByMask(mask);
}
