using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

public sealed partial class Painter
{
    /// <summary>Draws a picture whose <see cref="Picture.Slices"/> keep their size.</summary>
    public void DrawSliced(Picture picture, Rect area, Color tint) => DrawSliced(picture, area, tint, FillMode.Whole, 1, 1);

    /// <summary>
    /// As above, with slices <paramref name="sliceScale"/> times as large. Only the part shows that <paramref name="amount"/> (0 to 1)
    /// uncovers.
    /// </summary>
    public void DrawSliced(Picture picture, Rect area, Color tint, FillMode mode, float amount, float sliceScale)
    {
        if (Prepare(picture, area, tint, sliceScale * pixelsPerUnit, amount) is not { } raster) return;
        var shown = mode is FillMode.Whole or FillMode.Clockwise ? area : Uncovered(area, mode, amount);
        var slices = picture.Slices;
        var squeeze = Math.Min(1, Math.Min(
            area.Width / Math.Max(1e-6f, (slices.Left + slices.Right) * sliceScale),
            area.Height / Math.Max(1e-6f, (slices.Top + slices.Bottom) * sliceScale)));
        var kept = sliceScale * squeeze;

        // Borders at whole pixels look the same on all four sides, but while a panel grows or turns they would jump.
        var snaps = IsUpright && MathF.Abs(pixelsPerUnit * sliceScale / raster.Scale - 1) < 0.01f;
        var ink = raster.Ink;
        Span<float> fromX = [ink.Left, slices.Left, picture.Size.X - slices.Right, ink.Right];
        Span<float> fromY = [ink.Top, slices.Top, picture.Size.Y - slices.Bottom, ink.Bottom];
        Span<float> toX = [area.Left + ink.Left * kept, area.Left + slices.Left * kept, area.Right - slices.Right * kept, area.Right - (picture.Size.X - ink.Right) * kept];
        Span<float> toY = [area.Top - ink.Top * kept, area.Top - slices.Top * kept, area.Bottom + slices.Bottom * kept, area.Bottom + (picture.Size.Y - ink.Bottom) * kept];
        if (snaps)
        {
            for (var i = 0; i < 4; i++)
            {
                toX[i] = (WholePixel(toX[i] * transform.M11 + transform.M31) - transform.M31) / transform.M11;
                toY[i] = (WholePixel(toY[i] * transform.M22 + transform.M32) - transform.M32) / transform.M22;
            }
        }
        var color = ColorOf(tint);
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                AddPatch(raster, color, shown,
                    fromX[column], fromY[row], fromX[column + 1], fromY[row + 1], toX[column], toY[row], toX[column + 1], toY[row + 1]);
            }
        }
    }

    /// <summary>Draws what lies inside <paramref name="part"/> of a picture stretched over an area. Parts join without a seam.</summary>
    public void DrawPart(Picture picture, Rect area, Rect part, Color tint)
    {
        if (picture.Size.X <= 0) return;
        var stretch = area.Size / picture.Size;
        if (Prepare(picture, area, tint, Math.Max(stretch.X, stretch.Y) * pixelsPerUnit, 1) is not { } raster) return;
        AddWhole(raster, ColorOf(tint), area, part, stretch);
    }

    /// <summary>Covers an area with copies of a picture, side by side.</summary>
    /// <param name="tile">How large each copy is.</param>
    /// <param name="start">The lower left corner of any one of them.</param>
    public void DrawTiles(Picture picture, Rect area, Vector2 tile, Vector2 start, Color tint)
    {
        if (tile.X <= 0 || tile.Y <= 0) return;
        var shown = VisibleArea();
        var (from, to) = (Vector2.Max(area.Min, shown.Min), Vector2.Min(area.Max, shown.Max));
        for (var y = start.Y + MathF.Floor((from.Y - start.Y) / tile.Y) * tile.Y; y < to.Y; y += tile.Y)
            for (var x = start.X + MathF.Floor((from.X - start.X) / tile.X) * tile.X; x < to.X; x += tile.X)
                DrawPart(picture, new Rect(new Vector2(x, y), tile), area, tint);
    }

    /// <summary>Draws the part of a picture that <paramref name="amount"/> (0 to 1) uncovers.</summary>
    public void DrawFilled(Picture picture, Rect area, Color tint, FillMode mode, float amount)
    {
        if (picture.Size.X <= 0) return;
        var stretch = area.Size / picture.Size;
        if (Prepare(picture, area, tint, Math.Max(stretch.X, stretch.Y) * pixelsPerUnit, amount) is not { } raster) return;
        if (mode == FillMode.Clockwise && amount < 1)
        {
            AddSector(raster, ColorOf(tint), area, stretch, amount);
            return;
        }
        AddWhole(raster, ColorOf(tint), area, mode == FillMode.Whole ? area : Uncovered(area, mode, amount), stretch);
    }

    private void AddWhole(Raster raster, uint color, Rect area, Rect shown, Vector2 stretch)
    {
        var ink = raster.Ink;
        AddPatch(raster, color, shown, ink.Left, ink.Top, ink.Right, ink.Bottom,
            area.Left + ink.Left * stretch.X, area.Top - ink.Top * stretch.Y, area.Left + ink.Right * stretch.X, area.Top - ink.Bottom * stretch.Y);
    }

    /// <summary>Always upwards from the middle: rounding to even would make a border at half pixels thinner than the next one.</summary>
    private static float WholePixel(float pixel) => MathF.Floor(pixel + 0.5f);

    private static Rect Uncovered(Rect area, FillMode mode, float amount)
    {
        amount = Math.Clamp(amount, 0, 1);
        return mode switch
        {
            FillMode.FromLeft => new Rect(area.Left, area.Bottom, area.Width * amount, area.Height),
            FillMode.FromRight => new Rect(area.Right - area.Width * amount, area.Bottom, area.Width * amount, area.Height),
            FillMode.FromBottom => new Rect(area.Left, area.Bottom, area.Width, area.Height * amount),
            FillMode.FromTop => new Rect(area.Left, area.Top - area.Height * amount, area.Width, area.Height * amount),
            _ => area,
        };
    }

    private Raster? Prepare(Picture picture, Rect area, Color tint, float scale, float amount)
    {
        if (tint.A * Opacity <= 0 || amount <= 0) return null;
        if (atlases.Get(picture, scale) is not { } raster) return null;
        MakeWay(area);
        if (!batch.Takes(raster.Page, ColorOf(tint))) FlushPictures();
        return raster;
    }

    /// <summary>Adds an upright piece of a drawing, as far as it lies in the shown area. "to" runs from the upper left corner.</summary>
    private void AddPatch(Raster raster, uint color, Rect shown,
        float fromLeft, float fromTop, float fromRight, float fromBottom, float toLeft, float toTop, float toRight, float toBottom)
    {
        if (fromRight <= fromLeft || fromBottom <= fromTop || toRight <= toLeft || toTop <= toBottom) return;
        // A slice may reach beyond the inked part, where the page holds other pictures.
        var ink = raster.Ink;
        if (fromLeft < ink.Left) (toLeft, fromLeft) = (Between(toLeft, toRight, fromLeft, fromRight, ink.Left), ink.Left);
        if (fromRight > ink.Right) (toRight, fromRight) = (Between(toLeft, toRight, fromLeft, fromRight, ink.Right), ink.Right);
        if (fromTop < ink.Top) (toTop, fromTop) = (Between(toTop, toBottom, fromTop, fromBottom, ink.Top), ink.Top);
        if (fromBottom > ink.Bottom) (toBottom, fromBottom) = (Between(toTop, toBottom, fromTop, fromBottom, ink.Bottom), ink.Bottom);
        if (toLeft < shown.Left) (fromLeft, toLeft) = (Between(fromLeft, fromRight, toLeft, toRight, shown.Left), shown.Left);
        if (toRight > shown.Right) (fromRight, toRight) = (Between(fromLeft, fromRight, toLeft, toRight, shown.Right), shown.Right);
        if (toTop > shown.Top) (fromTop, toTop) = (Between(fromTop, fromBottom, toTop, toBottom, shown.Top), shown.Top);
        if (toBottom < shown.Bottom) (fromBottom, toBottom) = (Between(fromTop, fromBottom, toTop, toBottom, shown.Bottom), shown.Bottom);
        if (toRight <= toLeft || toTop <= toBottom) return;

        var a = raster.Texel(fromLeft, fromTop);
        var b = raster.Texel(fromRight, fromBottom);
        if (!atlases.IsOnGpu && (color & 0xFFFFFF) == 0xFFFFFF && !IsGrey && IsUpright && transform.M11 > 0 && transform.M22 < 0)
        {
            FlushPictures();
            var (min, max) = (ToPixels(toLeft, toTop), ToPixels(toRight, toBottom));
            DrawPiece(new Backdrop.Piece(raster.Page, new SKRect(a.X, a.Y, b.X, b.Y), new SKRect(min.X, min.Y, max.X, max.Y), (SKColor)color));
            return;
        }
        ReadOnlySpan<Batch.Vertex> patch =
        [
            new(ToPixels(toLeft, toTop), a), new(ToPixels(toRight, toTop), new SKPoint(b.X, a.Y)),
            new(ToPixels(toRight, toBottom), b), new(ToPixels(toLeft, toBottom), new SKPoint(a.X, b.Y)),
        ];
        if (atlases.IsOnGpu) batch.AddInside(raster.Page, patch, color, surface);
        else batch.Add(raster.Page, patch, color);
    }

    private static float Between(float from, float until, float start, float end, float at) => from + (until - from) * (at - start) / (end - start);

    /// <summary>Adds what a clock's hand at the area's centre has passed since twelve: one triangle for each side that it meets.</summary>
    private void AddSector(Raster raster, uint color, Rect area, Vector2 stretch, float amount)
    {
        // Around the inked part only; beyond it the page holds other pictures.
        var ink = raster.Ink;
        var center = area.Center;
        var min = new Vector2(area.Left + ink.Left * stretch.X, area.Top - ink.Bottom * stretch.Y) - center;
        var max = new Vector2(area.Left + ink.Right * stretch.X, area.Top - ink.Top * stretch.Y) - center;
        if (min.X >= 0 || min.Y >= 0 || max.X <= 0 || max.Y <= 0) return;

        ReadOnlySpan<Vector2> stops = [new(0, max.Y), max, new(max.X, min.Y), min, new(min.X, max.Y), new(0, max.Y)];
        for (var i = 1; i < stops.Length; i++)
        {
            var isLast = i == stops.Length - 1 || TurnOf(stops[i]) >= amount;
            batch.Begin(raster.Page, 3);
            Corner(Vector2.Zero);
            Corner(stops[i - 1]);
            Corner(isLast ? Hand() : stops[i]);
            if (isLast) return;
        }

        static float TurnOf(Vector2 point) => (MathF.Atan2(point.X, point.Y) / MathF.Tau + 1) % 1;

        Vector2 Hand()
        {
            var (x, y) = MathF.SinCos(amount * MathF.Tau);
            var reach = Math.Min((x > 0 ? max.X : min.X) / (x == 0 ? 1e-9f : x), (y > 0 ? max.Y : min.Y) / (y == 0 ? 1e-9f : y));
            return new Vector2(x, y) * reach;
        }

        void Corner(Vector2 point) => batch.Corner(ToPixels(center.X + point.X, center.Y + point.Y),
            raster.Texel((center.X + point.X - area.Left) / stretch.X, (area.Top - center.Y - point.Y) / stretch.Y), color);
    }

    private SKPoint ToPixels(float x, float y) =>
        new(x * transform.M11 + y * transform.M21 + transform.M31, x * transform.M12 + y * transform.M22 + transform.M32);

    private uint ColorOf(Color tint) => (uint)(SKColor)tint.WithAlpha(tint.A * Opacity);
}
