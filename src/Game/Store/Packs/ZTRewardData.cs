using Encore.Engine;

namespace Encore.Game;

/// <summary>A pack of money, and what sells it.</summary>
public sealed class ZTRewardData
{
    /// <summary>What the label names; everything in the pack is paid all the same.</summary>
    public CurrencyController.CurrencyType currencyType;
    public int rewardAmountCoins, rewardAmountShards;
    public required StoreIAPItemController controller;
    public required PackButton button;
}

/// <summary>Sells a pack for the other money, and tells how that went.</summary>
public sealed class PackButton : Component
{
    public int price;
    public CurrencyController.CurrencyType currency = CurrencyController.CurrencyType.Cash;
    public required Button button;

    public event Action? Taken, Failed;

    protected override void OnCreate() => button.Clicked += Buy;

    private void Buy()
    {
        if (Prices.TryPay(button, currency, price)) Taken?.Invoke();
        else Failed?.Invoke();
    }
}

/// <summary>Says what is in a pack.</summary>
public class StoreIAPItemController : Component
{
    public required Label amountText;

    /// <summary>"[amount]" is replaced, and a backslash with an n begins a new line.</summary>
    public string initText = "[amount]";

    public void Config(string amount) => amountText.Text =
        initText.Replace("[amount]", amount, StringComparison.Ordinal).Replace(@"\n", "\r\n", StringComparison.Ordinal);
}
