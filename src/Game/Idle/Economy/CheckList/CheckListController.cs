using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>What can be bought for the venue on whose object it sits. The save knows the entries by their place in the list.</summary>
public class CheckListController : Component
{
    /// <summary>Each start of a concert brings the next entry for nothing.</summary>
    public bool automaticUpgrades = true;
    public double initialCost = 1, coefficient = 1;
    public List<UpgradeItem> upgradesList = [];

    /// <summary>The multiplier in force of each kind of entry, for each stand or for none.</summary>
    private readonly Dictionary<(GameBalance.MultiplierType, StoreController?), float> strongest = [];

    /// <summary>An entry was bought or given.</summary>
    public event Action<UpgradeItem>? Granted;

    public List<UpgradeItem> UpgradeItems => upgradesList;
    public double InitialCost => initialCost;
    public double Coefficient => coefficient;

    /// <summary>Of those that are not bought; of equal ones the first.</summary>
    public UpgradeItem? Cheapest
    {
        get
        {
            UpgradeItem? cheapest = null;
            var flags = Venue.ConcertUpgrades;
            for (var i = 0; i < upgradesList.Count; i++)
                if (!flags[i] && (cheapest is null || upgradesList[i].Price < cheapest.Price)) cheapest = upgradesList[i];
            return cheapest;
        }
    }

    private ConcertData Venue => Get<ConcertStageController>()!.ConcertData;

    /// <summary>The power is taken in single precision.</summary>
    internal static double PriceAt(double first, double coefficient, int index) => first * MathF.Pow((float)coefficient, index);

    public bool IsBought(UpgradeItem item) => Venue.ConcertUpgrades.ElementAtOrDefault(upgradesList.IndexOf(item));

    /// <summary>Answers what it gave.</summary>
    public UpgradeItem? EnableNextUpgrade()
    {
        if (!automaticUpgrades || upgradesList.Find(item => !IsBought(item)) is not { } next) return null;
        Grant(next);
        Log.Info($"Give you free upgrade [{upgradesList.IndexOf(next)}] {next.UpgradeData.Path}");
        return next;
    }

    /// <summary>Marks an entry as bought and delivers it; false if it is bought already, or not of this list.</summary>
    internal bool Grant(UpgradeItem item)
    {
        var index = upgradesList.IndexOf(item);
        if (index < 0 || IsBought(item)) return false;
        Venue.BuyConcertUpgrade(index);
        item.ApplyEffect(fromInit: false);
        var stores = ZTGameManager.StoresManager;
        stores.UpdateSlideProgress();
        stores.UpdateUpgradeButton();
        if (stores.StageProgress >= 1) ZiraReduvazo.ZTGameManager.QuestManager.UpdateQuestProgress(Quest.FinishUpgradingConcert, 1);
        Granted?.Invoke(item);
        return true;
    }

    /// <summary>Entries of a kind replace each other, and boxes are opened in any order: false if a stronger one is in force.</summary>
    internal bool TakeLead(UpgradeItem item)
    {
        var kind = (item.UpgradeData.UpgradeType, item.Store);
        if (strongest.GetValueOrDefault(kind) > item.Multiplier) return false;
        strongest[kind] = item.Multiplier;
        return true;
    }

    protected override void OnCreate()
    {
        for (var i = 0; i < upgradesList.Count; i++) upgradesList[i].SetPrice(Math.Round(PriceAt(initialCost, coefficient, i)));
    }

    protected override void OnStart() => StartRoutine(Restore());

    private IEnumerator<Wait> Restore()
    {
        yield return Wait.Until(static () => ZTGameManager.IsAllDataLoaded);
        foreach (var item in upgradesList)
        {
            if (item.IsBought) item.ApplyEffect(fromInit: true);
            else item.Box?.Hide();
        }
    }
}
