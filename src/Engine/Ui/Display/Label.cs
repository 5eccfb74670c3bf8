using System.Numerics;

namespace Encore.Engine;

public enum VerticalAlign
{
    Top,
    Middle,
    Bottom,
}

/// <summary>A text in the object's rectangle, with the tags that <see cref="TextBlock"/> understands.</summary>
public class Label : Renderer, IMeasured
{
    /// <summary>A line too long for its place shrinks to this part of its size before it wraps.</summary>
    public const float SmallestShrink = 0.8f;

    /// <summary>Part of its size to which a text shrinks before words break in pieces or lines run over the rim.</summary>
    private const float SmallestSize = 0.5f;

    /// <summary>Before a text's key: "@Menu_Close" shows what <see cref="Translate"/> answers for "Menu_Close".</summary>
    public const char KeyMark = '@';

    private static readonly TextStyle Plain = new();
    private static readonly PerRun<bool> FromRight = new(static () => false);

    private string text = "";
    private string? shown;
    private TextStyle style = Plain;
    private bool wraps;
    private int revealed = int.MaxValue;
    private TextBlock? block, trial;
    private LooseLetters? looseLetters;
    private Vector2 blockRoom;
    private float measuredWidth = float.NaN;
    private Vector2 measured;

    /// <summary>Finds the text of a key in the player's language. Call <see cref="TranslateAll"/> when that changes.</summary>
    public static Func<string, string>? Translate { get; set; }

    /// <summary>The language is read from the right: texts given by key begin there. Call <see cref="TranslateAll"/> after a change.</summary>
    public static bool ReadsFromRight
    {
        get => FromRight.Value;
        set => FromRight.Value = value;
    }

    /// <summary>Stays on its side whichever way the language is read.</summary>
    public bool MaintainsAlignment { get; set; }

    /// <summary>The side on which the lines stand in this language.</summary>
    public TextAlign Align => style.Align == TextAlign.Left && !MaintainsAlignment && text.StartsWith(KeyMark) && ReadsFromRight ? TextAlign.Right : style.Align;

    private TextStyle Aligned => Align == style.Align ? style : style with { Align = Align };

