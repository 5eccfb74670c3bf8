using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A band that sweeps across the window, with idols rising out of it. It leaves 1.7 seconds after its call.</summary>
public abstract class IdolBanner : Component
{
    private const float Beyond = 2200;

    /// <summary>While it stays, the band drifts that far to each side of the middle.</summary>
    private const float Drift = 20;

    public Animator animator { get; } = new() { Controller = Movement };

    public void OnAnimationFinished() => Object.Active = false;

    protected void Call()
    {
        Object.Active = true;
        animator.SetTrigger("Call");
    }

    /// <param name="banner">Its component.</param>
    /// <param name="idols">Stand on the band's lower rim, which cuts them off.</param>
    /// <param name="words">Lie before them.</param>
    private protected static SceneObject Declare(IdolBanner banner, SceneObject idols, params ReadOnlySpan<SceneObject> words)
    {
        // The rim rises a little to the right; so do the cut and the words.
        var cut = new SceneObject("Cut") { Layout = Place.Bottom(66, 1920, 900), Angle = 2, Components = { new ClipArea() }, Children = { idols.Named("Idols") } };
        return new SceneObject(banner.GetType().Name)
        {
            Active = false,
            Layout = Place.Fill(),
            Components = { banner, banner.animator },
            Children =
            {
                new SceneObject("Shade") { Layout = Place.Fill(), Components = { new Panel { Tint = Palette.Veil.WithAlpha(0.4f) } } },
                Kit.Frame("bonus-banner", cut, new SceneObject("Words") { Layout = Place.Fill(), Angle = 2 }.With(words)).Named("Band").With(new BandWidth()),
                Kit.Effect(Effects.Confetti).Named("Confetti"),
            },
        };
    }

    private protected static SceneObject Title(string text) => Kit.Text(text, TextStyles.Reveal with { Size = 92, LineHeight = 110 });

    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Waiting", new AnimationClip
        {
            { "Shade", Channel.Alpha, AnimationCurve.Constant(0) },
            { "Band", Channel.X, AnimationCurve.Constant(Beyond) },
            { "Confetti", AnimationClip.Active(float.MaxValue) },
        }),
        new AnimatorState("Passing", new AnimationClip
        {
            { "Shade", Channel.Alpha, new AnimationCurve((0, 0), (0.15f, 1), (1.45f, 1), (1.7f, 0)) },
            { "Band", Channel.X, new AnimationCurve((0, Beyond, Easing.OutCubic), (0.25f, Drift, Easing.Linear), (1.45f, -Drift, Easing.InCubic), (1.7f, -Beyond)) },
            { "Band/Cut/Idols", Channel.Y, new AnimationCurve((0.08f, -700, Easing.OutBack), (0.5f, 0)) },
            { "Confetti", AnimationClip.Active(0.2f) },
        }),
        Transition.On("Call", "Passing"),
    };

    /// <summary>Wider than the window, so that its ends never show, but never narrower than it was drawn.</summary>
    private sealed class BandWidth : Component
    {
        protected override void OnEnable() => OnResize();

        protected override void OnResize()
        {
            var drawn = Get<Image>()!.Picture!.Size;
            Object.Layout!.Size = drawn with { X = Math.Max(drawn.X, Canvas.WindowSize.X + 4 * Drift) };
        }
    }
}
