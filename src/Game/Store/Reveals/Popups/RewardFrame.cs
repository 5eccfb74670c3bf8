using Encore.Engine;

namespace Encore.Game;

/// <summary>A popup with good news: rays turn behind its card and confetti falls. A tap beside the card accepts.</summary>
internal static class RewardFrame
{
    public static SceneObject Declare(string name, ModalWithClosePopup popup, SceneObject card, params IEnumerable<string> rows)
    {
        var screen = PopupFrame.Declare(name, popup, card, rows);
        popup._acceptButton = screen.Find("Shade")!.Get<Button>();
        var rays = Kit.LightRays(Palette.Sun.WithAlpha(0.2f));
        screen.Children.Add(rays);
        // Between the veil and the card.
        rays.SiblingIndex = 1;
        screen.Children.Add(Kit.Effect(Effects.Confetti, realTime: true).At(Place.Top(300, 0, 0)));
        return screen;
    }
}
