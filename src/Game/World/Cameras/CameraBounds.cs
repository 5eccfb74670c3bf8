using Encore.Engine;

namespace Encore.Game;

/// <summary>Gives the camera beside it a height and a size between those for the least wide and for the widest windows.</summary>
public class CameraBounds : Component
{
    public float shortPositionY, shortOrthoSize = 5, longPositionY, longOrthoSize = 5;

    /// <summary>Width over height of the windows that get the long values, and the short ones. Beyond them the line goes on.</summary>
    public float maxRatioBase = 2.1f, minRatioBase = 1.3333334f;

    public void fixCamera()
    {
        if (Get<Camera>() is not { } cam) return;
        if (maxRatioBase == minRatioBase)
        {
            Log.Error($"The two ratios of \"{Name}\" must differ.");
            return;
        }
        var shortness = (maxRatioBase - Device.ScreenWidth / Device.ScreenHeight) / (maxRatioBase - minRatioBase);
        cam.OrthographicSize = float.Lerp(longOrthoSize, shortOrthoSize, shortness);
        Object.WorldPosition = Object.WorldPosition with { Y = float.Lerp(longPositionY, shortPositionY, shortness) };
    }

    protected override void OnCreate() => fixCamera();

    protected override void OnResize() => fixCamera();
}
