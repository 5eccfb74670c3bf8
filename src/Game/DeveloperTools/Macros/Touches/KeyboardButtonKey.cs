using Encore.Engine;

namespace Encore.Game;

/// <summary>One key of the <see cref="Game.VirtualKeyBoard"/>, beside its button. The first flag that is set says what it does.</summary>
public sealed class KeyboardButtonKey : Component
{
    public required VirtualKeyBoard VirtualKeyBoard;
    public char Char;
    public bool IsChar, BackspaceKey, EnterKey, MayusKey, SpaceKey, NumbersKey, AlphabethKey, SymbolsKey, HideKey;

    private Button ButtonInteract => Get<Button>()!;

    private Label? ButtonText => ButtonInteract.Label;

    public void SetChar() => VirtualKeyBoard.AddCharToInput(Char);

    public void SetBack() => VirtualKeyBoard.RemoveChar();

    public void HideKeyboardEvent() => VirtualKeyBoard.HideKeyBoard();

    public void ToogleMinusMayus() => VirtualKeyBoard.ToogleMayusMinusAllKeys();

    public void ToogleCharsNumbers() => VirtualKeyBoard.EnableNumeric();

    public void ToogleCharsSymbols() => VirtualKeyBoard.EnableSymbols();

    public void ToogleCharsAlphabeth() => VirtualKeyBoard.EnableAlphabetic();

    public void UpdateChar(char value)
    {
        if (!IsChar) return;
        Char = value;
        ButtonText?.Text = TextTags.Escape(value.ToString());
    }

    protected override void OnCreate()
    {
        UpdateChar(Char);
        if (!IsChar) Char = SpaceKey ? ' ' : '\0';
        ButtonInteract.Clicked = IsChar ? SetChar
            : BackspaceKey ? SetBack
            : EnterKey ? HideKeyboardEvent
            : MayusKey ? ToogleMinusMayus
            : SpaceKey ? SetChar
            : NumbersKey ? ToogleCharsNumbers
            : AlphabethKey ? ToogleCharsAlphabeth
            : SymbolsKey ? ToogleCharsSymbols
            : HideKey ? HideKeyboardEvent
            : null;
    }
}
