using System.Numerics;

namespace Encore.Engine;

/// <summary>The letters of one style, each shaped once and then set side by side: no tags, no kerning, and no cost when the text changes.</summary>
internal sealed class LooseLetters(TextStyle style)
{
    /// <summary>The width of a space, in parts of the style's size.</summary>
    private const float Space = 0.26f;

    private static readonly PerRun<Dictionary<TextStyle, LooseLetters>> Sets = new(static () => []);

    private readonly Dictionary<char, TextBlock> blocks = [];

    /// <summary>Without the outline, with which each letter would bite into the one before it.</summary>
    private readonly LooseLetters? faces = style.Outline.A > 0 ? new(style with { Outline = Color.Clear }) : null;

    public static LooseLetters Of(TextStyle style) => Sets.Value.TryGetValue(style, out var set) ? set : Sets.Value[style] = new(style);

    public Vector2 SizeOf(string text)
    {
        var width = 0f;
        foreach (var letter in text) width += WidthOf(letter);
        return new(width, BlockOf('0').Size.Y);
    }

    public void Draw(Painter painter, string text, Vector2 topLeft, Color tint)
    {
        var at = topLeft;
        foreach (var letter in text)
        {
            if (letter != ' ') painter.Draw(BlockOf(letter), at, tint);
            at.X += WidthOf(letter);
        }
        faces?.Draw(painter, text, topLeft, tint);
    }

    private float WidthOf(char letter) => letter == ' ' ? Space * style.Size : BlockOf(letter).Size.X;

    private TextBlock BlockOf(char letter) =>
        blocks.TryGetValue(letter, out var block) ? block : blocks[letter] = new TextBlock(letter.ToString(), style, richText: false);
}
