using Encore.Engine;

namespace Encore.Game;

/// <summary>Decides which banners the store shows, and keeps their counters.</summary>
public partial class GachalDatabaseManager : Component
{
    public string gachaSaveDataVar = SaveVariables.Gachas;
    public string gachaPremiumSaveDataVar = SaveVariables.PremiumGachas;
    public string giveSecondRiro = SaveVariables.SecondIdolDrawn;
    public string gachaCountVar = SaveVariables.Pulls;

    /// <summary>Only the developers' roll of the dice keeps to that number.</summary>
    public int maxGachasInStore = 3;

    /// <summary>All banners that may come and go; those of furniture are apart.</summary>
    public GachaData[] rewards = [.. Assets.All<GachaData>("Gachas/Auditions")];
    public GachaData[] extraFurnitureGachas = [.. Assets.All<GachaData>("Gachas/Furniture")];

    /// <summary>Offers of one idol that the player lacks.</summary>
    public GachaData[] idols = [.. Assets.All<GachaData>("Gachas/Contracts")];

    /// <summary>The first banner after the lesson about drawing idols.</summary>
    public GachaData? gachaTutorial2 = Assets.Find<GachaData>("Gachas/Welcome");

    /// <summary>The banner of the starter pack.</summary>
    public Template? starterPack = Assets.Find<Template>("Store/StarterPackBanner");

    public GachaData? testFind;

    public UserGachaSaveData gachaSaveData = new();
    public UserGachaSaveData gachaPremiumSaveData = new();

    private readonly List<GachaData> currenGachas = [];

    // Ids of the banners that may come now.
    private readonly List<string> adGachas = [], freeGachas = [], premiumGachas = [], gachasFurnitues = [];

    public string gachaSaveDataBase
    {
        get => SaveManager.GetPersistentVariable(gachaSaveDataVar, "")!;
        set => SaveManager.SetPersistentVariable(gachaSaveDataVar, value);
    }

    public string gachaPremiumSaveDataBase
    {
        get => SaveManager.GetPersistentVariable(gachaPremiumSaveDataVar, "")!;
        set => SaveManager.SetPersistentVariable(gachaPremiumSaveDataVar, value);
    }

    /// <summary>How often the player has drawn.</summary>
    public int gachaCount
    {
        get => SaveManager.GetPersistentVariable(gachaCountVar, 0);
        set => SaveManager.SetPersistentVariable(gachaCountVar, value);
    }

    /// <summary>The banner after the lesson was used.</summary>
    public bool GiveSecondRiroBase
    {
        get => SaveManager.GetPersistentVariable(giveSecondRiro, false);
        set => SaveManager.SetPersistentVariable(giveSecondRiro, value);
    }

    public UserGachaSaveData GachaSave
    {
        get => gachaSaveData;
        set => gachaSaveDataBase = PlainRecord.Write(gachaSaveData = value);
    }

    public UserGachaSaveData GachaPremiumSave
    {
        get => gachaPremiumSaveData;
        set => gachaPremiumSaveDataBase = PlainRecord.Write(gachaPremiumSaveData = value);
    }

    /// <summary>The free banner on show can bring something of use, and has not been used or makes room for a new one by now. The one after the lesson comes before it.</summary>
    internal bool HasFreePull => GiveSecondRiroBase && gachaSaveData.gachas.Exists(entry =>
        getGachaById(entry.ID) is { pullBlocker: true, IsOfUse: true } && (entry.FreeUse == 0 || TimeUtils.TimeHasPassed(entry.DateReload)));

    public GachaData[] Rewards => rewards;
    public GachaData[] Idols => idols;
    public GachaData? SecondaGachaTutorial => gachaTutorial2;
    public Template? StarterPack => starterPack;

    /// <summary>The banners on show, in the order in which they came.</summary>
    public List<GachaData> CurrentGachas
    {
        get
        {
            if (currenGachas.Count == 0) currenGachas.AddRange(gachaSaveData.gachas.Select(entry => getGachaById(entry.ID)).OfType<GachaData>());
            return currenGachas;
        }
    }

    protected override void OnCreate()
    {
        gachaSaveData = KeptRecord.Read<UserGachaSaveData>(gachaSaveDataVar);
        gachaPremiumSaveData = KeptRecord.Read<UserGachaSaveData>(gachaPremiumSaveDataVar);
        gachaSaveData.gachas.RemoveAll(static entry => string.IsNullOrEmpty(entry.ID));
        SaveGacha();
        SavePremiumGacha();
        StartRoutine(GeneratePremiumBanners());
    }

    public GachaData? getGachaById(string id) => Array.Find(rewards, g => g.id == id) ?? Array.Find(extraFurnitureGachas, g => g.id == id);

    /// <summary>Null for a banner that is not on show, such as that of a lesson.</summary>
    internal GachaSaveData? CountersOf(GachaData banner) => gachaSaveData.gachas.Find(entry => entry.ID == banner.id);

    public void SaveGacha()
    {
        KeepLast(gachaSaveData.gachas);
        GachaSave = gachaSaveData;
    }

    public void SavePremiumGacha()
    {
        KeepLast(gachaPremiumSaveData.gachas);
        GachaPremiumSave = gachaPremiumSaveData;
    }

    private static void KeepLast(List<GachaSaveData> entries)
    {
        for (var i = entries.Count - 1; i >= 0; i--)
            if (entries.FindLastIndex(later => later.ID == entries[i].ID) > i) entries.RemoveAt(i);
    }
}
