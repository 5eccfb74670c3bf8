using Encore.Engine;

namespace Encore.Game.DadaZererazo;

public enum GachaCurrency
{
    /// <summary>The hall's gems.</summary>
    Shard = 0,
    Coins = 1,
    Ad = 2,
}

/// <summary>An audition of the hall's shop: who may come, and for what.</summary>
public class IdleGachaData : DataAsset
{
    public string id = "";

    /// <summary>Drawn by rarity; one that is listed twice has two chances.</summary>
    public List<RiroInventoryItemData> idolsUnlockeables = [];
    public string TitleKey = "", DescriptionAKey = "", DescriptionBKey = "";
    public Picture? spriteCard;
    public GachaCurrency typeCost;

    /// <summary>After that time the uses count anew.</summary>
    public float minutesDuration;

    /// <summary>0: as often as the player likes.</summary>
    public int totalUses;
    public int cost;

    /// <summary>Cards that one use brings.</summary>
    public int Contracts = 1;

    public string ID => id;
}
