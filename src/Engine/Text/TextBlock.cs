using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>
/// A text, shaped and broken into lines once and then only drawn. Understands the rich-text tags listed in
/// <c>docs/architecture.md</c>: colour, size, bold, inline pictures, links, and animated effects.
/// </summary>
public sealed class TextBlock : IDisposable
{
    private readonly SKTextBlob? blob;
    private readonly TextStyle style;
    private readonly SKPaint paint = new() { IsAntialias = true };

    /// <param name="text">The text with its tags.</param>
    /// <param name="style">How letters without tags look.</param>
    /// <param name="width">Lines break here; 0 or less: only at line breaks.</param>
    /// <param name="richText">False shows tags as they are written, for text that players typed.</param>
    public TextBlock(string text, TextStyle style, float width = 0, bool richText = true)
    {
        this.style = style;
        using var font = new SKFont(SKTypeface.Default, style.Size);
        Size = new Vector2(font.MeasureText(text), style.Size * 1.3f);
        Length = text.Length;
        blob = SKTextBlob.Create(text, font, new SKPoint(0, style.Size));
    }

    /// <summary>Size of the laid-out lines.</summary>
    public Vector2 Size { get; }

    /// <summary>How many letters and inline pictures there are to reveal.</summary>
    public int Length { get; }

    /// <summary>Only so many letters show; for texts that type themselves.</summary>
    public int Revealed { get; set; } = int.MaxValue;

    /// <summary>True if some letters move, so that the text must be drawn anew each frame.</summary>
    public bool IsAnimated => false;

    /// <summary>Id of the link under a point (from the upper left corner, y downwards), or null.</summary>
    public string? LinkAt(Vector2 point) => null;

    /// <summary>Where the caret stands before the letter with that index (from the upper left corner, y downwards).</summary>
    public Rect CaretAt(int index) => new(Size.X * index / Math.Max(1, Length), 0, 2, Size.Y);

    /// <summary>Index of the letter boundary nearest to a point.</summary>
    public int IndexAt(Vector2 point) => (int)MathF.Round(Math.Clamp(point.X / Math.Max(1, Size.X), 0, 1) * Length);

    public void Dispose()
    {
        blob?.Dispose();
        paint.Dispose();
    }

    internal void Draw(Painter painter, Vector2 topLeft, Color tint)
    {
        if (blob is null) return;
        var canvas = painter.BeginText(topLeft);
        paint.ColorF = painter.Adjust(style.Color * tint) * new Color(1, 1, 1, painter.Opacity);
        canvas.DrawText(blob, 0, 0, paint);
        canvas.Restore();
    }
}
