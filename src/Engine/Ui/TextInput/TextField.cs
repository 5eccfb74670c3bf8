using System.Numerics;

namespace Encore.Engine;

/// <summary>One line of text that the player types. Longer text scrolls; the frame around it is an <see cref="Image"/> on the same object.</summary>
public sealed class TextField : Control, ITextInput, IKeyInput, IPointerClick, IDragBegin, IDrag, IHasCursor
{
    private const float CaretWidth = 4, BlinkTime = 1;

    private readonly TextEditor editor = new();
    private string placeholder = "", composition = "";
    private TextStyle style = new();
    private int compositionCaret;
    private float scroll;
    private double caretMovedAt;
    private bool hasKeyboard;
    private TextBlock? block;

    public TextField() => Bounces = false;

    public string Text
    {
        get => editor.Text;
        set
        {
            if (editor.Text == value) return;
            editor.Set(value ?? "");
            TextChanged();
        }
    }

    /// <summary>Shown while the field is empty.</summary>
    public string Placeholder
    {
        get => placeholder;
        set
        {
            if (placeholder == value) return;
            placeholder = value;
            Forget();
        }
    }

    public TextStyle Style
    {
        get => style;
        set
        {
            if (style == value) return;
            style = value;
            Forget();
        }
    }

    public Color PlaceholderTint { get; init; } = Color.White.WithAlpha(0.65f);
    public Color SelectionColor { get; init; } = Color.Hex("#4FB7FF66");

    /// <summary>The frame while the field has the keyboard, and without it.</summary>
    public Picture? FocusPicture { get; init; }
    public Picture? Picture { get; init; }

    /// <summary>From the edges of the object to the text.</summary>
    public Margins Padding { get; init; } = new(28, 14, 28, 10);

    /// <summary>The most letters that can be typed; 0: any number.</summary>
    public int Limit { get => editor.Limit; init => editor.Limit = value; }

    public bool DigitsOnly
    {
        init => editor.Accepts = value ? static letter => letter is [>= '0' and <= '9'] : null;
    }

    /// <summary>Called with the text when the player changed it.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Called with the text when the player pressed Enter.</summary>
    public Action<string>? Submitted { get; set; }

    /// <summary>Called when the field lost the keyboard.</summary>
    public Action? Left { get; set; }

    public CursorShape Cursor => CursorShape.Text;

    public TextEditor Editor => editor;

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
        hasKeyboard = true;
        CaretMoved();
        ShowFrame();
        Device.Platform.SetTextInput(true, CaretOnScreen);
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
        editor.MoveTo(IndexAt(e));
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

    protected internal override void OnCreate() => ShowFrame();

    protected internal override void OnDisable()
    {
        base.OnDisable();
        if (hasKeyboard) KeyboardFocus.Clear();
    }

    protected internal override void OnDestroy() => Forget();

    protected override void OnStateChanged() => Tint = State == ControlState.Disabled ? Color.White.WithAlpha(0.5f) : Color.White;

    protected internal override void Draw(Painter painter)
    {
        var area = TextArea;
        var text = Block;
        painter.PushClip(area.Grow(CaretWidth));
        var corner = Corner(area, text);
        if (hasKeyboard && editor.HasSelection && composition.Length == 0)
        {
            var from = text.CaretAt(editor.CharacterAt(editor.SelectionStart));
            var to = text.CaretAt(editor.CharacterAt(editor.SelectionEnd));
            painter.FillRect(new Rect(corner.X + from.Left, corner.Y - from.Top, to.Left - from.Left, from.Height), SelectionColor, 6);
        }
        painter.Draw(text, corner, IsEmpty ? Tint * PlaceholderTint : Tint);
        if (hasKeyboard && (Time.RealNow - caretMovedAt) % BlinkTime < BlinkTime / 2)
        {
            var caret = CaretIn(text);
            painter.FillRect(new Rect(corner.X + caret.Left - CaretWidth / 2, corner.Y - caret.Top, CaretWidth, caret.Height), style.Color, CaretWidth / 2);
        }
        painter.PopClip();
    }

    private bool IsEmpty => editor.Length == 0 && composition.Length == 0;

    private Rect TextArea
    {
        get
        {
            var rect = Object.LocalRect;
            return new Rect(rect.Left + Padding.Left, rect.Bottom + Padding.Bottom,
                Math.Max(0, rect.Width - Padding.Left - Padding.Right), Math.Max(0, rect.Height - Padding.Top - Padding.Bottom));
        }
    }

    private TextBlock Block => block ??= new TextBlock(IsEmpty ? placeholder : ShownText, style, richText: false);

    /// <summary>What an input method has not finished yet stands at the caret.</summary>
    private string ShownText => composition.Length == 0 ? editor.Text
        : editor.Part(0, editor.SelectionStart) + composition + editor.Part(editor.SelectionEnd, editor.Length);

    private Rect CaretIn(TextBlock text) =>
        text.CaretAt(IsEmpty ? 0
            : composition.Length > 0 ? editor.CharacterAt(editor.SelectionStart) + compositionCaret
            : editor.CharacterAt(editor.Caret));

    private Rect CaretOnScreen
    {
        get
        {
            var corner = Corner(TextArea, Block);
            var caret = CaretIn(Block);
            var top = new Vector2(corner.X + caret.Left, corner.Y - caret.Top);
            return Rect.FromCorners(Object.ToScreen(top), Object.ToScreen(top + new Vector2(CaretWidth, -caret.Height)));
        }
    }

    /// <summary>Upper left corner of the text, moved so that the caret shows.</summary>
    private Vector2 Corner(Rect area, TextBlock text)
    {
        var y = area.Center.Y + text.Size.Y / 2;
        var spare = area.Width - text.Size.X;
        if (spare >= 0)
        {
            scroll = 0;
            return new Vector2(area.Left + style.Align switch { TextAlign.Left => 0, TextAlign.Center => spare / 2, _ => spare }, y);
        }
        if (hasKeyboard)
        {
            var caret = CaretIn(text).Left;
            scroll = Math.Clamp(scroll, caret - area.Width, caret);
        }
        scroll = Math.Clamp(scroll, 0, -spare);
        return new Vector2(area.Left - scroll, y);
    }

    private int IndexAt(PointerEvent e)
    {
        if (IsEmpty) return 0;
        var corner = Corner(TextArea, Block);
        var point = e.PositionIn(Object);
        return editor.PositionOf(Block.IndexAt(new Vector2(point.X - corner.X, Block.Size.Y / 2)));
    }

    private void PlayerChanged()
    {
        TextChanged();
        Changed?.Invoke(Text);
    }

    private void TextChanged()
    {
        Forget();
        CaretMoved();
    }

    private void CaretMoved()
    {
        caretMovedAt = Time.RealNow;
        if (hasKeyboard) Device.Platform.SetTextInput(true, CaretOnScreen);
    }

    private void ShowFrame()
    {
        if (Picture is not null && Get<Image>() is { } image) image.Picture = hasKeyboard ? FocusPicture ?? Picture : Picture;
    }

    private void Forget()
    {
        block?.Dispose();
        block = null;
    }
}
