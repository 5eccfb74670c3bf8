using Encore.Engine;

namespace Encore.Game;

/// <summary>The game's lettering. Change a style with <c>with</c>, its size above all.</summary>
public static class TextStyles
{
    public static readonly TextStyle Body = new() { Size = 28, LineHeight = 38, Color = Palette.Ink };
    public static readonly TextStyle Small = Body with { Size = 26, LineHeight = 34 };
    public static readonly TextStyle Quiet = Small with { Color = Palette.Dusk };
    public static readonly TextStyle Dialogue = Body with { Size = 38, LineHeight = 54 };

    /// <summary>Titles of sections and rows.</summary>
    public static readonly TextStyle Heading = new() { Size = 34, Weight = FontWeight.ExtraBold, Color = Palette.Ink };
    public static readonly TextStyle Strong = Heading with { Size = 28 };
    public static readonly TextStyle Link = Strong with { Color = Palette.DeepSky };

    public static readonly TextStyle OnPink = Outlined(34, Palette.DeepPink);
    public static readonly TextStyle OnMint = Outlined(34, Palette.DeepMint);
    public static readonly TextStyle Ribbon = Outlined(46, Palette.DeepPink);
    public static readonly TextStyle Reveal = Outlined(56, Palette.DeepPink);

    /// <summary>On bars, badges, the dock and everything in the world; the smallest text there is.</summary>
    public static readonly TextStyle Number = Outlined(24, Palette.Ink);

    public static TextStyle Centered(this TextStyle style) => style with { Align = TextAlign.Center };

    private static TextStyle Outlined(float size, Color outline) =>
        new() { Size = size, Weight = FontWeight.ExtraBold, Color = Color.White, Outline = outline, Align = TextAlign.Center };
}
