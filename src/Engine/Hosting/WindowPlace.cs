namespace Encore.Engine;

/// <summary>Where the window stood when it was closed. Sizes and places are the window system's own, without borders.</summary>
internal sealed class WindowPlace
{
    public int X;
    public int Y;
    public int Width;
    public int Height;
    public bool Maximized;
    public bool FullScreen;
}
