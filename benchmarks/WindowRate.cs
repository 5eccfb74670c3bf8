using System.Diagnostics;
using System.Globalization;
using Encore.Engine;
using Encore.Game;

namespace Encore.Benchmarks;

/// <summary>How many frames a real window of 1280x720 shows each second when the processor draws them, and how much work each is.</summary>
internal static class WindowRate
{
    private const int Rounds = 10;
    private const int FramesInRound = 120;
    private const string FirstScreen = "The first screen", Hall = "The fullest hall";

    private static readonly Dictionary<string, Func<IEnumerable<Wait>>> Places = new()
    {
        [FirstScreen] = AskNewPlayer,
        ["The academy"] = Household.MoveIn,
        [Hall] = FullHall.Fill,
        ["The club at full heat"] = HotClub.Enter,
    };

    /// <summary>The game's own way, and a driver's that stands in for a missing graphics card.</summary>
    private static readonly (string Name, string[] Options)[] Ways = [("with --software", ["--software"]), ("through OpenGL", [])];

    private static readonly Dictionary<string, double[]?> Measured = [];

    public static IEnumerable<Budget> Budgets =>
    [
        .. from way in Ways
           from place in Places.Keys
           where place != FirstScreen
           select new Budget($"{place} in a window, {way.Name}", "frames a second", 59, () => 1000 / Measure(place, way.Options)?[0], AtLeast: true),
        WorkOf(FirstScreen, 51),
        WorkOf(Hall, 60),
    ];

    /// <summary>
    /// Prints the milliseconds from one frame to the next, in the middle one of some rounds, and what all cores together worked on a
    /// frame, in the best one.
    /// </summary>
    public static int Run(string place, string[] options)
    {
        // Left to itself, the game avoids such a driver.
        if (options is []) Environment.SetEnvironmentVariable("LIBGL_ALWAYS_SOFTWARE", "1");
        return Script.InWindow(Places[place]().Concat(Count()), options);
    }

    private static Budget WorkOf(string place, double limit) =>
        new($"{place} without a graphics card, all cores together", "processor ms a frame", limit, () => Measure(place, Ways[0].Options)?[1]);

    private static double[]? Measure(string place, string[] options)
    {
        var key = string.Join(' ', [place, .. options]);
        if (!Measured.TryGetValue(key, out var numbers))
            Measured[key] = numbers = NewProcess.InFolder(folder => NewProcess.Once(folder, ["window", place, .. options]));
        return numbers;
    }

    private static IEnumerable<Wait> AskNewPlayer()
    {
        Scenes.Define(new SceneDefinition("first screen", -3, SplashScene.Declare));
        Scenes.Load("first screen");
        yield return Wait.Seconds(8);
    }

    private static IEnumerable<Wait> Count()
    {
        var times = new double[Rounds];
        var work = new double[Rounds];
        for (var round = 0; round < Rounds; round++)
        {
            var (start, worked) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
            for (var frame = 0; frame < FramesInRound; frame++) yield return Wait.NextFrame;
            times[round] = Stopwatch.GetElapsedTime(start).TotalMilliseconds / FramesInRound;
            work[round] = (Environment.CpuUsage.TotalTime - worked).TotalMilliseconds / FramesInRound;
        }
        Console.WriteLine(times.Order().ElementAt(Rounds / 2).ToString(CultureInfo.InvariantCulture));
        Console.WriteLine(work.Min().ToString(CultureInfo.InvariantCulture));
        App.Quit();
    }
}
