namespace Encore.Game;

/// <summary>What idols tell the player whom they love, and which of it was heard to the end.</summary>
internal static class LoveStories
{
    /// <summary>Story by story, the love level that it takes.</summary>
    public static readonly int[] Levels = [1, 3, 5];

    private static string Told => SaveManager.GetPersistentVariable(SaveVariables.StoriesTold, "") ?? "";

    /// <summary>The love level of the first story that the idol could tell and has not told; null without one.</summary>
    public static int? NextOf(RiroData idol)
    {
        foreach (var level in Levels)
            if (level <= idol.loveLevel && !WasTold(idol.id, level)) return level;
        return null;
    }

    public static void MarkTold(int idol, int level)
    {
        if (Levels.Contains(level) && !WasTold(idol, level)) SaveManager.SetPersistentVariable(SaveVariables.StoriesTold, Told + Entry(idol, level));
    }

    private static bool WasTold(int idol, int level) => Told.Contains(Entry(idol, level), StringComparison.Ordinal);

    private static string Entry(int idol, int level) => $"{idol}:{level},";
}