    /// <summary>A text, or <see cref="KeyMark"/> and the key of one.</summary>
    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            text = value ?? "";
            Changed();
        }
    }

    /// <summary>What the label says: its text, or the translation of its key.</summary>
    public string Shown => shown ??= text.StartsWith(KeyMark) && Translate is not null ? Translate(text[1..]) : text;

    public TextStyle Style
    {
        get => style;
        set
        {
            if (style == value) return;
            style = value;
            looseLetters = null;
            Changed();
        }
    }

    /// <summary>
    /// Breaks lines at its full size, or at that at which its longest word fits. Else the text is one line that shrinks if it must.
    /// </summary>
    public bool Wraps
    {
        get => wraps;
        set
        {
            if (wraps == value) return;
            wraps = value;
            Changed();
        }
    }

    /// <summary>For a bare number that changes in every frame: it is put together from digits that are shaped only once.</summary>
    public bool Counts { get; set; }

    public VerticalAlign VerticalAlign { get; set; } = VerticalAlign.Middle;

    /// <summary>Only so many letters show.</summary>
    public int Revealed
    {
        get => revealed;
        set
        {
            revealed = value;
            block?.Revealed = value;
        }
    }

    /// <summary>How many letters there are to reveal.</summary>
    public int Length => Block.Length;

    /// <summary>Some word is too long for the label even in small letters.</summary>
    public bool CutsWords => Block.CutsWords;

    /// <summary>Size of the text as it is shown now.</summary>
    public Vector2 TextSize => Block.Size;

    /// <summary>Size of the text in one line, or wrapped to a width.</summary>
    public Vector2 PreferredSize => Measure(wraps && HasObject ? Object.Size.X : 0);

    public override Rect Bounds => Object.LocalRect;

    public Vector2 Measure(float width)
    {
        if (Counts) return Vector2.Round(Digits.SizeOf(text), MidpointRounding.ToPositiveInfinity);
        if (!wraps) width = 0;
        if (measuredWidth == width) return measured;
        trial?.Dispose();
        trial = Wrap(1, width, float.PositiveInfinity);
        measuredWidth = width;
        return measured = new Vector2(MathF.Ceiling(trial.Size.X), MathF.Ceiling(trial.Size.Y));
    }

    /// <summary>Ids of the links, in the order of the text.</summary>
    public IReadOnlyList<string> Links => Block.Links;

    /// <summary>Index in <see cref="Links"/> of the link under a point in the object's own units, or -1.</summary>
    public int LinkIndexAt(Vector2 point)
    {
        var corner = TopLeft;
        return Block.LinkIndexAt(new Vector2(point.X - corner.X, corner.Y - point.Y));
    }

    /// <summary>Recolours a link until the text changes; null gives its own colour back. Answers what was set before.</summary>
    public Color? SetLinkColor(int link, Color? color) => Block.SetLinkColor(link, color);

    protected internal override void Draw(Painter painter)
    {
        if (text.Length == 0) return;
        // A number that is too wide shrinks like any other text.
        if (Counts && Digits.SizeOf(text) is var size && size.X <= Object.Size.X) Digits.Draw(painter, text, TopLeftOf(size), Tint);
        else painter.Draw(Block, TopLeft, Tint);
    }

    protected internal override void OnDestroy() => Forget();

    private TextBlock Block
    {
        get
        {
            var room = Object.Size;
            if (block is not null && blockRoom == room) return block;
            block?.Dispose();
            block = Build(room);
            block.Revealed = revealed;
            blockRoom = room;
            return block;
        }
    }

    /// <summary>Part of its own size at which the text is shown, so that it fits.</summary>
    public float Shrink => Text.Length == 0 ? 1 : Block.Scale;

    private LooseLetters Digits => looseLetters ??= LooseLetters.Of(style);

    private Vector2 TopLeft => TopLeftOf(Block.Size);

    private Vector2 TopLeftOf(Vector2 size)
    {
        var area = Object.LocalRect;
        var spare = area.Size - size;
        var x = Align switch
        {
            TextAlign.Left => 0,
            TextAlign.Center => spare.X / 2,
            _ => spare.X,
        };
        var y = VerticalAlign switch
        {
            VerticalAlign.Top => 0,
            VerticalAlign.Middle => spare.Y / 2,
            _ => spare.Y,
        };
        return new Vector2(area.Left + x, area.Top - y);
    }

    private TextBlock Build(Vector2 room)
    {
        if (wraps) return Wrap(1, room.X, float.PositiveInfinity);
        var line = Build(1, 0);
        if (room.X <= 0 || line.Size.X <= room.X) return line;
        var scale = Math.Max(SmallestShrink, room.X / line.Size.X);
        line.Dispose();
        line = Build(scale, 0);
        if (line.Size.X <= room.X + 0.5f) return line;
        line.Dispose();
        return Wrap(scale, room.X, room.Y);
    }

    private TextBlock Wrap(float scale, float width, float height)
    {
        var lines = Build(scale, width);
        while (scale > SmallestSize && (lines.CutsWords || lines.Size.Y > height))
        {
            scale -= 0.05f;
            lines.Dispose();
            lines = Build(scale, width);
        }
        return lines;
    }

    private TextBlock Build(float scale, float width)
    {
        if (scale == 1 && trial is not null && measuredWidth == width)
        {
            // What was just measured is most often what is shown.
            var measured = trial;
            trial = null;
            return measured;
        }
        return new TextBlock(Shown, scale == 1 ? Aligned : Aligned.Scaled(scale), width) { Scale = scale };
    }

    /// <summary>Shows all texts that were given by key in the language of this moment, and all in its letter shapes.</summary>
    public static void TranslateAll()
    {
        foreach (var label in Scenes.FindAll<Label>(includeInactive: true)) label.Changed();
    }

    private void Changed()
    {
        shown = null;
        Forget();
        measuredWidth = float.NaN;
        if (HasObject) Object.WishChanged();
    }

    private void Forget()
    {
        block?.Dispose();
        trial?.Dispose();
        block = trial = null;
    }
}
