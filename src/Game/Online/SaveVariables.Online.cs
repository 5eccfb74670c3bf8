namespace Encore.Game;

// What analytics and the cloud copy need to know of a save.
public static partial class SaveVariables
{
    /// <summary>The player's fame, under the name by which analytics know it.</summary>
    public static readonly string Level = Int("System", "Level");

    /// <summary>As of the last look of <see cref="LocalData"/>.</summary>
    public static readonly string IdolCount = Int("System", "IdolCount");

    /// <summary>Of the last upload: its moment, its line of saves and its account.</summary>
    public static readonly string SaveDate = Date("System", "SaveDate");

    /// <summary>By how many minutes the clock of <see cref="SaveDate"/> was ahead of universal time; saves of earlier versions do not tell.</summary>
    public static readonly string SaveDateOffset = Text("System", "SaveDateOffset");
    public static readonly string Hash = Text("System", "Hash");
    public static readonly string CloudID = Text("System", "CloudID");
}
