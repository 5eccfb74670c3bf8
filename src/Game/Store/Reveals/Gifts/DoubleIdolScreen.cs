using Encore.Engine;

namespace Encore.Game;

/// <summary>The idol's face twice, and what a video brings.</summary>
internal static class DoubleIdolScreen
{
    public static SceneObject Declare()
    {
        var card = Kit.Card("@Double_Title", 860, 740,
            Kit.Glow().At(Place.Center(380, 380, 0, 120)),
            Kit.View(56, 6, Kit.RarityLight(Rarity.Celeb), Kit.Image(null, 226, 226).At(Place.Bottom(0, 226, 226)).Part(out Image face)).At(Place.Center(238, 238, 0, 120)),
            Kit.SaleBadge("x2").At(Place.Center(126, 126, 130, 216)),
            Kit.Paragraph("@Double_Text", TextStyles.Body.Centered() with { Size = 32, LineHeight = 40 }).At(Place.TopStrip(400, 124, 70, 70)).Part(out Label gain),
            Kit.Cream("@Double_No").Part(out Button decline).At(Place.BottomLeft(80, 72, 250, 112)),
            Kit.Pink("@Button_Watch", null, "video").Part(out Button watch).At(Place.BottomRight(80, 72, 410, 112)));
        var popup = new Popup_DoubleRiro { riroCardIconImage = face, gain = gain, ExitButton = decline, AdButton = watch };
        var screen = PopupFrame.Declare(Popup_DoubleRiro.PopupName, popup, card);
        // A tap beside the card is an answer too, and the reveal behind it waits for one.
        screen.Find("Shade")!.Get<Button>()!.Clicked = popup.Exit;
        return screen.With(new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = RevealStage.InFront + 1 });
    }
}
