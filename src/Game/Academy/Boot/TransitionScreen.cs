using Encore.Engine;

namespace Encore.Game;

/// <summary>The cover of the academy: a star closes over the screen, and another one opens it.</summary>
internal static class TransitionScreen
{
    public static SceneObject Declare(TransitionUIController transition, int order)
    {
        var star = new StarWipe();
        star.Set("_PatternTex", Pictures.Load("art/ui/icons/rarity-star"));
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
        new AnimatorState("MainTransition_Loop", Cover(star, 1, 1, 0)),
        new AnimatorState("MainTransition_Exit", Cover(star, 0, 1, 0.45f)) { Next = "MainTransition_Loop" },
        new AnimatorState("MainTransition_Enter", Cover(star, 1, 0, 0.45f, TransitionUIController.EndEvent)),
    };

    private static AnimationClip Cover(StarWipe star, float from, float to, float seconds, string? end = null)
    {
        var curve = AnimationCurve.Between(from, to, seconds);
        var clip = new AnimationClip(seconds) { { "", (_, time) => star.Set("_Threshold", curve.At(time)) } };
        if (end is not null) clip.Add((seconds, end));
        return clip;
    }

    /// <summary>The back key would open or close popups that nobody sees.</summary>
    private sealed class KeyGuard : Component, IOwnsBackKey;
}
