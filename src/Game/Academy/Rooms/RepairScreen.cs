/*
 * Builds the popup in which the player pays for a room's repair. Declare first makes the deco
 * plate, the title and the price button, whose changing parts come out as variables, then hands
 * those to the popup component. The card comes last, since its close button needs a method of that
 * popup.
 */
using Encore.Engine;

namespace Encore.Game;

internal static class RepairScreen
{
    public static SceneObject Declare()
    {
        // The popup gets no reference to this picture, so it is the same for whichever room is on
        // offer.
        var picture = Kit.Image(SceneryArt.PictureOf("locked_room"), 446, 376).At(Place.Left(52, 446, 376), Place.Top(40, 446, 376));
        // The store note has a negative offset and negative margins: it hangs below the plate and
        // is 40 units wider, so the plate needs free space beneath it.
        var plate = Kit.Frame("cell",
            DecorationItemDisplay.Declare(150).At(Place.Top(10, 150, 150)).Part(out DecorationItemDisplay piece),
            Kit.Text("", TextStyles.Strong.Centered() with { LineHeight = 34 }).At(Place.BottomStrip(22, 56, 12, 12)).Part(out Label pieceName),
            Kit.Text("@Room_ForStore", TextStyles.Strong.Centered()).At(Place.BottomStrip(-92, 84, -20, -20)),
            Kit.SaleBadge("@Badge_New").At(Place.TopLeft(-46, -36, 108, 108))).At(Place.TopRight(38, 46, 224, 236), Place.Bottom(104, 224, 236));
        var title = Kit.Ribbon("").Part(out Label name);
        var buy = Kit.Price(Looks.Pink, out var cost, Kit.Icon("coin", 52).As(out var coin)).At(Place.Bottom(68, 380, 120)).Part(out Button accept);
        var popup = new PopupUnlockRoomPurchase
        {
            roomName = name,
            decoPlate = plate,
            decoDisplay = piece,
            decoName = pieceName,
            _acceptButton = accept,
            costIcon = coin,
            costText = cost,
        };
        var card = Kit.Card("", 940, 704, title, Kit.Close(popup.OnCloseButton), Stage(picture, plate).At(Place.Fill(56, 90, 56, 206)), buy).Tall(1080);
        return PopupFrame.Declare("RepairRoom_popup", popup, card);
    }

    /// <summary>A green field with rays behind what stands on it.</summary>
    private static SceneObject Stage(params ReadOnlySpan<SceneObject> things) => Kit.View(36, 6,
        new SceneObject("Field") { Layout = Place.Fill(), Components = { new Panel { Tint = Color.Hex("#BFE9C6") } } },
        Kit.LightRays(Color.White.WithAlpha(0.45f))).Named("Stage").With(things);
}
