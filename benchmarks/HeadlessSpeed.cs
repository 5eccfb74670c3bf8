/*
 * Divides 60 seconds of game time by the real time they take: 2 seconds give 30.
 */
using System.Diagnostics;
using Encore.Engine;

namespace Encore.Benchmarks;

internal static class HeadlessSpeed
{
    public static double? Measure(GameDefinition game, Action<HeadlessHost> begin)
    {
        const float Seconds = 60;
        using var host = new HeadlessHost(game);
        begin(host);
        // Starts after the lead-in, which is not counted.
        var start = Stopwatch.GetTimestamp();
        host.Run(Seconds);
        return Seconds / Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
