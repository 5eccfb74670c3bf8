using System.Diagnostics;
using System.Globalization;

namespace Encore.Benchmarks;

/// <summary>Measures what happens only once in a process, by starting this program anew.</summary>
internal static class NewProcess
{
    private const int Rounds = 7;

    /// <summary>The least of each number that the process prints in some rounds: neighbours on the machine only ever add to a measurement.
    /// Null where it cannot do its work, for want of a screen.</summary>
    public static double[]? Measure(string folder, params string[] arguments)
    {
        double[]? best = null;
        for (var round = 0; round < Rounds; round++)
        {
            if (Once(folder, arguments) is not { } numbers) return null;
            best = best is null ? numbers : [.. best.Zip(numbers, Math.Min)];
        }
        return best;
    }

    public static double[]? Once(string folder, string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["XDG_DATA_HOME"] = folder },
        })!;
        process.BeginErrorReadLine();
        var text = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0) return null;
        return [.. text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(n => double.Parse(n, CultureInfo.InvariantCulture))];
    }

    /// <summary>Lends an empty folder for the save.</summary>
    public static T InFolder<T>(Func<string, T> measure)
    {
        var folder = Directory.CreateTempSubdirectory("encore-benchmark-").FullName;
        try
        {
            return measure(folder);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
