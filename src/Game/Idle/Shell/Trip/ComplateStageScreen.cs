using Encore.Engine;

namespace Encore.Game.DadaZererazo;

internal static class ComplateStageScreen
{
    public static SceneObject Declare()
    {
        var popup = new ComplateStage_Popup { openSFX = "SFX_Stage_Complete", keepsStrayTapsOff = true };
        var isOnTour = ZTTutorialController.Finished;
        var card = Kit.ColumnCard("@Hall_Complete", 820, 24,
            Kit.Close().Part<Button>(out popup._closeButton),
            new SceneObject("Prize") { Layout = Place.TopStrip(0, 210) }.With(
                Kit.Glow().At(Place.Center(340, 340)),
                Kit.Icon("gift", 200),
                Kit.Effect(Effects.Confetti, realTime: true)),
            Kit.Paragraph("", TextStyles.Heading.Centered()).Named("Message").Part<Label>(out popup._message),
            isOnTour ? Fee() : new SceneObject("Fee").Off(),
            Kit.Mint(isOnTour ? "@Stage_Home" : "@Button_OK", icon: "heart").Named("Home").At(Place.Center(560, 124)).Part<Button>(out popup._acceptButton));
        return PopupFrame.Declare(ComplateStage_Popup.PopupName, popup, card, "Prize", "Message", "Fee", "Home");
    }

    /// <summary>What the academy will pay, in its own money.</summary>
    private static SceneObject Fee()
    {
        var fee = ConcertEarnings.Of(TheAcademy.Venue, ZiraReduvazo.ConcertManager.OnStage(TheAcademy.Venue));
        var amounts = Kit.Row(44).At(Place.BottomStrip(16, 100));
        foreach (var (icon, amount) in ((string, int)[])[("coin", fee.Coins), ("shard", fee.Shards), ("fame", fee.Fame)])
        {
            if (amount <= 0) continue;
            amounts.With(EndConcertScreen.Won(icon, out var label));
            label.Text = Prices.Gain(amount);
        }
        return Kit.Inset(Kit.Text("@Hall_CompleteFee", TextStyles.Body.Centered()).At(Place.TopStrip(20, 40, 24, 24)), amounts).Named("Fee").At(Place.TopStrip(0, 186));
    }
}
