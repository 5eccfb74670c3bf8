using Encore.Engine;
using static Encore.Game.GachalDatabaseManager;

namespace Encore.Game;

// Paying for a pull, and showing what it brought.
public partial class GachaStoreItem
{
    protected virtual Button PullButton => buttonBuy;

    public override void TryBuy()
    {
        if (!Pay()) return;
        if (!gachaData.pullBlocker) Count(gachaData, GachaSave);
        UnlockRiroGacha(gachaData, GachaSave);
        if (GachaSave is null) FindEntry();
        if (GachaSave is not { } entry) return;
        entry.CountUses++;
        Report(entry.CountUses, isFullSet: false);
        Banners.SaveGacha();
    }

    public override void TryWatchAd()
    {
        if (IsUsedUp) return;
        // The next banner may come while the video runs. Its own pulls are all still to be had.
        var (banner, entry) = (gachaData, GachaSave);
        Zevra.Ads?.ShowVideoAd((_, completed) =>
        {
            if (!completed) return;
            Count(banner, entry);
            UnlockRiroGacha(banner, entry);
        }, "AD_Gacha");
    }

    protected void Report(int count, bool isFullSet) =>
        ZTAnalytics.Send("GachaPurchased", new() { ["Name"] = gachaData.Name, ["Count"] = count, ["FullSet"] = isFullSet ? 1 : 0 });

    /// <summary>Tells whoever waits for a pull, and opens the reveal, which ends as the store's caller wishes.</summary>
    protected void Finish(Action<Action?> reveal)
    {
        gachaStore.onBuy?.Invoke();
        Banners.gachaCount++;
        reveal(gachaStore.onGacha);
        (gachaStore.onGacha, gachaStore.onBuy) = (null, null);
        Banners.SaveGacha();
    }

    private bool Pay()
    {
        switch (gachaData.type)
        {
            case GachaType.Shards:
                return Prices.TryPay(PullButton, CurrencyController.CurrencyType.Cash, gachaData.cost, ShownSince);
            case GachaType.Coins:
                return Prices.TryPay(PullButton, CurrencyController.CurrencyType.Coins, gachaData.cost, ShownSince);
            default:
                if (GachaSave is null) FindEntry();
                GachaSave?.FreeUse = 1;
                return true;
        }
    }

    private static void Count(GachaData banner, GachaSaveData? entry)
    {
        if (entry is null) return;
        if (banner.totalUses > 0) entry.GachaUses++;
        entry.TotalUses++;
    }

    private void UnlockRiroGacha(GachaData banner, GachaSaveData? entry)
    {
        gachaStore.Store.ClosePopUp();
        var pull = ZTTutorialController.GachaFinished ? GachaPull.Draw(banner, entry) : GachaPull.Lesson(banner);
        Finish(onEnd =>
        {
            if (banner.usesPullReveal) pull.Show(onEnd);
            else if (pull.Idol is { } idol) GachaPull.Introduce(idol, onEnd);
            else ZTGameManager.BFDManager.BFD_Items?.OpenBFD(pull.Items, onEnd, null);
        });
        ZTGameManager.QuestManager.UpdateQuestProgress(Quest.PurchaseGacha, 1);
        if (banner.type is GachaType.Shards or GachaType.Coins) pull.CountPurchases();
    }
}
