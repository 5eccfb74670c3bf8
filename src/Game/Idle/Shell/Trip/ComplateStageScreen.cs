using Encore.Engine;

namespace Encore.Game.DadaZererazo;

internal static class ComplateStageScreen
{
    public static SceneObject Declare()
    {
        var popup = new ComplateStage_Popup { openSFX = "SFX_Stage_Complete" };
        var isOnTour = ZTTutorialController.Finished;
        var card = Kit.ColumnCard("@Hall_Complete", 820, 24,
            Kit.Close().Part<Button>(out popup._closeButton),
            new SceneObject("Prize") { Layout = Place.TopStrip(0, 250) }.With(
                Kit.Glow().At(Place.Center(340, 340)),
                Kit.Icon("gift", 200),
                Kit.Effect(Effects.Confetti, realTime: true)),
            Kit.Paragraph("", TextStyles.Heading.Centered()).Named("Message").Part<Label>(out popup._message),
            Kit.Paragraph(isOnTour ? "@Hall_CompleteFee" : "", TextStyles.Quiet.Centered()).Named("Fee"),
            Kit.Mint(isOnTour ? "@Stage_Home" : "@Button_OK", icon: "heart").Named("Home").At(Place.Center(560, 124)).Part<Button>(out popup._acceptButton));
        return PopupFrame.Declare(ComplateStage_Popup.PopupName, popup, card, "Prize", "Message", "Fee", "Home");
    }
}
