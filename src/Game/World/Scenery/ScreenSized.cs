using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Keeps signs that stand in the world as large as everything else on the screen, however near the camera is, and upright,
/// however the thing below them is turned, mirrored or squashed. From far away they shrink, or they would hide the rooms.
/// </summary>
public sealed class ScreenSized : Component
{
    private const float LargestUnit = 0.015f;

    /// <summary>The size of one unit of a sign in the world.</summary>
    public static float UnitsPerPixel => Math.Min(WindowUnit, LargestUnit);

    /// <summary>The size of one interface unit in the world.</summary>
    public static float WindowUnit => Camera.Main is { } camera ? 2 * camera.OrthographicSize / Canvas.WindowSize.Y : 0.01f;

    protected override void OnEnable() => Fit();

    protected override void OnLateUpdate() => Fit();

    private void Fit()
    {
        var around = Object.Parent?.WorldMatrix ?? Matrix3x2.Identity;
        var (wide, high) = (new Vector2(around.M11, around.M12).Length(), new Vector2(around.M21, around.M22).Length());
        if (wide == 0 || high == 0) return;
        var mirror = around.GetDeterminant() < 0 ? -1 : 1;
        Object.Scale = new Vector2(UnitsPerPixel * mirror / wide, UnitsPerPixel / high);
        Object.Angle = -mirror * MathF.Atan2(-around.M21, around.M22) * 180 / MathF.PI;
    }
}
