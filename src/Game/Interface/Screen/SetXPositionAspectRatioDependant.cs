using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps its object at a percentage of the window's width, however wide that is.</summary>
public class SetXPositionAspectRatioDependant : Component
{
    public int screenRange;

    /// <summary>For who places things here: whether they take over the object's scale.</summary>
    public bool useAbsoluteScale;

    public bool UseAbsoluteScale => useAbsoluteScale;

    protected override void OnCreate() => Place();

    protected override void OnResize() => Place();

    private void Place()
    {
        var x = ScreenPoints.ToWorld(Object, new Vector2(Device.ScreenWidth * screenRange / 100, 0)).X;
        Object.WorldPosition = Object.WorldPosition with { X = x };
    }
}
