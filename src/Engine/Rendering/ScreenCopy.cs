namespace Encore.Engine;

/// <summary>Pictures of what the window shows.</summary>
public static class ScreenCopy
{
    /// <summary>Copies the whole window.</summary>
    /// <param name="layers">Object layers (see <see cref="Layers.Mask"/>) that get into the picture.</param>
    public static Pixels Take(int layers = ~0)
    {
        var size = Device.ScreenSize;
        return Draw((int)size.X, (int)size.Y, painter => FrameRenderer.Current.Draw(painter, size, layers));
    }

    /// <summary>Copies a part of the window, given in pixels from its lower left corner. What lies outside of it is left out.</summary>
    public static Pixels Take(Rect area, int layers = ~0)
    {
        var whole = Take(layers);
        var left = Math.Clamp((int)MathF.Round(area.Left), 0, whole.Width - 1);
        var top = Math.Clamp((int)MathF.Round(whole.Height - area.Top), 0, whole.Height - 1);
        var width = Math.Clamp((int)MathF.Round(area.Width), 1, whole.Width - left);
        var height = Math.Clamp((int)MathF.Round(area.Height), 1, whole.Height - top);
        return whole.Cut(left, top, width, height, width, height);
    }

    internal static Pixels Draw(int width, int height, Action<Painter> draw)
    {
        var device = GraphicsDevice.Current ?? new GraphicsDevice();
        return device.Draw(width, height, draw);
    }
}
