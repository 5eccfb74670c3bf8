using Encore.Engine;
using static Encore.Game.GachalDatabaseManager.GachaSaveData;

namespace Encore.Game;

/// <summary>The page of banners in the store. It stands on the store's own object, where lessons find it.</summary>
public class GatchaStore : Component
{
    public required Template plainOffer, setOffer, freeOffer, seasonOffer, idolOffer;

    /// <summary>Where the banners stand, and where they stand until the lesson about drawing idols is over.</summary>
    public required SceneObject parentGachas, parentTutorial;
    public required StorePopup store;

    /// <summary>How many idols have come so far.</summary>
    public required Label collected;

    /// <summary>They have no counter of their own in the academy.</summary>
    public required Label seasonPoints;

    public List<GachaStoreItem> gachaItems = [];

    /// <summary>Offers of another season and of an idol.</summary>
    public List<SceneObject> exclusiveItems = [];

    /// <summary>Runs at the next pull, once.</summary>
    public OnBuyEvent? onBuy;

    /// <summary>Runs when the reveal of the next pull has gone, once; without it the store opens again.</summary>
    public Action? onGacha;

    public List<GachaData> gachasData = [];

    /// <summary>Of the present month; the last one.</summary>
    public SeasonBanner? seasonBanner;

    public StarterPackBanner? starterBanner;

    /// <summary>What is shown now stays when the store opens.</summary>
    public bool SettCustom;

    public delegate void OnBuyEvent();

    /// <summary>The button of the first banner, if there is one.</summary>
    public Button? ButtonBuy => gachaItems.FirstOrDefault()?.ButtonBuy;

    public SceneObject ParentGacha => ZTTutorialController.GachaFinished ? parentGachas : parentTutorial;
    public StorePopup Store => store;

    private static GachalDatabaseManager Banners => ZTGameManager.GachalDatabaseManager;

    public void SetOnGacha(Action? action) => onGacha = action;

    protected override void OnEnable()
    {
        if (!SettCustom) InitOffert();
        ZTGameManager.CurrencyController.SeasonBase.ChangeVariableEvent += ShowSeasonPoints;
        ShowSeasonPoints();
    }

    protected override void OnDisable()
    {
        SettCustom = false;
        ClearBanners();
        if (ZTGameManager.Instance is { currencyController: { } purse }) purse.SeasonBase.ChangeVariableEvent -= ShowSeasonPoints;
    }

    private void ShowSeasonPoints() => seasonPoints.Text = Numbers.Grouped(ZTGameManager.CurrencyController.Seasons);

    public void InitOffert()
    {
        ClearBanners();
        ZTGameManager.SeasonsManager.FollowCalendar();
        Banners.UpdateGachas();
        gachasData = [.. Banners.CurrentGachas.OrderByDescending(static banner => banner.cost)];
        GenerateGachas();
        Arrange();
        collected.Text = Localization.GetFormat("Gacha_Collected", ZTGameManager.UserIdolsManager.MyIdols.Count, ZTGameManager.RiroDatabaseManager.IdolsInventory.Items.Count);
    }

    /// <summary>Shows one banner in place of the others.</summary>
    public void InitOffert(GachaData customGacha)
    {
        foreach (var offer in gachaItems) offer.Object.Remove();
        gachaItems.Clear();
        Add(plainOffer, customGacha);
        Arrange();
    }

    /// <summary>Marks the banner whose first pull is free, and brings it into view.</summary>
    /// <returns>Whether there is one.</returns>
    internal bool ShowFreePull()
    {
        if (gachaItems.Find(static offer => offer is { gachaData.pullBlocker: true, buttonBuy.Object.Active: true }) is not { } free) return false;
        free.ButtonBuy.Get<ZTButton>()?.EnableAlert(true);
        ParentGacha.GetInParents<ScrollView>()?.Reveal(free.Object);
        return true;
    }

