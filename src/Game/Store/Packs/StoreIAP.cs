/*
 * Works through one list of packs that must be filled before the page is enabled and started.
 * Enabling writes each pack's amount on its label, and starting ties each pack's button to a
 * payout or to the failure handler. The price is not handled here: the button settles it before it
 * raises Taken.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The store's page of coins and shards.</summary>
public class StoreIAP : Component
{
    public List<ZTRewardData> rewardsToConfig = [];

    protected override void OnEnable()
    {
        foreach (var pack in rewardsToConfig)
            pack.controller.Config(Describe(pack.currencyType, pack.currencyType == CurrencyController.CurrencyType.Cash ? pack.rewardAmountShards : pack.rewardAmountCoins));
    }

    protected override void OnStart()
    {
        // Nothing unsubscribes these handlers, so a second run would credit each pack twice. Each
        // lambda keeps its own pack.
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
            // A pack leaves the kind it lacks at 0, which is skipped here.
            if (amount > 0) Credit(currency, amount, pack.controller.Object);
        }
    }

    public virtual void OnPurchaseFail()
    {
        ZTGameManager.MainHud.EnableLoadingUI(false);
        Log.Info("fail");
    }

    protected virtual void Credit(CurrencyController.CurrencyType currency, int amount, SceneObject card) =>
        ZTGameManager.CurrencyController.AddTo(currency, amount, card, "OverUI");

    protected virtual string Describe(CurrencyController.CurrencyType currency, int amount) => AmountText(currency, amount);

    /// <summary>"300 coins".</summary>
    internal static string AmountText(CurrencyController.CurrencyType currency, int amount) =>
        Prices.Amount(amount, currency == CurrencyController.CurrencyType.Cash ? "Currency_Shards" : "Currency_Coins");
}
