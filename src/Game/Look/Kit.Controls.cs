using Encore.Engine;

namespace Encore.Game;

public static partial class Kit
{
    /// <summary>Around what stands on a tab, both sides together.</summary>
    private const float TabAir = 64;

    public static SceneObject Switch(bool on, Action<bool>? changed = null) => Toggle("toggle", on, changed);

    public static SceneObject CheckBox(bool on, Action<bool>? changed = null) => Toggle("check", on, changed);

    /// <summary>A slider from 0 to 1.</summary>
    public static SceneObject Slider(float value, Action<float>? changed = null, Action<float>? released = null)
    {
        var knob = new SceneObject("Knob") { Layout = Place.Left(0, 64, 70), Components = { new Image { Picture = Piece("slider-knob") } } };
        return new SceneObject("Slider")
        {
            Layout = Place.Center(360, 40),
            Components =
            {
                new ProgressBar { Track = Piece("slider-track"), Fill = Piece("bar-fill-pink") },
                new Slider { Knob = knob, Value = value, Changed = changed, Released = released },
            },
            Children = { knob },
        };
    }

    public static SceneObject Field(string text, string placeholder = "", int limit = 0, Action<string>? changed = null, TextContent content = TextContent.Any) => new("Field")
    {
        Layout = Place.Center(420, 88),
        Components =
        {
            new Image(),
            new TextField
            {
                Picture = Piece("field"), FocusPicture = Piece("field-focus"), Padding = Piece("field").Content, Style = TextStyles.Heading,
                Text = text, Placeholder = placeholder, Limit = limit, Content = content, Changed = changed,
            },
        },
    };

    /// <summary>The whole number in a field. A field without one shakes its head.</summary>
    public static bool TryWhole(this TextField field, out int number)
    {
        if (Numbers.TryWhole(field.Text, out number)) return true;
        field.Refuse();
        return false;
    }

    /// <summary>A field that shows dots, with an eye at its end that lets the player see what they stand for.</summary>
    public static SceneObject Password(string placeholder)
    {
        var field = new TextField
        {
            Picture = Piece("field"),
            FocusPicture = Piece("field-focus"),
            Padding = Piece("field").Content with { Right = 96 },
            Style = TextStyles.Heading,
            Placeholder = placeholder,
            Limit = 128,
            IsSecret = true,
        };
        var eye = new Toggle { OnPicture = IconPicture("eye-open"), OffPicture = IconPicture("eye-shut"), Changed = on => field.IsRevealed = on, Sound = Tap };
        return new SceneObject("Password")
        {
            Layout = Place.Center(420, 88),
            Components = { new Image(), field },
            Children = { new SceneObject("Eye") { Layout = Place.Right(24, 56, 56), Components = { new Image(), eye } } },
        };
    }

    /// <summary>A button that opens a list of texts to choose one from.</summary>
    public static SceneObject DropDown(IReadOnlyList<string> options, int chosen, Action<int>? changed = null)
    {
        var look = Looks.Cream;
        var face = new SceneObject("Face")
        {
            Layout = Inside(look.Normal, 32),
            Components = { new Row { Gap = 12 } },
            Children = { Text("", TextStyles.Heading).At(Place.Fill()).Part(out Label label), Image(Piece("chevron"), 32, 44) },
        };
        face.Children[1].Angle = -90;
        return new SceneObject("DropDown")
        {
            Layout = Place.Center(420, 112),
            Components =
            {
                new Image(),
                new DropDown
                {
                    Look = look, Face = face, Label = label, Sound = Tap, ListPicture = Piece("inset"), Options = options, Chosen = chosen, Changed = changed,
                    MakeRow = static (text, isChosen) => Button(isChosen ? Looks.RowSelected : Looks.Row, text).At(Place.TopStrip(0, 96)),
                },
            },
            Children = { face },
        };
    }

    /// <summary>Tabs that share the width, each as its text needs; they lie on the upper edge of an inset and cover it by 8.</summary>
    /// <param name="changed">Gets the index of the new tab.</param>
    /// <param name="tabs">Icon and text of each; either may be "".</param>
    public static SceneObject Tabs(Action<int>? changed, params ReadOnlySpan<(string Icon, string Text)> tabs)
    {
        var row = new SceneObject("Tabs")
        {
            Layout = Place.TopStrip(0, 96),
            Components = { new Row { Gap = 12 }, new Choice { On = Looks.TabOn, Off = Looks.TabOff, Chosen = 0, Changed = changed }.As(out var choice) },
        };
        foreach (var (icon, text) in tabs)
        {
            row.Children.Add(Tab(icon, text).Part(out Button tab));
            // Only how the shares compare counts.
            var share = (tab.Face!.Get<Row>()!.Measure(0).X + TabAir) / 1000;
            tab.Object.Layout = new RectLayout { AnchorMin = default, AnchorMax = new(share, 1) };
            choice.Add(tab);
        }
        return row;
    }

    /// <summary>Round buttons of which the chosen one is mint.</summary>
    public static SceneObject Categories(Action<int>? changed, params ReadOnlySpan<string> icons)
    {
        var row = new SceneObject("Categories")
        {
            Components = { new Row { Gap = 2 }, new Choice { On = Looks.RoundMint, Off = Looks.RoundCream, Chosen = 0, Changed = changed }.As(out var choice) },
        };
        foreach (var icon in icons)
        {
            row.Children.Add(Round(icon).Part(out Button button));
            choice.Add(button);
        }
        return row;
    }

    private static SceneObject Tab(string icon, string text)
    {
        var face = new SceneObject("Face") { Layout = Inside(Looks.TabOff.Normal, 12), Components = { new Row { Gap = 8, Pack = Pack.Center } } };
        if (icon.Length > 0) face.Children.Add(Icon(icon, 52));
        if (text.Length == 0) return Pressable(Looks.TabOff, face);
        face.Children.Add(Text(text, TextStyles.Strong.Centered()).Part(out Label label));
        return Pressable(Looks.TabOff, face, label: label);
    }

    private static SceneObject Toggle(string piece, bool on, Action<bool>? changed)
    {
        var size = Piece($"{piece}-on").Size;
        return new SceneObject(piece)
        {
            Layout = Place.Center(size.X, size.Y),
            Components =
            {
                new Image(),
                new Toggle { OnPicture = Piece($"{piece}-on"), OffPicture = Piece($"{piece}-off"), On = on, Changed = changed, Sound = Tap },
            },
        };
    }
}
