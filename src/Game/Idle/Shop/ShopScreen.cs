/*
 * Builds the hall's shop window: tabs, arrows and dots around a scroll view that holds the pages
 * for auditions, deals and packs. Declare creates the controls first, gives them to an
 * IdleStorePopup, fills that popup's contentPanel with the pages and finally wraps it all in a
 * popup frame. Shelf lays out cards in a grid that ShopShelf fits to their number and the window.
 * Audition cards are made on demand through IdleGachaStore, pack cards at once.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The hall's shop as it stands in the window: three pages that slide through a well.</summary>
internal static partial class ShopScreen
{
    /// <summary>Room under the well, for the dots and what a page has to say.</summary>
    private const float Foot = 108;

    /// <summary>
    /// Sized to the shelf. In a wide window its height is 864 − 166 − 16 − 20 − 108 = 554, room for
    /// one line of 546; in a tall one it is 1164, and two lines of 566 with a gap of 16 take 1148.
    /// </summary>
    private static readonly Vector2 WideCard = new(286, 546), TallCard = new(430, 566);

    private static readonly ParticleStyle CoinsSpent = Effects.Spent("art/ui/icons/" + HallMoney.CoinIcon), GemsSpent = Effects.Spent("art/ui/icons/" + HallMoney.GemIcon);

    public static SceneObject Declare()
    {
        // Keep these in the order in which the pages go into contentPanel; another page also needs
        // a longer array of dots.
        var tabs = Kit.Tabs(null, ("microphone", "@HallShop_Auditions"), ("idols", "@HallShop_Deals"), (HallMoney.GemIcon, "@HallShop_Packs")).Part(out Choice choice);
        var previous = Kit.Previous().At(Place.Left(-36, 96, 104, -40), Place.Left(-36, 96, 104, -34)).Part(out Button back);
        var next = Kit.Next().At(Place.Right(-36, 96, 104, -40), Place.Right(-36, 96, 104, -34)).Part(out Button on);
        var lit = new SceneObject[3];
        var dots = Kit.Dots(lit).At(Place.Bottom(58, 200, 32));
        var view = new ScrollView { Horizontal = true, Vertical = false, Pages = true, Overhang = new(0, 20, 0, 30) };
        // Starts switched off. It lies from 100 to 152, within the strip of the tabs, so the two
        // would overlap if shown together.
        var welcome = Kit.Text("@HallShop_FirstCard", TextStyles.Heading.Centered()).At(Place.TopStrip(100, 52, 40, 40)).Off();
        var shop = new IdleStorePopup { scrollRect = view, Tabs = choice, Previous = back, Next = on, Dots = lit, Welcome = welcome, tabs = [tabs, previous, next, dots] };
        // Audition is passed as a method, not called, so this shelf starts without cards.
        var auditions = new IdleGachaStore { Store = shop, MakeCard = Audition, parentGachas = Shelf(4, WideCard, TallCard) };
        shop.contentPanel.With(AuditionsPage(auditions), DealsPage(shop), PacksPage());

        var card = Kit.Card("@HallShop_Title", 1320, 864,
            Kit.Close().Part(out Button close),
            Kit.Inset().At(Place.Fill(40, 166, 40, Foot + 16)),
            tabs.At(Place.TopStrip(82, 96, 72, 72), Place.TopStrip(82, 96, 56, 56)),
            new SceneObject("View")
            {
                Layout = Place.Fill(40, 166, 40, 16),
                Components = { view },
                Children = { shop.contentPanel },
            },
            welcome, dots, previous, next, shop.SpendEffect(CoinsSpent), shop.SpendEffect(GemsSpent)).Tall(1474);
        // Set this late because the button is born with the card, and the card needs the shop's
        // contentPanel before that.
        shop._closeButton = close;
        return PopupFrame.Declare(IdleStorePopup.PopupName, shop, card).With(shop.fadeBackground).With(auditions);
    }

    /// <summary>Says that its cards put nobody on stage.</summary>
    private static SceneObject AuditionsPage(IdleGachaStore auditions) => new SceneObject("Auditions").With(
        auditions.parentGachas,
        new SceneObject("Purpose") { Layout = Place.BottomLeft(24, 28, 370, 60), Components = { new Row { Gap = 8 } } }.With(
            Kit.Icon("photo-card", 44), Kit.Text("@HallShop_Collection", TextStyles.Small)));

    /// <summary>
    /// ShopShelf looks for the Grid on its own object, so the two belong together. It counts active
    /// cards: three on a shelf of four columns get three columns, or two in a tall window. Cards
    /// added later need a call to Fit.
    /// </summary>
    private static SceneObject Shelf(int wideColumns, Vector2 wideCell, Vector2 tallCell) => new("Cards")
    {
        Layout = Place.Fill(0, 20, 0, Foot),
        Components = { new Grid { Gap = new(16) }, new ShopShelf { WideColumns = wideColumns, WideCell = wideCell, TallCell = tallCell } },
    };

    /// <summary>
    /// Price, watch, waiting and complete share this strip, so whoever shows one has to hide the
    /// others.
    /// </summary>
    private static RectLayout ButtonPlace => Place.BottomStrip(20, 108, 16, 16);

    /// <summary>
    /// Makes a blank card; its texts, picture and buttons are reached through the
    /// IdleGachaStoreItem attached at the end.
    /// </summary>
    private static SceneObject Audition()
    {
        var uses = Kit.Count("").Part(out Label used).At(Place.BottomLeft(6, -4, 0, 44));
        var timer = Kit.Row(8, Kit.Icon("clock", 42), Kit.Text("", TextStyles.Strong with { Size = 26 }).Part(out Label time)).At(Place.TopStrip(368, 52));
        var waiting = Kit.Mint("@Button_Watch").Named("Waiting").At(ButtonPlace);
        // Stands in the watch button's place with the same caption, but takes no press.
        waiting.Get<Button>()!.Interactable = false;
        var card = Kit.Plate(
            Kit.Image(null, 264, 215).At(Place.Top(12, 264, 215)).Part(out Image picture).With(uses),
            Kit.Text("", TextStyles.Heading.Centered()).At(Place.TopStrip(240, 48, 14, 14)).Part(out Label title),
            Kit.Text("", TextStyles.Small.Centered()).At(Place.TopStrip(292, 34, 12, 12)).Part(out Label firstLine),
            Kit.Text("", TextStyles.Small.Centered()).At(Place.TopStrip(326, 34, 12, 12)).Part(out Label secondLine),
            timer,
            Kit.Price(Looks.Sun, out var cost, Kit.Icon(HallMoney.CoinIcon, 50).Part(out Image currency)).At(ButtonPlace).Part(out Button buy),
            Kit.Mint("@Button_Watch", icon: "video").Named("Watch").At(ButtonPlace).Part(out Button watch),
            waiting,
            UpgradesScreen.Complete().At(ButtonPlace).As(out var complete));
        return card.With(new IdleGachaStoreItem
        {
            spriteCard = picture,
            textTitle = title,
            textDescriptionA = firstLine,
            textDescriptionB = secondLine,
            usesObject = uses,
            textUses = used,
            timerObject = timer,
            textTimer = time,
            textCost = cost,
            iconCurrency = currency,
            buttonBuy = buy,
            buttonAd = watch,
            disableAdButton = waiting,
            complete = complete,
        });
    }
}
