using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps signs that stand in the world as large as everything else on the screen, however near the camera is.</summary>
public sealed class ScreenSized : Component
{
    /// <summary>The size of one interface unit in the world.</summary>
    public static float UnitsPerPixel => Camera.Main is { } camera ? 2 * camera.OrthographicSize / Canvas.WindowSize.Y : 0.01f;

    protected override void OnEnable() => Fit();

    protected override void OnLateUpdate() => Fit();

    private void Fit() => Object.Scale = new Vector2(UnitsPerPixel);
}
