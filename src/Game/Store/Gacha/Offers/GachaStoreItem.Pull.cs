using Encore.Engine;

namespace Encore.Game;

// Paying for a pull, and showing what it brought.
public partial class GachaStoreItem
{
    protected virtual Button PullButton => buttonBuy;

    public override void TryBuy()
    {
        if (!Pay()) return;
        if (!gachaData.pullBlocker) Count();
        UnlockRiroGacha();
        if (GachaSave is null) FindEntry();
        if (GachaSave is not { } entry) return;
        entry.CountUses++;
        Report(entry.CountUses, isFullSet: false);
        Banners.SaveGacha();
    }

    public override void TryWatchAd()
    {
        if (IsUsedUp) return;
        Zevra.Ads?.ShowVideoAd((_, completed) =>
        {
            if (!completed) return;
            Count();
            UnlockRiroGacha();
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
                return Prices.TryPay(PullButton, CurrencyController.CurrencyType.Cash, gachaData.cost);
            case GachaType.Coins:
                return Prices.TryPay(PullButton, CurrencyController.CurrencyType.Coins, gachaData.cost);
            default:
                if (GachaSave is null) FindEntry();
                GachaSave?.FreeUse = 1;
                return true;
        }
    }

    private void Count()
    {
        if (GachaSave is not { } entry) return;
        if (gachaData.totalUses > 0) entry.GachaUses++;
        entry.TotalUses++;
    }

    private void UnlockRiroGacha()
    {
        gachaStore.Store.ClosePopUp();
        var pull = ZTTutorialController.GachaFinished ? GachaPull.Draw(gachaData, GachaSave) : GachaPull.Lesson(gachaData);
        Finish(onEnd =>
        {
            if (gachaData.usesPullReveal) pull.Show(onEnd);
            else if (pull.Idol is { } idol) GachaPull.Introduce(idol, onEnd);
            else ZTGameManager.BFDManager.BFD_Items?.OpenBFD(pull.Items, onEnd, null);
        });
        ZTGameManager.QuestManager.UpdateQuestProgress(Quest.PurchaseGacha, 1);
    }
}
