using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>A venue: whom it admits, how long a concert takes there and what it brings.</summary>
public partial class ConcertData : DataAsset
{
    /// <summary>Names the venue's saved record.</summary>
    public string ID = "";
    public string ConcertTitleKey = "";

    /// <summary>Opens the venue to whoever owns it.</summary>
    public InventoryItemData? concertInventoryItem;
    public bool isUnlocked;

    /// <summary>The fewest idols, and the most where there is no stage to count places on.</summary>
    public int MinIdols = 1, maxIdols = 1;

    /// <summary>Levels that are admitted.</summary>
    public int MinLeveRequired = 1, MaxLevelRequired = 1;

    /// <summary>What is to be reached on the stage.</summary>
    public int fameTarget, loveTarget;

    /// <summary>In minutes.</summary>
    public int concertDuration;

    /// <summary>The venue has its own pace in place of the usual one.</summary>
    public bool overrideCurves;
    public DadaZererazo.ConcertCurves? concerCurves;

    /// <summary>Seconds of rest after the first start, the second and so on; the last entry repeats.</summary>
    public List<int> Couldowns = [];
    public List<string> Concert_Music = [];
    public Picture? ConcertIcon;

    /// <summary>The stage on which the player can watch.</summary>
    public Template? stageTemplate;

    /// <summary>Its place on the tour's map; "" for a venue that is not on the tour.</summary>
    public string tourSite = "";
    public ConcerType concerType;

    /// <summary>Where the trip to a stage leads, and the key of the words that say what is played there.</summary>
    public string scene = DadaZererazo.LoaderScene.Name, gameKey = "ConcertGame_Hall";

    /// <summary>One of them is drawn, and earns the bonus.</summary>
    public List<Personality> personalitiesBonus = [];
    public ConcertRewards BonusReward = new();
    public List<ConcertRewards> concertRewards = [];

    private int riroSlots;

    public enum ConcerType
    {
        /// <summary>Played on its own stage.</summary>
        Concert = 0,

        /// <summary>Takes place while the player goes on in the academy.</summary>
        Event = 1,
    }

    /// <summary>What a full line-up is paid.</summary>
    public class ConcertRewards
    {
        public CurrencyController.CurrencyType type;
        public int Amount;
    }

    /// <summary>The size of a line-up.</summary>
    public int MaxIdols => stageTemplate is null ? maxIdols
        : riroSlots != 0 ? riroSlots
        : riroSlots = stageTemplate.Prototype.GetAllInChildren<DadaZererazo.RiroConcertSlot>(includeInactive: true).Count;

    public List<DadaZererazo.UpgradeItem> UpgradesList => stageTemplate?.Get<DadaZererazo.CheckListController>()?.upgradesList ?? [];

    /// <summary>Its game lasts less than a minute, and whoever has left it cannot come back to watch.</summary>
    public bool IsTapConcert => scene is GardenScene.Name or ClubScene.Name;

    public bool Admits(RiroData idol) => idol.level >= MinLeveRequired && idol.level <= MaxLevelRequired;

    /// <summary>Forgets what was counted.</summary>
    public void Reset() => riroSlots = 0;
}
