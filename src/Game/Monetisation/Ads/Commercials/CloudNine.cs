using Encore.Engine;

namespace Encore.Game;

/// <summary>The first sheep lands on a pillow and sleeps at once; so does the idol. The second sheep waits in vain.</summary>
internal sealed class CloudNine : Commercial
{
    private const float X = 120, Leaps = 0.6f, Lands = 1.8f, Trots = 3, Waits = 4.6f;

    public override string Art => "cloud-nine";

    public override string Jingle => "Jingle_Pillow";

    public override SceneObject[] Props() =>
        [Shadow(X), ProductAt(X), Prop("First", "sheep-jump", X, -20, 0.9f), Prop("Second", "sheep-wait", 402, Ground - 10, 0.74f)];

    public override AnimationClip Film() => new(Seconds)
    {
        { One, Hidden(Lands) },
        { Two, AnimationClip.Active(Lands) },
        { Body, Channel.ScaleX, Curve((Lands, 1, Easing.OutQuad), (Lands + 0.1f, 1.15f, Easing.OutBack), (Lands + 0.5f, 1)) },
        { Body, Channel.ScaleY, Curve([(0, 1), (0.9f, 1.03f), (Lands, 1, Easing.OutQuad), (Lands + 0.1f, 0.8f, Easing.OutBack), .. Swing(Lands + 0.5f, Seconds, 2.4f, 0.02f, around: 1)]) },
        { "First", AnimationClip.Active(Leaps, Lands) },
        { "First", Channel.X, Curve((Leaps, 1000, Easing.Linear), (Lands, 0)) },
        { "First", Channel.Y, Curve((Leaps, -140, Easing.OutQuad), (1.35f, 170, Easing.InQuad), (Lands, -20)) },
        { "First", Channel.Angle, Curve((Leaps, -18), (Lands, 14)) },
        { "Second", AnimationClip.Active(Trots) },
        { "Second", Channel.X, Curve((Trots, 900, Easing.OutSine), (4.2f, 0)) },
        { "Second", Channel.Y, Curve([.. Hops(Trots, 6, 0.2f, 14), .. Hops(Waits, 2, 0.22f, 8)]) },
        (0, "Riro_Talking"), (Leaps, "Riro_Cheer"), (Leaps, "SFX_Jump"), (Lands, "Riro_Sleepy"), (Lands, "TAP_SQUISHY_CAT"), (Waits, "Riro_Tired"),
    };
}
