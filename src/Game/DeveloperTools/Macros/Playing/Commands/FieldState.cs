using Encore.Engine;

namespace Encore.Game;

/// <summary>"Field any text": replaces the text of the field that the last tap went into, or else of the one with the keyboard. "\n" is a line break.</summary>
public sealed class FieldState : MacroCommand
{
    protected override void Perform(ReadReplayInputs player, IReadOnlyList<string> words)
    {
        var field = VirtualKeyBoard.Instance.tmpField.OrNone() ?? VirtualKeyBoard.FocusedField;
        field?.Enter(string.Join(' ', words.Skip(1)).Replace(@"\n", "\n"));
        player.Index++;
        player.ReadLineOrLoop();
    }
}
