using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The curves by the names that data and screens use. They take the share of the time and answer the share of the way;
/// a time outside 0 to 1 goes on along the curve.
/// </summary>
public abstract class EaseFormulas
{
    public static float ComputeLinear(float t) => Math.Clamp(t, 0, 1);

    /// <summary>There and back: 0 at both ends, 1 in the middle.</summary>
    public static float ComputeQuadratic(float t) => 4 * t - 4 * t * t;

    public static float ComputeClerp(float t) => t;

    public static float ComputeSpring(float t) => Easing.Spring(Math.Clamp(t, 0, 1));

    public static float ComputeEaseInQuad(float t) => Easing.InQuad(t);
    public static float ComputeEaseOutQuad(float t) => Easing.OutQuad(t);
    public static float ComputeEaseInOutQuad(float t) => Easing.InOutQuad(t);

    public static float ComputeEaseInCubic(float t) => Easing.InCubic(t);
    public static float ComputeEaseOutCubic(float t) => Easing.OutCubic(t);
    public static float ComputeEaseInOutCubic(float t) => Easing.InOutCubic(t);

    public static float ComputeEaseInQuart(float t) => Easing.InQuart(t);
    public static float ComputeEaseOutQuart(float t) => Easing.OutQuart(t);
    public static float ComputeEaseInOutQuart(float t) => Easing.InOutQuart(t);

    public static float ComputeEaseInQuint(float t) => Easing.InQuint(t);
    public static float ComputeEaseOutQuint(float t) => Easing.OutQuint(t);
    public static float ComputeEaseInOutQuint(float t) => Easing.InOutQuint(t);

    public static float ComputeEaseInSine(float t) => Easing.InSine(t);
    public static float ComputeEaseOutSine(float t) => Easing.OutSine(t);
    public static float ComputeEaseInOutSine(float t) => Easing.InOutSine(t);

    public static float ComputeEaseInExpo(float t) => Easing.InExpo(t);
    public static float ComputeEaseOutExpo(float t) => Easing.OutExpo(t);
    public static float ComputeEaseInOutExpo(float t) => Easing.InOutExpo(t);

    public static float ComputeEaseInCirc(float t) => Easing.InCirc(t);
    public static float ComputeEaseOutCirc(float t) => Easing.OutCirc(t);
    public static float ComputeEaseInOutCirc(float t) => Easing.InOutCirc(t);

    public static float ComputeEaseInBounce(float t) => Easing.InBounce(t);
    public static float ComputeEaseOutBounce(float t) => Easing.OutBounce(t);
    public static float ComputeEaseInOutBounce(float t) => Easing.InOutBounce(t);

    public static float ComputeEaseInBack(float t) => Easing.InBack(t);
    public static float ComputeEaseOutBack(float t) => Easing.OutBack(t);
    public static float ComputeEaseInOutBack(float t) => Easing.InOutBack(t);

    public static float ComputeEaseInElastic(float t) => Easing.InElastic(t);
    public static float ComputeEaseOutElastic(float t) => Easing.OutElastic(t);
    public static float ComputeEaseInOutElastic(float t) => Easing.InOutElastic(t);

    /// <summary>A push that swings out.</summary>
    public static float ComputePunch(float amplitude, float t) => amplitude * Easing.Punch(t);
}
