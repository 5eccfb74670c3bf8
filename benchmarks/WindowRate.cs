using System.Diagnostics;
using System.Globalization;
using Encore.Engine;

namespace Encore.Benchmarks;

/// <summary>How many frames a real window of 1280x720 shows each second when the processor draws them.</summary>
internal static class WindowRate
{
    private const int Rounds = 10;
    private const int FramesInRound = 120;

    private static readonly Dictionary<string, Func<IEnumerable<Wait>>> Places = new()
    {
        ["The academy"] = Household.MoveIn,
        ["The fullest hall"] = FullHall.Fill,
        ["The club at full heat"] = HotClub.Enter,
    };

    /// <summary>The game's own way, and a driver's that stands in for a missing graphics card.</summary>
    private static readonly (string Name, string[] Options)[] Ways = [("with --software", ["--software"]), ("through OpenGL", [])];

    public static IEnumerable<Budget> Budgets =>
        from way in Ways
        from place in Places.Keys
        select new Budget($"{place} in a window, {way.Name}", "frames a second", 59,
            () => 1000 / NewProcess.InFolder(folder => NewProcess.Once(folder, ["window", place, .. way.Options])?[0]), AtLeast: true);

    /// <summary>Prints the milliseconds from one frame to the next, in the middle one of some rounds.</summary>
    public static int Run(string place, string[] options)
    {
        // Left to itself, the game avoids such a driver.
        if (options is []) Environment.SetEnvironmentVariable("LIBGL_ALWAYS_SOFTWARE", "1");
        return Script.InWindow(Places[place]().Concat(Count()), options);
    }

    private static IEnumerable<Wait> Count()
    {
        var rounds = new double[Rounds];
        for (var round = 0; round < Rounds; round++)
        {
            var start = Stopwatch.GetTimestamp();
            for (var frame = 0; frame < FramesInRound; frame++) yield return Wait.NextFrame;
            rounds[round] = Stopwatch.GetElapsedTime(start).TotalMilliseconds / FramesInRound;
        }
        Console.WriteLine(rounds.Order().ElementAt(Rounds / 2).ToString(CultureInfo.InvariantCulture));
        App.Quit();
    }
}
