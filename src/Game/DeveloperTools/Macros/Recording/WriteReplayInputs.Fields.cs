using Encore.Engine;

namespace Encore.Game;

// The text of a field is written when the tester leaves it.
public sealed partial class WriteReplayInputs
{
    private TextField? followed;

    /// <summary>What the followed field held when the game gave it the keyboard; null once a tap has gone into it.</summary>
    private string? offeredText;

    private bool hadFocus;

    /// <summary>Some popups hand the keyboard to their field. Tab and Enter lead on from one to the next, but a replay has no keys.</summary>
    private void WatchFocus()
    {
        var hasFocus = KeyboardFocus.Current is not null;
        if (hasFocus && !hadFocus && !ReadReplayInputs.Instance.IsReading) FollowField(isTapped: false);
        hadFocus = hasFocus;
    }

    private void FollowField(bool isTapped)
    {
        if (VirtualKeyBoard.FocusedField is not { IsSecret: false } field) return;
        offeredText = isTapped ? null : field.Text;
        if (followed is not null) return;
        VirtualKeyBoard.Instance.Remember(followed = field);
        field.Left += WriteField;
    }

    private void WriteField()
    {
        if (followed is null) return;
        FormattableString line = $"Field {followed.Text.ReplaceLineEndings(@"\n")}";
        // Without a tap into it, the replay has to wait for the field to come.
        if (offeredText is null) WriteTxt(line);
        else if (offeredText != followed.Text) WriteGesture(line);
        followed.Left -= WriteField;
        VirtualKeyBoard.Instance.Remember(followed = null);
    }
}
