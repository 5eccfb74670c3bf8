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

    public static bool SmallerThan16_9 => Math.Abs(screenSize - targetSize) > 0.1f;

    public void UpdateSize()
    {
        if (Camera.Main is not { } camera) return;
        var aspect = Device.ScreenWidth / Device.ScreenHeight;
        screenSize = aspect < targetAspectRatio ? Math.Clamp(targetSize * targetAspectRatio / aspect, targetSize, maxSize) : targetSize;
        camera.OrthographicSize = screenSize;
    }

    protected override void OnCreate() => UpdateSize();

    protected override void OnResize() => UpdateSize();
}
