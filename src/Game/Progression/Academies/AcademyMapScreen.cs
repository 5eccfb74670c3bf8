using Encore.Engine;

namespace Encore.Game;

internal static class AcademyMapScreen
{
    public static SceneObject Declare()
    {
        var popup = new MapProgressionPopup { cardTemplate = new Template("Academy", Academy) };
        popup.parentContent = new SceneObject("Academies") { Components = { new Row { Gap = 28, Pack = Pack.Center, Padding = new(8, 0, 8, 0) } } };
        var card = Kit.Card("@Map_Title", 1320, 820,
            Kit.Close().Part(out Button close),
            Kit.Shelf(popup.parentContent).Part(out popup.scrollRect).At(Place.Fill(40, 96, 40, 60)));
        popup._closeButton = close;
        return PopupFrame.Declare("MapProgression_Popup", popup, card);
    }

    private static SceneObject Academy()
    {
        var item = new MapLocationUIItem { alert = Kit.Alert().At(Place.TopRight(-8, -14, 48, 48)).Off() };
        item.lockedOptions = Kit.Column(10,
            Kit.Text("", TextStyles.Heading.Centered()).At(Place.TopStrip(0, 50)).Part(out item.reachText),
            Kit.Bar("sun", text: " ").At(Place.Top(0, 360, 40)).Part(out item.roomsSlider).Part(out item.roomsText).Off()).At(Place.BottomStrip(90, 130, 24, 24));
        item.panelLocked = new SceneObject("Locked")
        {
            Layout = Place.Fill(),
            Children =
            {
                new SceneObject("Shade") { Layout = Place.TopStrip(14, 338, 14, 14), Components = { new Panel { Tint = Palette.Night.WithAlpha(0.55f), CornerRadius = 34 } } },
                Kit.Icon("lock", 130).At(Place.Top(120, 130, 130)),
                item.lockedOptions,
            },
        };
        item.panelInStage = State("map", "@Map_Here");
        item.panelFinished = State("check", "@Map_Finished");
        item.panelPurchase = Kit.Pink("0", null, "coin").At(Bottom()).Part(out item.buyButton);
        item.textCost = item.buyButton.Label!;
        item.buyButton.Face!.Part(out item.costIcon);
        item.panelEditUI = Kit.Row(10,
            Kit.Icon("idols", 60), Kit.Text("", TextStyles.Heading).Part(out item.textRiroLimit),
            Kit.Button(Looks.Cream, "@Button_Idols", item.SetOpenEdit, "pencil", 30).At(Place.Center(236, 104)).As(out item.editButton)).At(Place.BottomStrip(142, 108, 20, 20));
        item.vfx = Kit.Effect(Effects.Confetti, realTime: true).At(Place.Top(180, 0, 0)).Off();
        return Kit.Plate(
            Kit.Photo(out item.iconImg).At(Place.TopStrip(14, 338, 14, 14)),
            item.panelLocked,
            Kit.NamePlate("").At(Place.Top(312, 0, 84)).Part(out item.title),
            Kit.Mint("@Map_Travel").At(Bottom()).Part(out item.startButton),
            item.panelEditUI, item.panelInStage, item.panelFinished, item.panelPurchase, item.vfx, item.alert,
            Kit.Burst(Effects.Shards).At(Place.Bottom(82, 0, 0)).Part(out item.spendEffect))
            .At(Place.Center(580, 652), Place.Center(440, 652)).With(item);
    }

    private static RectLayout Bottom() => Place.Bottom(26, 380, 112);

    private static SceneObject State(string icon, string text) =>
        Kit.Row(10, Kit.Icon(icon, 60), Kit.Text(text, TextStyles.Heading)).At(Place.BottomStrip(26, 112, 20, 20));
}
