namespace Encore.Engine;

/// <summary>A key that went down (or repeats), or text, on its way to the object that has the keyboard.</summary>
public sealed class KeyEvent
{
    internal KeyEvent(Key key, bool repeat, bool[] held)
    {
        Key = key;
        Repeat = repeat;
        Shift = held[(int)Key.Shift];
        Control = held[(int)Key.Control];
    }

    internal KeyEvent(string text, int compositionCaret = -1)
    {
        Text = text;
        CompositionCaret = compositionCaret;
    }

    public Key Key { get; }
    public bool Repeat { get; }
    public bool Shift { get; }
    public bool Control { get; }

    /// <summary>Set it when the key did something; then nobody else hears of it.</summary>
    public bool Used { get; set; }

    internal string? Text { get; }
    internal int CompositionCaret { get; } = -1;
}
