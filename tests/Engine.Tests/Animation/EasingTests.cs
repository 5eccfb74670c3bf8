namespace Encore.Engine.Tests;

public sealed class EasingTests
{
    private static readonly Func<float, float>[] All =
    [
        Easing.Linear, Easing.InQuad, Easing.OutQuad, Easing.InOutQuad, Easing.InCubic, Easing.OutCubic, Easing.InOutCubic,
        Easing.InQuart, Easing.OutQuart, Easing.InOutQuart, Easing.InQuint, Easing.OutQuint, Easing.InOutQuint,
        Easing.InSine, Easing.OutSine, Easing.InOutSine, Easing.InExpo, Easing.OutExpo, Easing.InOutExpo,
        Easing.InCirc, Easing.OutCirc, Easing.InOutCirc, Easing.InBounce, Easing.OutBounce, Easing.InOutBounce,
        Easing.InBack, Easing.OutBack, Easing.InOutBack, Easing.OutBackBy(1.4f), Easing.InElastic, Easing.OutElastic,
        Easing.InOutElastic, Easing.Spring, Easing.Settle,
    ];

    [Fact]
    public void Every_curve_leads_from_0_to_1_without_a_jump()
    {
        foreach (var ease in All)
        {
            Assert.Equal(0, ease(0), 0.002);
            Assert.Equal(1, ease(1), 0.002);
            for (var t = 0f; t < 0.999f; t += 0.001f) Assert.True(Math.Abs(ease(t + 0.001f) - ease(t)) < 0.05f);
        }
    }

    [Fact]
    public void Back_and_elastic_swing_as_designed()
    {
        Assert.Equal(-0.0877f, Easing.InBack(0.5f), 3);
        Assert.Equal(1.0877f, Easing.OutBack(0.5f), 3);
        Assert.Equal(-0.015625f, Easing.InElastic(0.5f), 3);
    }

    [Fact]
    public void A_looping_curve_leads_from_its_last_key_back_to_its_first()
    {
        var curve = new AnimationCurve((1, 0, Easing.Linear), (3, 8, Easing.Linear)) { Loops = 4 };
        Assert.Equal([4, 0, 4, 8, 4], new[] { 0f, 1, 2, 3, 4 }.Select(curve.At));
    }
}
