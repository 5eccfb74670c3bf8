/*
 * Builds the product cards and the free gift out of one shared plate. Each kind of card makes its
 * own picture and component, and Card then adds title, price, sold tag and sale badge and stores
 * them in that component's fields. Nothing here fills in a product: texts start empty, and the
 * component finds its parts through those fields.
 */
using Encore.Engine;

namespace Encore.Game;

// The cards on the pages: artwork and name, and a button to get the thing.
internal static partial class StoreScreen
{
    private static SceneObject FoodCard(Color color)
    {
        var dish = Kit.Image(null, 130, 130).Part(out Image image);
        return Card(new StoreConsumablesItem { image = image }, color, dish);
    }

    private static SceneObject DressCard(Color color)
    {
        var dress = Clothes().Part(out DressDisplay display);
        return Card(new StoreItem { dressDisplay = display }, color, dress);
    }

    /// <summary>
    /// Serves the dress cards as well as the free dress, so a change of scale shows in both.
    /// </summary>
    private static SceneObject Clothes()
    {
        var preview = ClothesPreview.Declare();
        preview.Scale = new(1.3f);
        return preview;
    }

    private static SceneObject PieceCard(Color color)
    {
        var piece = DecorationItemDisplay.Declare(130).Part(out DecorationItemDisplay display);
        var badge = Kit.Frame("cell", Kit.Image(null, 44, 44).Part(out Image mark)).Named("Use").At(Place.TopLeft(8, 8, 60, 60));
        return Card(new StoreItem { itemDisplay = display, typeIcon = mark }, color, piece).With(badge);
    }

    /// <summary>
    /// Colours repeat after six places: place 6 gets the first one again. The picture comes from
    /// the controller itself, so it has to exist as soon as the controller is constructed.
    /// </summary>
    private static SceneObject BargainCard(int place)
    {
        var bargain = new NItemStoreController();
        return Card(bargain, Colors[place % Colors.Length], bargain.itemImage);
    }

    /// <summary>
    /// Both currency icons go into the one price button and are kept in the card, so that either
    /// can be shown for a product.
    /// </summary>
    private static SceneObject Card(StoreCard card, Color color, SceneObject thing)
    {
        (card.CurrencyCoins, card.CurrencyShards) = (Kit.Icon("coin", 50), Kit.Icon("shard", 50));
        // Lies exactly where the buy button lies, so only one of the two should be active at a
        // time. It is a button for its looks alone and takes no presses.
        card.soldTag = Kit.Button(Looks.Pink, "@Store_Sold", textSize: 30).Named("Sold").At(ButtonPlace);
        card.soldTag.Get<Button>()!.Interactable = false;
        card.thing = thing;
        return Plate(color, thing, Name("").Part(out card.title),
            Kit.Price(Looks.Pink, out card.price, card.CurrencyCoins, card.CurrencyShards).At(ButtonPlace).Part(out card.buyButton),
            card.soldTag,
            card.saleBadge = Kit.SaleBadge("").At(Place.BottomLeft(-2, -2, 92, 92)).Off()).With(card);
    }

    /// <summary>
    /// Starts switched off. The open and the wrapped picture share one spot, as do the watch button
    /// and the timer text, so whoever changes the state has to switch both of a pair.
    /// </summary>
    private static SceneObject Gift(StoreTab tab, SceneObject thing) => Plate(Palette.Mint,
        // The seal leaves it free.
        new SceneObject("Thing") { Layout = Place.Center(130, 130, 12, -20) }.With(tab.giftShown = thing, tab.giftWrapped = Kit.Icon("gift", 110)),
        Name("@Store_Gift"),
        Kit.Mint("@Button_Watch", icon: "video").At(ButtonPlace).Part(out tab.adButton),
        Kit.Text("", TextStyles.Heading.Centered()).At(ButtonPlace).Part(out tab.timerFreeItemText),
        Kit.SaleBadge("@Button_Free").With(new ScallingAnim()).At(Place.TopLeft(-18, -8, 100, 100))).Named("Gift").Off();

    /// <summary>Names break into lines instead of shrinking, so that all are of one size.</summary>
    private static SceneObject Name(string text)
    {
        var name = Kit.Text(text, TextStyles.Strong.Centered() with { Size = 24, LineHeight = 27 }).Part(out Label label);
        label.Wraps = true;
        return name;
    }

    /// <summary>
    /// Builds a new layout on each read, so no two buttons share one. On a card 340 wide the span
    /// from 0.42 to 1 is about 197, and the Size of -20 leaves 177.
    /// </summary>
    private static RectLayout ButtonPlace => new() { AnchorMin = new(0.42f, 0), AnchorMax = new(1, 0), Pivot = new(0.5f, 0), Size = new(-20, 98), Position = new(0, 22) };

    /// <summary>A white plate with the thing on the left, its name on the right, and whatever else belongs to it.</summary>
    private static SceneObject Plate(Color color, SceneObject thing, SceneObject name, params ReadOnlySpan<SceneObject> more) => Kit.Plate(
        Kit.Artwork(color, thing).At(new RectLayout { AnchorMin = default, AnchorMax = new(0.4f, 1), Size = new(-20, -38), Position = new(6, 3) }),
        name.At(new RectLayout { AnchorMin = new(0.42f, 0), AnchorMax = new(1), Size = new(-20, -146), Position = new(-4, 50) })).With(more);
}
