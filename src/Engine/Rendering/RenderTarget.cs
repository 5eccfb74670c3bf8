namespace Encore.Engine;

/// <summary>A picture that a camera draws into; its pixels can be read.</summary>
public sealed class RenderTarget(int width, int height) : IDisposable
{
    public int Width { get; } = width;
    public int Height { get; } = height;

    public void Dispose() { }
}
