using Encore.Engine;

namespace Encore.Game;

internal static class RefreshOfferScreen
{
    public static SceneObject Declare()
    {
        var popup = new AdRefreshMissionsPopup();
        var card = Kit.ColumnCard("@Quests_Refresh", 860, 28,
            Kit.Close().Part(out Button close),
            Kit.Icon("quests", 170),
            Kit.Paragraph("@Quests_RefreshText", TextStyles.Body.Centered()),
            Kit.Row(20,
                Kit.Mint("@Button_Watch", popup.AdRefresh, "video").At(Place.Center(300, 112)).Part(out popup.videoButton),
                Kit.Pink("0", popup.PayForReload).At(Place.Center(300, 112)).Part(out popup.cashButton)).At(Place.TopStrip(0, 112)));
        popup.cashText = popup.cashButton.Label!;
        popup._closeButton = close;
        return PopupFrame.Declare(nameof(AdRefreshMissionsPopup), popup, card);
    }
}
