/*
 * Builds three sample screens from the interface kit: a settings card, a store and a sheet of
 * loose pieces. Each public method returns the root objects of a scene, so it can serve directly
 * as a scene's content. Screen wraps the pieces in a canvas with a background and adds the object
 * for pointer events. Volume, Deal and Price put together the parts that a screen repeats, with
 * fixed sample values in place of game data.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Screens made of the kit alone, to be looked at beside the designs.</summary>
internal static class KitPage
{
    /// <summary>
    /// Everything is stacked in one column. The grids take the cell size first and then the gap:
    /// two cells of 500 with 20 between them need 1020, which fits the card's 1180.
    /// </summary>
    public static IEnumerable<SceneObject> Settings() => Screen(
        Kit.ColumnCard("Settings", 1180, 20,
            Kit.Close(),
            Kit.Grid(new(500, 176), 20, Volume("music", "Music", 0.7f), Volume("sound", "Sounds", 0.45f)).Wide(),
            Kit.Plate(
                Kit.Icon("bell", 72).At(Place.Left(26, 72, 72, 4)),
                Kit.Text("Tell me when something is ready", TextStyles.Heading).At(Place.Fill(120, 0, 180, 8)),
                Kit.Switch(true).At(Place.Right(32, 128, 72, 4))).At(Place.TopStrip(0, 112)),
            Kit.Grid(new(500, 120), 12,
                Kit.MenuButton("language", "Language", value: "English"), Kit.MenuButton("code", "Gift code"),
                Kit.MenuButton("privacy", "Privacy"), Kit.MenuButton("mail", "Write to us")).Wide(),
            Kit.Text("Version 1.0.0", TextStyles.Quiet)));

    public static IEnumerable<SceneObject> Store()
    {
        // Three deals stand in a row: 3 * 384 + 2 * 20 = 1192, and the scroll area below is 1320 -
        // 2 * 60 = 1200 wide. Two rows need 2 * 246 + 20 = 512 of its height of 834 - 194 - 124 =
        // 516. A larger cell or gap would break this layout.
        var deals = Kit.Grid(new(384, 246), 20,
            Deal(Palette.Sun, "coin", "Bag of coins", "x5,000", Price("120", "shard"), "-30%"),
            Deal(Palette.Pink, "merch-light-stick", "Light stick", "x3", Price("1,800")),
            Deal(Palette.Mint, "gift", "Free gift", "", Kit.Mint("Watch", icon: "video"), "FREE"),
            Deal(Palette.Lavender, "dress", "Stage dress", "", Price("4,500")),
            Deal(Palette.Coral, "food-strawberry-cake", "Party cake", "x5", Price("900")),
            Deal(Palette.Sky, "merch-shirt", "Fan shirt", "x2", Kit.Cream("Sold out").Part(out Button soldOut)));
        // Shows how a button looks when it cannot be pressed.
        soldOut.Interactable = false;
        deals.Wide();
        return Screen(
            Kit.Card("Store", 1320, 834,
                Kit.Close(),
                Kit.Inset().At(Place.Fill(40, 168, 40, 104)),
                Kit.Tabs(null, ("gift", "Deals"), ("dress", "Outfits"), ("decorate", "Rooms"), ("food-noodles", "Food"), ("coin", "Coins"))
                    .At(Place.TopStrip(80, 96, 72, 72)),
                Kit.Scroll(deals).At(Place.Fill(60, 194, 60, 124)),
                Kit.Row(12, Kit.Icon("clock", 44), Kit.Text("New deals in <b>03:24:10</b>")).At(Place.Bottom(40, 500, 48))).Tall(1236));
    }

    /// <summary>
    /// Has no card around it, unlike the other two. The values are chosen to show extremes: bars
    /// nearly full and nearly empty, a long label beside short ones, and a list with several
    /// scripts, which needs more than Latin letters.
    /// </summary>
    public static IEnumerable<SceneObject> Pieces() => Screen(
        Kit.Column(20,
            Kit.Row(12, Kit.Pink("Buy"), Kit.Mint("Accept"), Kit.Cream("Later"), Kit.Pink("Accept all of them"), Kit.Round("settings"), Kit.Next()),
            Kit.Row(20, Kit.Bar("pink", 0.8f), Kit.Bar("sun", 0.05f, "5 %"), Kit.Slider(0.4f), Kit.CheckBox(true), Kit.CheckBox(false)),
            Kit.Row(20, Kit.Field("", "Your name"), Kit.DropDown(["English", "Deutsch", "Español", "Tiếng Việt", "ภาษาไทย", "日本語"], 1), Kit.Note("info", "Coming right up!")),
            Kit.Row(30, Kit.Portrait("common", "Mia"), Kit.Portrait("star", "Lulu"), Kit.Ring(0.7f), Kit.Ring(0.2f), Kit.SaleBadge("NEW"), Kit.Badge("NEW"), Kit.Glow(), Kit.NamePlate("Lulu"), Kit.WorldButton("work", "Work")),
            Kit.Row(60, Kit.Bubble("Hello there!"), Kit.Bubble("So we only show you what really suits you."), Kit.Dots(new SceneObject[4])),
            Kit.Row(12,
                Kit.Cell(Kit.Icon("decorate", 80), "3"), Kit.Cell(Kit.Icon("rest", 80), "12", selected: true), Kit.EmptyCell(),
                Kit.Categories(null, "top", "shoes", "accessory"))).At(Place.Fill(20, 20, 20, 20)));

    /// <summary>
    /// Kit.Price returns the button and hands out its text separately; the amount is written
    /// afterwards. The icon names the currency, coins unless told otherwise.
    /// </summary>
    private static SceneObject Price(string text, string icon = "coin")
    {
        var button = Kit.Price(Looks.Pink, out var price, Kit.Icon(icon, 52));
        price.Text = text;
        return button;
    }

    /// <summary>
    /// The background comes first among the canvas's children and the content after it. The pointer
    /// events have an object of their own beside the canvas.
    /// </summary>
    private static IEnumerable<SceneObject> Screen(params SceneObject[] content) =>
    [
        new SceneObject("Events") { Components = { new PointerEvents() } },
        new SceneObject("Canvas")
        {
            Components = { new Canvas() },
            Children =
            {
                new SceneObject("Sky") { Layout = Place.Fill(), Components = { new Panel { Tint = Color.Hex("#C9B0FF") } } },
                content,
            },
        },
    ];

    /// <summary>
    /// The label and the slider are fed from the same value, so they agree: 0.45 gives "45 %" and a
    /// slider at 0.45.
    /// </summary>
    private static SceneObject Volume(string icon, string name, float value) => Kit.Plate(
        Kit.Icon(icon, 72).At(Place.TopLeft(22, 76, 72, 72)),
        Kit.Text(name, TextStyles.Heading with { Size = 30 }).At(Place.TopLeft(120, 22, 200, 42)),
        Kit.Text($"{value * 100:0} %", TextStyles.Strong with { Align = TextAlign.Right }).At(Place.TopRight(32, 22, 120, 42)),
        Kit.Slider(value).At(Place.TopStrip(95, 40, 118, 32)));

    /// <summary>
    /// The amount lies on the lower part of the artwork: that reaches from 16 to 222, the text from
    /// 174 to 214. An empty amount still gets its text object, which just shows nothing.
    /// </summary>
    private static SceneObject Deal(Color color, string icon, string name, string amount, SceneObject button, string badge = "")
    {
        var deal = Kit.Plate(
            Kit.Artwork(color, Kit.Icon(icon, 126).At(Place.Top(34, 126, 126))).At(Place.TopLeft(16, 16, 142, 206)),
            Kit.Text(amount, TextStyles.OnPink with { Outline = Palette.Ink, Size = 30 }).At(Place.TopLeft(16, 174, 142, 40)),
            Kit.Text(name, TextStyles.Strong.Centered()).At(Place.TopStrip(46, 46, 166, 12)),
            button.At(Place.TopRight(18, 118, 194, 100)));
        // An empty badge adds no object. The offset of -28 lets the badge stick out over the
        // plate's corner, and it is added after the other children.
        if (badge.Length > 0) deal.Children.Add(Kit.SaleBadge(badge).At(Place.TopLeft(-28, -28, 112, 112)));
        return deal;
    }
}
