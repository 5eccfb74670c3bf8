using SkiaSharp;

namespace Encore.Engine;

/// <summary>
/// Draws into memory with all cores: a frame is recorded once, and then painted in bands across the picture, side by side.
/// A single core needs four frames' time for a full screen.
/// </summary>
internal sealed class BandedCanvas : IDisposable
{
    /// <summary>The middle of a picture is busier than its edges; whoever is done early takes another band.</summary>
    private const int BandsForCore = 2;

    /// <summary>Each band goes through the whole recording, so more of them gain nothing.</summary>
    private const int MostBands = 16;

    private readonly SKPictureRecorder recorder = new();
    private readonly SKSurface[] bands;
    private readonly SKRect area;

    /// <summary>The pixels stay the caller's, who keeps them for as long as this lives.</summary>
    public BandedCanvas(SKImageInfo info, nint pixels, int rowBytes, int cores)
    {
        area = info.Rect;
        bands = new SKSurface[Math.Min(cores * BandsForCore, MostBands)];
        for (var i = 0; i < bands.Length; i++)
        {
            bands[i] = SKSurface.Create(info, pixels, rowBytes);
            bands[i].Canvas.ClipRect(new SKRect(0, info.Height * i / bands.Length, info.Width, info.Height * (i + 1) / bands.Length));
        }
    }

    public SKCanvas Begin() => recorder.BeginRecording(area);

    /// <summary>Puts all that was drawn since <see cref="Begin"/> into the pixels.</summary>
    public void Paint()
    {
        using var frame = recorder.EndRecording();
        Parallel.ForEach(bands, band => frame.Playback(band.Canvas));
    }

    public void Dispose()
    {
        foreach (var band in bands) band.Dispose();
        recorder.Dispose();
    }
}
