namespace Encore.Game;

/// <summary>A pack of money, and what sells it.</summary>
public sealed class ZTRewardData
{
    /// <summary>What the label names; everything in the pack is paid all the same.</summary>
    public CurrencyController.CurrencyType currencyType;
    public int rewardAmountCoins, rewardAmountShards;
    public StoreIAPItemController controller = null!;
    public PackButton button = null!;
}
