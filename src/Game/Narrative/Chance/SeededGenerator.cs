namespace Encore.Game;

/// <summary>
/// A subtractive random generator. Its sequence hangs on the seed alone and is written out here, because saved streams must go on
/// with the same numbers whatever runtime the game is built with.
/// </summary>
public sealed class SeededGenerator
{
    private const int Largest = int.MaxValue;
    private const int SeedBase = 161803398;

    private readonly int[] table = new int[56];
    private int next, other = 21;

    public SeededGenerator(int seed)
    {
        var last = SeedBase - (seed == int.MinValue ? Largest : Math.Abs(seed));
        table[55] = last;
        var value = 1;
        for (var i = 1; i < 55; i++)
        {
            var at = 21 * i % 55;
            table[at] = value;
            value = Wrap(last - value);
            last = table[at];
        }
        for (var round = 0; round < 4; round++)
            for (var i = 1; i < 56; i++) table[i] = Wrap(unchecked(table[i] - table[1 + (i + 30) % 55]));
    }

    /// <summary>From 0 to 2^31 - 2.</summary>
    public int Next()
    {
        if (++next == 56) next = 1;
        if (++other == 56) other = 1;
        var value = table[next] - table[other];
        if (value == Largest) value--;
        return table[next] = Wrap(value);
    }

    /// <summary>From 0 up to, but never, 1.</summary>
    public double NextDouble() => Next() * (1.0 / Largest);

    private static int Wrap(int value) => value < 0 ? value + Largest : value;
}
