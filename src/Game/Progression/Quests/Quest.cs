namespace Encore.Game;

/// <summary>What quests count. The numbers are saved, the names are keys of the texts.</summary>
public sealed class Quest(int id, string? name) : Enumeration(id, name)
{
    public static readonly Quest CleanRoom = new(1, nameof(CleanRoom));
    public static readonly Quest IdolsUnlocked = new(2, nameof(IdolsUnlocked));
    public static readonly Quest RoomsUnlocked = new(3, nameof(RoomsUnlocked));
    public static readonly Quest FameLevel = new(4, nameof(FameLevel));
    public static readonly Quest PerformAConcert = new(5, nameof(PerformAConcert));
    public static readonly Quest FullfillRequests = new(6, nameof(FullfillRequests));
    public static readonly Quest PurchaseFurniture = new(7, nameof(PurchaseFurniture));
    public static readonly Quest PurchaseFood = new(8, nameof(PurchaseFood));
    public static readonly Quest PurchaseGacha = new(9, nameof(PurchaseGacha));
    public static readonly Quest PurchaseClothes = new(10, nameof(PurchaseClothes));
    public static readonly Quest CleanTrash = new(11, nameof(CleanTrash));
    public static readonly Quest RiroLevel = new(12, nameof(RiroLevel));
    public static readonly Quest EvolvedIdols = new(13, nameof(EvolvedIdols));

    /// <summary>Counts the collected quests of a pass stage, and so ends the stage.</summary>
    public static readonly Quest ComplateQuest = new(14, nameof(ComplateQuest));
    public static readonly Quest PerformConcerts = new(15, nameof(PerformConcerts));
    public static readonly Quest PurchaseFurnitures = new(16, nameof(PurchaseFurnitures));
    public static readonly Quest PurchaseLocation = new(17, nameof(PurchaseLocation));
    public static readonly Quest FinishUpgradingConcert = new(18, nameof(FinishUpgradingConcert));
    public static readonly Quest PurchaseItems = new(19, nameof(PurchaseItems));

    public override Type Type => typeof(Quest);
}

public sealed class QuestType(int id, string? name) : Enumeration(id, name)
{
    /// <summary>May be drawn as a daily quest.</summary>
    public static readonly QuestType Repeatable = new(0, nameof(Repeatable));
    public static readonly QuestType Milestone = new(1, nameof(Milestone));
    public static readonly QuestType Tutorial = new(2, nameof(Tutorial));

    public override Type Type => typeof(QuestType);
}

public enum QuestReward
{
    /// <summary>Coins.</summary>
    SoftCurrency = 0,

    /// <summary>Premium cash.</summary>
    HardCurrency = 1,

    /// <summary>Items, which come with the pass stage.</summary>
    Other = 2,
}
