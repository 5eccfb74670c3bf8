using Encore.Engine;

namespace Encore.Game;

// Drawing from the banner, and taking everything on it.
public partial class SeasonBanner
{
    /// <summary>Idols of the pack who have not been introduced yet.</summary>
    private readonly Queue<RiroData> listIdols = [];

    /// <summary>Tells of an idol who found no room, once the contracts have gone.</summary>
    private Action? afterContracts;

    private static CurrencyController Purse => ZTGameManager.CurrencyController;

    /// <summary>One thing of the season, paid with its points. They come from the tasks.</summary>
    public void BuyGacha()
    {
        if (Purse.Seasons < gachaData.cost)
        {
            gachaStore.Store.ClosePopUp();
            ZTGameManager.MainHud.OpenProgressPassPopup();
            ZTGameManager.MainHud.PopUpInfo.Tell("Gacha_EarnPoints", PopUpInfoController.TypeInfo.DailyQuestsComplete);
            return;
        }
        Purse.Seasons -= gachaData.cost;
        var seasons = ZTGameManager.SeasonsManager;
        ZTAnalytics.Send("GachaPurchased", new() { ["Name"] = gachaData.Name, ["Count"] = seasons.SeasonCount, ["FullSet"] = 0 });
        seasons.SeasonCount++;

        var pull = new GachaPull();
        pull.Give(Chance.Pick(gachaData.ThingsLeft));
        pull.CountPurchases();
        ZTGameManager.BFDManager.BFD_Items?.OpenBFD(pull.Items, CloseStarterPack, null);
    }

    /// <summary>Takes the pack for its price.</summary>
    public void BuyPack()
    {
        if (Prices.TryPay(packButtons[gachaData.product], CurrencyController.CurrencyType.Cash, gachaData.CostOfRest, shownSince)) BuyFullSet();
    }

    /// <summary>Gives everything to the player that the banner still has for him, and then introduces it: the things together, the idols one by one.</summary>
    public void BuyFullSet()
    {
        var pull = GachaPull.Whole(gachaData);
        pull.CountPurchases();
        PackMoney.Pay(gachaData);
        foreach (var idol in gachaData.idolsUnlockeables)
            if (ZTGameManager.UserIdolsManager.UnlockRiroList([idol]) is { } granted) listIdols.Enqueue(granted);
        if (listIdols.Count > 0) (afterContracts, gachaStore.onGacha) = (gachaStore.onGacha, null);
        if (listIdols.Count > 0 && gachaSaveData is not null)
        {
            gachaSaveData.DateReload = NTimeManager.CurrentTime;
            Banners.SavePremiumGacha();
        }
        // Things are shown over the store; an idol and money need the academy behind them.
        if (listIdols.Count > 0 || gachaData.CurrencyRewards.Count > 0) gachaStore.Store.ClosePopUp();
        if (pull.Items.Count > 0) ZTGameManager.BFDManager.BFD_Items?.OpenBFD(pull.Items, EndBfd, null);
        else EndBfd();
    }

    private void EndBfd()
    {
        if (listIdols.Count > 0)
        {
            UnlockRiro();
            return;
        }
        PackMoney.Show(gachaData);
        CloseStarterPack();
        afterContracts?.Invoke();
        afterContracts = null;
    }

    /// <summary>Shows the contract of the next idol, who belongs to the player already.</summary>
    private void UnlockRiro() =>
        ZTGameManager.BFDManager.BFD_Contract?.OpenBFD(listIdols.Dequeue(), EndBfd, isRiroCard: false, -1, buttonSkip: true, canGetRiroCard: true);

    private static void CloseStarterPack() => Scenes.Find<StarterPackPopup>()?.ClosePopuAfterBFD();
}
