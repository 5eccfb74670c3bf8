using Encore.Engine;

namespace Encore.Game;

// The wall of offers, and what it credits.
public partial class ToolAdsManager
{
    private Action? onOfferwallLoadedS;

    public delegate void OnOfferwallAddCredit(Action<VariableBase?, int> callback, int ammount);

    /// <summary>Whoever listens names the currency, and hands it to the payer with the amount.</summary>
    public event OnOfferwallAddCredit? onOfferwallCreditAvaible;

    private static TapJoyOfferwall? Offerwall => MonetisationStart.Offerwall;

    public static void Paid(VariableBase? currency, int amount)
    {
        FirebaseManager.SendEvents("Ad_Offerwall", [new("RewardAmount", amount)]);
        currency?.SetValue((int)Math.Min((long)currency.GetValue<int>() + amount, int.MaxValue));
    }

    /// <summary>The callback runs when the wall shows, or has failed to.</summary>
    public void ShowOfferwall(Action? callback)
    {
        onOfferwallLoadedS = callback;
        // The wrapper may have started after this facade.
        ListenToOfferwall();
        Offerwall?.ShowOfferwall();
    }

    /// <summary>The academy's listener: offers pay shards.</summary>
    internal static void PayShards(Action<VariableBase?, int> payer, int amount)
    {
        if (ZTGameManager.Instance?.currencyController is not { } purse) return;
        payer(purse.CashBase, amount);
        purse.Fly(CurrencyController.CurrencyType.Cash, amount, Input.PointerPosition, "OverUI");
    }

    private void ListenToOfferwall()
    {
        StopListeningToOfferwall();
        Offerwall?.onOfferwallCreditAvaible += OnCredit;
        Offerwall?.onOfferwallLoadedS += OnOfferwallLoaded;
    }

    private void StopListeningToOfferwall()
    {
        Offerwall?.onOfferwallCreditAvaible -= OnCredit;
        Offerwall?.onOfferwallLoadedS -= OnOfferwallLoaded;
    }

    private void OnOfferwallLoaded() => onOfferwallLoadedS?.Invoke();

    private void OnCredit(int amount)
    {
        if (amount > 0) onOfferwallCreditAvaible?.Invoke(Paid, amount);
    }
}
