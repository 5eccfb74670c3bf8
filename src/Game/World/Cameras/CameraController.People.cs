using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Views that show several people.
public partial class CameraController
{
    /// <summary>What is to be seen around feet: the body, the bubble over it, and the room that the HUD takes at the window's edges.</summary>
    private static readonly Vector2 Below = new(1.1f, 2), Above = new(1.1f, 4);

    /// <summary>Centers somebody, or comes as near to that as it must to show the others too, if one view can.</summary>
    internal void Center(Vector3 target, IEnumerable<Vector3> others)
    {
        var feet = others.Prepend(target).Select(static place => place.AsVector2()).ToList();
        var (least, most) = (feet.Aggregate(Vector2.Max) + Above - HalfView, feet.Aggregate(Vector2.Min) - Below + HalfView);
        Center(least.X <= most.X && least.Y <= most.Y ? new Vector3(Vector2.Clamp(target.AsVector2(), least, most), 0) : target);
    }
}
