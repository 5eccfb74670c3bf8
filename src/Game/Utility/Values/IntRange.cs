using Encore.Engine;

namespace Encore.Game;

public class IntRange
{
    public int start;
    public int end;

    public IntRange() { }

    public IntRange(int start, int end)
    {
        this.start = start;
        this.end = end;
    }

    public int Lenght => end - start;

    /// <summary>The end belongs to the range, although <see cref="GetRandomValue"/> never draws it.</summary>
    public bool InRange(int value) => start <= value && value <= end;

    public int GetRandomValue() => Chance.Range(start, end);
}
