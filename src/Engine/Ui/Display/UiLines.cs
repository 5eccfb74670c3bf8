/*
 * Draws each pair of points as a filled rectangle, by laying the painter's transform along the
 * line and putting the old one back at the end.
 */
using System.Numerics;

namespace Encore.Engine;

/// <summary>Straight lines on a canvas, in the colour of <see cref="Renderer.Tint"/>.</summary>
public sealed class UiLines : Renderer
{
    /// <summary>Two for each line, in the object's own units.</summary>
    public required Vector2[] Points { get; set; }

    public float Width { get; set; } = 2;

    public override Rect Bounds
    {
        get
        {
            Vector2 min = default, max = default;
            foreach (var point in Points) (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
            return new Rect(min - new Vector2(Width), max - min + new Vector2(2 * Width));
        }
    }

    protected internal override void Draw(Painter painter)
    {
        var own = painter.Transform;
        // A last point without a partner is left out.
        for (var i = 0; i + 1 < Points.Length; i += 2)
        {
            var along = Points[i + 1] - Points[i];
            // Applied from left to right: a bar along the x axis is turned to the line's angle,
            // moved to its first point, then taken through the object's own transform.
            painter.Transform = Matrix3x2.CreateRotation(MathF.Atan2(along.Y, along.X)) * Matrix3x2.CreateTranslation(Points[i]) * own;
            painter.FillRect(new Rect(new Vector2(0, -Width / 2), new Vector2(along.Length(), Width)), Tint);
        }
        painter.Transform = own;
    }
}
