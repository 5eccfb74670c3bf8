using System.Runtime.InteropServices;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>
/// A page that the processor draws from. Its image reads the very memory that pictures are copied to: what has a place there never
/// changes, so neither the image nor a frame that was recorded with it needs a copy of its own.
/// </summary>
internal sealed unsafe class MemoryPage : AtlasPage
{
    private readonly SKPixmap memory;

    public MemoryPage(string group, float density, int width, int height) : base(group, density, width, height)
    {
        // Comes clear, and costs nothing until it is written.
        memory = new SKPixmap(new SKImageInfo(width, height), (nint)NativeMemory.AllocZeroed((nuint)Bytes));
        // The last frame that draws from it frees it.
        Image = SKImage.FromPixels(memory, static (address, _) => NativeMemory.Free((void*)address));
    }

    protected override SKImage Image { get; }

    protected override void Write(SKImage pixels, SKPointI place) =>
        pixels.ReadPixels(memory.Info.WithSize(pixels.Width, pixels.Height), memory.GetPixels(place.X, place.Y), memory.RowBytes);

    public override void Dispose()
    {
        base.Dispose();
        Image.Dispose();
        memory.Dispose();
    }
}
