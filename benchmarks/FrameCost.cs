using System.Diagnostics;
using Encore.Engine;
using SkiaSharp;

namespace Encore.Benchmarks;

/// <summary>What one frame of a screen costs the main thread: updating it and recording what is to be drawn.</summary>
internal sealed record FrameCost(double Milliseconds, double Bytes)
{
    /// <summary>Of 100 frames each: a whole minute, over which the hall's chances swing once.</summary>
    private const int Rounds = 36;
    private const int Width = 1920;
    private const int Height = 1080;

    /// <summary>Over all rounds, where <see cref="Bytes"/> is of the best: for screens on which something always happens.</summary>
    public double MeanBytes { get; private init; }

    public static FrameCost Of(GameDefinition game) => Of(game, static host => host.Start());

    /// <param name="game">The game to run.</param>
    /// <param name="begin">Leads the host to where it is measured.</param>
    public static FrameCost Of(GameDefinition game, Action<HeadlessHost> begin)
    {
        using var host = new HeadlessHost(game);
        using var graphics = new GraphicsDevice();
        using var recorder = new SKPictureRecorder();
        Action<Painter> draw = painter => FrameRenderer.Current.Draw(painter, new(Width, Height));
        begin(host);
        // Until pictures are in their atlases and hot code has been compiled with what is known of it.
        // Counted in frames, so that every machine measures the same ones.
        for (var round = 0; round < 2 * Rounds; round++)
        {
            Record(100);
            Thread.Sleep(10);
        }

        var best = new FrameCost(double.MaxValue, double.MaxValue);
        var mean = 0.0;
        for (var round = 0; round < Rounds; round++)
        {
            var cost = Record(100);
            mean += cost.Bytes / Rounds;
            // Neighbours on the machine only ever add to a measurement.
            best = new FrameCost(Math.Min(best.Milliseconds, cost.Milliseconds), Math.Min(best.Bytes, cost.Bytes));
        }
        return best with { MeanBytes = mean };

        FrameCost Record(int frames)
        {
            var canvas = recorder.BeginRecording(SKRect.Create(Width, Height));
            var bytes = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            for (var frame = 0; frame < frames; frame++)
            {
                World.Current.Update(1f / 60);
                graphics.Draw(canvas, draw);
                World.Current.EndFrame();
            }
            var time = Stopwatch.GetElapsedTime(start);
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
            recorder.EndRecording().Dispose();
            return new FrameCost(time.TotalMilliseconds / frames, bytes / (double)frames);
        }
    }
}
