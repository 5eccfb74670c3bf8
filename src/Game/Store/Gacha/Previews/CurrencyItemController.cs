using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>An amount of money that comes with a set.</summary>
public class CurrencyItemController : Component
{
    /// <summary>For coins, and for everything else.</summary>
    public List<Picture> currencySprites = [Kit.IconPicture("coin"), Kit.IconPicture("shard")];
    public required Image currencyImage;
    public required Label currencyValue;

    public void SetCurrencyReward(CurrencyController.CurrencyType type, int value)
    {
        currencyValue.Text = string.Create(CultureInfo.InvariantCulture, $"x{value}");
        currencyImage.Picture = currencySprites[type == CurrencyController.CurrencyType.Coins ? 0 : 1];
    }
}
