using Encore.Engine;
using Encore.Game;
using Encore.Game.ZiraReduvazo;

namespace Encore.Benchmarks;

/// <summary>The whole road to fame, played from an empty folder: how long it takes, and where the money comes from.</summary>
internal sealed record WeeksOfPlay(double Days, Ledger Ledger)
{
    /// <summary>Whoever has not arrived by then never will.</summary>
    private const int LastDay = 14;

    /// <summary>A Friday, so that the weekend's visitor is met.</summary>
    private static readonly DateTime FirstDay = new(2025, 6, 6);

    /// <summary>When the player starts the game, every day.</summary>
    private static readonly double[] Hours = [8, 12.5, 17, 21];

    /// <summary>Luck moves the road by a day or two; the worst of these counts.</summary>
    private static readonly int[] Seeds = [1, 2, 3];

    public static IEnumerable<Budget> Budgets
    {
        get
        {
            var plain = new Lazy<WeeksOfPlay[]>(static () => [.. Seeds.Select(static seed => Play(watchesVideos: false, seed))]);
            var eager = new Lazy<WeeksOfPlay[]>(static () => [.. Seeds.Select(static seed => Play(watchesVideos: true, seed))]);
            return
            [
                new("Economy: the road to fame without videos", "days", 10, () => plain.Value.Max(static weeks => weeks.Days)),
                new("Economy: the road to fame with every video", "days", 5, () => eager.Value.Min(static weeks => weeks.Days), AtLeast: true),
                new("Economy: the best way of earning against the middle one, without videos", "times as much", 10, () => plain.Value.Max(static weeks => weeks.Ledger.BestAgainstMiddle)),
                new("Economy: the best way of earning against the middle one, with every video", "times as much", 10, () => eager.Value.Max(static weeks => weeks.Ledger.BestAgainstMiddle)),
                new("Economy: what the best round trip brings back", "of the stake", 0.9, static () => RoundTrips.Best()),
            ];
        }
    }

    /// <summary>Tells the days one by one, for whoever tunes the tables.</summary>
    public static int Tell(bool watchesVideos, int seed)
    {
        var weeks = Play(watchesVideos, seed, Console.WriteLine);
        Console.WriteLine($"{weeks.Days:0.0} days\n{weeks.Ledger}");
        return 0;
    }

    private static WeeksOfPlay Play(bool watchesVideos, int seed, Action<string>? tell = null)
    {
        var (folder, luck, ledger) = (Directory.CreateTempSubdirectory("encore-"), new Random(seed), new Ledger());
        try
        {
            foreach (var start in Enumerable.Range(0, LastDay).SelectMany(static day => Hours.Select(hour => FirstDay.AddDays(day).AddHours(hour))))
            {
                using var host = new HeadlessHost(Household.Game, folder.FullName) { LocalNow = start };
                host.Start(Household.Door);
                Chance.Source = luck.NextDouble;
                if (start == FirstDay.AddHours(Hours[0])) Household.Introduce();
                var player = new Player(host, ledger, watchesVideos);
                player.Visit(staysLong: start is { DayOfWeek: DayOfWeek.Sunday, Hour: 17 });
                tell?.Invoke($"{start:ddd HH:mm}  {Player.Standing}");
                foreach (var error in host.Errors.Distinct()) tell?.Invoke("  " + error);
                if (ZTGameManager.ProgressPassManager.IsComplete) return new((start - FirstDay).TotalDays, ledger);
                host.Quit();
            }
            return new(LastDay, ledger);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
