using System.Numerics;

namespace Encore.Engine;

/// <summary>One line of a laid-out text: letters from <see cref="First"/> up to <see cref="End"/>.</summary>
internal readonly record struct TextLine(int First, int End, float Left, float Width, float Top, float Height);

/// <summary>Breaks a shaped text into lines and gives its letters their places.</summary>
internal sealed class TextLines
{
    private readonly ShapedText text;
    private readonly TextStyle style;
    private readonly List<TextLine> lines = [];
    private float top;

    public TextLines(ShapedText text, TextStyle style, float width)
    {
        this.text = text;
        this.style = style;
        var letters = text.Letters;
        var (start, room) = (0, width);
        while (start < letters.Length)
        {
            if (style.Align == TextAlign.Center && (start == 0 || letters[start - 1].IsLineBreak)) room = EvenWidth(start, width);
            var end = FindEnd(start, room);
            if (style.Align == TextAlign.Center && FindPauseNear(end, start, width) is { } pause) (end, room) = (pause, EvenWidth(pause, width));
            CutsWords |= BreakAt(end) == LineBreak.Never;
            AddLine(start, end, keepsSpaces: EndsParagraph(end));
            start = end < letters.Length && letters[end].IsLineBreak ? end + 1 : end;
        }
        if (letters.Length == 0 || letters[^1].IsLineBreak) AddLine(letters.Length, letters.Length, true);

        Size = new Vector2(lines.Max(l => l.Width), top);
        for (var i = 0; i < lines.Count; i++) Align(i);
    }

    public IReadOnlyList<TextLine> Lines => lines;
    public Vector2 Size { get; }

    /// <summary>The width was too narrow for some word, which was cut.</summary>
    public bool CutsWords { get; private set; }

    /// <summary>The narrowest width in which a paragraph takes no more lines: in the middle of its place, a last word on its own looks lost.</summary>
    private float EvenWidth(int start, float width)
    {
        var cost = CostOf(start, width);
        // Two lines fill at least half of the width, and more lines more of it.
        for (var step = width / 4; cost > 1 && step > style.Size / 8; step /= 2)
        {
            if (CostOf(start, width - step) <= cost) width -= step;
        }
        return width;
    }

    /// <summary>Without spaces a line may end inside a word. One that need not be full had better end at a pause, if that takes no more lines.</summary>
    private int? FindPauseNear(int end, int start, float width)
    {
        if (EndsParagraph(end) || text.Letters[end - 1].IsSpace || EndsAtPause(end)) return null;
        var farthest = FindEnd(start, width);
        for (var away = 1; away <= (end - start) / 2; away++)
        {
            if (IsBetter(end + away)) return end + away;
            if (IsBetter(end - away)) return end - away;
        }
        return null;

        bool IsBetter(int other) => other <= farthest && EndsAtPause(other) && CostOf(other, width) <= CostOf(end, width);
    }

    private bool EndsAtPause(int end) => !EndsParagraph(end) && BreakAt(end) == LineBreak.Free && text.IsPause(end - 1);

    /// <summary>How many lines a paragraph has. One that ends inside a phrase or word counts for many.</summary>
    private int CostOf(int start, float width)
    {
        var cost = 0;
        for (var isOver = start >= text.Letters.Length; !isOver; isOver = EndsParagraph(start))
        {
            start = FindEnd(start, width);
            cost += BreakAt(start) == LineBreak.Free ? 1 : 1000;
        }
        return cost;
    }

    private bool EndsParagraph(int end) => end == text.Letters.Length || text.Letters[end].IsLineBreak;

    private LineBreak BreakAt(int end) => EndsParagraph(end) ? LineBreak.Free : text.Letters[end - 1].Break;

    private int FindEnd(int start, float width)
    {
        var letters = text.Letters;
        int lastBreak = -1, lastResort = -1;
        var used = 0f;
        for (var i = start; i < letters.Length; i++)
        {
            if (letters[i].IsLineBreak) return i;
            used += letters[i].Advance;
            // Spaces may stick out: nobody sees them.
            if (width > 0 && used > width + 0.01f && i > start && !letters[i].IsSpace)
                return lastBreak > start ? lastBreak : lastResort > start ? lastResort : i;
            if (letters[i].Break == LineBreak.Free) lastBreak = i + 1;
            else if (letters[i].Break == LineBreak.IfItMust) lastResort = i + 1;
        }
        return letters.Length;
    }

    private void AddLine(int first, int end, bool keepsSpaces)
    {
        var letters = text.Letters;
        var size = 0f;
        for (var i = first; i < end; i++) size = Math.Max(size, text.FormatOf(letters[i]).Size);
        if (size == 0) size = style.Size;

        var height = style.LineHeight > 0 ? style.LineHeight * size / style.Size : size * (Fonts.Ascent + Fonts.Descent);
        var baseline = top + (height + size * (Fonts.Ascent - Fonts.Descent)) / 2;
        // Spaces at which a line was broken take no room.
        var shown = end;
        while (!keepsSpaces && shown > first && letters[shown - 1].IsSpace) shown--;
        var x = 0f;
        for (var i = first; i < shown;)
        {
            // Words that run to the left keep their place in the line and fill it from the right.
            var next = i + 1;
            while (letters[i].IsRightToLeft && next < shown && letters[next].IsRightToLeft) next++;
            for (var n = next - 1; n >= i; n--)
            {
                ref var letter = ref letters[letters[i].IsRightToLeft ? n : i + next - 1 - n];
                letter.X = x;
                letter.Y = baseline;
                x += letter.Advance;
            }
            i = next;
        }
        for (var i = shown; i < end; i++) (letters[i].X, letters[i].Y) = (x, baseline);
        lines.Add(new TextLine(first, end, 0, x, top, height));
        top += height;
    }

    private void Align(int index)
    {
        var line = lines[index];
        var left = style.Align switch
        {
            TextAlign.Left => 0,
            TextAlign.Center => (Size.X - line.Width) / 2,
            _ => Size.X - line.Width,
        };
        if (left == 0) return;
        lines[index] = line with { Left = left };
        for (var i = line.First; i < line.End; i++) text.Letters[i].X += left;
    }
}
