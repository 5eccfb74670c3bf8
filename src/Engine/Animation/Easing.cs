namespace Encore.Engine;

/// <summary>
/// Curves that shape the way from 0 to 1: each takes the share of the time that has passed and answers the share of the
/// way. They pass through (0, 0) and (1, 1), but may leave the range in between.
/// </summary>
public static class Easing
{
    private const float HalfPi = MathF.PI / 2;

    public static float Linear(float t) => t;

    /// <summary>Stays at the start until the time is over.</summary>
    public static float Hold(float t) => t < 1 ? 0 : 1;

    public static float InQuad(float t) => t * t;
    public static float OutQuad(float t) => -t * (t - 2);
    public static float InOutQuad(float t) => InOut(t, InQuad, OutQuad);

    public static float InCubic(float t) => t * t * t;
    public static float OutCubic(float t) => Power(t - 1, 3) + 1;
    public static float InOutCubic(float t) => InOut(t, InCubic, OutCubic);

    public static float InQuart(float t) => Power(t, 4);
    public static float OutQuart(float t) => 1 - Power(t - 1, 4);
    public static float InOutQuart(float t) => InOut(t, InQuart, OutQuart);

    public static float InQuint(float t) => Power(t, 5);
    public static float OutQuint(float t) => Power(t - 1, 5) + 1;
    public static float InOutQuint(float t) => InOut(t, InQuint, OutQuint);

    public static float InSine(float t) => 1 - MathF.Cos(t * HalfPi);
    public static float OutSine(float t) => MathF.Sin(t * HalfPi);
    public static float InOutSine(float t) => (1 - MathF.Cos(MathF.PI * t)) / 2;

    public static float InExpo(float t) => MathF.Pow(2, 10 * (t - 1));
    public static float OutExpo(float t) => 1 - MathF.Pow(2, -10 * t);
    public static float InOutExpo(float t) => InOut(t, InExpo, OutExpo);

    public static float InCirc(float t) => 1 - MathF.Sqrt(1 - t * t);
    public static float OutCirc(float t) => MathF.Sqrt(1 - (t - 1) * (t - 1));
    public static float InOutCirc(float t) => InOut(t, InCirc, OutCirc);

    public static float InBounce(float t) => 1 - OutBounce(1 - t);

    public static float OutBounce(float t)
    {
        const float Strength = 7.5625f, Steps = 2.75f;
        return t switch
        {
            < 1 / Steps => Strength * t * t,
            < 2 / Steps => Strength * Power(t - 1.5f / Steps, 2) + 0.75f,
            < 2.5f / Steps => Strength * Power(t - 2.25f / Steps, 2) + 0.9375f,
            _ => Strength * Power(t - 2.625f / Steps, 2) + 0.984375f,
        };
    }

    public static float InOutBounce(float t) => InOut(t, InBounce, OutBounce);

    /// <summary>How far the back curves swing past their ends, unless told otherwise.</summary>
    public const float Overshoot = 1.70158f;

    public static float InBack(float t) => InBack(t, Overshoot);
    public static float OutBack(float t) => 1 - InBack(1 - t, Overshoot);

    public static float InOutBack(float t)
    {
        const float Wider = Overshoot * 1.525f;
        return t < 0.5f ? InBack(2 * t, Wider) / 2 : 1 - InBack(2 - 2 * t, Wider) / 2;
    }

    /// <summary>A curve like <see cref="OutBack(float)"/> that swings more or less. Keep the answer.</summary>
    public static Func<float, float> OutBackBy(float overshoot) => t => 1 - InBack(1 - t, overshoot);

    public static float InElastic(float t) => 1 - OutElastic(1 - t);

    public static float OutElastic(float t)
    {
        const float Period = 0.3f;
        return t is 0 or 1 ? t : MathF.Pow(2, -10 * t) * MathF.Sin((t - Period / 4) * MathF.Tau / Period) + 1;
    }

    public static float InOutElastic(float t) => InOut(t, InElastic, OutElastic);

    /// <summary>Swings past the end a few times, ever less.</summary>
    public static float Spring(float t)
    {
        var left = 1 - t;
        return (1 + 1.2f * left) * (t + MathF.Pow(left, 2.2f) * MathF.Sin(MathF.PI * t * (0.2f + 2.5f * t * t * t)));
    }

    /// <summary>Starts and ends at rest, a little past the end in between: for limbs that carry weight.</summary>
    public static float Settle(float t) => t * t * (3 - 2 * t) + 12 * Power(t, 4) * (1 - t) * (1 - t);

    /// <summary>The curve that animation files mean by a name; none means smooth.</summary>
    public static Func<float, float> Named(string? name) => name switch
    {
        null or "smooth" => InOutSine,
        "line" => Linear,
        "in" => InQuad,
        "out" => OutQuad,
        "back" => Settle,
        "hold" => Hold,
        _ => throw new FormatException($"No easing is named \"{name}\"."),
    };

    /// <summary>A push that swings out: starts and ends at 0.</summary>
    public static float Punch(float t) => t is 0 or 1 ? 0 : MathF.Pow(2, -10 * t) * MathF.Sin(t * MathF.Tau / 0.3f);

    private static float InBack(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);

    private static float InOut(float t, Func<float, float> first, Func<float, float> second) =>
        t < 0.5f ? first(2 * t) / 2 : second(2 * t - 1) / 2 + 0.5f;

    private static float Power(float x, int exponent)
    {
        var result = x;
        while (--exponent > 0) result *= x;
        return result;
    }
}
