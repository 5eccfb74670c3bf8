using SkiaSharp;

namespace Encore.Engine;

/// <summary>
/// Keeps what rests at the back of the frames as one picture: lawn, floors and walls lie over each other several times, and the
/// processor would spend most of its time on painting them anew. Whatever moves, turns or is text ends the backdrop of its frame.
/// </summary>
internal sealed class Backdrop : IDisposable
{
    /// <summary>So many frames must begin alike.</summary>
    private const int FramesToRest = 30;

    private readonly List<Piece> pieces = [];
    private readonly SKPaint paint = new();
    private SKImage? picture;
    private int held;
    private int next;
    private int resting = int.MaxValue;
    private int frames;

    /// <summary>Whether all that was drawn in this frame belongs to the backdrop.</summary>
    public bool IsOpen { get; private set; }

    public void Begin()
    {
        next = 0;
        IsOpen = true;
    }

    /// <summary>Draws a piece, unless the picture holds it.</summary>
    public void Draw(SKCanvas canvas, in Piece piece)
    {
        // A picture can only stand for what it covers.
        if (next == 0 && !(piece.Page is null && piece.Color.Alpha >= 1 && piece.Pixels.Contains(canvas.DeviceClipBounds))) Close(canvas);
        if (IsOpen)
        {
            if (next == pieces.Count) pieces.Add(piece);
            if (pieces[next] != piece)
            {
                Leave(canvas);
                pieces[next] = piece;
            }
            if (++next == held) canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default);
            if (next <= held) return;
        }
        Paint(canvas, piece);
    }

    /// <summary>Comes before anything that is not a piece, on a canvas that counts in pixels.</summary>
    public void Close(SKCanvas canvas)
    {
        if (!IsOpen) return;
        IsOpen = false;
        Leave(canvas);
        pieces.RemoveRange(next, pieces.Count - next);
        if (++frames < FramesToRest) return;
        if (resting > held) Keep(resting, canvas.DeviceClipBounds);
        resting = int.MaxValue;
        frames = 0;
    }

    public void Dispose()
    {
        picture?.Dispose();
        paint.Dispose();
    }

    /// <summary>From here on the frame is not like those before. What the picture would have shown so far is drawn after all.</summary>
    private void Leave(SKCanvas canvas)
    {
        resting = Math.Min(resting, next);
        if (next >= held) return;
        held = 0;
        for (var i = 0; i < next; i++) Paint(canvas, pieces[i]);
    }

    private void Keep(int count, SKRectI size)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
        using (var bands = new BandedCanvas(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, Environment.ProcessorCount))
        {
            var canvas = bands.Begin();
            for (var i = 0; i < count; i++) Paint(canvas, pieces[i]);
            bands.Paint();
        }
        // Immutable pixels are shared, not copied.
        bitmap.SetImmutable();
        picture?.Dispose();
        picture = SKImage.FromBitmap(bitmap);
        held = count;
    }

    private void Paint(SKCanvas canvas, in Piece piece)
    {
        paint.ColorF = piece.Color;
        paint.IsAntialias = piece.Page is null;
        if (piece.Page is { } page) page.Draw(canvas, piece.Part, piece.Pixels, paint);
        else canvas.DrawRect(piece.Pixels, paint);
    }

    /// <summary>An upright part of an atlas page, or an upright area in one colour.</summary>
    public readonly record struct Piece(AtlasPage? Page, SKRect Part, SKRect Pixels, SKColorF Color);
}
