namespace Encore.Engine;

/// <summary>What a reader takes for one letter, with all its marks; or a picture, or a line break.</summary>
internal struct Letter
{
    /// <summary>Index of its first character in the text with tags.</summary>
    public int Source;

    /// <summary>Index of its format among the text's spans.</summary>
    public int Span;

    public FontFace Face;
    public bool IsRightToLeft;
    public bool IsSpace;
    public bool IsLineBreak;

    /// <summary>Whether a line may end after it.</summary>
    public LineBreak Break;

    /// <summary>Its glyphs, in the arrays of <see cref="ShapedText"/>.</summary>
    public int FirstGlyph, GlyphCount;

    public float Advance;

    /// <summary>Left edge and baseline, from the block's upper left corner downwards; set by the layout.</summary>
    public float X, Y;
}
