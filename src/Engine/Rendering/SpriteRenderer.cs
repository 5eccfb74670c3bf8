namespace Encore.Engine;

/// <summary>How a sprite behaves inside a <c>SpriteMask</c>.</summary>
public enum MaskMode
{
    None,
    VisibleInside,
    VisibleOutside,
}

/// <summary>Shows a picture with its pivot at the object's position.</summary>
public class SpriteRenderer : Renderer
{
    public Picture? Picture { get; set; }
    public bool FlipX { get; set; }
    public bool FlipY { get; set; }
    public MaskMode Mask { get; set; }

    public override Rect Bounds => throw new NotImplementedException();

    protected internal override void Draw(Painter painter) => throw new NotImplementedException();
}
