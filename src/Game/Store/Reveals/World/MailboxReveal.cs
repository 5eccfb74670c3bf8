using Encore.Engine;

namespace Encore.Game;

/// <summary>How the fan mail is opened: the box drops in, shakes, and letters and coins burst out.</summary>
internal static class MailboxReveal
{
    private const float Opens = 1.05f;

    public static SceneObject Declare()
    {
        var reveal = new BFD_Mailbox { anim = new Animator { Controller = Movement } };
        return new SceneObject("MailboxReveal")
        {
            Active = false,
            Components = { new Canvas { SortingOrder = RevealStage.BehindCounters }, new CanvasGroup(), reveal.anim, reveal, new RevealShow() },
            Children =
            {
                Kit.Overlay().Named("Shade"),
                Kit.LightRays(Palette.Sun.WithAlpha(0.25f)),
                Kit.Glow().Named("Glow").At(Place.Center(1100, 1100, 0, -60)),
                Kit.Effect(Effects.FanMail).Named("Burst").At(Place.Center(0, 0, 0, -20)),
                Kit.Image(SceneryArt.PictureOf("mailbox"), 442, 672).Named("Box").At(Place.Center(442, 672, 0, -150)),
            },
        };
    }

    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Opening", new AnimationClip
        {
            { "", Channel.Alpha, AnimationCurve.Constant(1) },
            { "Shade", Channel.Alpha, AnimationCurve.Between(0, 1, 0.16f) },
            { "Rays", Channel.Alpha, new AnimationCurve((Opens - 0.1f, 0), (Opens + 0.2f, 1)) },
            { "Glow", Channel.Alpha, new AnimationCurve((Opens - 0.1f, 0), (Opens + 0.1f, 1)) },
            { "Box", Channel.Y, AnimationCurve.Between(1000, 0, 0.5f, Easing.OutBounce) },
            { "Box", Channel.Angle, new AnimationCurve((0.6f, 0), (0.66f, 7), (0.74f, -7), (0.82f, 7), (0.9f, -6), (0.98f, 0)) },
            { "Box", Channel.Scale, new AnimationCurve((Opens - 0.1f, 1, Easing.OutQuad), (Opens, 0.9f, Easing.OutBack), (Opens + 0.3f, 1)) },
            { "Burst", AnimationClip.Active(Opens) },
            (Opens, BFD_Mailbox.PayOutEvent),
        }) { Next = "Open" },
        new AnimatorState("Open"),
        new AnimatorState("Leaving", new AnimationClip { { "", Channel.Alpha, AnimationCurve.Between(1, 0, 0.3f) } }),
        Transition.On("Exit", "Leaving"),
    };
}
