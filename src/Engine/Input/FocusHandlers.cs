namespace Encore.Engine;

/// <summary>A control that can have the keyboard; see <see cref="KeyboardFocus"/>.</summary>
public interface IFocusTarget
{
    /// <summary>False while disabled.</summary>
    bool CanFocus { get; }

    void OnFocusGained();
    void OnFocusLost();
}

/// <summary>Hears the keys while its object has the keyboard. Set <see cref="KeyEvent.Used"/> for those that did something.</summary>
public interface IKeyInput { void OnKey(KeyEvent e); }

/// <summary>
/// For tools that lie over the game: hears every Escape, whoever has the keyboard or a claim, right after the control that has the
/// keyboard. Set <see cref="KeyEvent.Used"/> to keep it from the game.
/// </summary>
public interface IEscapeWatcher { void OnEscape(KeyEvent e); }

/// <summary>Enter or Space, while the object has the keyboard.</summary>
public interface ISubmit { void OnSubmit(); }

/// <summary>Escape, while the object has the keyboard; it then counts as used.</summary>
public interface ICancel { void OnCancel(); }

/// <summary>Takes typed text. A press gives such an object the keyboard.</summary>
public interface ITextInput
{
    void OnText(string text);

    /// <summary>Unfinished text of an input method, to be shown at the caret and replaced by the next call; "" ends it.</summary>
    void OnComposition(string text, int caret);
}
