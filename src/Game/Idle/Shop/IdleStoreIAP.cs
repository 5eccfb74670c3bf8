using Encore.Engine;
using Money = Encore.Game.ZiraReduvazo.CurrencyController.CurrencyType;

namespace Encore.Game.DadaZererazo;

/// <summary>The page of packs. They cost the academy's shards and bring the hall's money.</summary>
public class IdleStoreIAP : StoreIAP
{
    /// <summary>Shows the academy's shards, which the hall has no counter for.</summary>
    public required Label Shards { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowShards();
    }

    public override void OnPurchaseFail() =>
        ZTGameManager.MainHudController.InfoNoteController.Tell("Store_EarnShards", PopUpInfoController.TypeInfo.Shard);

    protected override void Credit(Money currency, int amount, SceneObject card)
    {
        var money = currency == Money.Cash ? CurrencyController.CurrencyType.Cash : CurrencyController.CurrencyType.Coins;
        ZTGameManager.CurrencyController.AddTo(money, amount, card, "OverUI");
        ShowShards();
    }

    protected override string Describe(Money currency, int amount) =>
        Prices.Amount(amount, currency == Money.Cash ? "HallShop_Gems" : "Currency_Coins");

    private void ShowShards() => Shards.Text = HallMoney.Short(ZiraReduvazo.ZTGameManager.CurrencyController.Cash);
}
