using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>How an image is filled when only a part of it shows.</summary>
public enum FillMode
{
    Whole,
    FromLeft,
    FromRight,
    FromBottom,
    FromTop,
    /// <summary>Like a clock's hand, starting at the top.</summary>
    Clockwise,
}

/// <summary>
/// Draws one frame. Areas and points are in the units of the object being drawn, y upwards; <see cref="Transform"/> says
/// where those lie on the surface.
/// </summary>
public sealed partial class Painter : IDisposable
{
    private readonly Atlases atlases;
    private readonly Batch batch = new();
    private readonly Backdrop backdrop = new();
    private readonly SKPaint flat = new() { IsAntialias = true };
    private readonly SKRoundRect rounded = new();
    private SKCanvas? canvas;

    /// <summary>All pixels, less a hair, so that rounding takes no corner over an edge.</summary>
    private SKRect surface;
    private Matrix3x2 transform = Matrix3x2.Identity;
    private float pixelsPerUnit = 1;
    private bool isCanvasPlaced;
    private int firstSave;
    private bool isCanvasPlain;

    internal Painter(Atlases atlases) => this.atlases = atlases;

    /// <summary>
    /// For drawing that the methods here do not offer, in surface pixels. Ask for it anew each time: gathered pictures are drawn
    /// first. Leave its clip as it was.
    /// </summary>
    public SKCanvas Canvas
    {
        get
        {
            Flush();
            PlaceCanvas(false);
            // Whoever asks may turn and shift it.
            isCanvasPlain = false;
            return canvas!;
        }
    }

    /// <summary>From the object's units to surface pixels (which run downwards).</summary>
    public Matrix3x2 Transform
    {
        get => transform;
        set
        {
            if (transform == value) return;
            transform = value;
            pixelsPerUnit = MathF.Sqrt(MathF.Max(value.M11 * value.M11 + value.M12 * value.M12, value.M21 * value.M21 + value.M22 * value.M22));
            isCanvasPlaced = false;
        }
    }

    /// <summary>Multiplies the alpha of everything drawn.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Draws a picture stretched over an area.</summary>
    public void Draw(Picture picture, Rect area, Color tint) => DrawFilled(picture, area, tint, FillMode.Whole, 1);

    public void FillRect(Rect area, Color color, float cornerRadius = 0)
    {
        var alpha = color.A * Opacity;
        if (alpha <= 0 || area.Width <= 0 || area.Height <= 0) return;
        Flush();
        if (cornerRadius == 0 && IsUpright)
        {
            var pixels = area.Transform(transform).ToSkia();
            // What covers everything has no soft edge.
            if (pixels.Contains(surface)) pixels = SKRect.Inflate(surface, 1, 1);
            DrawPiece(new Backdrop.Piece(null, default, pixels, Adjust(color).WithAlpha(alpha)));
            return;
        }
        PlaceCanvas(true);
        flat.ColorF = Adjust(color).WithAlpha(alpha);
        if (cornerRadius > 0) canvas!.DrawRoundRect(area.ToSkia(), cornerRadius, cornerRadius, flat);
        else canvas!.DrawRect(area.ToSkia(), flat);
    }

    /// <summary>Everything until <see cref="PopClip"/> shows only inside the area.</summary>
    public void PushClip(Rect area, float cornerRadius = 0)
    {
        Flush();
        PlaceCanvas(true);
        canvas!.Save();
        if (cornerRadius > 0)
        {
            rounded.SetRect(area.ToSkia(), cornerRadius, cornerRadius);
            canvas.ClipRoundRect(rounded, SKClipOperation.Intersect, true);
        }
        else
        {
            // An upright clip ends at whole pixels and costs nothing.
            canvas.ClipRect(area.ToSkia(), SKClipOperation.Intersect, !IsUpright);
        }
    }

    public void PopClip()
    {
        Flush();
        canvas!.Restore();
        isCanvasPlaced = false;
        isCanvasPlain = false;
    }

    /// <summary>The part of the object's plane that lies on the surface and in the open clip areas.</summary>
    public Rect VisibleArea()
    {
        var pixels = canvas!.DeviceClipBounds;
        return Matrix3x2.Invert(transform, out var inverse)
            ? new Rect(pixels.Left, pixels.Top, pixels.Width, pixels.Height).Transform(inverse) : default;
    }

    /// <summary>Hands gathered pictures and texts to the canvas.</summary>
    public void Flush()
    {
        FlushPictures();
        FlushTexts();
    }

    /// <param name="target">Filled from the back to the front.</param>
    /// <param name="keepsBackdrop">For frames that follow each other.</param>
    internal void Begin(SKCanvas target, bool keepsBackdrop = false)
    {
        canvas = target;
        surface = SKRect.Inflate(target.DeviceClipBounds, -0.01f, -0.01f);
        Transform = Matrix3x2.Identity;
        Opacity = 1;
        IsGrey = false;
        isCanvasPlaced = isCanvasPlain = false;
        firstSave = canvas.Save();
        if (keepsBackdrop) backdrop.Begin();
    }

    /// <summary>Closes the clip areas and layers that a failed drawing left open, and goes on as at the beginning.</summary>
    internal void Recover()
    {
        Flush();
        PlaceCanvas(false);
        canvas!.RestoreToCount(firstSave);
        Begin(canvas);
    }

    internal void End()
    {
        Flush();
        PlaceCanvas(false);
        canvas!.Restore();
        canvas = null;
    }

    public void Dispose()
    {
        batch.Dispose();
        backdrop.Dispose();
        flat.Dispose();
        rounded.Dispose();
    }

    private void FlushPictures()
    {
        if (batch.IsEmpty) return;
        PlaceCanvas(false);
        batch.Draw(canvas!);
    }

    private bool IsUpright => transform.M12 == 0 && transform.M21 == 0;

    /// <summary>Shapes and text are drawn in the object's units, pictures and callers of <see cref="Canvas"/> in pixels.</summary>
    private void PlaceCanvas(bool inUnits)
    {
        if (backdrop.IsOpen)
        {
            SetMatrix(false);
            backdrop.Close(canvas!);
        }
        SetMatrix(inUnits);
    }

    private void DrawPiece(in Backdrop.Piece piece)
    {
        SetMatrix(false);
        backdrop.Draw(canvas!, piece);
    }

    private void SetMatrix(bool inUnits)
    {
        if (inUnits ? isCanvasPlaced : isCanvasPlain) return;
        canvas!.SetMatrix(inUnits ? transform.ToSkia() : SKMatrix.Identity);
        isCanvasPlaced = inUnits;
        isCanvasPlain = !inUnits;
    }
}