    /// <summary>Puts the next banner in the place of one whose time is over. It may need another poster.</summary>
    internal void Renew(GachaStoreItem offer, GachaData next)
    {
        var template = PosterFor(next);
        if (template == PosterFor(offer.gachaData))
        {
            offer.SetGacha(next, this);
            return;
        }
        var place = (Index: gachaItems.IndexOf(offer), offer.Object.SiblingIndex);
        gachaItems.RemoveAt(place.Index);
        offer.Object.Remove();
        var poster = Add(template, next);
        poster.Object.SiblingIndex = place.SiblingIndex;
        gachaItems.Remove(poster);
        gachaItems.Insert(place.Index, poster);
        Arrange();
    }

    public void ClearBanners()
    {
        foreach (var offer in gachaItems) offer.Object.Remove();
        foreach (var banner in exclusiveItems) banner.Remove();
        gachaItems.Clear();
        exclusiveItems.Clear();
        starterBanner.OrNone()?.Object.Remove();
    }

    private void GenerateGachas()
    {
        if (!Banners.GiveSecondRiroBase && ZTTutorialController.GachaFinished && Banners.SecondaGachaTutorial is { } welcome)
        {
            Add(plainOffer, welcome).ButtonBuy.Clicked += static () => Banners.GiveSecondRiroBase = true;
            return;
        }
        foreach (var banner in gachasData)
            if (banner.type != GachaType.Ad || VideoOffers.Exist) Add(PosterFor(banner), banner);
        if (!ZTTutorialController.Finished) return;

        var seasons = ZTGameManager.SeasonsManager;
        var packs = seasons.DecoPackCalendar.SelectMany(static month => month.DecoPacks).ToList();
        foreach (var entry in Banners.GachaPremiumSave.gachas.ToArray())
        {
            var (template, banner) = entry.premiumType switch
            {
                PremiumType.Season => (seasonOffer, packs.FindLast(pack => pack.id == entry.ID)),
                PremiumType.Ruzu => (idolOffer, Array.FindLast(Banners.Idols, idol => idol.id == entry.ID)),
                _ => (seasonOffer, null),
            };
            if (banner is null) continue;
            // Whoever has come by another way needs no contract any more.
            if (banner.idolsUnlockeables.Exists(static idol => idol.IsUnlocked())) entry.DateReload = NTimeManager.CurrentTime;
            Add(template, banner, entry);
        }
        if (seasons.IsSeason)
            foreach (var pack in seasons.DecoPackCalendar[seasons.currentMonth].DecoPacks) seasonBanner = Add(seasonOffer, pack, null);

        if (!ZTGameManager.StarterPackManager.IsAvailable() || Banners.StarterPack is not { } starterPack) return;
        starterBanner = starterPack.Instantiate<StarterPackBanner>(ParentGacha);
        starterBanner.storePopup = store;
    }

    private Template PosterFor(GachaData banner) =>
        banner.pullBlocker ? freeOffer : banner.costFullSet > 0 || banner.type == GachaType.Premium ? setOffer : plainOffer;

    private void Arrange() => ParentGacha.Get<PosterGrid>()!.MakeRoomFor(gachaItems.Count + exclusiveItems.Count(static banner => banner.IsAlive()) + (starterBanner.IsAlive() ? 1 : 0));

    private GachaStoreItem Add(Template template, GachaData banner)
    {
        var offer = template.Instantiate<GachaStoreItem>(ParentGacha);
        // First: a banner whose time is over gives way at once.
        gachaItems.Add(offer);
        offer.SetGacha(banner, this);
        return offer;
    }

    private SeasonBanner Add(Template template, GachaData banner, GachalDatabaseManager.GachaSaveData? entry)
    {
        var offer = template.Instantiate<SeasonBanner>(ParentGacha);
        offer.gachaStore = this;
        offer.SetData(banner, entry);
        exclusiveItems.Add(offer.Object);
        return offer;
    }
}
