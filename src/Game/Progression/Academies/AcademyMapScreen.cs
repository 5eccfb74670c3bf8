/*
 * Builds the popup of the academy map and the card that it repeats for every academy. Declare
 * makes the shelf and hands Academy to the popup as a template; MapProgressionPopup instantiates
 * it once per academy below the shelf's row. Academy lays out the parts for all states of a card
 * at once and wires them into a MapLocationUIItem, which later fills in texts and pictures and
 * switches the parts on and off.
 */
using Encore.Engine;

namespace Encore.Game;

internal static class AcademyMapScreen
{
    public static SceneObject Declare()
    {
        // The air above is for the badge on a card.
        var academies = new SceneObject("Academies") { Components = { new Row { Gap = 28, Pack = Pack.Center, Padding = new(8, 20, 8, 0) } } };
        var card = Kit.Card("@Map_Title", 1320, 820,
            Kit.Close().Part(out Button close),
            Kit.Shelf(academies).Part(out ScrollView shelf).At(Place.Fill(40, 76, 40, 60)));
        var popup = new MapProgressionPopup { cardTemplate = new Template("Academy", Academy), parentContent = academies, scrollRect = shelf, _closeButton = close };
        return PopupFrame.Declare("MapProgression_Popup", popup, card);
    }

    private static SceneObject Academy()
    {
        // Sits inside the locked panel and so vanishes with it. The bar starts off; SetLocked
        // turns it on only while the academy before is unlocked but not finished.
        var needs = Kit.Column(10,
            Kit.Paragraph("", TextStyles.Heading.Centered()).Part(out Label stage),
            Kit.Bar("sun", text: " ").At(Place.Top(0, 360, 40)).Part(out ProgressBar rooms).Part(out Label roomsText).Off()).At(Place.BottomStrip(50, 156, 40, 40));
        // The travel button, the two states and the price share one band, 26 up and 112 high,
        // because the card's state methods show at most one of them. The idols' row starts at 142,
        // just above 26 + 112 = 138.
        var card = Kit.Plate(
            Kit.Photo(out var picture).At(Place.TopStrip(14, 338, 14, 14)),
            Locked().With(needs).As(out var locked),
            Kit.NamePlate("", 34).At(Place.Top(312, 0, 84)).Part(out Label title),
            Kit.Mint("@Map_Travel").At(Bottom()).Part(out Button travel),
            Kit.Row(18,
                Kit.Icon("idols", 60), Kit.Text("", TextStyles.Heading).Part(out Label places),
                Kit.Button(Looks.Cream, "@Button_Idols", null, "pencil", 30).At(Place.Center(236, 104)).As(out var edit)).At(Place.BottomStrip(142, 108, 20, 20)).As(out var idols),
            State("map", "@Map_Here").As(out var here),
            State("check", "@Map_Finished").As(out var finished),
            Kit.Price(Looks.Pink, out var cost, Kit.Icon("coin", 52).Part(out Image currency)).At(Bottom()).Part(out Button buy),
            Kit.Effect(Effects.Confetti, realTime: true).At(Place.Top(180, 0, 0)).Off().As(out var confetti),
            Kit.Alert().At(Place.TopRight(-8, -14, 48, 48)).Off().As(out var alert),
            Kit.Burst(Effects.Shards).At(Place.Bottom(82, 0, 0)).Part(out ParticleEmitter shards));
        // The buy button's own object serves as the purchase panel, so hiding the panel hides the
        // button.
        return card.At(Place.Center(597, 652), Place.Center(440, 652)).With(new MapLocationUIItem
        {
            iconImg = picture,
            title = title,
            alert = alert,
            panelLocked = locked,
            lockedOptions = needs,
            reachText = stage,
            roomsSlider = rooms,
            roomsText = roomsText,
            startButton = travel,
            panelEditUI = idols,
            textRiroLimit = places,
            editButton = edit,
            panelInStage = here,
            panelFinished = finished,
            panelPurchase = buy.Object,
            buyButton = buy,
            textCost = cost,
            costIcon = currency,
            vfx = confetti,
            spendEffect = shards,
        });
    }

    /// <summary>
    /// The shade has the same strip as the photo in Academy; change both together or they no longer
    /// match.
    /// </summary>
    private static SceneObject Locked() => new("Locked")
    {
        Layout = Place.Fill(),
        Children =
        {
            new SceneObject("Shade") { Layout = Place.TopStrip(14, 338, 14, 14), Components = { new Panel { Tint = Palette.Night.WithAlpha(0.55f), CornerRadius = 34 } } },
            Kit.Icon("lock", 130).At(Place.Top(120, 130, 130)),
        },
    };

    private static RectLayout Bottom() => Place.Bottom(26, 380, 112);

    private static SceneObject State(string icon, string text) =>
        Kit.Row(10, Kit.Icon(icon, 60), Kit.Text(text, TextStyles.Heading)).At(Place.BottomStrip(26, 112, 20, 20));
}
