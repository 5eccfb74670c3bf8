namespace Encore.Game;

// What the offers remember.
public static partial class SaveVariables
{
    public static readonly string DaysRewarded = Int("DailyRewards", "DaysClaimed");
    public static readonly string RewardedToday = Bool("DailyRewards", "RewardedToday");
    public static readonly string NextRewardDay = Date("DailyRewards", "NextDay");
    public static readonly string PreRegisterRewardsClaimed = Bool("DailyRewards", "PreRegisterClaimed");
    public static readonly string StarterPackFirstDay = Date("StarterPack", "FirstDay");
    public static readonly string StarterPackClaimed = Bool("StarterPack", "Claimed");
}
