using System.Globalization;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Holds the hall's balance tables, and works out what a stand earns and costs and how long it takes.</summary>
public class GameBalance : Component
{
    public enum MultiplierType
    {
        Timer = 0,
        Earnings = 1,
        Rest = 2,
        TappersTime = 3,
        DropCoin = 4,
        DropLove = 5,
        StoreUnlock = 6,
        SlotUnlock = 7,
        VisualUnlock = 8,
    }

    public enum e_BusinessToBuy
    {
        one = 0,
        ten = 1,
        hundred = 2,
        max = 3,
        nextUpgrade = 4,
    }

    /// <summary>Whom an upgrade is for that is for all.</summary>
    public const int EveryStore = -1;

    public InitialData initialData = Assets.Load<InitialData>("Balance/Idle/InitialData");
    public RiroIdleStats riroStats = Assets.Load<RiroIdleStats>("Balance/Idle/RiroIdleStats");
    public IdleRarity idleRarityCap = Assets.Load<IdleRarity>("Balance/Idle/IdleRarity");
    public IdleEvolution idleEvolutionLv = Assets.Load<IdleEvolution>("Balance/Idle/IdleEvolution");
    public e_BusinessToBuy businessToBuy = e_BusinessToBuy.one;

    // Seldom asked for, so they are made only when somebody looks: see HallSheets.
    public Upgrade upgrade => field ??= Assets.Load<Upgrade>("Balance/Idle/Upgrade");
    public Unlock unlock => field ??= Assets.Load<Unlock>("Balance/Idle/Unlock");
    public ExtraUpgrades xExtraUpgrades => field ??= Assets.Load<ExtraUpgrades>("Balance/Idle/ExtraUpgrades");
    public IdleIdolsStore balanceRiroStore => field ??= Assets.Load<IdleIdolsStore>("Balance/Idle/IdleIdolsStore");

    public Upgrade Upgrade => upgrade;
    public RiroIdleStats RiroIdleStats => riroStats;
    public IdleRarity IdleRarityCap => idleRarityCap;
    public IdleEvolution IdleEvolutionLV => idleEvolutionLv;

    public double GetEarnings(int id, double level)
    {
        var revenue = double.Parse(initialData[id].InitialRevenue, CultureInfo.InvariantCulture);
        if (level <= 0) return revenue;
        return level * revenue
            * Math.Max(GetMultiplierUpgrades(id, MultiplierType.Earnings), 1)
            * Math.Max(GetMultiplierUpgrades(EveryStore, MultiplierType.Earnings), 1);
    }

    /// <summary>Seconds for one fan.</summary>
    public float GetTimeStore(int id) => GetTimerUpgrades(id) * GetTimerUpgrades(EveryStore) * initialData[id].InitialTime;

    public double GetTotalBusinessPrice(int id, double level) =>
        Extensions.GetTotalCost(level, GetBusinessToBuy(id, level), initialData[id].Coefficient, initialData[id].InitialCost);

    /// <summary>The levels that one purchase brings.</summary>
    public double GetBusinessToBuy(int id, double level) => businessToBuy switch
    {
        e_BusinessToBuy.ten => 10,
        e_BusinessToBuy.hundred => 100,
        _ => 1,
    };

    public float GetMultiplierUpgrades(int id, MultiplierType type) => Bought(id, type).Sum(static row => MathF.Round(row.Multiplier));

    /// <summary>Only the one that was bought last counts.</summary>
    public float GetTimerUpgrades(int id) => Bought(id, MultiplierType.Timer).LastOrDefault()?.Multiplier ?? 1;

    public List<UnlockDefinition> GetUnlockListByType(int value) =>
        [.. unlock.Data.Values.Where(row => row.Business == value).OrderBy(static row => row.AmountNeeded)];

    /// <summary>A saved key that the table does not know counts for nothing.</summary>
    private IEnumerable<UpgradeDefinition> Bought(int id, MultiplierType type) =>
        from key in ZTGameManager.UserData.UserStoresData.Upgrades
        where upgrade.Data.ContainsKey(key)
        let row = upgrade[key]
        where row.ToWhom == id && row.MultiplierType == (int)type
        select row;
}
