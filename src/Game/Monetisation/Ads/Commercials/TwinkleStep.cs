using Encore.Engine;

namespace Encore.Game;

/// <summary>A dance-off between the idol and a shoe. The judges have a clear favourite.</summary>
internal sealed class TwinkleStep : Commercial
{
    private const float X = 206, ShowsOff = 1.4f, Jumps = 2.2f, Lands = 3, Scores = 3.1f, Verdict = 4.4f;

    /// <summary>The shoe turns about its middle, not about its sole.</summary>
    private const float Middle = 220;

    public override string Art => "twinkle-step";

    public override string Jingle => "Jingle_Sneaker";

    public override SceneObject[] Props()
    {
        var shoe = ProductAt(X);
        var body = shoe.Children[0].At(Place.Center(0, 0, 0, Middle));
        foreach (var state in body.Children) state.Layout!.Position = new(0, -Middle);
        return [Paddle("A", "10", 90, 140, 18), Paddle("B", "10", 260, 220, 0), Paddle("C", "10", 430, 180, -14), Paddle("D", "6", -130, -80, -6), Shadow(X), shoe];
    }

    public override AnimationClip Film()
    {
        var film = new AnimationClip(Seconds)
        {
            { One, Hidden(ShowsOff) },
            { Two, AnimationClip.Active(ShowsOff) },
            { Product, Channel.X, Curve((ShowsOff, 0, Easing.OutCubic), (1.9f, -46), (Jumps, -46), (Lands, 0)) },
            { Product, Channel.Y, Curve([.. Hops(0, 2, 0.5f, 36), (1.7f, 0), (2, 70), (Jumps, 70, Easing.OutQuad), (2.6f, 200, Easing.InQuad), .. Hops(Lands, 6, 0.5f, 12)]) },
            { Body, Channel.Angle, Curve([.. Hops(0, 2, 0.5f, -10), (1.7f, 0), (2, 22), (Jumps, 22), (Lands, 360)]) },
            { Product, Channel.ScaleY, Curve((Lands, 1), (Lands + 0.07f, 0.88f, Easing.OutBack), (Lands + 0.3f, 1)) },
            { "Shadow", Channel.X, Curve((ShowsOff, 0, Easing.OutCubic), (1.9f, -46), (Jumps, -46), (Lands, 0)) },
            { "Shadow", Channel.Scale, Curve((1.7f, 1), (2.6f, 0.55f), (Lands, 1)) },
            (0, "Riro_Dance"), (ShowsOff, "Riro_DanceHands"), (Jumps, "SFX_Jump"), (Scores, "Riro_Cheer"), (Scores, "SFX_Perfect"), (Verdict, "SFX_Miss"), (Verdict + 0.3f, "Riro_Angry"),
        };
        Raise("A", Scores, 0.3f);
        Raise("B", Scores + 0.12f, 0.3f);
        Raise("C", Scores + 0.24f, 0.3f);
        Raise("D", Verdict, 0.6f);
        return film;

        void Raise(string paddle, float at, float seconds)
        {
            film.Add(paddle, AnimationClip.Active(at));
            film.Add(paddle, Channel.Y, Curve((at, -240, Easing.OutBack), (at + seconds, 0)));
            film.Add(paddle, Channel.Scale, Curve((at, 0.1f, Easing.OutCubic), (at + seconds, 1)));
        }
    }

    private SceneObject Paddle(string name, string score, float x, float y, float angle)
    {
        var paddle = Group(name, x, y, Prop("Wood", "paddle", scale: 0.8f), Kit.Text(score, TextStyles.Heading.Centered() with { Size = 58 }).At(Place.Center(130, 80)));
        paddle.Angle = angle;
        return paddle;
    }
}
