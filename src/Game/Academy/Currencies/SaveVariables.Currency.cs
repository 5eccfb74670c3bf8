namespace Encore.Game;

public static partial class SaveVariables
{
    public static readonly string Coins = Int("Currency", "Coins", 100);
    public static readonly string Shards = Int("Currency", "Shards", 10);
    public static readonly string Seasons = Int("Currency", "Seasons");
    public static readonly string Experience = Int("User", "Experience");
    public static readonly string Fame = Int("User", "Fame");
}
