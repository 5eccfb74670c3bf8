using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// A text, shaped and broken into lines once and then only drawn. Understands the rich-text tags listed in
/// <c>docs/engine.md</c>: colour, size, bold, inline pictures, links, and animated effects. Indices of letters count the
/// characters of the text as it was given. Use on the main thread.
/// </summary>
public sealed partial class TextBlock : IDisposable
{
    private readonly TextStyle style;
    private readonly MarkedText text;
    private readonly ShapedText shaped;
    private readonly TextLines lines;
    private readonly Letter[] letters;
    private int revealed = int.MaxValue;

    /// <param name="text">The text with its tags.</param>
    /// <param name="style">How letters without tags look.</param>
    /// <param name="width">Lines break here; 0 or less: only at line breaks.</param>
    /// <param name="richText">False shows tags as they are written, for text that players typed.</param>
    public TextBlock(string text, TextStyle style, float width = 0, bool richText = true)
    {
        this.style = style;
        this.text = new MarkedText(text, style, richText);
        shaped = new ShapedText(this.text, style.LetterSpacing);
        lines = new TextLines(shaped, style, width);
        letters = shaped.Letters;
        foreach (var letter in letters) IsAnimated |= shaped.FormatOf(letter).Effects != 0;
    }

    /// <summary>Size of the laid-out lines. Shorter lines are aligned within the longest one.</summary>
    public Vector2 Size => lines.Size;

    /// <summary>The width was too narrow for some word, which was cut.</summary>
    public bool CutsWords => lines.CutsWords;

    /// <summary>Part of the style's own size that was asked for, to fit.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>How many letters and inline pictures there are to reveal.</summary>
    public int Length => letters.Length;

    /// <summary>Only so many letters show; for texts that type themselves.</summary>
    public int Revealed
    {
        get => revealed;
        set
        {
            if (revealed == value) return;
            if (Math.Min(revealed, Length) != Math.Min(value, Length)) ForgetInks();
            revealed = value;
        }
    }

    /// <summary>True if some letters move, so that the text must be drawn anew each frame.</summary>
    public bool IsAnimated { get; }

    /// <summary>Ids of the links, in the order of the text.</summary>
    public IReadOnlyList<string> Links => text.Links;

    /// <summary>Index in <see cref="Links"/> of the link under a point (from the upper left corner, y downwards), or -1.</summary>
    public int LinkIndexAt(Vector2 point)
    {
        if (Links.Count == 0) return -1;
        var line = lines.Lines[LineAt(point.Y)];
        if (point.Y < line.Top || point.Y > line.Top + line.Height) return -1;
        for (var i = line.First; i < line.End; i++)
        {
            if (point.X >= letters[i].X && point.X < letters[i].X + letters[i].Advance) return shaped.FormatOf(letters[i]).Link;
        }
        return -1;
    }

    /// <summary>Where the caret stands before the letter with that index (from the upper left corner, y downwards).</summary>
    public Rect CaretAt(int index)
    {
        var at = 0;
        while (at < letters.Length && letters[at].Source < index) at++;
        var row = 0;
        while (row + 1 < lines.Lines.Count && lines.Lines[row + 1].First <= at) row++;
        var line = lines.Lines[row];
        return new Rect(LeadingEdge(at, line), line.Top, 0, line.Height);
    }

    /// <summary>Index of the letter boundary nearest to a point.</summary>
    public int IndexAt(Vector2 point)
    {
        var line = lines.Lines[LineAt(point.Y)];
        var best = line.First;
        // The place behind the last letter of a wrapped line belongs to the next one.
        var last = line.End < letters.Length && !letters[line.End].IsLineBreak ? line.End - 1 : line.End;
        for (var i = line.First; i <= last; i++)
        {
            if (MathF.Abs(LeadingEdge(i, line) - point.X) < MathF.Abs(LeadingEdge(best, line) - point.X)) best = i;
        }
        return best < letters.Length ? letters[best].Source : text.Source.Length;
    }

    public void Dispose() => ForgetInks();

    private float LeadingEdge(int letter, TextLine line)
    {
        if (letter < line.End) return letters[letter].X + (letters[letter].IsRightToLeft ? letters[letter].Advance : 0);
        if (line.First == line.End) return line.Left;
        ref readonly var last = ref letters[line.End - 1];
        return last.X + (last.IsRightToLeft ? 0 : last.Advance);
    }

    private int LineAt(float y)
    {
        var row = 0;
        while (row + 1 < lines.Lines.Count && lines.Lines[row + 1].Top <= y) row++;
        return row;
    }
}
