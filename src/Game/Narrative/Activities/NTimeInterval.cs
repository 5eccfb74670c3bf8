/*
 * Holds hours as runs of numbered blocks and tells whether a moment falls in one.
 * NTimeManager.Config sets how long a block is and how many make a day, and also which period a
 * block belongs to. Authors edit block by block through SetBlockState, which rebuilds the runs
 * each time.
 */
namespace Encore.Game;

/// <summary>Hour blocks of the day.</summary>
public class NTimeInterval
{
    public List<NTimeIntervalElement> intervals;

    public NTimeInterval() => intervals = [];

    public NTimeInterval(IEnumerable<NTimeIntervalElement> intervals) => this.intervals = [.. intervals];

    public List<NTimeIntervalElement> Intervals => intervals;

    /// <summary>False without any interval.</summary>
    public bool TimeInRange(DateTime date)
    {
        var config = NTimeManager.Config;
        // Whole blocks since midnight: with blocks of 3600 seconds and 24 to a day, 14:30 is 52200
        // seconds and gives block 14. The remainder keeps the index below dayDuration.
        return BlockInRange((int)date.TimeOfDay.TotalSeconds / config.blockDuration % config.dayDuration);
    }

    public bool BlockInRange(int blockIndex)
    {
        foreach (var interval in intervals)
            if (interval.HasBlockInRange(blockIndex)) return true;
        return false;
    }

    public List<int> GetAllBlocks() => [.. intervals.SelectMany(i => i.GetBlocks())];

    /// <summary>For authors: adds or takes out one block and joins neighbours into one interval.</summary>
    public void SetBlockState(int blockIndex, bool state)
    {
        var blocks = GetAllBlocks();
        if (state) blocks.Add(blockIndex);
        else blocks.Remove(blockIndex);
        intervals.Clear();
        // Joining looks only at the last interval, so the blocks must come sorted and without
        // repeats. Taking 9 out of 8-10 leaves 8-8 and 10-10; adding it again gives 8-10.
        foreach (var block in blocks.Distinct().Order())
        {
            if (intervals.Count > 0 && intervals[^1].executionRange.end == block - 1)
                intervals[^1] = new NTimeIntervalElement(new IntRange(intervals[^1].executionRange.start, block));
            else intervals.Add(new NTimeIntervalElement(new IntRange(block, block)));
        }
    }
}

/// <summary>A run of hour blocks, both ends included, and the periods of the day that it touches.</summary>
public class NTimeIntervalElement
{
    public IntRange executionRange;
    /// <summary>
    /// Worked out once in the constructor; a later change of executionRange does not update it.
    /// </summary>
    public List<eDayPeriods> belongPeriods = [];

    public NTimeIntervalElement() => executionRange = new IntRange();

    public NTimeIntervalElement(IntRange executionRange)
    {
        this.executionRange = executionRange;
        belongPeriods = GetBelongPeriods();
    }

    public IntRange ExecutionRange => executionRange;
    public List<eDayPeriods> BelogPeriods => belongPeriods;

    public bool HasBlockInRange(int blockIndex) => executionRange.InRange(blockIndex);

    /// <summary>
    /// The + 1 takes in the end block. Enumerable.Range throws on a negative count, so a reversed
    /// range gives no blocks instead.
    /// </summary>
    public List<int> GetBlocks() => [.. Enumerable.Range(executionRange.start, Math.Max(executionRange.Lenght + 1, 0))];

    public List<eDayPeriods> GetBelongPeriods() => [.. GetBlocks().Select(NTimeManager.Config.GetPeriobByBlockIndex).Distinct()];

    public override string ToString() =>
        $"{string.Join(", ", belongPeriods)}: {executionRange.Lenght} ({executionRange.start}-{executionRange.end})";
}
