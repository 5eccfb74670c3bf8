using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol with a chance of its own.</summary>
public sealed class GachaRiro : IComparable<GachaRiro>
{
    public RiroInventoryItemData? riro;

    /// <summary>A share of the sum of all; in per cent where the sum is 100.</summary>
    public float probability;

    public int CompareTo(GachaRiro? other) => probability.CompareTo(other?.probability ?? float.NegativeInfinity);
}

/// <summary>Money that comes with a pack.</summary>
public sealed class CurrencyReward
{
    public CurrencyController.CurrencyType CurrencyType;
    public int value;
}

/// <summary>A pack that brings a banner to the store.</summary>
public class GachaInventoryData : InventoryItemData
{
    public string name = "";
    public GachaData? gachaData;

    public new string Name => name;
    public GachaData? GachaData => gachaData;
}

/// <summary>Banners of one sort.</summary>
public class GachaBanners : DataAsset
{
    public List<GachaData> banners = [];
}
