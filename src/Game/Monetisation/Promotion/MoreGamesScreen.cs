/*
 * Builds the popup of promoted titles: a strip of banners, a grid of cards, a field for secret
 * words and the row of buttons. The components are made before the card around them, because its
 * buttons call methods of `words` and `popup`, and the popup requires its labels. Each banner and
 * card goes into a list of its component as well as into the tree, which is how that component
 * fills it later.
 */
using Encore.Engine;

namespace Encore.Game;

internal static class MoreGamesScreen
{
    private const int Banners = 3, Cards = 4;

    public static SceneObject Declare()
    {
        var strip = new ZevraCrossPromo();
        // The index given to Banner is the one that its click passes to ClickBannerPromo, so it
        // must equal the banner's place in strip.banners.
        for (var i = 0; i < Banners; i++) strip.banners.Add(Banner(strip, i));
        var list = new ZevraCrossList();
        var grid = new Grid { CellSize = new(280, 318), Gap = new(14), Stretches = true };
        var cards = new SceneObject("Cards") { Layout = Place.Fill(16, 16, 16, 16) }.With(grid, list, new ByWindow { Changed = isTall => grid.Columns = isTall ? 2 : Cards });
        // ZevraCrossList goes through its items and not through the games, so a fifth game gets no
        // card.
        for (var i = 0; i < Cards; i++) cards.With(Card(list));

        var field = Kit.Field("", Localization.Get("Games_SecretHint"), 60).Part(out TextField input);
        // An answer is longer than a word.
        input.SmallestShrink = 0.5f;
        var words = new ZevraNetInputField { field = input };
        // MoreGamesPopup switches the parent of the offersLeft label on and off. The label
        // therefore sits in a badge: placed straight on the button, it would take the whole button
        // away with it.
        var offers = Kit.Button(Looks.Cream, "@Offers_Title", static () => Zevra.Ads?.ShowOfferwall(null), "offers", 30).Named("Offers")
            .With(Kit.Badge("").At(Place.TopRight(-8, -12, 0, 48)).Part(out Label offersLeft));
        var status = Kit.Text("", TextStyles.Quiet.Centered()).At(Place.Fill(40, 40, 40, 40)).Part(out Label statusText);
        var popup = new MoreGamesPopup { status = statusText, offers = offers, offersLeft = offersLeft };

        // Where At takes two places, the second belongs to the tall card: the list's 200 + 682 =
        // 882 units fit into a height of 1178, but not into 724.
        var card = Kit.Card("@Games_Title", 1320, 724,
            new SceneObject("Strip").With(new Row { Gap = 14 }, strip).With([.. strip.banners]).At(Place.TopStrip(78, 122, 50, 50), Place.TopStrip(84, 96, 50, 50)),
            Kit.Inset(status, cards).Named("List").At(Place.TopStrip(212, 350, 50, 50), Place.TopStrip(200, 682, 50, 50)),
            field.With(words).At(Place.BottomLeft(50, 60, 420, 88), Place.BottomStrip(182, 88, 50, 290)),
            Kit.Button(Looks.Mint, "@Games_Try", words.CallPromoCode, textSize: 30).Named("Try").At(Place.BottomLeft(482, 48, 190, 104), Place.BottomRight(50, 170, 226, 104)),
            // Children get no offers: then the other button takes the whole row.
            Kit.Row(12, Kit.Button(Looks.Cream, "@Games_Surprise", popup.Surprise, "games", 30).Named("Surprise").At(Place.Fill()), offers.At(Place.Fill()))
                .At(Place.BottomRight(50, 48, 586, 104), Place.BottomStrip(54, 104, 50, 50)),
            Kit.Close(popup.OnCloseButton)).Tall(1178);
        return PopupFrame.Declare(MoreGamesPopup.PopupName, popup, card, "Strip", "List");
    }

    /// <summary>
    /// Starts off; ZevraCrossPromo turns it on once its picture has loaded.
    /// </summary>
    private static SceneObject Banner(ZevraCrossPromo strip, int index) =>
        CrossPromoViews.Framed(new WebImage { Covers = true }, () => strip.ClickBannerPromo(index), 22).At(Place.Fill()).Off();

    /// <summary>
    /// The widgets must stay below the plate that carries the item, because ZevraCrossGameObject
    /// hands its game to the GameWidgets among its children. The card starts off, and the list
    /// turns it on when there is a game for its place.
    /// </summary>
    private static SceneObject Card(ZevraCrossList list)
    {
        var item = new ZevraCrossGameObject();
        list.items.Add(item);
        return Kit.Plate(
            Kit.View(22, 0, new SceneObject("Scenery") { Layout = Place.Fill() }.With(new WebImage { Covers = true }, new ZevraCrossGameBanner())).At(Place.TopStrip(12, 146, 12, 12)),
            new SceneObject("Icon") { Layout = Place.Top(21, 128, 128) }.With(new WebImage { KeepsAspect = true }, new ZevraCrossGameIcon()),
            Kit.Text("", TextStyles.Strong.Centered()).At(Place.TopStrip(160, 44, 10, 10)).With(new ZevraCrossGameName()),
            TitleDoor.Declare(Kit.Button(Looks.Cream, "@Promo_Visit", textSize: 30).Part(out Button visit), Kit.Count("@Promo_Soon")).At(Place.Bottom(14, 220, 100))
                .With(new ZevraCrossInstallButton { button = visit })).With(item).Off();
    }
}
