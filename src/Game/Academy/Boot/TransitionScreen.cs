using Encore.Engine;

namespace Encore.Game;

/// <summary>The cover of the academy: a star closes over the screen, a golden one springs into its middle, and another one opens it.</summary>
internal static class TransitionScreen
{
    private const float CoverSeconds = 0.45f, SpringSeconds = 0.35f;

    public static SceneObject Declare(TransitionUIController transition, int order)
    {
        var star = new StarWipe();
        star.Set("_PatternTex", Pictures.Load("art/ui/icons/star-full"));
        transition.animator = new Animator { RealTime = true, Controller = Movement(star) };
        return new SceneObject("Transition")
        {
            Layout = Place.Fill(),
            Components =
            {
                new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = order },
                transition,
            },
            Children =
            {
                new SceneObject("Cover")
                {
                    Active = false,
                    Layout = Place.Fill(),
                    Components =
                    {
                        // Nothing below can be touched meanwhile.
                        new Panel { Tint = Color.Clear, CatchesPointer = true },
                        new ScreenPass { Material = star },
                        transition.animator,
                        new KeyGuard(),
                    },
                },
            },
        };
    }

    private static AnimatorController Movement(StarWipe star) => new()
    {
        new AnimatorState("MainTransition_Loop", new AnimationClip
        {
            { "", Steer(star, "_Threshold", AnimationCurve.Constant(1)) },
            { "", Steer(star, "_Emblem", AnimationCurve.Constant(1)) },
        }),
        new AnimatorState("MainTransition_Exit", new AnimationClip(CoverSeconds + SpringSeconds)
        {
            { "", Steer(star, "_Threshold", AnimationCurve.Between(0, 1, CoverSeconds)) },
            { "", Steer(star, "_Emblem", new AnimationCurve((0, 0), (CoverSeconds, 0, Easing.OutBack), (CoverSeconds + SpringSeconds, 1))) },
        }) { Next = "MainTransition_Loop" },
        new AnimatorState("MainTransition_Enter", new AnimationClip(CoverSeconds)
        {
            { "", Steer(star, "_Threshold", AnimationCurve.Between(1, 0, CoverSeconds)) },
            (CoverSeconds, TransitionUIController.EndEvent),
        }),
    };

    private static Action<SceneObject, float> Steer(StarWipe star, string property, AnimationCurve curve) => (_, time) => star.Set(property, curve.At(time));

    /// <summary>The back key would open or close popups that nobody sees.</summary>
    private sealed class KeyGuard : Component, IOwnsBackKey;
}
