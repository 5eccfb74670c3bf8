namespace Encore.Engine;

/// <summary>How a stretch of letters looks, after all tags around it.</summary>
internal readonly record struct TextFormat
{
    public float Size { get; init; }
    public FontWeight Weight { get; init; }
    public bool IsItalic { get; init; }

    /// <summary>Null: the colour of the text's style.</summary>
    public Color? Color { get; init; }

    public LetterEffects Effects { get; init; }

    /// <summary>Index of the link it belongs to, or -1.</summary>
    public int Link { get; init; }

    /// <summary>Stands in place of a letter.</summary>
    public Picture? Picture { get; init; }
}
