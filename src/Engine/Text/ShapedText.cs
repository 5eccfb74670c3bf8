using System.Globalization;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Encore.Engine;

/// <summary>A text as letters with their glyphs and widths, not yet in lines.</summary>
internal sealed class ShapedText
{
    /// <summary>Letters must stay single: they are revealed, moved and selected one by one.</summary>
    private static readonly Feature[] NoLigatures = [new(new Tag('l', 'i', 'g', 'a'), 0), new(new Tag('c', 'l', 'i', 'g'), 0)];

    private static readonly Buffer Shaping = new();

    private readonly MarkedText text;
    private readonly float letterSpacing;
    private readonly List<int> starts = [];

    public ShapedText(MarkedText text, float letterSpacing)
    {
        this.text = text;
        this.letterSpacing = letterSpacing;
        Letters = FindLetters();
        for (var i = 0; i < Letters.Length;)
        {
            var end = i + 1;
            ref var first = ref Letters[i];
            if (FormatOf(first).Picture is { } picture)
            {
                first.Advance = PictureHeight(FormatOf(first)) * picture.Size.X / Math.Max(1, picture.Size.Y);
            }
            else if (!first.IsLineBreak)
            {
                while (end < Letters.Length && Continues(first, Letters[end])) end++;
                Shape(i, end);
            }
            i = end;
        }
    }

    public Letter[] Letters { get; }
    public List<ushort> Glyphs { get; } = [];

    /// <summary>Where glyphs lie from their letter's left end on the baseline.</summary>
    public List<SKPoint> Offsets { get; } = [];

    public TextFormat FormatOf(in Letter letter) => text.Spans[letter.Span].Format;

    /// <summary>Whether a letter is a comma or the like, in a script without spaces.</summary>
    public bool IsPause(int letter) => LineBreaks.IsPause(text.Plain[starts[letter]]);

    /// <summary>Pictures are a little higher than capitals, as icons have air around them.</summary>
    public static float PictureHeight(in TextFormat format) => format.Size * 1.25f;

    private bool Continues(in Letter first, in Letter next) =>
        next.Span == first.Span && next.Face == first.Face && next.IsRightToLeft == first.IsRightToLeft && !next.IsLineBreak;

    private Letter[] FindLetters()
    {
        var plain = text.Plain;
        var breaks = new LineBreaks(plain);
        var letters = new List<Letter>(plain.Length);
        var span = 0;
        for (var i = 0; i < plain.Length;)
        {
            var length = StringInfo.GetNextTextElementLength(plain.AsSpan(i));
            while (span + 1 < text.Spans.Count && text.Spans[span + 1].Start <= i) span++;
            var format = text.Spans[span].Format;
            Rune.DecodeFromUtf16(plain.AsSpan(i), out var rune, out _);
            var next = i + length;
            starts.Add(i);
            letters.Add(new Letter
            {
                Source = text.SourceIndex(i),
                Span = span,
                IsLineBreak = plain[i] is '\n' or '\r',
                IsSpace = LineBreaks.IsSpace(plain[i]),
                IsRightToLeft = IsRightToLeft(rune.Value) || letters.Count > 0 && letters[^1].IsRightToLeft && !char.IsLetterOrDigit(plain[i]) && FollowsRightToLeft(next),
                Face = letters.Count > 0 && HasNoShape(rune) ? letters[^1].Face : Fonts.For(rune.Value, format.Weight),
                Break = breaks.Before(next),
            });
            i = next;
        }
        return [.. letters];

        // Spaces and signs between two words that run to the left belong to them.
        bool FollowsRightToLeft(int from)
        {
            while (from < plain.Length && !char.IsLetterOrDigit(plain[from]) && plain[from] != '\n') from++;
            return from < plain.Length && IsRightToLeft(plain[from]);
        }
    }

    private static bool HasNoShape(Rune rune) =>
        Rune.GetUnicodeCategory(rune) is UnicodeCategory.Format or UnicodeCategory.Control or UnicodeCategory.SpaceSeparator;

    private static bool IsRightToLeft(int codepoint) =>
        codepoint is >= 0x590 and <= 0x8FF or >= 0xFB1D and <= 0xFDFF or >= 0xFE70 and <= 0xFEFE;

    private void Shape(int from, int to)
    {
        var face = Letters[from].Face;
        var scale = FormatOf(Letters[from]).Size / face.UnitsPerSize;
        var start = starts[from];
        var end = to < starts.Count ? starts[to] : text.Plain.Length;

        Shaping.ClearContents();
        Shaping.AddUtf16(text.Plain.AsSpan(), start, end - start);
        Shaping.Language = Fonts.ShapedLanguage;
        Shaping.GuessSegmentProperties();
        Shaping.Direction = Letters[from].IsRightToLeft ? Direction.RightToLeft : Direction.LeftToRight;
        face.Shaper.Shape(Shaping, NoLigatures);

        var infos = Shaping.GetGlyphInfoSpan();
        var positions = Shaping.GetGlyphPositionSpan();
        var at = Letters[from].IsRightToLeft ? to - 1 : from;
        for (var i = 0; i < infos.Length; i++)
        {
            var cluster = (int)infos[i].Cluster;
            while (at > from && cluster < starts[at]) at--;
            while (at + 1 < to && cluster >= starts[at + 1]) at++;
            ref var letter = ref Letters[at];
            if (letter.GlyphCount++ == 0) letter.FirstGlyph = Glyphs.Count;
            Glyphs.Add((ushort)infos[i].Codepoint);
            Offsets.Add(new SKPoint(letter.Advance + positions[i].XOffset * scale, -positions[i].YOffset * scale));
            letter.Advance += positions[i].XAdvance * scale;
        }
        for (var i = from; i < to; i++) Letters[i].Advance += letterSpacing;
    }
}
