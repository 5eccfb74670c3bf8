namespace Encore.Engine;

/// <summary>A point of a curve; the easing shapes the way to the next one, smoothly unless told otherwise.</summary>
public readonly record struct CurveKey(float Time, float Value, Func<float, float>? Easing = null)
{
    public static implicit operator CurveKey((float Time, float Value) key) => new(key.Time, key.Value);

    public static implicit operator CurveKey((float Time, float Value, Func<float, float> Easing) key) =>
        new(key.Time, key.Value, key.Easing);
}

/// <summary>
/// A value over time: <c>new AnimationCurve((0, 0.8f, Easing.OutBack), (0.3f, 1))</c>. Before the first key and after the
/// last one it stands still, unless it <see cref="Loops"/>.
/// </summary>
public sealed class AnimationCurve
{
    private readonly CurveKey[] keys;

    public AnimationCurve(params ReadOnlySpan<CurveKey> keys)
    {
        if (keys.Length == 0) throw new ArgumentException("A curve needs a key.");
        for (var i = 1; i < keys.Length; i++)
            if (keys[i].Time < keys[i - 1].Time) throw new ArgumentException("The keys of a curve must be in order.");
        this.keys = keys.ToArray();
    }

    public static AnimationCurve Constant(float value) => new(new CurveKey(0, value));

    /// <summary>From one value to another in that time.</summary>
    public static AnimationCurve Between(float from, float to, float seconds = 1, Func<float, float>? easing = null) =>
        new(new CurveKey(0, from, easing), new CurveKey(seconds, to));

    /// <summary>Above 0: after the last key comes the first again, that many seconds after its first time.</summary>
    public float Loops { get; init; }

    public ReadOnlySpan<CurveKey> Keys => keys;

    public float End => keys[^1].Time;

    public float At(float time)
    {
        if (keys.Length == 1) return keys[0].Value;
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next > 0 && next < keys.Length) return Between(keys[next - 1], keys[next], 0, time);
        if (Loops <= 0) return keys[next == 0 ? 0 : ^1].Value;
        return next == 0 ? Between(keys[^1], keys[0], Loops, time + Loops) : Between(keys[^1], keys[0], Loops, time);
    }

    private static float Between(in CurveKey from, in CurveKey to, float toLater, float time)
    {
        var span = to.Time + toLater - from.Time;
        if (span <= 0) return to.Value;
        var share = (from.Easing ?? Easing.InOutSine)((time - from.Time) / span);
        return from.Value + (to.Value - from.Value) * share;
    }
}
