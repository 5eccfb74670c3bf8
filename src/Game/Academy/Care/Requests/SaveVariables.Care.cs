namespace Encore.Game;

public static partial class SaveVariables
{
    public static readonly string Requests = Text("Academy", "Requests");
    public static readonly string NextRequestReload = Date("Academy", "NextRequestReload");

    /// <summary>By idol and love level, for <see cref="LoveStories"/>.</summary>
    public static readonly string StoriesTold = Text("Academy", "StoriesTold");

    /// <summary>The player knows what the clocks beside busy idols are for.</summary>
    public static readonly string ClocksExplained = Bool("Academy", "ClocksExplained");
}
