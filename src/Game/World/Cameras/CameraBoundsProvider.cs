using Encore.Engine;

namespace Encore.Game;

/// <summary>The part of the world that the academy's camera may show.</summary>
public class CameraBoundsProvider : Component
{
    public Rect Bounds { get; set; }
}
