using System.Globalization;
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps its object at a percentage of the window's width, however wide that is.</summary>
public class SetXPositionAspectRatioDependant : Component
{
    public int screenRange;

    /// <summary>For who places things here: whether they take over the object's scale.</summary>
    public bool useAbsoluteScale;

    /// <summary>World x of the window's left and right edge.</summary>
    private (float Left, float Right) screenSizePoints;

    public bool UseAbsoluteScale => useAbsoluteScale;

    protected override void OnCreate()
    {
        Place();
        var (left, right) = screenSizePoints;
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"Screen: {left} {right}"));
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"{left} + {(right - left) / 100} * {screenRange} = {Object.WorldPosition.X}"));
    }

    protected override void OnResize() => Place();

    private void Place()
    {
        screenSizePoints = (ScreenPoints.ToWorld(Object, Vector2.Zero).X, ScreenPoints.ToWorld(Object, new Vector2(Device.ScreenWidth, 0)).X);
        Object.WorldPosition = Object.WorldPosition with { X = float.Lerp(screenSizePoints.Left, screenSizePoints.Right, screenRange / 100f) };
    }
}
