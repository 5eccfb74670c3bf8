using Encore.Engine;

namespace Encore.Game;

/// <summary>How the game names itself to servers and to support.</summary>
public static class AppInfo
{
    public const string Identifier = "com.quenmoor.encoreacademy";

    public static string ProductName => EncoreGame.Definition.Title;

    /// <summary>As it is shown: "V: 1.0.0".</summary>
    public static string VersionText => Assets.Find<string>("GameVersion")?.Trim() ?? "";

    /// <summary>As it is sent and compared: "1.0.0".</summary>
    public static string Version => VersionText.Split(' ')[^1];
}
