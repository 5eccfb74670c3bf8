using System.Numerics;

namespace Encore.Engine;

// What keys and the pointer do to the text.
public sealed partial class TextField
{
    private string textAtFocus = "";

    /// <summary>The text is none of the player's own yet; the press that comes to it leaves all of it selected.</summary>
    private bool isSuggested, keepsSelection;

    public void OnText(string text)
    {
        composition = "";
        if (editor.Insert(text)) PlayerChanged();
        else Refuse();
    }

    public void OnComposition(string text, int caret)
    {
        composition = text;
        compositionCaret = caret;
        TextChanged();
    }

    public void OnKey(KeyEvent e)
    {
        e.Used = true;
        switch (e.Key)
        {
            case Key.Left or Key.Right:
                editor.Move(e.Key == Key.Right, e.Control, e.Shift);
                break;
            case Key.Home or Key.Up:
                editor.MoveTo(0, e.Shift);
                break;
            case Key.End or Key.Down:
                editor.MoveTo(editor.Length, e.Shift);
                break;
            case Key.Backspace or Key.Delete:
                if (editor.Delete(e.Key == Key.Delete, e.Control)) PlayerChanged();
                break;
            case Key.A when e.Control:
                editor.SelectAll();
                break;
            case Key.C or Key.X when e.Control && IsSecret:
                Refuse();
                break;
            case Key.C when e.Control && editor.HasSelection:
                Device.Clipboard = editor.SelectedText;
                break;
            case Key.X when e.Control && editor.HasSelection:
                Device.Clipboard = editor.SelectedText;
                if (editor.Delete(forwards: true)) PlayerChanged();
                break;
            case Key.V when e.Control:
                OnText(Device.Clipboard);
                break;
            case Key.Enter:
                KeyboardFocus.Clear();
                Submitted?.Invoke(Text);
                break;
            case Key.Escape:
                // Only what was just typed holds the key back: a screen that opens with the keyboard in a field can be left at once.
                e.Used = Text != textAtFocus;
                KeyboardFocus.Clear();
                break;
            default:
                e.Used = false;
                return;
        }
        CaretMoved();
    }

    public override void OnFocusGained()
    {
        (hasKeyboard, textAtFocus, keepsSelection) = (true, Text, isSuggested);
        if (isSuggested) editor.SelectAll();
        CaretMoved();
        ShowFrame();
    }

    public override void OnFocusLost()
    {
        if (!hasKeyboard) return;
        hasKeyboard = false;
        composition = "";
        editor.MoveTo(editor.Caret);
        TextChanged();
        ShowFrame();
        Device.Platform.SetTextInput(false, default);
        Left?.Invoke();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!IsUsable) return;
        if (!keepsSelection) editor.MoveTo(IndexAt(e));
        keepsSelection = false;
        CaretMoved();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Clicks == 2) editor.SelectWordAt(IndexAt(e));
        else if (e.Clicks > 2) editor.SelectAll();
    }

    public void OnDragBegin(PointerEvent e) => OnDrag(e);

    public void OnDrag(PointerEvent e)
    {
        if (!IsUsable) return;
        editor.MoveTo(IndexAt(e), select: true);
        CaretMoved();
    }

    private int IndexAt(PointerEvent e)
    {
        if (IsEmpty) return 0;
        var corner = Corner(TextArea, Block);
        var point = e.PositionIn(Object);
        var index = Block.IndexAt(new Vector2(point.X - corner.X, Block.Size.Y / 2));
        return IsMasked ? index : editor.PositionOf(index);
    }
}
