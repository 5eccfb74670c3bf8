using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>
/// Covers the screen around a star that closes and, the other way, shrinks the cover to a star that twinkles away.
/// </summary>
/// <remarks>
/// "_Threshold" runs from 0 (clear) to 1 (covered); "_Negative" 1 closes from the edges, 0 from the middle; "_FadeBorder" is
/// the width of the bright rims, as a share of the window's short side; "_UseColor" 1 takes "_Color" for the cover;
/// "_PatternTex" repeats over it, and stands large in its middle while "_Emblem" is 1; the outline of "_TranTex", if there is
/// one, takes the star's place.
/// </remarks>
public sealed class StarWipe : ScreenMaterial
{
    private const float Turn = 0.9f;
    private const float Valley = 0.6f;
    private const float PatternSize = 0.17f, EmblemSize = 0.34f;

    /// <summary>The rims of a small star grow with it.</summary>
    private const float MostRim = 0.2f;

    private static readonly SKPath Star = MakeStar();

    private readonly SKPaint fill = new() { IsAntialias = true };
    private readonly SKPaint cut = new();
    private readonly SKPaint rim = new() { IsAntialias = true, IsStroke = true, StrokeJoin = SKStrokeJoin.Round };

    public StarWipe() : base("_Threshold", "_Cutoff", "_FadeBorder", "_Negative", "_Color", "_UseColor", "_PatternTex", "_Emblem", "_TranTex")
    {
        Set("_FadeBorder", 0.035f);
        Set("_Negative", 1);
    }

    /// <summary>The cover while "_UseColor" is 0.</summary>
    public Color Cover { get; init; } = Color.Hex("#FF5C8A");

    /// <summary>The rims, from the cover outwards.</summary>
    public Color[] Rims { get; init; } = [Color.Hex("#FFC94D"), Color.Hex("#FFF6EC")];

    protected internal override void Draw(Painter painter, Vector2 size)
    {
        var covered = Math.Clamp(GetFloat("_Threshold"), 0, 1);
        if (covered <= 0) return;
        var closesFromEdges = GetFloat("_Negative") > 0.5f;
        var open = closesFromEdges ? 1 - covered : covered;
        if (GetPicture("_TranTex") is { } shape) DrawThrough(shape, painter, size, open, closesFromEdges);
        else DrawStar(painter, size, open, closesFromEdges);
    }

    private void DrawStar(Painter painter, Vector2 size, float open, bool closesFromEdges)
    {
        var covered = closesFromEdges ? 1 - open : open;
        var border = GetFloat("_FadeBorder") * Math.Min(size.X, size.Y);

        // At full size the star's valleys, and its rims with them, lie outside the corners.
        var radius = (size.Length() / 2 / Valley + border * 4) * open;
        var star = (Matrix3x2.CreateScale(radius) * Matrix3x2.CreateRotation(open * Turn) * Matrix3x2.CreateTranslation(size / 2)).ToSkia();

        var canvas = painter.Canvas;
        canvas.Save();
        if (radius > 0.5f)
        {
            canvas.SetMatrix(star);
            for (var i = Rims.Length; i > 0 && covered < 1; i--)
            {
                rim.ColorF = Rims[i - 1];
                rim.StrokeWidth = Math.Min(border / radius, MostRim) * 2 * i;
                canvas.DrawPath(Star, rim);
            }
            canvas.ClipPath(Star, closesFromEdges ? SKClipOperation.Difference : SKClipOperation.Intersect, antialias: true);
            canvas.SetMatrix(SKMatrix.Identity);
        }
        if (closesFromEdges || radius > 0.5f) DrawCover(painter, size, open);
        canvas.Restore();
    }

    /// <summary>No picture is sure to reach the corners, so the last of the way is a fade.</summary>
    private void DrawThrough(Picture shape, Painter painter, Vector2 size, float open, bool closesFromEdges)
    {
        const float FadesFrom = 0.75f;
        var extent = shape.Size / Math.Min(shape.Size.X, shape.Size.Y) * size.Length() * open;
        painter.Canvas.SaveLayer();
        DrawCover(painter, size, open);
        cut.BlendMode = closesFromEdges ? SKBlendMode.DstOut : SKBlendMode.DstIn;
        painter.Canvas.SaveLayer(cut);
        if (open > 0) painter.Draw(shape, new Rect((size - extent) / 2, extent), Color.White);
        if (open > FadesFrom) painter.FillRect(new Rect(Vector2.Zero, size), Color.White.WithAlpha((open - FadesFrom) / (1 - FadesFrom)));
        painter.Canvas.Restore();
        painter.Canvas.Restore();
    }

    private void DrawCover(Painter painter, Vector2 size, float open)
    {
        fill.ColorF = GetFloat("_UseColor") > 0.5f ? GetColor("_Color") : Cover;
        painter.Canvas.DrawRect(0, 0, size.X, size.Y, fill);
        if (GetPicture("_PatternTex") is { } pattern)
        {
            DrawPattern(painter, pattern, size, open);
            var emblem = new Vector2(EmblemSize * Math.Min(size.X, size.Y) * GetFloat("_Emblem"));
            if (emblem.X > 0) painter.Draw(pattern, new Rect((size - emblem) / 2, emblem), Color.White);
        }
        painter.Flush();
    }

    /// <summary>Rows of the pattern, every second one moved by half a step, that drift with the wipe.</summary>
    private void DrawPattern(Painter painter, Picture pattern, Vector2 size, float open)
    {
        var step = PatternSize * Math.Min(size.X, size.Y);
        var drift = open * step * 2;
        var tint = Color.White.WithAlpha(0.22f);
        var row = 0;
        for (var y = -step; y < size.Y + step; y += step * 0.8f, row++)
            for (var x = (row % 2 * 0.5f - 2) * step + drift; x < size.X + step; x += step)
                painter.Draw(pattern, new Rect(x, y, step * 0.5f, step * 0.5f), tint);
    }

    /// <summary>A chubby star of radius 1 with rounded tips, the first one up.</summary>
    private static SKPath MakeStar()
    {
        const int Tips = 5;
        const float Roundness = 0.28f;
        var corners = new Vector2[Tips * 2];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / Tips);
            corners[i] = new Vector2(sin, -cos) * (i % 2 == 0 ? 1.12f : Valley);
        }
        using var star = new SKPathBuilder();
        for (var i = 0; i < corners.Length; i++)
        {
            var corner = corners[i];
            var before = Vector2.Lerp(corner, corners[(i + corners.Length - 1) % corners.Length], Roundness);
            var after = Vector2.Lerp(corner, corners[(i + 1) % corners.Length], Roundness);
            if (i == 0) star.MoveTo(before.ToSkia());
            else star.LineTo(before.ToSkia());
            star.QuadTo(corner.ToSkia(), after.ToSkia());
        }
        star.Close();
        return star.Detach();
    }
}
