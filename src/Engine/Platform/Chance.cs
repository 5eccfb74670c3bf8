namespace Encore.Engine;

/// <summary>
/// The game's unseeded random source. Whole numbers exclude the upper bound, fractions may return either bound.
/// Tests script it through <see cref="Source"/>.
/// </summary>
public static class Chance
{
    /// <summary>Answers numbers from 0 up to and including 1.</summary>
    public static Func<double> Source { get; set; } = Draw;

    public static int Range(int min, int maxExclusive) =>
        maxExclusive <= min ? min : Math.Min(min + (int)(Source() * (maxExclusive - min)), maxExclusive - 1);

    public static float Range(float min, float max) => (float)(min + Source() * (max - min));

    public static float Value => (float)Source();

    public static T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    internal static void Reset() => Source = Draw;

    private static double Draw() => Random.Shared.Next(1 << 24) / (double)((1 << 24) - 1);
}
