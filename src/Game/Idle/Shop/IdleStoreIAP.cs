using Encore.Engine;
using Money = Encore.Game.ZiraReduvazo.CurrencyController.CurrencyType;

namespace Encore.Game.DadaZererazo;

/// <summary>The page of packs. They cost the academy's shards and bring the hall's money.</summary>
public class IdleStoreIAP : StoreIAP
{
    /// <summary>Shows the academy's shards, which the hall has no counter for.</summary>
    public required Label Shards { get; init; }

    /// <summary>Stands in the place of a price.</summary>
    internal const string Complete = "Complete";

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowShards();
        ShowPrices();
    }

    /// <summary>No shards are taken for money that buys nothing more. Call it when something has been bought.</summary>
    internal void ShowPrices()
    {
        foreach (var pack in rewardsToConfig)
        {
            var isOfUse = HallWares.AreLeftFor(MoneyOf(pack.currencyType));
            pack.button.button.Object.Active = isOfUse;
            pack.button.Object.Find(Complete)!.Active = !isOfUse;
        }
    }

    public override void OnPurchaseFail() =>
        ZTGameManager.MainHudController.InfoNoteController.Tell("Store_EarnShards", PopUpInfoController.TypeInfo.Shard);

    protected override void Credit(Money currency, int amount, SceneObject card)
    {
        ZTGameManager.CurrencyController.AddTo(MoneyOf(currency), amount, card, "OverUI");
        ShowShards();
    }

    protected override string Describe(Money currency, int amount) =>
        Prices.Amount(amount, currency == Money.Cash ? "HallShop_Gems" : "Currency_Coins");

    private static CurrencyController.CurrencyType MoneyOf(Money currency) =>
        currency == Money.Cash ? CurrencyController.CurrencyType.Cash : CurrencyController.CurrencyType.Coins;

    private void ShowShards() => Shards.Text = HallMoney.Short(ZiraReduvazo.ZTGameManager.CurrencyController.Cash);
}
