namespace Encore.Game.Lingwell;

public enum LanguageDirection
{
    LeftToRight = 0,
    RightToLeft = 1,
}

/// <summary>One language of the game, as its folder's "language.json" describes it.</summary>
public sealed class LanguageDefinition
{
    /// <summary>One or more codes, divided by ","; the first is the one that is saved.</summary>
    public string languageCode { get; init; } = "";
    public string languageEnName { get; init; } = "";

    /// <summary>The language's name in itself.</summary>
    public string languageOrig { get; init; } = "";

    /// <summary>"ltr" or "rtl".</summary>
    public string languageDirection { get; init; } = "ltr";

    public string[] Codes => languageCode.Split(',');
}
