using System.Numerics;

namespace Encore.Engine;

// The text with its caret, moved so that the caret shows.
public sealed partial class TextField
{
    protected internal override void Draw(Painter painter)
    {
        var area = TextArea;
        var text = Block;
        painter.PushClip(area.Grow(CaretWidth));
        var corner = Corner(area, text);
        if (hasKeyboard && editor.HasSelection && composition.Length == 0)
        {
            var from = text.CaretAt(CharacterAt(editor.SelectionStart));
            var to = text.CaretAt(CharacterAt(editor.SelectionEnd));
            // Backwards in scripts that run to the left.
            var (left, right) = (Math.Min(from.Left, to.Left), Math.Max(from.Left, to.Left));
            painter.FillRect(new Rect(corner.X + left, corner.Y - from.Top, right - left, from.Height), SelectionColor, 6);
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

    private Rect TextArea => Object.LocalRect.Without(Padding);

    private TextBlock Block => block ??= Build();

    private TextBlock Build()
    {
        var text = IsEmpty ? placeholder : ShownText;
        var line = new TextBlock(text, style, richText: false);
        var scale = Math.Max(SmallestShrink, TextArea.Width / line.Size.X);
        if (scale >= 1) return line;
        line.Dispose();
        return new TextBlock(text, style.Scaled(scale), richText: false);
    }

    /// <summary>What an input method has not finished yet stands at the caret.</summary>
    public string ShownText => IsMasked ? new string('•', editor.Length + composition.Length)
        : composition.Length == 0 ? editor.Text
        : editor.Part(0, editor.SelectionStart) + composition + editor.Part(editor.SelectionEnd, editor.Length);

    private bool IsMasked => IsSecret && !IsRevealed;

    private int CharacterAt(int position) => IsMasked ? position : editor.CharacterAt(position);

    private Rect CaretIn(TextBlock text) =>
        text.CaretAt(IsEmpty ? 0
            : composition.Length > 0 ? CharacterAt(editor.SelectionStart) + compositionCaret
            : CharacterAt(editor.Caret));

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
}
