/*
 * Puts the whole store popup together in code: the pages, the row of tabs, the card around them
 * and the components that run them. Declare makes the popup first, since the pages need it, then
 * the pages, and last the tabs that point at them. Three orders carry meaning: that of the pages
 * in contentPanel, of the Tab calls, and of the list popup.tabs. StorePopup later reads the
 * finished pieces from its fields when it opens and turns pages.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The store as it stands in the window. Its pages lie in a well that they pass through when they are turned.</summary>
internal static partial class StoreScreen
{
    /// <summary>Products that a page draws.</summary>
    private const int CardsOnPage = 6;

    /// <summary>The cards take turns with them.</summary>
    private static readonly Color[] Colors = [Palette.Sun, Palette.Pink, Palette.Mint, Palette.Lavender, Palette.Coral, Palette.Sky];

    public static SceneObject Declare()
    {
        var popup = new StorePopup { scrollRect = new ScrollView { Horizontal = true, Vertical = false, Pages = true, Overhang = new(0, 30, 0, 0) } };
        // The free gifts come before their store components, because each component takes the
        // display or image that is handed out here.
        var freeDress = Clothes().Part(out DressDisplay dress);
        var freePiece = DecorationItemDisplay.Declare(130).Part(out DecorationItemDisplay piece);
        var freeFood = Kit.Image(null, 130, 130).Part(out Image dish);
        var clothes = new StoreDress { storePopup = popup, dressingDisplay = dress };
        var furniture = new StoreFurniture { storePopup = popup, adProductDisplay = piece };
        var food = new StoreConsumables { storePopup = popup, adProductIcon = dish };
        // The clothes component sits on its own page, which StorePopup.OnEnable hides when there
        // is no player avatar. Those for food and furniture go on the popup itself at the end.
        Page(popup.dressingStore, clothes, DressCard, freeDress).With(clothes);
        // One more, so that somewhere to work takes no other piece's place.
        var pieces = Page(new(nameof(StoreFurniture)), furniture, PieceCard, freePiece, CardsOnPage + 1);
        var foods = Page(new(nameof(StoreConsumables)), food, FoodCard, freeFood);
        var auditions = GachaPage.Declare(popup, out var banners);
        var (bargains, packs) = (BargainsPage(popup), PacksPage());

        // LineUpPages places the active pages in this order from left to right. With all six
        // active, the fourth one, food, is at 3 / 5 = 0.6 of the scroll.
        popup.contentPanel.With(auditions, popup.dressingStore, pieces, foods, bargains, packs);
        popup.contentTutorial.With(Kit.Inset(banners.parentTutorial.At(Place.TopStrip(26, 0, 20, 20))).At(Place.Fill(40, 92, 40, 80)));
        var row = new SceneObject("Tabs") { Components = { new Row { Gap = 4 } } };
        // Each call appends its button to the row, so the calls follow the order of the pages. The
        // packs come last in both, through the call inside the list below.
        var auditionsTab = Tab(row, "microphone", "@Button_Idols", auditions);
        var clothesTab = Tab(row, "dress", "@Store_Clothes", popup.dressingStore);
        var furnitureTab = Tab(row, "decorate", "@Store_Furniture", pieces);
        var foodTab = Tab(row, "food-noodles", "@Store_Food", foods);
        var bargainsTab = Tab(row, "offers", "@Store_Bargains", bargains);
        // This order differs from the row's on purpose: the SwitchTo methods pick tabs by index, 0
        // for packs, 1 clothes, 2 food, 3 furniture and 5 bargains. Moving an entry would open the
        // wrong page.
        popup.tabs = [Tab(row, "coin", "@Store_Packs", packs), clothesTab, foodTab, furnitureTab, auditionsTab, bargainsTab];

        // The view reaches 102 further down than the inset behind it. The shelves leave the same
        // 102 free at their foot, so the row with the clock lies below the well.
        popup.content.With(
            Kit.Inset().At(Place.Fill(40, 166, 40, 146)),
            row.At(Place.TopStrip(82, 96, 56, 56), Place.TopStrip(82, 96, 48, 48)),
            new SceneObject("View") { Layout = Place.Fill(40, 166, 40, 44), Components = { popup.scrollRect }, Children = { popup.contentPanel } });
        // The coins effect has to be declared before the shards: ShowSpending takes entry 0 for
        // coins and entry 1 for anything else. The height of 860 is also what OnEnable sets once
        // the lesson is over.
        var card = Kit.Card("@Hud_Store", 1320, 860,
            Kit.Close().Part(out Button close),
            popup.content, popup.contentTutorial,
            popup.SpendEffect(Effects.Coins), popup.SpendEffect(Effects.Shards)).Part(out popup.card);
        popup._closeButton = close;
        return PopupFrame.Declare("Store_popup", popup, card).With(popup.fadeBackground).With(food, furniture, banners);
    }

    private static StorePopup.StoreTab Tab(SceneObject row, string icon, string text, SceneObject page)
    {
        // Kept as tabSelector, which ShowNearestTab scales by 1.3 while its page is shown: from 34
        // to about 44.
        var selector = Kit.Icon(icon, 34);
        // The icon of the chosen tab grows into the room around it. In a tall window six tabs have room only for the name below it.
        var face = new SceneObject("Face")
        {
            Components = { new RowOrColumn { Gap = 2, Pack = Pack.Center } },
            Children =
            {
                new SceneObject("Icon") { Layout = Place.Center(46, 40) }.With(selector),
                Kit.Text(text, TextStyles.Strong.Centered() with { Size = 24, LineHeight = 28 }).Part(out Label label),
            },
        }.At(Place.Fill(8, 4, 8, 4), Place.Fill(8, 18, 8, 8));
        row.Children.Add(Kit.Pressable(Looks.TabOff, face, label: label).Named(icon).At(Place.Fill()).Part(out Button button));
        return new StorePopup.StoreTab { tabContent = page, tabSelector = selector, button = button };
    }

    private static SceneObject Page(SceneObject page, StoreTab tab, Func<Color, SceneObject> card, SceneObject gift, int cards = CardsOnPage)
    {
        // The gift is the first child, so the product cards start at index 1, even while the gift
        // is switched off.
        tab.contentItems = Shelf().With(tab.giftCard = Gift(tab, gift));
        // Colours start over after six, so the seventh furniture card has the first colour again.
        for (var i = 0; i < cards; i++) tab.contentItems.Children.Add(card(Colors[i % Colors.Length]));
        return page.With(
            new SceneObject("Shelf") { Layout = Place.Fill(0, 0, 0, 102), Children = { Kit.Scroll(tab.contentItems) } },
            Kit.Row(14,
                Kit.Icon("clock", 46),
                Kit.Text("@Store_NewDeals"),
                Kit.Text("", TextStyles.Strong).Part(out tab.timerRefreshText),
                Kit.Round("video").At(Place.Center(72, 78)).With(new VideoCap(tab.adReloadKey)).Part(out tab.refreshButton)).At(Place.BottomStrip(0, 96)));
    }

    private static SceneObject BargainsPage(StorePopup popup)
    {
        // The asset's idStore is read right away below, so the asset has to be loaded by then.
        var store = Assets.Load<NStoreObject>("Stores/Bargains");
        var grid = new Grid { CellSize = new(420, 236), Gap = new(20), Columns = 2, Stretches = true };
        var cards = new SceneObject("Cards") { Components = { grid, new ByWindow { Changed = tall => grid.Columns = tall ? 1 : 2 } } };
        var foot = Kit.Row(14, Kit.Icon("clock", 46), Kit.Text("@Store_NewBargains"), Kit.Text("", TextStyles.Strong).Part(out Label time)).At(Place.BottomStrip(0, 96));
        // No bargain cards are made here. The controller gets the empty holder and BargainCard as
        // the function that makes a card for a place.
        return new SceneObject("Bargains")
        {
            Components = { new NStoreController { store = store, storeName = store.idStore, itemsHolder = cards, Popup = popup, Countdown = time, Card = BargainCard } },
            Children = { new SceneObject("Shelf") { Layout = Place.Fill(0, 0, 0, 102), Children = { Kit.Scroll(cards) } }, foot },
        };
    }

    /// <summary>Three cards side by side, with a third row peeping in; or two in a tall window.</summary>
    private static SceneObject Shelf()
    {
        // The grid is captured by the callback, which makes the cells taller in a tall window, 250
        // instead of 222. Each call makes its own grid, so no two pages share one.
        var grid = new Grid { CellSize = new(340, 222), Gap = new(20), Stretches = true };
        return new SceneObject("Cards") { Components = { grid, new ByWindow { Changed = tall => grid.CellSize = new(340, tall ? 250 : 222) } } };
    }
}
