using Encore.Engine;
using static Encore.Game.GachalDatabaseManager;

namespace Encore.Game.Tests;

/// <summary>The store's page of banners, with banners of the test's own.</summary>
public abstract class AuditionRun : StoreRun
{
    protected AuditionRun()
    {
        Own("Pia");
        Banners.gachaTutorial2 = null;
        Show();
        Banners.idols = [];
        Game.seasonsManager!.decoPackCalendar = [];
        Purse.Cash = 100;
    }

    protected GachalDatabaseManager Banners => Game.gachaDatabaseManager!;
    protected static GatchaStore Page => Store.Get<GatchaStore>()!;
    protected static string Posters => string.Join(" ", Page.gachaItems.Select(static offer => offer.gachaData.id));

    /// <summary>The only banners that there are.</summary>
    protected void Show(params GachaData[] banners)
    {
        Banners.rewards = Array.FindAll(banners, static banner => !banner.IsFurniture);
        Banners.extraFurnitureGachas = Array.FindAll(banners, static banner => banner.IsFurniture);
        Banners.GachaSave.gachas.Clear();
    }

    protected GachaSaveData Counters(GachaData banner) => Banners.GachaSave.gachas.Find(entry => entry.ID == banner.id)!;

    protected GachaStoreItem Offer(GachaData banner)
    {
        if (Scenes.Find<StorePopup>() is null) Open();
        return Page.gachaItems.Find(offer => offer.gachaData == banner)!;
    }

    /// <summary>Presses the pull button of a banner. The store closes for the reveal.</summary>
    protected void Pull(GachaData banner)
    {
        Click(Offer(banner).ButtonBuy);
        Host.Run(0.5f);
    }

    protected static GachaData Audition(string id, params string[] idols) => new()
    {
        id = id,
        TitleKey = "Gacha_Welcome",
        type = GachaType.Shards,
        cost = 10,
        Contracts = 1,
        durationInMinutes = 60,
        idolsGachaUnlockeables = [.. idols.Select(static idol => new GachaRiro { riro = Entry(idol), probability = 1 })],
    };

    protected static DecorationInventoryData Piece(string path) => Assets.Load<DecorationInventoryData>("Inventory/DecorationSet_" + path);
}
