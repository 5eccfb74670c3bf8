using System.Runtime.InteropServices;

namespace Encore.Engine;

/// <summary>What the player would have heard: stereo samples from the moment the recording began.</summary>
public sealed class Recording
{
    private readonly List<float> samples = [];

    /// <summary>Left and right in turn.</summary>
    public ReadOnlySpan<float> Samples => CollectionsMarshal.AsSpan(samples);

    /// <summary>The loudness of a stretch: 0 is silence, a full sine wave has 0.7.</summary>
    public float Level(float from, float to)
    {
        var part = Between(from, to);
        var sum = 0.0;
        foreach (var sample in part) sum += sample * sample;
        return part.Length == 0 ? 0 : (float)Math.Sqrt(sum / part.Length);
    }

    /// <summary>The largest jump from one sample to the next: a click stands out.</summary>
    public float LargestStep(float from, float to)
    {
        var part = Between(from, to);
        var largest = 0f;
        for (var i = 2; i < part.Length; i++) largest = Math.Max(largest, Math.Abs(part[i] - part[i - 2]));
        return largest;
    }

    internal Span<float> Extend(int count)
    {
        CollectionsMarshal.SetCount(samples, samples.Count + count * 2);
        return CollectionsMarshal.AsSpan(samples)[^(count * 2)..];
    }

    private ReadOnlySpan<float> Between(float from, float to)
    {
        var first = Math.Clamp((int)(from * Mixer.Rate) * 2, 0, samples.Count);
        return Samples[first..Math.Clamp((int)(to * Mixer.Rate) * 2, first, samples.Count)];
    }
}
