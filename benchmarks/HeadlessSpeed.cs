using System.Diagnostics;
using Encore.Engine;

namespace Encore.Benchmarks;

internal static class HeadlessSpeed
{
    public static double? Measure(GameDefinition game, string scene)
    {
        const float Seconds = 60;
        using var host = new HeadlessHost(game);
        host.Start(scene);
        host.Run(10);
        var start = Stopwatch.GetTimestamp();
        host.Run(Seconds);
        return Seconds / Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
