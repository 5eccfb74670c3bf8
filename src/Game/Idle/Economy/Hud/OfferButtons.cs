using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The four video offers of the HUD, which share one place.</summary>
internal static class OfferButtons
{
    /// <param name="ads">Whose offers they are.</param>
    /// <param name="buttons">In the order of <see cref="AdType"/>.</param>
    public static SceneObject Declare(AdsController ads, out Button[] buttons)
    {
        var offers = ads.offers = new SceneObject("Offers");
        buttons = [.. Enum.GetValues<AdType>().Select(type => Add(offers, ads, ads.settings.LookOf(type)))];
        return offers;
    }

    private static Button Add(SceneObject offers, AdsController ads, AdsController.AdsIcons offer)
    {
        var look = new ButtonLook { Normal = Kit.Piece("offer-button"), Pressed = Kit.Piece("offer-button-pressed") };
        var face = new SceneObject("Face") { Layout = Place.Fill() }.With(
            Kit.Image(offer.icon, 96, 96).At(Place.Top(32, 96, 96)).With(new FlipIn()),
            Kit.Frame("video-badge").At(Place.TopLeft(90, -8, 76, 60)),
            Kit.Text(offer.text, TextStyles.Number with { Size = 30 }).At(Place.Top(134, 196, 44)).Part(out Label caption));
        var button = Kit.Pressable(look, face).Get<Button>()!;
        switch (offer.type)
        {
            case AdType.DoubleCoins:
                button.Clicked = () => ads.TapAdMultiplier((int)GameBalance.MultiplierType.Earnings);
                break;
            case AdType.DoubleTime:
                button.Clicked = () => ads.TapAdMultiplier((int)GameBalance.MultiplierType.Timer);
                break;
            case AdType.PlusCoins:
                var sum = button.Object.Add(new AdPlusCoinsButton { CoinsText = caption });
                button.Clicked = () => ads.AdGiveCoins(sum);
                break;
            case AdType.CrowdFans:
                button.Object.Add(new CrowFanAd { MaxPercFans = ads.settings.MaxPercFans });
                button.Clicked = ads.TapAdFans;
                break;
        }
        offers.Children.Add(new SceneObject(offer.type.ToString()) { Layout = Place.Fill() }.With(Kit.Glow().At(Place.Center(280, 280, 0, 6)), button.Object).Off());
        return button;
    }

    /// <summary>A new offer's icon turns over like a card.</summary>
    private sealed class FlipIn : Component
    {
        protected override void OnEnable()
        {
            Object.Scale = new Vector2(0, 1);
            Object.ScaleTo(1, 0.24f, Easing.OutBack);
        }
    }
}
