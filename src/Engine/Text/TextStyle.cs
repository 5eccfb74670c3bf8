namespace Encore.Engine;

public enum FontWeight
{
    SemiBold,
    ExtraBold,
}

public enum TextAlign
{
    Left,
    Center,
    Right,
}

/// <summary>How a text looks; sizes in interface units.</summary>
public sealed record TextStyle
{
    public float Size { get; init; } = 28;
    public FontWeight Weight { get; init; } = FontWeight.SemiBold;
    public Color Color { get; init; } = Color.Hex("#3B2350");

    /// <summary>Drawn behind the letters; clear means no outline.</summary>
    public Color Outline { get; init; } = Color.Clear;

    /// <summary>0 picks the width that goes with the size.</summary>
    public float OutlineWidth { get; init; }

    /// <summary>From one baseline to the next; 0 picks it from the font.</summary>
    public float LineHeight { get; init; }

    public float LetterSpacing { get; init; }

    public TextAlign Align { get; init; } = TextAlign.Left;

    /// <summary>The same text in another size.</summary>
    public TextStyle Scaled(float scale) => this with { Size = Size * scale, LineHeight = LineHeight * scale };

    /// <summary>Colour, outline and weight of another style, at this one's size and place.</summary>
    public TextStyle WithInkOf(TextStyle other) =>
        this with { Color = other.Color, Outline = other.Outline, OutlineWidth = other.OutlineWidth, Weight = other.Weight };
}
