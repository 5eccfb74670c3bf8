using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// Where hosts put raw input as it arrives, on the main thread; each frame takes what it can show. Positions are pixels
/// from the lower left corner.
/// </summary>
internal static class InputFeed
{
    private enum Kind : byte { PointerMove, PointerDown, PointerUp, PointerCancel, TouchMove, TouchDown, TouchUp, TouchCancel, KeyDown, KeyUp, Text, Composition, Wheel }

    private readonly record struct Entry(Kind Kind, Vector2 Position = default, long Code = 0, string Text = "", bool Repeat = false);

    private static readonly List<Entry> Waiting = [];

    public static readonly PointerState MouseState = new(PointerState.Mouse);
    public static readonly bool[] Held = new bool[Enum.GetValues<Key>().Length];
    public static readonly bool[] Pressed = new bool[Held.Length];
    public static readonly List<Touch> Touches = [];

    /// <summary>The mouse, then the fingers that are down or left in this frame.</summary>
    public static readonly List<PointerState> Pointers = [MouseState];

    /// <summary>Keys and text of this frame in the order they came.</summary>
    public static readonly List<KeyEvent> Keys = [];

    /// <summary>The pointer that the game's single pointer is: the mouse, or the first finger.</summary>
    public static PointerState Primary { get; private set; } = MouseState;

    public static Vector2 Wheel { get; private set; }

    /// <summary>The finger that left last.</summary>
    private static PointerState? lastFinger;

    public static bool HoldsVirtual => Waiting.Exists(static entry => VirtualFingers.Owns(entry.Code));

    public static void MovePointer(Vector2 position) => Waiting.Add(new(Kind.PointerMove, position));

    /// <summary>The mouse is no longer over the window.</summary>
    public static void LeavePointer()
    {
        App.NoticePointerLeft();
        MovePointer(new Vector2(-1));
    }

    public static void PressPointer() => Press(new(Kind.PointerDown));
    public static void ReleasePointer() => Waiting.Add(new(Kind.PointerUp));
    public static void TurnWheel(Vector2 notches) => Waiting.Add(new(Kind.Wheel, notches));

    /// <summary>Hosts pass the system's own number of the finger.</summary>
    public static void PressTouch(long id, Vector2 position) => Press(new(Kind.TouchDown, position, id));
    public static void MoveTouch(long id, Vector2 position) => Waiting.Add(new(Kind.TouchMove, position, id));
    public static void ReleaseTouch(long id, Vector2 position) => Waiting.Add(new(Kind.TouchUp, position, id));
    public static void CancelTouch(long id, Vector2 position) => Waiting.Add(new(Kind.TouchCancel, position, id));

    /// <param name="key">The key.</param>
    /// <param name="repeat">True for the further events of a key that stays down.</param>
    public static void PressKey(Key key, bool repeat = false) => Press(new(Kind.KeyDown, Code: (long)key, Repeat: repeat));
    public static void ReleaseKey(Key key) => Waiting.Add(new(Kind.KeyUp, Code: (long)key));

    /// <summary>Finished text, from the keyboard or an input method.</summary>
    public static void Type(string text) => Waiting.Add(new(Kind.Text, Text: text));

    /// <summary>The text that an input method is still working on, "" when it ends.</summary>
    /// <param name="text">All of it.</param>
    /// <param name="caret">Where it goes on; below 0: at its end.</param>
    public static void Compose(string text, int caret) =>
        Waiting.Add(new(Kind.Composition, Code: caret < 0 ? text.Length : Math.Min(caret, text.Length), Text: text));

    /// <summary>
    /// Lets go of everything, for a window that loses the keyboard: its releases will never arrive. What was pressed is not clicked.
    /// </summary>
    public static void ReleaseAll()
    {
        for (var key = 0; key < Held.Length; key++)
            if (Held[key]) ReleaseKey((Key)key);
        foreach (var pointer in Pointers)
        {
            if (!pointer.Held || pointer.IsVirtual) continue;
            if (pointer.IsMouse) Waiting.Add(new(Kind.PointerCancel));
            else CancelTouch(pointer.SystemId, pointer.Position);
        }
    }

