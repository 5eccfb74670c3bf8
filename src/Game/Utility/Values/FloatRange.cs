using Encore.Engine;

namespace Encore.Game;

public class FloatRange
{
    public float start;
    public float end;

    public FloatRange() { }

    public FloatRange(float start, float end)
    {
        this.start = start;
        this.end = end;
    }

    public float Lenght => end - start;

    public bool InRange(float value) => start <= value && value <= end;

    /// <summary>Either end can come up.</summary>
    public float GetRandomValue() => Chance.Range(start, end);
}
