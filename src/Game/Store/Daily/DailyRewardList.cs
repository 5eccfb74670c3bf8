using Encore.Engine;

namespace Encore.Game;

public enum DailyRewardType
{
    Coins = 0,
    Premium = 1,
    Furniture = 2,
    Outfit = 3,
    Food = 4,
    Ruzu = 5,
}

/// <summary>The gift of one day.</summary>
public sealed class DailyReward
{
    public DailyRewardType dailyRewardType;
    public int amount;
}

/// <summary>How a kind of gift looks.</summary>
public sealed class DailyRewardItem
{
    public DailyRewardType type;
    public Picture? icon;
}

/// <summary>The gifts in their order; after the last one the first one comes again.</summary>
public sealed class DailyRewardList : DataAsset
{
    public List<DailyReward> dailyRewardList = [];
    public List<DailyRewardItem> rewards = [];

    public Picture? GetIcon(DailyRewardType t) => rewards.Find(reward => reward.type == t)?.icon;
}
