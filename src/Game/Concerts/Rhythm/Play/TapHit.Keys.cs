using Encore.Engine;

namespace Encore.Game;

// Two keys for two fingers. The arrows do the same, and the right mouse button is the right finger of those who play with the mouse.
public partial class TapHit
{
    private static readonly Key[] LeftKeys = [Key.Z, Key.Left], RightKeys = [Key.M, Key.Right, Key.MouseRight];

    private bool leftKey, rightKey;

    /// <summary>The key went down and up within the last frame. It counted as held for that one.</summary>
    private bool leftBrief, rightBrief;

    private long readFrame;

    protected override void OnUpdate() => ReadKeys();

    /// <summary>Once in each frame: in its physics step, so that a tap is judged at once, or after that if there is none.</summary>
    private void ReadKeys()
    {
        // Only what is held when the song goes on counts.
        if (readFrame == Time.Frame || Manager.isPaused) return;
        readFrame = Time.Frame;
        var (wasLeft, wasRight) = (leftKey, rightKey);
        var (leftHeld, rightHeld) = (IsAny(LeftKeys, Input.IsHeld), IsAny(RightKeys, Input.IsHeld));
        (leftKey, rightKey) = (leftHeld || IsAny(LeftKeys, Input.IsPressed), rightHeld || IsAny(RightKeys, Input.IsPressed));
        if (leftKey && (!wasLeft || leftBrief)) OnLeftDown();
        if (rightKey && (!wasRight || rightBrief)) OnRightDown();
        (leftBrief, rightBrief) = (leftKey && !leftHeld, rightKey && !rightHeld);
        if (!leftKey && wasLeft) OnLeftUp();
        if (!rightKey && wasRight) OnRightUp();
    }

    private static bool IsAny(Key[] keys, Func<Key, bool> state)
    {
        foreach (var key in keys)
            if (state(key)) return true;
        return false;
    }
}
