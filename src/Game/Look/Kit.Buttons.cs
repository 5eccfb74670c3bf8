using Encore.Engine;

namespace Encore.Game;

public static partial class Kit
{
    private const string Tap = "SFX_Tap";

    /// <summary>Text never comes nearer to the rim of its button. Icons have air of their own.</summary>
    private const float Air = 22, AirWithIcon = 14;

    /// <summary>The main button of a screen that sells.</summary>
    public static SceneObject Pink(string text, Action? clicked = null, string? icon = null) => Button(Looks.Pink, text, clicked, icon);

    /// <summary>Accepts, upgrades or collects.</summary>
    public static SceneObject Mint(string text, Action? clicked = null, string? icon = null) => Button(Looks.Mint, text, clicked, icon);

    /// <summary>Everything else.</summary>
    public static SceneObject Cream(string text, Action? clicked = null, string? icon = null) => Button(Looks.Cream, text, clicked, icon);

    /// <summary>A button with an icon, a text or both in its middle.</summary>
    public static SceneObject Button(ButtonLook look, string text, Action? clicked = null, string? icon = null, float textSize = 34)
    {
        var face = new SceneObject("Face") { Layout = Inside(look.Normal, icon is null ? Air : AirWithIcon), Components = { new Row { Gap = 10, Pack = Pack.Center } } };
        if (icon is not null) face.Children.Add(Icon(icon, 52));
        if (text.Length == 0 && icon is not null) return Pressable(look, face, clicked);
        face.Children.Add(Text(text, TextStyles.Heading with { Size = textSize, Align = TextAlign.Center }).Part(out Label label));
        return Pressable(look, face, clicked, label);
    }

    /// <summary>A button that says what a press costs. Who clicks twice by habit pays once.</summary>
    /// <param name="icons">What it is paid in.</param>
    public static SceneObject Price(ButtonLook look, out Label price, params ReadOnlySpan<SceneObject> icons)
    {
        var face = Row(10, icons).With(Text("", look.Text).Part(out price)).Named("Face").At(Place.Fill(20, 6, 20, 14));
        var button = Pressable(look, face, label: price).Named("Buy").Part(out Button pay);
        pay.CountsOnce = true;
        return button;
    }

    /// <summary>A wide button that opens something: icon and text on the left, a value and an arrow on the right.</summary>
    public static SceneObject MenuButton(string icon, string text, Action? clicked = null, string value = "", float textSize = 34)
    {
        var face = new SceneObject("Face")
        {
            Layout = Inside(Looks.Cream.Normal, 28),
            Components = { new Row { Gap = 12 } },
            Children =
            {
                Icon(icon, 72),
                Text(text, TextStyles.Heading with { Size = textSize }).At(Place.Fill()).Part(out Label label),
                Text(value, TextStyles.Body with { Color = Palette.Dusk }).Named("Value"),
                Image(Piece("chevron"), 32, 48),
            },
        };
        face.Find("Value")!.Active = value.Length > 0;
        return Pressable(Looks.Cream, face, clicked, label);
    }

    /// <summary>A round button with an icon.</summary>
    public static SceneObject Round(string icon, Action? clicked = null, ButtonLook? look = null)
    {
        look ??= Looks.RoundCream;
        var face = new SceneObject("Face") { Layout = Inside(look.Normal), Children = { Icon(icon, 60) } };
        return Pressable(look, face, clicked);
    }

    /// <summary>What a <see cref="WorldButton"/> covers around its place, with a long name.</summary>
    public static Rect WorldButtonArea => Rect.FromCorners(new(-100, -107), new(100, 60));

    /// <summary>A round button that stands in the world, with its name under it.</summary>
    public static SceneObject WorldButton(string icon, string text, Action? clicked = null, ButtonLook? look = null) => new(icon)
    {
        Layout = Place.Center(144, 150),
        Scale = new(1.15f),
        Children =
        {
            // A press on the name counts too, up to where the next button's may begin.
            Round(icon, clicked, look).With(new SceneObject("Reach") { Layout = Place.Center(124, 44, 0, -72), Components = { new Panel { Tint = Color.Clear, CatchesPointer = true } } }),
            Text(text, TextStyles.Number).At(Place.Center(190, 36, 0, -75)),
        },
    };

    /// <summary>The round cross on a card's upper right corner.</summary>
    public static SceneObject Close(Action? clicked = null) =>
        Pressable(Looks.Close, null, clicked).Named("Close").At(Floating(Place.TopRight(-16, -22, 96, 104)));

    /// <summary>The cross at the end of a note.</summary>
    public static SceneObject SmallClose(Action? clicked = null) =>
        Pressable(Looks.Close, null, clicked).Named("Close").At(Place.Center(54, 58));

    public static SceneObject Next(Action? clicked = null) => Pressable(Looks.Arrow, null, clicked).Named("Next");

    public static SceneObject Previous(Action? clicked = null)
    {
        var arrow = Pressable(Looks.Arrow, null, clicked).At(Place.Fill());
        arrow.Scale = new(-1, 1);
        // Mirrored about its own middle, wherever it is put.
        return new SceneObject("Previous") { Layout = Place.Center(96, 104), Children = { arrow } };
    }

    /// <summary>A tile of the dock: its icon rises over it, its name lies on its foot.</summary>
    public static SceneObject DockTile(string icon, string text, Action? clicked = null, ButtonLook? look = null)
    {
        var face = new SceneObject("Face")
        {
            Layout = Place.Fill(),
            Children =
            {
                Icon(icon, 96).At(Place.Top(-12, 96, 96)),
                Text(text, TextStyles.Number).At(Place.Bottom(2, 120, 32)),
            },
        };
        return Pressable(look ?? Looks.Dock, face, clicked);
    }

    /// <summary>Anything that can be pressed: a picture, what lies on it, and what happens.</summary>
    public static SceneObject Pressable(ButtonLook look, SceneObject? face, Action? clicked = null, Label? label = null)
    {
        var size = look.Normal?.Size ?? new(96);
        var button = new SceneObject("Button")
        {
            Layout = Place.Center(size.X, size.Y),
            Components = { new Image(), new Button { Look = look, Face = face, Label = label, Clicked = clicked, Sound = Tap } },
        };
        if (face is not null) button.Children.Add(face);
        return button;
    }
}
