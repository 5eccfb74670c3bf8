using Encore.Engine;

namespace Encore.Game;

/// <summary>Zooms the main camera with two fingers: real ones, or those of a replay.</summary>
public sealed class PanZoom : Component
{
    private const float SizePerPixel = 0.01f;

    /// <summary>The bounds of the camera's size.</summary>
    public float zoomOutMin = 1, zoomOutMax = 8;

    /// <summary>Above 0 it zooms in.</summary>
    public void Zoom(float increment)
    {
        if (Camera.Main is { } camera) camera.OrthographicSize = Math.Clamp(camera.OrthographicSize - increment, zoomOutMin, zoomOutMax);
    }

    protected override void OnUpdate()
    {
        // Virtual fingers are among the input's own.
        if (Input.Touches is not [var one, var other] || (ReadReplayInputs.Instance.IsReading && !(one.IsVirtual && other.IsVirtual))) return;
        var (now, before) = Touch.Spread(one, other);
        Zoom((now - before) * SizePerPixel);
    }
}
