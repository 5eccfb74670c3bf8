using Encore.Engine;

namespace Encore.Game;

/// <summary>A card with one thing that the player can own, in front of rays, and its name.</summary>
public sealed class ItemCard : Component
{
    private const float ThingSize = 160;

    private static readonly Color[] Colors = [Palette.Mint, Palette.Pink, Palette.Lavender, Palette.Sun];

    private readonly Label name;

    private ItemCard(Label name) => this.name = name;

    /// <summary>Holds what is shown, in a square of 160.</summary>
    public SceneObject Thing { get; } = new("Thing") { Layout = Place.Center(ThingSize, ThingSize) };

    /// <param name="index">Neighbours have different colours.</param>
    public static SceneObject Declare(int index)
    {
        var label = Kit.Text("", TextStyles.Strong.Centered() with { Size = 25, LineHeight = 27 }).At(Place.BottomStrip(18, 64, 12, 12)).Part(out Label name);
        // Shrunk, a long name would be smaller than its neighbours.
        name.Wraps = true;
        var card = new ItemCard(name);
        return Kit.Frame("cell", Kit.Artwork(Colors[index % Colors.Length], card.Thing).At(Place.Top(12, 200, 194)), label).At(Place.Center(220, 282)).With(card);
    }

    /// <summary>A smaller card that fills its place.</summary>
    public static SceneObject DeclareSmall()
    {
        var label = Kit.Text("", TextStyles.Small.Centered() with { Size = 24, LineHeight = 25 }).At(Place.BottomStrip(16, 50, 8, 8)).Part(out Label name);
        name.Wraps = true;
        var card = new ItemCard(name);
        card.Thing.Scale = new(0.85f);
        return new SceneObject("Item")
        {
            Components = { card },
            Children = { Kit.Frame("cell", Kit.Artwork(Palette.Sun, card.Thing).At(Place.Fill(10, 10, 10, 68)), label).At(Place.Fill()) },
        };
    }

    public void Show(InventoryItemData item)
    {
        Thing.Children.RemoveAll();
        Thing.Children.Add(ItemPicture.Declare(item, ThingSize));
        name.Text = NameOf(item) is { Length: > 0 } key ? Localization.Get(key) : "";
    }

    public void Show(Picture? picture)
    {
        Thing.Children.RemoveAll();
        Thing.Children.Add(Kit.Image(picture, ThingSize, ThingSize));
        name.Text = "";
    }

    private static string NameOf(InventoryItemData item) => item switch
    {
        ConsumableInventoryData food => food.name,
        DecorationInventoryData piece => piece.name,
        DressingInventoryData dress => dress.name,
        RiroInventoryItemData idol => idol.name,
        _ => "",
    };
}
