namespace Encore.Engine;

/// <summary>One line of text that the player types. Longer text scrolls; the frame around it is an <see cref="Image"/> on the same object.</summary>
public sealed partial class TextField : Control, ITextInput, IKeyInput, IPointerClick, IDragBegin, IDrag, IHasCursor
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
    public Margins Padding { get; set; } = new(28, 14, 28, 10);

    /// <summary>A text too long for the field shrinks to this part of its size before it scrolls.</summary>
    public float SmallestShrink { get; set; } = 1;

    /// <summary>The most letters that can be typed; 0: any number.</summary>
    public int Limit { get => editor.Limit; init => editor.Limit = value; }

    /// <summary>Which letters can be typed. Whether they make a number is for the reader of the field to say.</summary>
    public TextContent Content
    {
        get;
        set
        {
            field = value;
            editor.Accepts = value switch
            {
                TextContent.Digits => static letter => letter is [>= '0' and <= '9'],
                TextContent.Integer => static letter => letter is [>= '0' and <= '9' or '-' or '+'],
                TextContent.Decimal => static letter => letter is [>= '0' and <= '9' or '-' or '+' or '.' or 'e' or 'E'],
                _ => null,
            };
        }
    }

    /// <summary>For a field that something else types into: the system's text input, and its keyboard on the screen, stay away.</summary>
    public bool HidesSystemKeyboard
    {
        get;
        set
        {
            field = value;
            if (hasKeyboard) Device.Platform.SetTextInput(!value, CaretOnScreen);
        }
    }

    /// <summary>Holds a password: nothing of it can be copied, and tools that record input leave it out.</summary>
    public bool IsSecret
    {
        get;
        set
        {
            field = value;
            Forget();
        }
    }

    /// <summary>A secret shows a dot for each letter unless this is set.</summary>
    public bool IsRevealed
    {
        get;
        set
        {
            field = value;
            Forget();
        }
    }

    /// <summary>Called with the text when the player changed it.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Called with the text when the player pressed Enter.</summary>
    public Action<string>? Submitted { get; set; }

    /// <summary>Raised when the field lost the keyboard.</summary>
    public event Action? Left;

    public CursorShape Cursor => CursorShape.Text;

    public TextEditor Editor => editor;

    /// <summary>Sets a text that the player may keep, and types over otherwise: the keyboard finds it selected.</summary>
    public void Suggest(string text) => (Text, isSuggested) = (text, true);

    /// <summary>Replaces the text on the player's behalf: unlike setting <see cref="Text"/>, it calls <see cref="Changed"/>.</summary>
    public void Enter(string text)
    {
        if (editor.Text == text) return;
        editor.Set(text);
        PlayerChanged();
    }

    protected internal override void OnCreate() => ShowFrame();

    protected internal override void OnResize() => Forget();

    protected internal override void OnDisable()
    {
        base.OnDisable();
        if (hasKeyboard) KeyboardFocus.Clear();
    }

    protected internal override void OnDestroy() => Forget();

    protected override void OnStateChanged() => Tint = State == ControlState.Disabled ? Color.White.WithAlpha(0.5f) : Color.White;

    private void PlayerChanged()
    {
        isSuggested = keepsSelection = false;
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
        if (hasKeyboard && !HidesSystemKeyboard) Device.Platform.SetTextInput(true, CaretOnScreen);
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
