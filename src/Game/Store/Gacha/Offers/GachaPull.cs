using Encore.Engine;
using static Encore.Game.GachalDatabaseManager;

namespace Encore.Game;

/// <summary>What a pull brings. It belongs to the player as soon as it is drawn.</summary>
internal sealed class GachaPull
{
    /// <summary>The idol, or the last one of several; null if there came none.</summary>
    public RiroData? Idol { get; private set; }

    public List<InventoryItemData> Items { get; } = [];

    private static UserIdolsManager Roster => ZTGameManager.UserIdolsManager;

    /// <summary>The pull of the lesson brings everything on the banner, and one of its idols.</summary>
    public static GachaPull Lesson(GachaData banner)
    {
        var pull = new GachaPull { Idol = Roster.UnlockRiroList(banner.idolsUnlockeables) };
        if (pull.Idol is { } idol)
        {
            Roster.userIdolsGameObjects.GetValueOrDefault(idol.id).OrNone()?.Get<RiroInteractionController>()?.PlaceWhenReady();
            idol.MoveAtHome(true);
            Roster.SaveProgress();
        }
        foreach (var item in banner.consumablesUnlockeables) pull.Give(item);
        foreach (var item in banner.furnitureUnlockeables) pull.Give(item);
        return pull;
    }

    /// <summary>An ordinary pull, or the guarantee once enough pulls have earned it.</summary>
    /// <param name="banner">Where it is drawn from.</param>
    /// <param name="entry">The banner's counters, with this pull, or none.</param>
    public static GachaPull Draw(GachaData banner, GachaSaveData? entry)
    {
        var pull = new GachaPull();
        if (entry is not null && banner.usesGarantee > 0 && entry.TotalUses >= banner.usesGarantee)
        {
            var promised = banner.PromisedBy(entry);
            KeepPromise(banner, entry);
            if (promised.Count > 0)
            {
                pull.Idol = Roster.UnlockRiroList(promised);
                return pull;
            }
        }
        for (var i = 0; i < banner.Contracts; i++) pull.DrawIdol(banner, entry);
        for (var i = 0; i < banner.Consumables; i++) pull.Give(Chance.Pick(banner.consumablesUnlockeables));
        pull.DrawFurniture(banner);
        return pull;
    }

    /// <summary>All things of a set that the player can still have.</summary>
    public static GachaPull Whole(GachaData banner)
    {
        var pull = new GachaPull();
        foreach (var thing in banner.ThingsLeft) pull.Give(thing);
        return pull;
    }

    /// <summary>Adds one to what the player owns.</summary>
    public void Give(InventoryItemData item)
    {
        item.ChangeAmount(1);
        Items.Add(item);
    }

    /// <summary>The player has paid for these things, and so has bought them.</summary>
    public void CountPurchases() => Items.ForEach(static item => ZTGameManager.QuestManager.CountPurchase(item));

    /// <summary>Shows the idol that was drawn.</summary>
    public static void Introduce(RiroData idol, Action? onEnd)
    {
        ZTGameManager.BFDManager.Introduce(idol, onEnd);
        Report(idol.Entry!);
    }

    /// <summary>Shows all of it in one reveal. A copy brings its photo card here too.</summary>
    public void Show(Action? onEnd)
    {
        (int, bool)? card = Idol is { duplicates: > 0 } ? BFD_Manager.GivePhotoCard(Idol) : null;
        if (ZTGameManager.BFDManager.BFD_GatchaRiro is { } reveal)
        {
            reveal.OpenBFD(Idol, Items, onEnd, buttonSkip: true);
            if (card is { } won) reveal.ShowPhotoCard(won);
        }
        if (Idol is not null) Report(Idol.Entry!);
    }

    public static void Report(RiroInventoryItemData idol) => ZTAnalytics.Send("Riro_Gacha_pulled", new()
    {
        ["Ruzu"] = idol.name,
        ["Type"] = idol.personality.ToString(),
        ["PullAmount"] = ZTGameManager.GachalDatabaseManager.gachaCount,
    });

    /// <summary>The count begins anew. What an earlier banner had promised comes no second time.</summary>
    private static void KeepPromise(GachaData banner, GachaSaveData entry)
    {
        entry.TotalUses = 0;
        if (!banner.idolsGarantee.Exists(idol => idol.id == entry.GuaranteeRiro)) entry.GuaranteeRiro = 0;
    }

    private void DrawIdol(GachaData banner, GachaSaveData? entry)
    {
        var drawn = banner.GetRiroFromGacha();
        if (drawn.Count == 0)
        {
            Idol = Roster.UnlockRiroList(banner.idolsUnlockeables);
            return;
        }
        // Whoever was promised comes early, so the count begins anew. This may be the last copy of use to her.
        if (entry is not null && banner.PromisedBy(entry).FirstOrDefault() == drawn[0]) KeepPromise(banner, entry);
        Idol = banner.curveType == CurveType.None ? Roster.UnlockRiroList(drawn) : Roster.UnlockRiroByInventory(drawn[0]);
    }

    /// <summary>No piece comes twice before all have come.</summary>
    private void DrawFurniture(GachaData banner)
    {
        List<DecorationInventoryData> left = [.. banner.furnitureUnlockeables];
        for (var i = 0; i < banner.Furnitures; i++)
        {
            var piece = Chance.Pick(left.Count > 0 ? left : banner.furnitureUnlockeables);
            left.Remove(piece);
            Give(piece);
        }
    }
}
