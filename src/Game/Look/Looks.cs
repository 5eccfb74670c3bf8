using Encore.Engine;

namespace Encore.Game;

/// <summary>How the kinds of buttons look. Pink buys, mint accepts, cream does everything else.</summary>
public static class Looks
{
    private static readonly TextStyle Disabled = TextStyles.Heading with { Color = Palette.Disabled };

    public static readonly ButtonLook Pink = Wide("button-pink", TextStyles.OnPink);
    public static readonly ButtonLook Mint = Wide("button-mint", TextStyles.OnMint);
    public static readonly ButtonLook Cream = Wide("button-cream", TextStyles.Heading);

    /// <summary>Buys in the concert hall's shop, whose pink money would be lost on pink.</summary>
    public static readonly ButtonLook Sun = Wide("button-sun", TextStyles.Heading, disabledAs: "button-cream");

    public static readonly ButtonLook RoundCream = Fixed("round-cream");
    public static readonly ButtonLook RoundPink = Fixed("round-pink");
    public static readonly ButtonLook RoundMint = Fixed("round-mint");
    public static readonly ButtonLook Close = Fixed("close") with { Disabled = Kit.Piece("close-disabled") };
    public static readonly ButtonLook Arrow = Fixed("arrow-round");

    public static readonly ButtonLook Dock = Fixed("dock-tile");
    public static readonly ButtonLook DockSun = Fixed("dock-tile-sun");

    /// <summary>For a tile that only says why it rests.</summary>
    public static readonly ButtonLook DockResting = new() { Normal = Kit.Piece("dock-tile-disabled") };

    public static readonly ButtonLook Choice = new()
    {
        Normal = Kit.Piece("choice"),
        Hovered = Kit.Piece("choice-hover"),
        Pressed = Kit.Piece("choice-pressed"),
        Text = TextStyles.Heading,
    };

    public static readonly ButtonLook TabOn = Flat("tab-on", TextStyles.Heading);
    public static readonly ButtonLook TabOff = Flat("tab-off", TextStyles.Heading with { Color = Color.Hex("#5B2350") }) with
    {
        Disabled = Kit.Piece("tab-off-disabled"),
        DisabledText = Disabled,
    };

    public static readonly ButtonLook Cell = Flat("cell");
    public static readonly ButtonLook CellSelected = Flat("cell-selected");
    public static readonly ButtonLook Row = Flat("row", TextStyles.Heading);
    public static readonly ButtonLook RowSelected = Flat("row-selected", TextStyles.Heading);

    private static ButtonLook Wide(string piece, TextStyle text, string? disabledAs = null) => new()
    {
        Normal = Kit.Piece(piece),
        Pressed = Kit.Piece($"{piece}-pressed"),
        Disabled = Kit.Piece($"{disabledAs ?? piece}-disabled"),
        Text = text,
        DisabledText = Disabled,
    };

    private static ButtonLook Fixed(string piece) => new() { Normal = Kit.Piece(piece), Pressed = Kit.Piece($"{piece}-pressed") };

    private static ButtonLook Flat(string piece, TextStyle? text = null) => new() { Normal = Kit.Piece(piece), Text = text, Depth = 0 };
}
