using Encore.Engine;

namespace Encore.Game;

/// <summary>Whenever the lights blink, a piece of the moon is missing. The rabbit has very full cheeks and looks elsewhere.</summary>
internal sealed class MochiMoon : Commercial
{
    private const float X = 260, FirstBite = 1.5f, SecondBite = 3, Hiccups = 4.6f, Dark = 0.15f;

    public override string Art => "mochi-moon";

    public override string Jingle => "Jingle_Snack";

    public override SceneObject[] Props() =>
    [
        Group("Moon", -10, 144, Prop("Full", "moon-1", scale: 0.76f), Prop("Bitten", "moon-2", scale: 0.76f), Prop("Crescent", "moon-3", scale: 0.76f)),
        Shadow(X),
        ProductAt(X),
        Group("Stars", X + 200, 60, Star(-20, 70), Star(30, 10), Star(40, 100)),
        new SceneObject("Dark") { Layout = Place.Center(8000, 8000), Components = { new Panel { Tint = Color.Hex("#120A1E"), SortingLayer = "OverUI", SortingOrder = CommercialScreen.Order + 1 } } },
    ];

    public override AnimationClip Film() => new(Seconds)
    {
        { "Dark", static (dark, time) => dark.Active = time is >= FirstBite and < FirstBite + Dark or >= SecondBite and < SecondBite + Dark },
        { "Moon/Full", Hidden(FirstBite) },
        { "Moon/Bitten", AnimationClip.Active(FirstBite, SecondBite) },
        { "Moon/Crescent", AnimationClip.Active(SecondBite) },
        { "Moon", Channel.Y, Curve([.. Swing(0, Seconds, 2, 10)]) },
        { "Moon", Channel.Angle, Curve([.. Swing(FirstBite, 2.5f, 0.3f, 10, 1), .. Swing(SecondBite, 4, 0.3f, 12, 1)]) },
        { One, Hidden(SecondBite) },
        { Two, AnimationClip.Active(SecondBite) },
        { Body, Channel.ScaleX, Curve([.. Swing(SecondBite, Seconds, 1 / 3f, 0.015f, around: 1)]) },
        { Body, Channel.ScaleY, Curve([.. Swing(SecondBite, Seconds, 1 / 3f, -0.015f, around: 1)]) },
        { Product, Channel.Y, Curve([.. Hops(Hiccups, 1, 0.22f, 24)]) },
        { "Stars", AnimationClip.Active(Hiccups, Hiccups + 0.9f) },
        { "Stars", Channel.Scale, Curve((Hiccups, 0.2f, Easing.OutBack), (Hiccups + 0.3f, 1), (Hiccups + 0.7f, 1.1f), (Hiccups + 0.9f, 0)) },
        { "Stars", Channel.Y, Curve((Hiccups, 0, Easing.OutCubic), (Hiccups + 0.9f, 70)) },
        (0, "Riro_Sing"), (FirstBite, "SFX_Eat"), (SecondBite, "SFX_Eat"), (SecondBite, "Riro_Talking"), (SecondBite + 0.2f, "SFX_Eat"), (Hiccups, "SFX_Pop1"), (Hiccups, "Riro_Laugthing"),
    };

    private static SceneObject Star(float x, float y) => Kit.Icon("rarity-star").At(Place.Center(52, 52, x, y));
}
