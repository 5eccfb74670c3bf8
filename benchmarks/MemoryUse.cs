/*
 * Plays one long visit in a process of its own and prints the working set at three moments, which
 * the budgets read back by position. Moments, Limits and the calls of Report in Visit must
 * therefore keep the same number and order.
 */
using System.Globalization;
using System.Numerics;
using Encore.Engine;

namespace Encore.Benchmarks;

/// <summary>How much of the machine's memory the game holds in a window of 1280x720 that the processor draws.</summary>
internal static class MemoryUse
{
    private const int Sizes = 100;
    private const int FramesInSize = 20;

    private static readonly string[] Moments = ["after the start", "after twenty screens", "after a hundred sizes of the window"];
    private static readonly double[] Limits = [330, 380, 400];
    /// <summary>
    /// One process serves all three budgets, and its failure makes each of them null.
    /// </summary>
    private static readonly Lazy<double[]?> Measured = new(static () => NewProcess.InFolder(static folder => NewProcess.Once(folder, ["memory"])));

    public static IEnumerable<Budget> Budgets =>
        Moments.Select(static (moment, i) => new Budget($"Memory {moment}, without a graphics card", "MB", Limits[i], () => Measured.Value?[i]));

    /// <summary>Prints the megabytes at each of the moments.</summary>
    public static int Run(string[] options) => Script.InWindow(Visit(), options);

    private static IEnumerable<Wait> Visit()
    {
        foreach (var wait in Household.MoveIn()) yield return wait;
        yield return Wait.Seconds(3);
        Report();
        foreach (var wait in Openings.VisitAll()) yield return wait;
        yield return Wait.Seconds(3);
        Report();
        for (var i = 0; i < Sizes; i++)
        {
            // Shrinks the screen by a little each time, from 1280x720 to 686x621, so that no size
            // comes twice.
            Device.Platform.OverrideScreenSize(new Vector2(1280 - 6 * i, 720 - i));
            for (var frame = 0; frame < FramesInSize; frame++) yield return Wait.NextFrame;
        }
        Device.Platform.OverrideScreenSize(null);
        yield return Wait.Seconds(3);
        Report();
        App.Quit();
    }

    /// <summary>
    /// In millions of bytes, written so that NewProcess can parse it in any culture.
    /// </summary>
    private static void Report() => Console.WriteLine((Environment.WorkingSet / 1e6).ToString(CultureInfo.InvariantCulture));
}
