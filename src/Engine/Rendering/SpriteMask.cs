using SkiaSharp;

namespace Encore.Engine;

/// <summary>
/// Decides where sprites with a <see cref="SpriteRenderer.Mask"/> show: those in the same sorting group or canvas and
/// below, or all of the world if the mask stands in neither.
/// </summary>
public sealed class SpriteMask : Component
{
    /// <summary>How fast a mask becomes solid above the cut-off: steep, but not jagged.</summary>
    private const float Steepness = 12;

    private SKPaint? cutoffPaint;
    private float cutoffOfPaint;

    public Picture? Picture { get; set; }

    /// <summary>Takes the place of the picture's outline.</summary>
    public SpriteShape? Shape { get; set; }

    /// <summary>Only what is more opaque than this counts as mask: from 0 (all that shows) to 1 (nothing).</summary>
    public float AlphaCutoff { get; set; }

    /// <summary>
    /// Lets the cut-off uncover the picture from a side, whatever its alpha: at 1 nothing of it counts, at 0 all. Makes
    /// bars and rings that run full or empty without a picture drawn for it.
    /// </summary>
    public FillMode Sweep { get; set; }

    protected internal override void OnDestroy()
    {
        cutoffPaint?.ColorFilter?.Dispose();
        cutoffPaint?.Dispose();
        cutoffPaint = null;
    }

    /// <summary>Draws all that counts, in the units of the object; only its alpha matters.</summary>
    internal void Draw(Painter painter)
    {
        if (AlphaCutoff >= 1) return;
        var area = SpriteRenderer.AreaOf(Picture, Shape);
        if (Shape is not null)
        {
            Shape.Draw(painter, Picture, area, Color.White);
        }
        else if (Picture is { } picture)
        {
            if (Sweep != FillMode.Whole) painter.DrawFilled(picture, area, Color.White, Sweep, 1 - AlphaCutoff);
            else if (AlphaCutoff <= 0) painter.Draw(picture, area, Color.White);
            else DrawCut(painter, picture, area);
        }
    }

    private void DrawCut(Painter painter, Picture picture, Rect area)
    {
        if (cutoffPaint is null || cutoffOfPaint != AlphaCutoff)
        {
            cutoffOfPaint = AlphaCutoff;
            cutoffPaint ??= new SKPaint();
            cutoffPaint.ColorFilter?.Dispose();
            cutoffPaint.ColorFilter = SKColorFilter.CreateColorMatrix(
            [
                1, 0, 0, 0, 0,
                0, 1, 0, 0, 0,
                0, 0, 1, 0, 0,
                0, 0, 0, Steepness, -Steepness * AlphaCutoff,
            ]);
        }
        painter.Canvas.SaveLayer(area.Transform(painter.Transform).ToSkia(), cutoffPaint);
        painter.Draw(picture, area, Color.White);
        painter.Canvas.Restore();
    }
}
