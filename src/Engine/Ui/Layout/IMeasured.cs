using System.Numerics;

namespace Encore.Engine;

/// <summary>A component that knows how much room its content wants. Rows, columns and grids ask it.</summary>
public interface IMeasured
{
    /// <param name="width">The room from side to side, or 0 where there is no limit.</param>
    Vector2 Measure(float width);
}
