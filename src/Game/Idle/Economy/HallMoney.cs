using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The hall's money in texts. The tags "Coin" and "Diamons" show the academy's.</summary>
internal static class HallMoney
{
    public const string CoinIcon = "hall-coin", GemIcon = "hall-gem";
    public const string CoinTag = "<sprite name=HallCoin>", GemTag = "<sprite name=HallGem>", ClockTag = "<sprite name=Clock>";

    public static void Declare()
    {
        TextTags.DefinePicture("HallCoin", "art/ui/icons/" + CoinIcon);
        TextTags.DefinePicture("HallGem", "art/ui/icons/" + GemIcon);
        TextTags.DefinePicture("Clock", "art/ui/icons/clock");
        TextTags.DefinePicture("Star_S", "art/ui/icons/evolution-star");
    }

    /// <summary>"12,500", "1.23 M".</summary>
    public static string Short(double amount) => Extensions.NumberToNotation(amount, isShortNotation: true);

    public static string Coins(double amount) => $"{Short(amount)} {CoinTag}";

    /// <summary>What a button asks for. A coin beside "Free" would read like free coins.</summary>
    public static string Price(double coins) => coins > 0 ? Coins(coins) : Localization.Get("Button_Free");

    public static string Gems(double amount) => $"{Short(amount)} {GemTag}";
}
