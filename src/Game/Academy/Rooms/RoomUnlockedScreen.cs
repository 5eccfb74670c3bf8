/*
 * Builds the popup that celebrates an opened room: a card with a grid for what the room brings,
 * rays behind it and confetti. The popup component gets the grid, still empty, and a template for
 * its pieces. Rays and confetti follow once the frame exists, as they become its children.
 */
using Encore.Engine;

namespace Encore.Game;

internal static class RoomUnlockedScreen
{
    /// <summary>Confetti is made for the world, where a unit is that many of the interface's.</summary>
    private const float WorldUnit = 200;

    private static readonly Color[] Colors = [Palette.Mint, Palette.Pink, Palette.Lavender, Palette.Sun];

    public static SceneObject Declare()
    {
        var popup = new UnlockRoomBfdPopup();
        // Counts the pieces made from this popup's template, so that neighbours differ in colour:
        // the fifth is Mint again, like the first.
        var made = 0;
        popup.iconTemplate = new Template("Piece", () => Kit.Frame("cell",
            Kit.Artwork(Colors[made++ % Colors.Length], DecorationItemDisplay.Declare(160)).At(Place.Top(12, 200, 194)),
            Kit.Text("", TextStyles.Strong.Centered() with { LineHeight = 30 }).At(Place.BottomStrip(18, 64, 12, 12))));
        // Four cells of 220 with gaps of 26 make one row of 958; in the second placement, two by
        // two make 466 by 590.
        popup.contentRewards = Kit.Grid(new(220, 282), 26).At(Place.Top(170, 958, 282), Place.Top(170, 466, 590));
        var card = Kit.Card("", 1180, 784,
            Kit.Ribbon("", 1000).At(Place.Top(-52, 0, 132)).Part(out Label title),
            Kit.Text("@Room_InStore", TextStyles.Body with { Size = 32, Align = TextAlign.Center }).At(Place.TopStrip(100, 50, 60, 60)),
            popup.contentRewards,
            Kit.Row(16, Kit.Icon("idols", 84), Kit.Text("@Room_OneMoreIdol", TextStyles.Heading with { Size = 30 })).Named("Idols").At(Place.Bottom(208, 900, 90)),
            Kit.Mint("@Room_Hooray").At(Place.Bottom(68, 360, 120)).Part(out Button close)).Tall(1092);
        (popup._title, popup._closeButton) = (title, close);
        var screen = PopupFrame.Declare("RoomUnlock_Popup", popup, card, "Idols");
        // The shade serves as the accept button, while the mint one closes. It is found by its
        // name, which must stay the same.
        popup._acceptButton = screen.Find("Shade")!.Get<Button>();
        var rays = Kit.LightRays(Palette.Sun.WithAlpha(0.2f));
        screen.Children.Add(rays);
        // Between the veil and the card.
        rays.SiblingIndex = 1;
        screen.Children.Add(new SceneObject("Confetti")
        {
            Layout = Place.Top(300, 0, 0),
            Scale = new(WorldUnit),
            Components = { new ParticleEmitter { Style = Effects.Confetti, RealTime = true } },
        });
        return screen;
    }
}
