using Encore.Engine;

namespace Encore.Game;

/// <summary>How the <see cref="VirtualKeyBoard"/> looks: at the foot of the window, narrow enough for a tall one.</summary>
internal sealed class KeyBoardScreen
{
    private const int Order = 16000;
    private const float KeyWidth = 94, KeyHeight = 100, Gap = 8;

    private readonly VirtualKeyBoard keyboard;

    public KeyBoardScreen(VirtualKeyBoard keyboard)
    {
        this.keyboard = keyboard;
        AlphabeticLines = Lines("qwertyuiop", "asdfghjklñ", "zxcvbnm", Key("Shift", 145, new() { VirtualKeyBoard = keyboard, MayusKey = true }), Numbers());
        NumericLines = Lines("1234567890", "-/:;()$&@\"", ".,?!'+=", Symbols(), Letters()).Off();
        SymbolsLines = Lines("[]{}#%^*+=", "_\\|~<>€£¿¡", ".,?!'@&", Numbers(145), Letters()).Off();
        Board = new SceneObject("Keys").At(Place.Bottom(16, 1060, 0))
            .With(new Panel { Tint = Palette.Night, CornerRadius = 36, CatchesPointer = true }, new Column { Gap = 16, Padding = new(24, 24, 24, 24), FitsHeight = true })
            .With(Kit.Field("").At(Place.TopStrip(0, 88)).Part(out TextField display), AlphabeticLines, NumericLines, SymbolsLines);
        Display = display;
        Display.HidesSystemKeyboard = true;
        BackgroundPanel = FrontScreen.Declare("Keyboard", Order, keyboard.HideKeyBoard, Board);
    }

    /// <summary>The veil, with the keys on it.</summary>
    public SceneObject BackgroundPanel { get; }
    public SceneObject Board { get; }
    public TextField Display { get; }
    public SceneObject AlphabeticLines { get; }
    public SceneObject NumericLines { get; }
    public SceneObject SymbolsLines { get; }

    public void Show(SceneObject lines)
    {
        foreach (var group in (ReadOnlySpan<SceneObject>)[AlphabeticLines, NumericLines, SymbolsLines]) group.Active = group == lines;
    }

    private SceneObject Lines(string first, string second, string third, SceneObject beforeThird, SceneObject otherGroup) => Kit.Column(Gap,
        Kit.Row(Gap, Characters(first)),
        Kit.Row(Gap, Characters(second)),
        Kit.Row(Gap, [beforeThird, .. Characters(third), Key("Delete", 145, new() { VirtualKeyBoard = keyboard, BackspaceKey = true })]),
        Kit.Row(Gap,
            otherGroup,
            Key("Hide", 145, new() { VirtualKeyBoard = keyboard, HideKey = true }),
            Key("Space", 451, new() { VirtualKeyBoard = keyboard, SpaceKey = true }),
            Key("Enter", 196, new() { VirtualKeyBoard = keyboard, EnterKey = true })));

    private SceneObject[] Characters(string row) =>
        [.. row.Select(letter => Key(letter.ToString(), KeyWidth, new() { VirtualKeyBoard = keyboard, IsChar = true, Char = letter }))];

    private SceneObject Letters() => Key("ABC", 196, new() { VirtualKeyBoard = keyboard, AlphabethKey = true });

    private SceneObject Numbers(float width = 196) => Key("123", width, new() { VirtualKeyBoard = keyboard, NumbersKey = true });

    private SceneObject Symbols() => Key("#+=", 145, new() { VirtualKeyBoard = keyboard, SymbolsKey = true });

    private static SceneObject Key(string text, float width, KeyboardButtonKey key) =>
        Kit.Button(key.IsChar || key.SpaceKey ? Looks.Row : Looks.RowSelected, TextTags.Escape(text), textSize: key.IsChar ? 40 : 30)
            .Named(text).At(Place.Center(width, KeyHeight)).With(key);
}
