/*
 * Builds the scene objects for the placements. Declare makes an item and its picture, wraps them
 * in a bare card for an icon or in a poster on a front screen for the other sizes, and attaches
 * the animator. The part that moves must be named "Card", because the clips in Movement find it by
 * that name. Poster, Framed and PosterOrder also serve the interstitial of the older games list.
 */
using System.Numerics;
using Encore.Engine;
using ImageSize = Encore.Game.CrossPromoMedia.ImageSize;

namespace Encore.Game;

/// <summary>How the placements look: posters and banners on a veil, an icon at the side of the window.</summary>
internal static class CrossPromoViews
{
    public const int PosterOrder = 1500;

    /// <summary>
    /// The view comes back switched off. Item and card share one Image, so a picture set through
    /// promoImage appears in the card.
    /// </summary>
    public static SceneObject Declare(ImageSize size)
    {
        var item = new CrossPromoItem { promoImage = new Image { Covers = true } };
        var view = size switch
        {
            ImageSize.Icon => new SceneObject("Icon").With(Framed(item.promoImage, item.GoToGame, 30).Named("Card").At(Place.Center(120, 120, -604, 326), Place.Center(128, 128, -440, 554))),
            _ => FrontScreen.Declare("Poster", PosterOrder, item.HideItem, Poster(item.promoImage, SizeOf(size), item.GoToGame, item.HideItem)),
        };
        // Only the two full-screen sizes get the rays. They hang on the first child of what
        // FrontScreen.Declare returns, so the order of children there matters.
        if (size is ImageSize.InterstitialLandscape or ImageSize.InterstitialPortrait)
            view.Children[0].With(Kit.LightRays(Color.White.WithAlpha(0.08f)).At(Place.Center(1500, 1500)).With(new CrossPromoScaler()));
        return view.At(Place.Fill()).Off().With(item, new Animator { RealTime = true, Controller = Movement });
    }

    /// <summary>A picture that leads somewhere, with a button that says so and a cross.</summary>
    public static SceneObject Poster(Image picture, Vector2 size, Action visit, Action close) => new SceneObject("Card").At(Fit(size, 1160, 870), Fit(size, 960, 1280)).With(
        Framed(picture, visit, 44).At(Place.Fill()),
        TitleDoor.Declare(Kit.Mint("@Promo_Visit", visit, "external-link"), Kit.NamePlate("@Promo_Soon", 34)).At(Place.Bottom(-62, 340, 116)),
        Kit.Close(close));

    public static SceneObject Framed(Image picture, Action clicked, float radius) =>
        Kit.View(radius, 6, new SceneObject("Picture") { Layout = Place.Fill() }.With(picture)).With(new Button { Clicked = clicked, Sound = "SFX_Tap", Bounces = false }, new TitleDoor());

    /// <summary>The window may change its shape under a poster.</summary>
    private static RectLayout Fit(Vector2 size, float width, float height)
    {
        // Shrinks to fit and keeps the proportions, but never enlarges. 960 by 1280 within 1160 by
        // 870 is scaled by about 0.68 to 652.5 by 870, while 800 by 800 stays as it is. Poster
        // calls this twice, for a wide and a tall limit.
        size *= Math.Min(1, Math.Min(width / size.X, height / size.Y));
        return Place.Center(size.X, size.Y, 0, 20);
    }

    /// <summary>
    /// Layout sizes, not the pixels of the files, though the proportions agree: a large banner of
    /// 640 by 200 is laid out as 960 by 300. Icons never get here, since Declare places them
    /// itself.
    /// </summary>
    private static Vector2 SizeOf(ImageSize size) => size switch
    {
        ImageSize.InterstitialLandscape => new(1160, 870),
        ImageSize.InterstitialPortrait => new(960, 1280),
        ImageSize.Rectangle => new(800, 800),
        ImageSize.LargeBanner => new(960, 300),
        _ => new(780, 650),
    };

    /// <summary>
    /// State names must equal those of AdDirection, plus the item's exit state. Exit leaves the
    /// card at scale 0 and views are reused, so each entering state sets the scale too; without
    /// that, a card shown again could stay invisible.
    /// </summary>
    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("None", new AnimationClip { { "Card", Channel.Scale, AnimationCurve.Constant(1) } }),
        new AnimatorState("Top", new AnimationClip
        {
            { "Card", Channel.Scale, AnimationCurve.Constant(1) }, { "Card", Channel.Y, AnimationCurve.Between(260, 0, 0.35f, Easing.OutBack) },
        }),
        new AnimatorState("Pop", new AnimationClip { { "Card", Channel.Scale, AnimationCurve.Between(0.4f, 1, 0.3f, Easing.OutBack) } }),
        new AnimatorState(CrossPromoItem.Exit, new AnimationClip { { "Card", Channel.Scale, AnimationCurve.Between(1, 0, CrossPromoItem.ExitSeconds, Easing.InCubic) } }),
    };
}
