using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Gives the sprite beside it, and its mask, a shape of triangles in place of a picture.</summary>
public class OverrideSpriteGeometry : Component
{
    public SpriteRenderer? spriteRenderer;

    /// <summary>From (0, 0) to (1, 1): one unit around the object.</summary>
    public List<Vector2> vertices = [];
    public List<ushort> triangles = [];

    public void ChangeSprite()
    {
        var shape = new SpriteShape([.. vertices], [.. triangles]);
        spriteRenderer?.Shape = shape;
        Get<SpriteMask>()?.Shape = shape;
    }

    protected override void OnStart()
    {
        (spriteRenderer ??= Get<SpriteRenderer>())?.Picture = null;
        Get<SpriteMask>()?.Picture = null;
        ChangeSprite();
    }
}
