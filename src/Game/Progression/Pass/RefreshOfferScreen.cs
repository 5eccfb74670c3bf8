using Encore.Engine;

namespace Encore.Game;

internal static class RefreshOfferScreen
{
    public static SceneObject Declare()
    {
        var card = Kit.ColumnCard("@Quests_Refresh", 860, 28,
            Kit.Close().Part(out Button close),
            Kit.Icon("quests", 170),
            Kit.Paragraph("@Quests_RefreshText", TextStyles.Body.Centered()),
            Kit.Row(20,
                Kit.Mint("@Button_Watch", icon: "video").With(new VideoCap("AD_RefreshMissions")).At(Place.Center(300, 112)).Part(out Button watch),
                Kit.Price(Looks.Pink, out var price).At(Place.Center(300, 112)).Part(out Button pay)).At(Place.TopStrip(0, 112)));
        var popup = new AdRefreshMissionsPopup { videoButton = watch, cashButton = pay, cashText = price, _closeButton = close };
        (watch.Clicked, pay.Clicked) = (popup.AdRefresh, popup.PayForReload);
        return PopupFrame.Declare(nameof(AdRefreshMissionsPopup), popup, card);
    }
}
