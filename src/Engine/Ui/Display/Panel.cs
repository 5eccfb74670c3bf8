namespace Encore.Engine;

/// <summary>A plain area in the colour of <see cref="Renderer.Tint"/>.</summary>
public sealed class Panel : Renderer
{
    public float CornerRadius { get; set; }

    public override Rect Bounds => Object.LocalRect;

    protected internal override void Draw(Painter painter) => painter.FillRect(Object.LocalRect, Tint, CornerRadius);
}
