using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>How boxes look: they drop in, hop until somebody taps them, and burst.</summary>
internal static class UpgradeBox
{
    public const string Pink = "gift_pink", Gold = "gift_gold";

    private const string Box = "Box", Lid = "Box/Lid";

    public static SceneObject Gift(string wrapping) => Declare(wrapping, 0.9f);

    /// <summary>Holds a stand, and waits where that will be.</summary>
    public static SceneObject Crate() => Declare("crate", 0.8f, new Vector2(0, 0.45f));

    private static SceneObject Declare(string wrapping, float size, Vector2 offset = default)
    {
        var body = HallArt.PictureOf(wrapping + "_body");
        var box = new SceneObject(Box) { Position = new(offset, 0), Scale = new(size) }
            .With(new SceneObject("Body") { Components = { new SpriteRenderer { Picture = body } } })
            .With(new SceneObject("Lid") { Components = { new SpriteRenderer { Picture = HallArt.PictureOf(wrapping + "_lid") } } })
            .With(StandTemplate.ColliderOf(body), new TapperSprite());
        return new SceneObject(wrapping).With(box).With(new Animator { Controller = Movement }, new UpgradeBoxController { boxes = [box] }).Off();
    }

    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Arrives", new AnimationClip
        {
            { Box, Channel.Y, AnimationCurve.Between(2.5f, 0, 0.6f, Easing.OutBounce) },
            { Box, Channel.Scale, AnimationCurve.Between(0, 1, 0.2f, Easing.OutCubic) },
        }) { Next = "Waits" },
        new AnimatorState("Waits", new AnimationClip(1.6f)
        {
            { Box, Channel.Y, new AnimationCurve((0.9f, 0, Easing.OutQuad), (1.1f, 0.25f, Easing.InQuad), (1.3f, 0)) },
            { Box, Channel.Angle, new AnimationCurve((0.9f, 0), (1, 6), (1.15f, -6), (1.3f, 3), (1.45f, 0)) },
        }) { Next = "Waits" },
        new AnimatorState("Opens", new AnimationClip(0.7f)
        {
            { Box, Channel.Angle, new AnimationCurve((0, 0), (0.07f, 10), (0.15f, -10), (0.23f, 10), (0.3f, 0)) },
            { Box, Channel.Scale, new AnimationCurve((0, 1), (0.3f, 1.2f), (0.45f, 1.1f, Easing.InBack), (0.65f, 0)) },
            { Lid, Channel.Y, new AnimationCurve((0.3f, 0, Easing.OutCubic), (0.6f, 1.6f)) },
            { Lid, Channel.Angle, new AnimationCurve((0.3f, 0), (0.6f, 30)) },
            new MotionEvent(0.3f, UpgradeBoxController.Burst),
            new MotionEvent(0.65f, UpgradeBoxController.Opened),
        }),
        Transition.On(UpgradeBoxController.Open, "Opens"),
    };
}
