using System.Numerics;

namespace Encore.Engine;

/// <summary>A picture that cameras draw into in place of the window. They do so when its pixels are read.</summary>
public sealed class RenderTarget(int width, int height)
{
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>What the active cameras with this <see cref="Camera.Target"/> see now.</summary>
    public Pixels Read() => ScreenCopy.Draw(Width, Height, painter =>
    {
        painter.Canvas.Clear();
        foreach (var camera in World.Current.Systems.Get<CameraList>().Sorted)
            if (camera.Target == this) FrameRenderer.Current.Draw(painter, camera, new Vector2(Width, Height));
    });
}
