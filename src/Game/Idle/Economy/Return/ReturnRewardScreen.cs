using Encore.Engine;

namespace Encore.Game.DadaZererazo;

internal static class ReturnRewardScreen
{
    public static SceneObject Declare()
    {
        var card = Kit.Card("@ReturnReward_Title", 900, 800,
            Kit.Close().Part(out Button close),
            Kit.Paragraph("@ReturnReward_Text", TextStyles.Body.Centered()).Named("Text").At(Place.TopStrip(96, 80, 70, 70)),
            Kit.Inset(
                new SceneObject("Purse").With(Kit.Glow(), Kit.Image(Kit.Piece("pack-coins-2"), 220, 220)).At(Place.Left(70, 220, 220, 44)),
                Kit.Text("", TextStyles.Reveal with { Size = 80, Outline = Palette.Ink }).At(Place.Fill(300, 30, 30, 118)).Part(out Label amount),
                Kit.Icon("clock", 64).At(Place.BottomLeft(36, 28, 64, 64)),
                Kit.Text("@ReturnReward_Away", TextStyles.Strong).At(Place.BottomLeft(112, 38, 190, 44)),
                Kit.Bar("sun", text: "0").At(Place.BottomStrip(38, 44, 310, 40)).Part(out ProgressBar away).Part(out Label minutes))
                .Named("Earnings").At(Place.TopStrip(192, 372, 60, 60)),
            Kit.Mint("0", icon: "video").Named("Watch").At(Place.Bottom(80, 620, 124)).Part(out Button watch).Part(out Label doubled));
        var popup = new ReturnRewardPopup
        {
            keepsStrayTapsOff = true,
            _closeButton = close,
            _acceptButton = watch,
            SlideUI = away,
            SlideText = minutes,
            AmountReward = amount,
            DoubledReward = doubled,
        };
        return PopupFrame.Declare(ReturnRewardPopup.PopupName, popup, card, "Text", "Earnings", "Watch");
    }
}
