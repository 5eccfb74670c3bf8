/*
 * Sums coins, shards and times for each named way of earning: Enter adds to the sums, the other
 * members read them. Worth turns shards into coins at a fixed rate, so that ways can be compared.
 */
namespace Encore.Benchmarks;

/// <summary>What each way of earning has brought.</summary>
internal sealed class Ledger
{
    /// <summary>What the store pays for a shard in a pack of middling size.</summary>
    private const int CoinsForShard = 70;

    private readonly Dictionary<string, (int Coins, int Shards, int Times)> ways = [];

    public double BestAgainstMiddle
    {
        get
        {
            // Ascending, so the best comes last; an even count takes the upper middle: 10, 20, 30,
            // 40 gives 40 / 30.
            var sums = ways.Values.Select(Worth).Order().ToList();
            return (double)sums[^1] / sums[sums.Count / 2];
        }
    }

    public int TimesOf(string way) => ways.GetValueOrDefault(way).Times;

    public void Enter(string way, int coins, int shards)
    {
        // Without a gain in either, nothing is booked and Times stays as it was.
        if (coins <= 0 && shards <= 0) return;
        var sum = ways.GetValueOrDefault(way);
        ways[way] = (sum.Coins + coins, sum.Shards + shards, sum.Times + 1);
    }

    public override string ToString() => string.Join('\n', ways.OrderByDescending(static way => Worth(way.Value)).Select(static way =>
        $"{way.Key,-12} {way.Value.Coins,7} coins {way.Value.Shards,5} shards {way.Value.Times,5} times, worth {Worth(way.Value),7}"));

    private static int Worth((int Coins, int Shards, int Times) sum) => sum.Coins + sum.Shards * CoinsForShard;
}
