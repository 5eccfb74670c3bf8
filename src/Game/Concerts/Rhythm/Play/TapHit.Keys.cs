using Encore.Engine;

namespace Encore.Game;

// Two keys for two fingers. The arrows do the same, and the right mouse button is the right finger of those who play with the mouse.
public partial class TapHit
{
    private static readonly Key[] LeftKeys = [Key.Z, Key.Left], RightKeys = [Key.M, Key.Right, Key.MouseRight];

    private bool leftKey, rightKey;

    protected override void OnUpdate()
    {
        // Only what is held when the song goes on counts.
        if (Manager.isPaused) return;
        var (wasLeft, wasRight) = (leftKey, rightKey);
        (leftKey, rightKey) = (IsAnyHeld(LeftKeys), IsAnyHeld(RightKeys));
        if (leftKey && !wasLeft) OnLeftDown();
        if (rightKey && !wasRight) OnRightDown();
        if (!leftKey && wasLeft) OnLeftUp();
        if (!rightKey && wasRight) OnRightUp();
    }

    private static bool IsAnyHeld(Key[] keys)
    {
        foreach (var key in keys)
            if (Input.IsHeld(key)) return true;
        return false;
    }
}
