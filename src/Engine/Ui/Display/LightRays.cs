using SkiaSharp;

namespace Encore.Engine;

/// <summary>
/// Rays from the middle of its rectangle to its corners, in the colour of <see cref="Renderer.Tint"/>. They are shapes: a
/// picture that turns before the whole window takes the processor thirty times as long.
/// </summary>
public sealed class LightRays : Renderer
{
    private const int Count = 16;

    private static readonly SKPath Ray = MakeRay();
    private static readonly SKPaint Light = new() { IsAntialias = true };

    public override Rect Bounds => Object.LocalRect;

    protected internal override void Draw(Painter painter)
    {
        if (Tint.A <= 0) return;
        Light.ColorF = Tint.WithAlpha(Tint.A * painter.Opacity);
        var area = Object.LocalRect;
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.SetMatrix(painter.Transform.ToSkia());
        canvas.Translate(area.Center.X, area.Center.Y);
        canvas.Scale(area.Size.Length() / 2);
        // One by one: graphics cards draw such simple shapes by themselves.
        for (var i = 0; i < Count; i++)
        {
            canvas.DrawPath(Ray, Light);
            canvas.RotateDegrees(360f / Count);
        }
        canvas.Restore();
    }

    /// <summary>As broad as the gap to the next one.</summary>
    private static SKPath MakeRay()
    {
        var (x, y) = MathF.SinCos(MathF.PI / Count);
        using var builder = new SKPathBuilder();
        builder.MoveTo(0, 0);
        builder.LineTo(0, 1);
        builder.LineTo(x, y);
        builder.Close();
        return builder.Detach();
    }
}
