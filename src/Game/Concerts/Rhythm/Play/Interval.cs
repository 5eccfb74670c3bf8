namespace Encore.Game;

/// <summary>Tells each time the song enters another part of a beat.</summary>
public class Interval
{
    /// <summary>Parts of a beat.</summary>
    public float steps = 1;
    public Action? trigger;

    private int lastInterval;

    /// <summary>Seconds.</summary>
    public float GetBeatLength(float bpm) => 60 / (steps * bpm);

    /// <param name="count">How many parts the song has behind it. It may run backwards.</param>
    public void CheckForNewInterval(float count)
    {
        var whole = (int)MathF.Floor(count);
        if (whole == lastInterval) return;
        lastInterval = whole;
        trigger?.Invoke();
    }
}
