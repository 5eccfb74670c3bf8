using Encore.Engine;

namespace Encore.Game;

/// <summary>The store's page of coins.</summary>
public class StoreIAP : Component
{
    public List<ZTRewardData> rewardsToConfig = [];

    protected override void OnEnable()
    {
        foreach (var pack in rewardsToConfig)
            pack.controller.Config(AmountText(pack.currencyType, pack.currencyType == CurrencyController.CurrencyType.Cash ? pack.rewardAmountShards : pack.rewardAmountCoins));
    }

    protected override void OnStart()
    {
        foreach (var pack in rewardsToConfig)
        {
            pack.button.Taken += () => AwardPurchase(pack);
            pack.button.Failed += OnPurchaseFail;
        }
    }

    public void AwardPurchase(ZTRewardData pack)
    {
        ZTGameManager.MainHud.EnableLoadingUI(false);
        Pay(CurrencyController.CurrencyType.Coins, pack.rewardAmountCoins);
        Pay(CurrencyController.CurrencyType.Cash, pack.rewardAmountShards);

        void Pay(CurrencyController.CurrencyType currency, int amount)
        {
            if (amount > 0) ZTGameManager.CurrencyController.AddTo(currency, amount, pack.controller.Object, "OverUI");
        }
    }

    public void OnPurchaseFail()
    {
        ZTGameManager.MainHud.EnableLoadingUI(false);
        Log.Info("fail");
        StorePopup.TellAboutShards();
    }

    /// <summary>"300 coins".</summary>
    internal static string AmountText(CurrencyController.CurrencyType currency, int amount) =>
        $"{Prices.Text(amount)} {Localization.Get(currency == CurrencyController.CurrencyType.Cash ? "Currency_Shards" : "Currency_Coins")}";
}
