using Encore.Engine;

namespace Encore.Game;

/// <summary>A sprite of which a slice shows, clockwise from the top. Unlike a mask it costs no more than any picture.</summary>
public sealed class SpriteRing : SpriteRenderer
{
    /// <summary>From 0 to 1.</summary>
    public float Amount { get; set; } = 1;

    protected override void Draw(Painter painter)
    {
        if (Picture is { } picture) painter.DrawFilled(picture, Bounds, Tint, FillMode.Clockwise, Amount);
    }
}
