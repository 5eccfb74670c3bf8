using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>How prices are written and paid.</summary>
internal static class Prices
{
    public static string Text(int price) => price > 0 ? Numbers.Grouped(price) : "@Button_Free";

    /// <summary>"300 coins", with the words in the order of the player's language.</summary>
    public static string Amount(int amount, string currencyKey) => Localization.GetFormat("General_Amount", Numbers.Grouped(amount), Localization.Get(currencyKey));

    /// <summary>What is added to a counter.</summary>
    public static string Gain(int amount) => string.Create(CultureInfo.InvariantCulture, $"+{amount}");

    /// <summary>Takes the price, or shakes the button and leads to the packs if there is too little money.</summary>
    /// <param name="pressed">The button that shows the price.</param>
    /// <param name="currency">What it is paid in.</param>
    /// <param name="price">How much.</param>
    /// <param name="shownSince">When the offer took the place of another. A tap in that moment was meant for the other one, and buys nothing.</param>
    public static bool TryPay(Button pressed, CurrencyController.CurrencyType currency, int price, double shownSince = double.NegativeInfinity)
    {
        if (!StrayTaps.IsMeantFor(shownSince))
        {
            pressed.Refuse("SFX_Error");
            return false;
        }
        var purse = ZTGameManager.CurrencyController;
        if (purse.BalanceOf(currency) < price)
        {
            pressed.Refuse("SFX_Error");
            StorePopup.LeadToPacks(currency);
            return false;
        }
        purse.Spend(currency, price);
        return true;
    }
}
