using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>One banner: what can be drawn from it, and what a pull costs.</summary>
public partial class GachaData : DataAsset
{
    /// <summary>Names the banner in the save.</summary>
    public string id = "";
    public bool persistant;

    /// <summary>Drawn from by rarity while <see cref="idolsGachaUnlockeables"/> is empty. The first is the one that the banner shows.</summary>
    public List<RiroInventoryItemData> idolsUnlockeables = [];

    /// <summary>Idols with chances of their own.</summary>
    public List<GachaRiro> idolsGachaUnlockeables = [];
    public List<ConsumableInventoryData> consumablesUnlockeables = [];

    /// <summary>Drawn from, and the content of a full set.</summary>
    public List<DecorationInventoryData> furnitureUnlockeables = [];
    public List<DressData> dressUnlockeables = [];

    /// <summary>The pack without which the banner does not come, or none.</summary>
    public InventoryItemData? gachaInventory;

    /// <summary>Key of the title; it has room for a rarity, a number of pieces or a name.</summary>
    public string TitleKey = "";
    public string DescriptionAKey = "", DescriptionBKey = "";
    public Rarity TitleRarityType;

    /// <summary>Time until another banner takes the place of this one; 0 for never.</summary>
    public int durationInMinutes;

    /// <summary>Pulls for videos until then; 0 for no limit.</summary>
    public int totalUses;
    public GachaType type;
    public int cost;

    /// <summary>What one pull brings.</summary>
    public int Contracts, Furnitures, Consumables, Mics;

    /// <summary>A pull is shown thing by thing and then with its idol, instead of by the contract.</summary>
    public bool usesPullReveal;

    public List<RiroInventoryItemData> idolsGarantee = [];

    /// <summary>Pulls that earn an idol of the guarantee; 0 for no guarantee.</summary>
    public int usesGarantee;

    /// <summary>With <see cref="fromType"/>, the guarantee is any idol of the banner that has this rarity.</summary>
    public Rarity rarityType;
    public bool fromType;

    /// <summary>The guarantee is any idol of <see cref="idolsGarantee"/>, not the one that was announced.</summary>
    public bool fromList;

    /// <summary>Points of the curve that <see cref="GetRndRiroByCurve"/> reads its weights from.</summary>
    public List<Vector2> probabilityCurve = [];
    public CurveType curveType;
    public int MinProbabilty, MaxProability;

    /// <summary>The first pull is free, the next ones cost a video.</summary>
    public bool pullBlocker;

    /// <summary>Shards for everything at once; 0 if it cannot be had.</summary>
    public int costFullSet;

    /// <summary>Come with a full set.</summary>
    public List<CurrencyReward> CurrencyRewards = [];
    public GachaProduct product;

    /// <summary>The card of the banner. It shows what can be drawn now, unless it is given another picture.</summary>
    public Picture spriteCard
    {
        get => field ?? BannerPictures.Of(this);
        set;
    }

    /// <summary>Those clothes of the banner that the player lacks, if there are any.</summary>
    public Picture? outfit
    {
        get => field ?? BannerPictures.OutfitOf(this);
        set;
    }

    public bool IsFurniture => Furnitures > 0;

    /// <summary>What a whole set still brings: not what is there only once and the player's already.</summary>
    internal List<InventoryItemData> ThingsLeft => Things.FindAll(static thing => !thing.IsComplete);

    /// <summary>Shards for everything that is left of the set.</summary>
    internal int CostOfRest => Things.Count is > 0 and var all ? (costFullSet * ThingsLeft.Count + all - 1) / all : costFullSet;

    internal List<InventoryItemData> Things => [.. furnitureUnlockeables, .. dressUnlockeables.Select(static dress => dress.inventoryItemData!)];

    /// <summary>The title with what it has room for: the idol on offer, the rarity that the banner is known for, or how many pieces come.</summary>
    public string Title => Localization.GetFormat(TitleKey,
        product == GachaProduct.Contract ? Localization.Get(idolsUnlockeables[0].name) : Contracts > 0 ? Localization.Get($"Rarity_{TitleRarityType}") : Furnitures);
}

/// <summary>What a pull is paid with.</summary>
public enum GachaType
{
    Shards,
    Ad,
    Coins,
    Free,
    Premium,
}

public enum CurveType
{
    None,
    ListElements,
    RarityType,
}

/// <summary>What can be had whole from a banner.</summary>
public enum GachaProduct
{
    None,

    /// <summary>A season's furniture and clothes.</summary>
    SeasonSet,

    /// <summary>The idol of the banner.</summary>
    Contract,
}
