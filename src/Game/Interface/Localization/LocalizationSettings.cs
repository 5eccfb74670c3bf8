using Encore.Engine;

namespace Encore.Game.Lingwell;

/// <summary>Which of the folders of texts the game uses, and how.</summary>
public sealed class LocalizationSettings : DataAsset
{
    /// <summary>The folder that texts are written in first. It stands in for what is not translated.</summary>
    public string firstLanguage = "en";

    /// <summary>Codes of the languages that players are offered, in that order; empty means all.</summary>
    public List<string> supportedLanguages = [];

    internal static LocalizationSettings Current => Assets.Find<LocalizationSettings>("Localization") ?? new();
}
