using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// Lets pointer and keys reach the objects of the scenes. One object carries it; deactivate that object to ignore touches
/// for a while: what is pressed or dragged then ends without a click or a drop.
/// </summary>
/// <remarks>
/// Scenes that are loaded beside others bring their own. The oldest one decides, active or not; the others take over
/// when it is removed.
/// </remarks>
public sealed class PointerEvents : Component
{
    /// <summary>The one that delivers events now, or null while events are switched off or there is none.</summary>
    public static PointerEvents? Current => World.Current.Systems.Get<PointerRouter>().Leader;

    /// <summary>Adds everything under a point of the window that catches the pointer, front first.</summary>
    public void FindUnder(Vector2 pixel, List<PointerHit> hits) => PointerHits.Collect(pixel, hits);

    protected internal override void OnCreate() => World.Current.Systems.Get<PointerRouter>();
}
