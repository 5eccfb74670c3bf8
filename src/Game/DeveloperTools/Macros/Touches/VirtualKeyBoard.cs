using Encore.Engine;

namespace Encore.Game;

/// <summary>A keyboard on the screen, whose keys a macro can tap. It also remembers the field that a tap went into.</summary>
public sealed class VirtualKeyBoard : LastingSingleton<VirtualKeyBoard>
{
    /// <summary>The keyboard's scale while it is shown.</summary>
    public float ScaleAnim = 1;

    private KeyBoardScreen? screen;

    /// <summary>The field that the last replayed or recorded tap went into.</summary>
    public TextField? tmpField { get; private set; }

    /// <summary>The game's field that is being typed for; null while the keyboard is hidden.</summary>
    public TextField? InputFieldSelected { get; private set; }

    /// <summary>Shows what is typed, until the keyboard hands it over.</summary>
    public TextField InputFieldDisplay => Screen.Display;

    /// <summary>The letters are capitals.</summary>
    public bool Minus { get; private set; }

    public Canvas VkCanvas => Screen.BackgroundPanel.Get<Canvas>()!;

    internal static TextField? FocusedField => KeyboardFocus.Current?.Get<TextField>();

    /// <summary>Made when it is first needed: a replay only asks for <see cref="tmpField"/>.</summary>
    private KeyBoardScreen Screen
    {
        get
        {
            if (screen is null) Object.Children.Add((screen = new KeyBoardScreen(this)).BackgroundPanel.Off());
            return screen;
        }
    }

    /// <param name="field">By default the one that has the focus.</param>
    public void ShowKeyBoard(TextField? field = null)
    {
        if ((field ?? FocusedField) is not { } selected) return;
        InputFieldSelected = selected;
        selected.HidesSystemKeyboard = true;
        var display = InputFieldDisplay;
        (display.Content, display.IsSecret, display.Editor.Limit) = (selected.Content, selected.IsSecret, selected.Limit);
        (display.Placeholder, display.Text) = (selected.Placeholder, selected.Text);
        Screen.BackgroundPanel.Active = true;
        Screen.Board.Scale = new(ScaleAnim);
    }

    public void HideKeyBoard()
    {
        if (InputFieldSelected.OrNone() is { } selected) selected.HidesSystemKeyboard = false;
        SetInputFieldSelected();
        InputFieldSelected = null;
        InputFieldDisplay.Text = "";
        EnableAlphabetic();
        Screen.BackgroundPanel.Active = false;
    }

    public void SetInputFieldSelected() => InputFieldSelected.OrNone()?.Enter(InputFieldDisplay.Text);

    /// <summary>What the game's field would not take is refused here too.</summary>
    public void AddCharToInput(char valueChar)
    {
        InputFieldDisplay.Editor.MoveTo(int.MaxValue);
        InputFieldDisplay.OnText(valueChar.ToString());
    }

    public void RemoveChar() => InputFieldDisplay.Text = InputFieldDisplay.Editor.Part(0, Math.Max(0, InputFieldDisplay.Editor.Length - 1));

    public void ToogleMayusMinusAllKeys()
    {
        Minus = !Minus;
        foreach (var key in Screen.BackgroundPanel.GetAllInChildren<KeyboardButtonKey>(includeInactive: true))
            key.UpdateChar(Minus ? char.ToUpperInvariant(key.Char) : char.ToLowerInvariant(key.Char));
    }

    public void EnableNumeric() => Screen.Show(Screen.NumericLines);

    public void EnableSymbols() => Screen.Show(Screen.SymbolsLines);

    public void EnableAlphabetic() => Screen.Show(Screen.AlphabeticLines);

    /// <summary>The field that was remembered before gets the system's keyboard back.</summary>
    internal void Remember(TextField? field, bool hidesSystemKeyboard = false)
    {
        if (tmpField.OrNone() is { } earlier && earlier != field && earlier != InputFieldSelected) earlier.HidesSystemKeyboard = false;
        tmpField = field;
        if (field is not null && hidesSystemKeyboard) field.HidesSystemKeyboard = true;
    }

    protected override void OnUpdate()
    {
        // The field went with its scene.
        if (InputFieldSelected is not null && !InputFieldSelected.IsAlive()) HideKeyBoard();
    }
}
