namespace Encore.Game;

/// <summary>The curves by a plain number, as camera presets name them.</summary>
public abstract class EasingCurves : EaseFormulas
{
    public enum List
    {
        Linear,
        Quadratic,
        Clerp,
        Spring,
        EaseInQuad, EaseOutQuad, EaseInOutQuad,
        EaseInCubic, EaseOutCubic, EaseInOutCubic,
        EaseInQuart, EaseOutQuart, EaseInOutQuart,
        EaseInQuint, EaseOutQuint, EaseInOutQuint,
        EaseInSine, EaseOutSine, EaseInOutSine,
        EaseInExpo, EaseOutExpo, EaseInOutExpo,
        EaseInCirc, EaseOutCirc, EaseInOutCirc,
        EaseInBounce, EaseOutBounce, EaseInOutBounce,
        EaseInBack, EaseOutBack, EaseInOutBack,
        EaseInElastic, EaseOutElastic, EaseInOutElastic,
    }

    public static readonly Func<float, float>
        Linear = ComputeLinear,
        Quadratic = ComputeQuadratic,
        Clerp = ComputeClerp,
        Spring = ComputeSpring,
        EaseInQuad = ComputeEaseInQuad, EaseOutQuad = ComputeEaseOutQuad, EaseInOutQuad = ComputeEaseInOutQuad,
        EaseInCubic = ComputeEaseInCubic, EaseOutCubic = ComputeEaseOutCubic, EaseInOutCubic = ComputeEaseInOutCubic,
        EaseInQuart = ComputeEaseInQuart, EaseOutQuart = ComputeEaseOutQuart, EaseInOutQuart = ComputeEaseInOutQuart,
        EaseInQuint = ComputeEaseInQuint, EaseOutQuint = ComputeEaseOutQuint, EaseInOutQuint = ComputeEaseInOutQuint,
        EaseInSine = ComputeEaseInSine, EaseOutSine = ComputeEaseOutSine, EaseInOutSine = ComputeEaseInOutSine,
        EaseInExpo = ComputeEaseInExpo, EaseOutExpo = ComputeEaseOutExpo, EaseInOutExpo = ComputeEaseInOutExpo,
        EaseInCirc = ComputeEaseInCirc, EaseOutCirc = ComputeEaseOutCirc, EaseInOutCirc = ComputeEaseInOutCirc,
        EaseInBounce = ComputeEaseInBounce, EaseOutBounce = ComputeEaseOutBounce, EaseInOutBounce = ComputeEaseInOutBounce,
        EaseInBack = ComputeEaseInBack, EaseOutBack = ComputeEaseOutBack, EaseInOutBack = ComputeEaseInOutBack,
        EaseInElastic = ComputeEaseInElastic, EaseOutElastic = ComputeEaseOutElastic, EaseInOutElastic = ComputeEaseInOutElastic;

    private static readonly Func<float, float>[] Ordered =
        [.. Enum.GetNames<List>().Select(name => (Func<float, float>)typeof(EasingCurves).GetField(name)!.GetValue(null)!)];

    /// <summary>The curve of that name, or null for a number that names none.</summary>
    public static Func<float, float>? GetEaseFunc(List ease) => (uint)ease < Ordered.Length ? Ordered[(int)ease] : null;

    public static float GetEaseValue(List ease, float value) => GetEaseFunc(ease)?.Invoke(value) ?? 0;
}
