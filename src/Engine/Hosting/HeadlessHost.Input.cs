using System.Numerics;

namespace Encore.Engine;

// The player's hands. Positions are pixels from the lower left corner; objects are met in their middle.
// Single movements, presses and releases show in the next step; whole gestures (a click, a drag, typing) step by themselves.
public sealed partial class HeadlessHost
{
    public void MovePointer(Vector2 pixel) => InputFeed.MovePointer(pixel);

    public void MovePointer(SceneObject to) => MovePointer(MiddleOf(to));

    /// <summary>Out of the window.</summary>
    public void LeavePointer() => InputFeed.LeavePointer();

    public void PressPointer() => InputFeed.PressPointer();

    public void ReleasePointer() => InputFeed.ReleasePointer();

    public void Click(Vector2 pixel)
    {
        MovePointer(pixel);
        PressPointer();
        Step();
        ReleasePointer();
        Step();
    }

    public void Click(SceneObject o) => Click(MiddleOf(o));

    public void Drag(Vector2 from, Vector2 to, float seconds = 0.2f)
    {
        MovePointer(from);
        PressPointer();
        Step();
        var steps = Math.Max(1, (int)MathF.Round(seconds * 60));
        for (var i = 1; i <= steps; i++)
        {
            MovePointer(Vector2.Lerp(from, to, (float)i / steps));
            Step();
        }
        ReleasePointer();
        Step();
    }

    public void Drag(SceneObject from, SceneObject to, float seconds = 0.2f) => Drag(MiddleOf(from), MiddleOf(to), seconds);

    public void PressTouch(int finger, Vector2 pixel) => InputFeed.PressTouch(finger, pixel);

    public void MoveTouch(int finger, Vector2 pixel) => InputFeed.MoveTouch(finger, pixel);

    public void ReleaseTouch(int finger, Vector2 pixel) => InputFeed.ReleaseTouch(finger, pixel);

    /// <summary>Presses and releases a key, together with others that are held meanwhile.</summary>
    public void Press(Key key, params ReadOnlySpan<Key> with)
    {
        foreach (var held in with) InputFeed.PressKey(held);
        // Nobody presses two keys in one frame.
        if (with.Length > 0) Step();
        InputFeed.PressKey(key);
        Step();
        InputFeed.ReleaseKey(key);
        foreach (var held in with) InputFeed.ReleaseKey(held);
        Step();
    }

    public void HoldKey(Key key) => InputFeed.PressKey(key);

    public void ReleaseKey(Key key) => InputFeed.ReleaseKey(key);

    public void Type(string text)
    {
        InputFeed.Type(text);
        Step();
    }

    public void Compose(string text, int caret)
    {
        InputFeed.Compose(text, caret);
        Step();
    }

    /// <summary>Turns the wheel over the place where the pointer is; upwards positive.</summary>
    public void Wheel(float notches)
    {
        InputFeed.TurnWheel(new Vector2(0, notches));
        Step();
    }

    /// <summary>Where the middle of an object is on the screen.</summary>
    public Vector2 MiddleOf(SceneObject o) => ScreenPoints.MiddleOf(o);
}
