using Encore.Engine;

namespace Encore.Game;

/// <summary>A banner whose furniture can be had piece by piece or all at once.</summary>
public class GachaSetStoreItem : GachaStoreItem
{
    public Label pull1Text = null!, fullSetCostText = null!;

    protected override Button PullButton => buttonAd;

    protected override void OnCreate()
    {
        buttonBuy.Clicked += TryFullBuy;
        buttonAd.Clicked += TryBuy;
    }

    public override void SetGacha(GachaData gacha, GatchaStore gachaStore)
    {
        base.SetGacha(gacha, gachaStore);
        // Another banner may have taken the place of this one meanwhile.
        pull1Text.Text = Localization.GetFormat("Button_PullGacha", 1);
        fullSetCostText.Text = Prices.Text(gachaData.CostOfRest);
        textUses.Text = Localization.GetFormat("Gacha_Uses", GachaSave?.GachaUses ?? 0, GachaSave is null ? 1 : gachaData.totalUses);
        usesObject?.Active = gachaData.totalUses > 1;
    }

    public virtual void TryFullBuy()
    {
        if (!Prices.TryPay(buttonBuy, CurrencyController.CurrencyType.Cash, gachaData.CostOfRest, ShownSince)) return;
        Report(GachaSave?.CountUses ?? 0, isFullSet: true);
        gachaStore.Store.ClosePopUp();
        var pull = GachaPull.Whole(gachaData);
        pull.CountPurchases();
        Finish(onEnd => ZTGameManager.BFDManager.BFD_Items?.OpenBFD(pull.Items, onEnd, null));
    }

    protected override void ShowButtons()
    {
    }
}