    public static void Reset()
    {
        Waiting.Clear();
        Pointers.Clear();
        Pointers.Add(MouseState);
        MouseState.Reset();
        lastFinger = null;
        Primary = MouseState;
        Wheel = Vector2.Zero;
        Touches.Clear();
        Keys.Clear();
        Array.Clear(Held);
        Array.Clear(Pressed);
    }

    /// <summary>Turns what has arrived into the state of this frame.</summary>
    public static void BeginFrame()
    {
        for (var i = Pointers.Count - 1; i >= 0; i--)
        {
            if (Pointers[i].Released && !Pointers[i].IsMouse) Pointers.RemoveAt(i);
            else Pointers[i].BeginFrame();
        }
        if (!Pointers.Contains(Primary)) Primary.BeginFrame();
        Array.Clear(Pressed);
        Keys.Clear();
        Wheel = Vector2.Zero;

        var taken = 0;
        while (taken < Waiting.Count && Take(Waiting[taken])) taken++;
        if (taken > 0) Waiting.RemoveRange(0, taken);

        Touches.Clear();
        foreach (var pointer in Pointers)
            if (!pointer.IsMouse) Touches.Add(pointer.ToTouch());
    }

    private static void Press(in Entry entry)
    {
        App.NoticePress();
        Waiting.Add(entry);
    }

    /// <summary>Hides a key from the game because a control used it.</summary>
    public static void Use(Key key) => Held[(int)key] = Pressed[(int)key] = false;

    /// <summary>False leaves the event, and all behind it, to the next frame.</summary>
    private static bool Take(in Entry entry)
    {
        switch (entry.Kind)
        {
            case Kind.PointerMove or Kind.PointerDown or Kind.PointerUp or Kind.PointerCancel:
                return TakePointer(MouseState, entry);
            case Kind.TouchDown:
                return TakePointer(FindFinger(entry.Code) ?? AddFinger(entry), entry);
            case Kind.TouchMove or Kind.TouchUp or Kind.TouchCancel:
                return FindFinger(entry.Code) is not { } finger || TakePointer(finger, entry);
            case Kind.KeyDown:
                if (!entry.Repeat) Pressed[entry.Code] = true;
                Held[entry.Code] = true;
                Keys.Add(new KeyEvent((Key)entry.Code, entry.Repeat, Held));
                break;
            case Kind.KeyUp:
                Held[entry.Code] = false;
                break;
            case Kind.Text:
                Keys.Add(new KeyEvent(entry.Text));
                break;
            case Kind.Composition:
                Keys.Add(new KeyEvent(entry.Text, (int)entry.Code));
                break;
            case Kind.Wheel:
                Wheel += entry.Position;
                break;
        }
        return true;
    }

    private static bool TakePointer(PointerState pointer, in Entry entry)
    {
        switch (entry.Kind)
        {
            case Kind.PointerMove or Kind.TouchMove:
                // What comes after the release must not move the place of the release.
                if (pointer.Released) return false;
                pointer.MoveTo(entry.Position);
                if (pointer.IsMouse && !Primary.Held && !Primary.Released) Primary = pointer;
                return true;
            case Kind.PointerDown or Kind.TouchDown:
                if (pointer.Pressed || pointer.Released) return false;
                if (pointer.Held) return true;
                if (!Primary.Held) Primary = pointer;
                pointer.Press();
                return true;
            default:
                if (pointer.Pressed || pointer.Released) return false;
                if (!pointer.Held) return true;
                if (!pointer.IsMouse)
                {
                    pointer.MoveTo(entry.Position);
                    lastFinger = pointer;
                }
                pointer.Release(entry.Kind is Kind.PointerCancel or Kind.TouchCancel);
                return true;
        }
    }

    private static PointerState? FindFinger(long id)
    {
        foreach (var pointer in Pointers)
            if (!pointer.IsMouse && pointer.SystemId == id) return pointer;
        return null;
    }

    private static PointerState AddFinger(in Entry entry)
    {
        var number = 0;
        while (IsTaken(number)) number++;
        var pointer = new PointerState(number) { SystemId = entry.Code, Position = entry.Position };
        if (lastFinger is not null) pointer.Follow(lastFinger);
        Pointers.Add(pointer);
        return pointer;
    }

    private static bool IsTaken(int number)
    {
        foreach (var pointer in Pointers)
            if (pointer.Finger == number) return true;
        return false;
    }
}
