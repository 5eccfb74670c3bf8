namespace Encore.Game;

// What the offers remember.
public static partial class SaveVariables
{
    public static readonly string DaysRewarded = Int("DailyRewards", "DaysClaimed");
    public static readonly string RewardedToday = Bool("DailyRewards", "RewardedToday");
    public static readonly string NextRewardDay = Date("DailyRewards", "NextDay");
    public static readonly string OlderDaysRewarded = Int("DailyReward", "DaysClaimed");
    public static readonly string OlderRewardedToday = Bool("DailyReward", "RewardedToday");
    public static readonly string OlderNextRewardDay = Date("DailyReward", "NextDay");
    public static readonly string PreRegisterRewardsClaimed = Bool("DailyRewards", "PreRegisterClaimed");
    public static readonly string AdCoinsRestEnd = Date("AdCoins", "LastTime");
    public static readonly string AdCoinsUses = Int("AdCoins", "Uses");
    public static readonly string StarterPackFirstDay = Date("StarterPack", "FirstDay");
    public static readonly string StarterPackClaimed = Bool("StarterPack", "Claimed");
}
