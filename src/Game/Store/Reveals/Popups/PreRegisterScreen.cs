using Encore.Engine;

namespace Encore.Game;

internal static class PreRegisterScreen
{
    public static SceneObject Declare()
    {
        var popup = new PreRegisterRewardsPopup();
        var card = Kit.Card("@PreRegister_Title", 860, 690,
            Kit.Glow().At(Place.Center(340, 340, 0, 100)),
            Kit.Icon("gift", 200).At(Place.Center(200, 200, 0, 100)),
            Kit.Paragraph("", TextStyles.Body.Centered() with { Size = 32, LineHeight = 44 }).Part(out Label message).At(Place.TopStrip(390, 90, 70, 70)),
            Kit.Close().Part(out Button close),
            Kit.Mint("@Room_Hooray").Part(out Button accept).At(Place.Bottom(64, 360, 116)));
        (popup._message, popup._closeButton, popup._acceptButton) = (message, close, accept);
        return PopupFrame.Declare("PreRegisterRewardPopup", popup, card);
    }
}
