namespace Encore.Game;

public static partial class SaveVariables
{
    public static readonly string HallCoins = Double("Idle", "Coins");
    public static readonly string HallGems = Int("Idle", "Shards");
    public static readonly string HallStores = Record("Idle", "UserStores");
    public static readonly string HallUpgrades = Record("Idle", "UserUpgrades");
}
