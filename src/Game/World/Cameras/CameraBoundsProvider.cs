using Encore.Engine;

namespace Encore.Game;

/// <summary>The part of the world that the academy's camera may show.</summary>
public class CameraBoundsProvider : Component
{
    public Rect Bounds { get; set; }

    /// <summary>Scenery all around the bounds. It shows only in a view that is larger than they are, and cannot be panned to.</summary>
    public Rect? Outskirts { get; init; }
}
