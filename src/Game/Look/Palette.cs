using Encore.Engine;

namespace Encore.Game;

/// <summary>The game's colours.</summary>
public static class Palette
{
    /// <summary>Outlines and dark text.</summary>
    public static readonly Color Ink = Color.Hex("#3B2350");

    /// <summary>Between a popup and what lies behind it.</summary>
    public static readonly Color Veil = Color.Hex("#26143A").WithAlpha(0.66f);

    /// <summary>Text that steps back.</summary>
    public static readonly Color Dusk = Color.Hex("#6B5580");

    /// <summary>Dark panels, the stage.</summary>
    public static readonly Color Night = Color.Hex("#5B3B7A");

    /// <summary>The brand, main buttons, love.</summary>
    public static readonly Color Pink = Color.Hex("#FF5C8A");
    public static readonly Color Coral = Color.Hex("#FF8A6B");

    /// <summary>Coins, stars, rewards.</summary>
    public static readonly Color Sun = Color.Hex("#FFC94D");

    /// <summary>Accept, available, energy.</summary>
    public static readonly Color Mint = Color.Hex("#3ED6B5");

    /// <summary>Information, shards.</summary>
    public static readonly Color Sky = Color.Hex("#4FB7FF");

    /// <summary>Fame, magic, locked content.</summary>
    public static readonly Color Lavender = Color.Hex("#A98BFF");
    public static readonly Color Cream = Color.Hex("#FFF6EC");
    public static readonly Color Peach = Color.Hex("#FFE1D0");
    public static readonly Color RoseWhite = Color.Hex("#FFF0F5");

    /// <summary>Outlines of white text on pink and on mint.</summary>
    public static readonly Color DeepPink = Color.Hex("#8A2456");
    public static readonly Color DeepSky = Color.Hex("#2B6CB0");
    public static readonly Color DeepMint = Color.Hex("#0F6257");
    public static readonly Color Disabled = Color.Hex("#5F4A6E");
}
