using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows more of the world's height in windows narrower than the game was laid out for, so that its width still fits.</summary>
public class CameraAspectRatioAdjust : Component
{
    /// <summary>The main camera's size at <see cref="targetAspectRatio"/>.</summary>
    public static float targetSize = 5;

    /// <summary>The size set last.</summary>
    public static float screenSize = 5;

    /// <summary>Width over height.</summary>
    public float targetAspectRatio = 16f / 9;
    public float maxSize = 5.5f;
    public float targetHorizontalSize;

    public static bool SmallerThan16_9 => Math.Abs(screenSize - targetSize) > 0.1f;

    /// <summary>Angles of view in degrees.</summary>
    public static float VerticalSizeToHorizontalSize(float verticalFOV, float aspectRatio) =>
        2 * float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(verticalFOV / 2)) * aspectRatio));

    public static float HorizontalSizeToVerticalSize(float horizontalFOV, float aspectRatio) => VerticalSizeToHorizontalSize(horizontalFOV, 1 / aspectRatio);

    public void UpdateSize()
    {
        if (Camera.MainFor(Object) is not { } camera) return;
        var aspect = Device.ScreenWidth / Device.ScreenHeight;
        targetHorizontalSize = VerticalSizeToHorizontalSize(targetSize, targetAspectRatio);
        screenSize = aspect < targetAspectRatio ? Math.Clamp(HorizontalSizeToVerticalSize(targetHorizontalSize, aspect), targetSize, maxSize) : targetSize;
        camera.OrthographicSize = screenSize;
    }

    protected override void OnCreate() => UpdateSize();

    protected override void OnResize() => UpdateSize();
}
