using Encore.Engine;

namespace Encore.Game;

/// <summary>A bottle dances along, holds its breath, lifts off, and floats home under a parasol.</summary>
internal sealed class FizzyComet : Commercial
{
    private const float X = 240, Holds = 1, Lifts = 2.4f, Returns = 3.3f;

    /// <summary>Above the upper edge of the tallest window.</summary>
    private const float Sky = 1650;

    public override string Art => "fizzy-comet";

    public override string Jingle => "Jingle_Soda";

    public override SceneObject[] Props() => [Shadow(X), Prop("Foam", "foam", X, Ground - 30), ProductAt(X, Prop("Parasol", "parasol", 0, 535))];

    public override AnimationClip Film() => new(Seconds)
    {
        { One, Hidden(Holds, Returns) },
        { Two, AnimationClip.Active(Holds, Returns) },
        { Body + "/Parasol", AnimationClip.Active(Returns) },
        { Product, Channel.X, Curve((Returns, 0), (5, 30)) },
        { Product, Channel.Y, Curve([.. Hops(0, 3, 0.33f, 20), (Lifts + 0.1f, 0, Easing.InCubic), (3.2f, Sky), (Returns, Sky, Easing.OutCubic), (5, 30), (5.5f, 44), (Seconds, 30)]) },
        { Product, Channel.Scale, Curve((Holds, 1), (Lifts, 1.08f, Easing.Hold), (Returns, 0.72f)) },
        { Body, Channel.Angle, Curve([.. Swing(Holds, Lifts, 0.12f, 2, 8), .. Swing(Returns, Seconds, 1.1f, 7, 3)]) },
        { Body, Channel.ScaleY, Curve((Lifts - 0.1f, 1), (Lifts + 0.1f, 0.85f), (Lifts + 0.35f, 1.1f), (Returns, 1)) },
        { "Foam", AnimationClip.Active(Lifts, 3.8f) },
        { "Foam", Channel.ScaleX, Curve((Lifts, 0.2f, Easing.OutCubic), (2.8f, 0.86f)) },
        { "Foam", Channel.ScaleY, Curve((Lifts, 0.1f, Easing.InCubic), (2.92f, 0.86f)) },
        { "Foam", Channel.Alpha, Curve((3.1f, 1), (3.8f, 0)) },
        { "Shadow", Channel.Scale, Curve((Lifts, 1), (3, 0), (3.6f, 0), (5, 0.6f)) },
        { "", Channel.X, Curve([.. Swing(Lifts, 3, 0.1f, 10, 2)]) },
        (0, "Riro_Dance"), (Holds, "Riro_DanceHands"), (Lifts, "Riro_Jump"), (Lifts, "SFX_Pop3"), (Lifts + 0.1f, "SFX_SpeedUp"), (Returns, "Riro_Wave"), (5, "Riro_Cheer"),
    };
}
