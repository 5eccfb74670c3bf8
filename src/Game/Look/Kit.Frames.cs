using Encore.Engine;

namespace Encore.Game;

public static partial class Kit
{
    internal const float RibbonOverCard = 52;

    /// <summary>
    /// The card of a popup with its title on a ribbon. What lies on it counts from its edges; content starts 92 under the
    /// top (168 with tabs) and ends 80 above the foot.
    /// </summary>
    public static SceneObject Card(string title, float width, float height, params ReadOnlySpan<SceneObject> content)
    {
        var card = new SceneObject("Card")
        {
            Components =
            {
                new Image { Picture = Piece("card"), CatchesPointer = true },
                new CardPlace { Width = width, Height = height },
            },
        };
        if (title.Length > 0) card.Children.Add(Ribbon(title));
        return card.With(content);
    }

    /// <summary>A card that puts its content into a column and is as high as that.</summary>
    public static SceneObject ColumnCard(string title, float width, float gap, params ReadOnlySpan<SceneObject> content)
    {
        var card = Card(title, width, 0, content);
        card.Components.Add(new Column { Gap = gap, Padding = new(60, 92, 60, 80), FitsHeight = true });
        return card;
    }

    /// <summary>A title on a ribbon that is as wide as its text needs, over the upper edge of a card, which holds it to its own width.</summary>
    public static SceneObject Ribbon(string title, float widest = 1000)
    {
        var picture = Piece("ribbon");
        return new SceneObject("Ribbon")
        {
            Layout = Floating(Place.Top(-RibbonOverCard, 0, picture.Size.Y)),
            Components =
            {
                new Image { Picture = picture },
                new Row { FitsWidth = true, Pack = Pack.Center, Padding = new(120, 8, 120, 34), Smallest = new(440, 0), Largest = new(widest, picture.Size.Y) },
            },
            Children = { Text(title, TextStyles.Ribbon).Named("Title") },
        };
    }

    /// <summary>The dark veil between a popup and what lies behind it.</summary>
    public static SceneObject Overlay(Action? clicked = null)
    {
        var veil = new SceneObject("Overlay")
        {
            Layout = Place.Fill(),
            Components = { new Panel { Tint = Palette.Veil, CatchesPointer = true } },
        };
        if (clicked is not null) veil.Components.Add(new Button { Clicked = clicked, Bounces = false });
        return veil;
    }

    /// <summary>A card with its veil over the start picture, where there is no stack of popups.</summary>
    public static SceneObject Alone(SceneObject card) => new("Alone")
    {
        Components = { new Canvas { SortingOrder = 1100 } },
        Children = { Overlay(), card },
    };

    /// <summary>A well for lists and grids.</summary>
    public static SceneObject Inset(params ReadOnlySpan<SceneObject> content) => Frame("inset", content);

    /// <summary>A white plate that holds one thing of a list.</summary>
    public static SceneObject Plate(params ReadOnlySpan<SceneObject> content) => Frame("row", content);

    /// <summary>A view in a frame with round corners.</summary>
    internal static SceneObject View(float cornerRadius, float rim, params ReadOnlySpan<SceneObject> content) => new("Frame")
    {
        Components = { new Panel { Tint = Color.Hex("#F2C9B8"), CornerRadius = cornerRadius } },
        Children = { new SceneObject("View") { Layout = Place.Fill(rim, rim, rim, rim), Components = { new ClipArea { CornerRadius = cornerRadius - rim } } }.With(content) },
    };

    /// <summary>A picture that fills its frame, whatever the frame's shape.</summary>
    internal static SceneObject Photo(out Image picture) =>
        View(34, 5, new SceneObject("Picture") { Layout = Place.Fill(), Components = { new Image { Covers = true }.As(out picture) } }).Named("Photo");

    /// <summary>Something on sale, in front of rays of light on a pale plate.</summary>
    public static SceneObject Artwork(Color color, SceneObject thing) => new("Artwork")
    {
        Layout = Place.Center(142, 206),
        Components = { new Panel { Tint = Color.Lerp(Color.White, color, 0.3f), CornerRadius = 20 } },
        Children = { new SceneObject("Rays") { Layout = Place.Fill(), Components = { new Image { Picture = Piece("rays") } } }, thing },
    };

    /// <summary>A speech bubble as large as its text, with the tail below its middle.</summary>
    public static SceneObject Bubble(string text, float widest = 420) => Bubble(Paragraph(text, TextStyles.Body.Centered()), widest);

    /// <summary>A speech bubble around whatever it is to show.</summary>
    public static SceneObject Bubble(SceneObject content, float widest = 420)
    {
        var picture = Piece("bubble");
        return new SceneObject("Bubble")
        {
            Layout = Place.Center(0, 0),
            Components =
            {
                new Image { Picture = picture },
                new Column { Fits = true, Pack = Pack.Center, Padding = picture.Content, Smallest = picture.Size, Largest = new(widest, 1000) },
            },
            Children =
            {
                content,
                new SceneObject("Tail")
                {
                    Layout = Floating(Place.Bottom(-40, 64, 52)),
                    Components = { new Image { Picture = Piece("bubble-tail") } },
                },
            },
        };
    }

    /// <summary>The portrait of an idol in the frame of its rarity: common, rare, celeb or star.</summary>
    public static SceneObject Portrait(string rarity, string name, params ReadOnlySpan<SceneObject> inside) => Frame($"frame-{rarity}",
        new SceneObject("Picture") { Layout = Place.Fill(10, 10, 10, 40), Components = { new ClipArea { CornerRadius = 30 } } }.With(inside),
        new SceneObject("Rim") { Layout = Place.Fill(), Components = { new Image { Picture = Piece($"frame-{rarity}-top") } } },
        Icon($"rarity-{rarity}", 64).At(Place.Top(-32, 64, 64)),
        Text(name, TextStyles.Strong.Centered()).Named("Name").At(Place.BottomStrip(26, 70, 18, 18)));

    /// <summary>Light behind a portrait with round corners.</summary>
    internal static SceneObject Backlight(float cornerRadius) => new("Light")
    {
        Layout = Place.Fill(),
        Components = { new ClipArea { CornerRadius = cornerRadius } },
        Children = { Rays() },
    };

    /// <summary>Light in the colour of a rarity, to stand in front of.</summary>
    internal static SceneObject RarityLight(Rarity rarity) => new("Light")
    {
        Layout = Place.Fill(),
        Components = { new Panel { Tint = ColorOf(rarity) } },
        Children = { Rays() },
    };

    private static SceneObject Rays() => new("Rays") { Layout = Place.Fill(), Components = { new Image { Picture = Piece("rays"), Covers = true } } };

    internal static Color ColorOf(Rarity rarity) => rarity switch
    {
        Rarity.Common => Color.Hex("#C9F0DE"),
        Rarity.Rare => Color.Hex("#C6E3FF"),
        Rarity.Celeb => Color.Hex("#DFD2FF"),
        _ => Color.Hex("#FFEBB5"),
    };

    /// <summary>How the art calls a rarity.</summary>
    internal static string NameOf(Rarity rarity) => rarity.ToString().ToLowerInvariant();

    /// <summary>Keeps a piece out of the line that a row, column or grid makes of its neighbours.</summary>
    public static RectLayout Floating(RectLayout place) => new()
    {
        Floats = true,
        AnchorMin = place.AnchorMin,
        AnchorMax = place.AnchorMax,
        Pivot = place.Pivot,
        Size = place.Size,
        Position = place.Position,
    };
}
