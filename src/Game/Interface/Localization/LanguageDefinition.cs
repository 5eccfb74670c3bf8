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

    /// <summary>Only begun: what is missing shows in English, and fails no test.</summary>
    public bool isPartial { get; init; }

    /// <summary>Path of the lettering that suits the language's script.</summary>
    public string materialPack { get; init; } = FontMaterialPack.StandardPath;

    public string[] Codes => languageCode.Split(',');

    public LanguageDirection Direction => languageDirection == "rtl" ? LanguageDirection.RightToLeft : LanguageDirection.LeftToRight;
}
