using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

public sealed partial class TextBlock
{
    /// <summary>Letters that rest and share colour and size, drawn in one call.</summary>
    private readonly record struct Ink(Color Color, float Size, SKTextBlob Blob);

    /// <summary>An animated letter or a picture, drawn for itself. Pictures have no blob.</summary>
    private readonly record struct Single(int Letter, Color Color, SKTextBlob? Blob);

    private static readonly SKPaint Fill = new() { IsAntialias = true };
    private static readonly SKPaint Stroke = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round };
    private static readonly SKPaint Layer = new();

    private readonly List<Ink> inks = [];
    private readonly List<Single> singles = [];
    private readonly List<(SKRect Area, Color Color)> underlines = [];
    private Color?[]? linkColors;
    private bool isInked;

    /// <summary>Recolours a link, as for one that the pointer rests on; null gives its own colour back. Answers what was set before.</summary>
    public Color? SetLinkColor(int link, Color? color)
    {
        linkColors ??= new Color?[Links.Count];
        var before = linkColors[link];
        linkColors[link] = color;
        if (before != color) ForgetInks();
        return before;
    }

    /// <summary>What letters, outlines and effects may touch, from the upper left corner downwards.</summary>
    internal Rect Reach => new Rect(Vector2.Zero, Size).Grow(style.Size * (IsAnimated ? 1 : 0.3f));

    internal void DrawPictures(Painter painter, Vector2 topLeft, Color tint)
    {
        if (!isInked) MakeInks();
        foreach (var single in singles)
        {
            if (single.Blob is null) DrawPicture(painter, topLeft, letters[single.Letter], single.Letter, tint);
        }
    }

    /// <summary>Draws all but the pictures on a canvas whose origin is the upper left corner.</summary>
    internal void DrawLetters(Painter painter, SKCanvas canvas, Color tint)
    {
        // The painter draws texts late: one made for a single frame may be disposed by now.
        if (!isInked) MakeInks();
        if (style.Outline.A <= 0)
        {
            DrawLetters(painter, canvas, tint, Fill);
            return;
        }
        // The outline must not shine through the letters while a text fades.
        var fadesAsOne = tint.A < 0.99f;
        if (fadesAsOne)
        {
            Layer.ColorF = new SKColorF(0, 0, 0, tint.A);
            canvas.SaveLayer(Reach.ToSkia(), Layer);
            tint = tint.WithAlpha(1);
        }
        DrawLetters(painter, canvas, tint, Stroke);
        DrawLetters(painter, canvas, tint, Fill);
        if (fadesAsOne) canvas.Restore();
    }

    private void DrawLetters(Painter painter, SKCanvas canvas, Color tint, SKPaint paint)
    {
        var isOutline = paint == Stroke;
        foreach (var (color, size, blob) in inks)
        {
            if (isOutline) paint.StrokeWidth = OutlineWidth(size);
            paint.ColorF = painter.Adjust((isOutline ? style.Outline : color) * tint);
            canvas.DrawText(blob, 0, 0, paint);
        }
        if (!isOutline)
        {
            foreach (var (area, color) in underlines)
            {
                paint.ColorF = painter.Adjust(color * tint);
                canvas.DrawRect(area, paint);
            }
        }
        foreach (var (index, color, blob) in singles)
        {
            if (blob is null) continue;
            ref readonly var letter = ref letters[index];
            var format = shaped.FormatOf(letter);
            var motion = LetterMotion.At(format.Effects, index, Time.RealNow);
            if (isOutline) paint.StrokeWidth = OutlineWidth(format.Size);
            var own = isOutline ? style.Outline : Color.Lerp(color, motion.Paint, motion.Paint.A).WithAlpha(color.A);
            paint.ColorF = painter.Adjust(own * tint.WithAlpha(tint.A * motion.Alpha));
            canvas.Save();
            canvas.Concat(motion.Matrix(new Vector2(letter.X, letter.Y), letter.Advance, format.Size).ToSkia());
            canvas.DrawText(blob, letter.X, letter.Y, paint);
            canvas.Restore();
        }
    }

    private void DrawPicture(Painter painter, Vector2 topLeft, in Letter letter, int index, Color tint)
    {
        var format = shaped.FormatOf(letter);
        var height = ShapedText.PictureHeight(format);
        // Centred on the capitals beside it.
        var area = new Rect(letter.X, -letter.Y + 0.357f * format.Size - height / 2, letter.Advance, height);
        var outer = painter.Transform;
        var motion = LetterMotion.At(format.Effects, index, Time.RealNow);
        var moved = motion.Matrix(new Vector2(letter.X, letter.Y), letter.Advance, format.Size);
        // The motion is told with y downwards.
        painter.Transform = Matrix3x2.CreateScale(1, -1) * moved * Matrix3x2.CreateScale(1, -1) * Matrix3x2.CreateTranslation(topLeft) * outer;
        painter.Draw(format.Picture!, area, tint.WithAlpha(tint.A * motion.Alpha));
        painter.Transform = outer;
    }

    private float OutlineWidth(float size) =>
        style.OutlineWidth > 0 ? style.OutlineWidth * size / style.Size : Math.Max(5, 0.22f * size);

    private void MakeInks()
    {
        isInked = true;
        var builders = new List<(Color Color, float Size, SKTextBlobBuilder Builder)>();
        var end = Math.Min(revealed, letters.Length);
        for (var i = 0; i < end;)
        {
            var next = i + 1;
            var format = shaped.FormatOf(letters[i]);
            var color = ColorOf(format);
            if (format.Picture is not null) singles.Add(new Single(i, color, null));
            else if (format.Effects != 0) AddSingle(i, color, format);
            else
            {
                while (next < end && letters[next].Span == letters[i].Span && letters[next].Face == letters[i].Face) next++;
                var known = builders.FindIndex(b => b.Color == color && b.Size == format.Size);
                if (known < 0)
                {
                    known = builders.Count;
                    builders.Add((color, format.Size, new SKTextBlobBuilder()));
                }
                AddRun(builders[known].Builder, i, next, format, Vector2.Zero);
            }
            if (format.Link >= 0) Underline(i, next, format, color);
            i = next;
        }
        foreach (var (color, size, builder) in builders)
        {
            if (builder.Build() is { } blob) inks.Add(new Ink(color, size, blob));
            builder.Dispose();
        }
    }

    private void AddSingle(int index, Color color, in TextFormat format)
    {
        using var builder = new SKTextBlobBuilder();
        AddRun(builder, index, index + 1, format, new Vector2(letters[index].X, letters[index].Y));
        if (builder.Build() is { } blob) singles.Add(new Single(index, color, blob));
    }

    private void AddRun(SKTextBlobBuilder builder, int from, int to, in TextFormat format, Vector2 origin)
    {
        var count = 0;
        for (var i = from; i < to; i++) count += letters[i].IsSpace || letters[i].IsLineBreak ? 0 : letters[i].GlyphCount;
        if (count == 0) return;
        var run = builder.AllocateRawPositionedRun(letters[from].Face.At(format.Size, format.IsItalic, style.Outline.A > 0), count);
        var at = 0;
        for (var i = from; i < to; i++)
        {
            ref readonly var letter = ref letters[i];
            if (letter.IsSpace || letter.IsLineBreak) continue;
            for (var g = letter.FirstGlyph; g < letter.FirstGlyph + letter.GlyphCount; g++)
            {
                run.Glyphs[at] = shaped.Glyphs[g];
                run.Positions[at++] = new SKPoint(letter.X + shaped.Offsets[g].X - origin.X, letter.Y + shaped.Offsets[g].Y - origin.Y);
            }
        }
    }

    private void Underline(int from, int to, in TextFormat format, Color color)
    {
        for (var i = from; i < to; i++)
        {
            if (letters[i].IsLineBreak) continue;
            var top = letters[i].Y + 0.12f * format.Size;
            var area = new SKRect(letters[i].X, top, letters[i].X + letters[i].Advance, top + 0.06f * format.Size);
            if (underlines.Count > 0 && underlines[^1] is var (last, lastColor) && last.Top == area.Top && MathF.Abs(last.Right - area.Left) < 0.01f && lastColor == color)
                underlines[^1] = (last with { Right = area.Right }, color);
            else underlines.Add((area, color));
        }
    }

    private Color ColorOf(in TextFormat format) =>
        format.Link >= 0 && linkColors?[format.Link] is { } link ? link : format.Color ?? style.Color;

    private void ForgetInks()
    {
        foreach (var ink in inks) ink.Blob.Dispose();
        foreach (var single in singles) single.Blob?.Dispose();
        inks.Clear();
        singles.Clear();
        underlines.Clear();
        isInked = false;
    }
}
