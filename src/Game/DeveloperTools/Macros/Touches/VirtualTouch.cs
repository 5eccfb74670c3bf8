using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The two fingers of a replay. The game cannot tell them from real ones, which go on working beside them.</summary>
public sealed class VirtualTouch : Component
{
    private static readonly Touch[] touches = new Touch[2];
    private static readonly bool[] IsDown = new bool[2];

    /// <summary>What each finger was last told; the game sees it a frame later.</summary>
    public static IReadOnlyList<Touch> Touches => touches;

    public static int TouchCount => (IsDown[0] ? 1 : 0) + (IsDown[1] ? 1 : 0);

    public static Touch GetTouch(int index) => touches[index];

    /// <summary>One press or one release of finger 0 or 1.</summary>
    public void TapAt(int index, Vector2 pos, bool isPressed)
    {
        if (isPressed) VirtualFingers.Press((byte)index, pos);
        else VirtualFingers.Release((byte)index, pos);
        touches[index] = new Touch(index, pos, Vector2.Zero, isPressed ? TouchPhase.Began : TouchPhase.Ended, IsVirtual: true);
        IsDown[index] = isPressed;
    }

    /// <summary>A press and its release, which take a frame each.</summary>
    /// <param name="then">Called when the game has seen both.</param>
    public void Tap(Action? then, int index, Vector2 pos) => HoldClickOverSeconds(then, index, pos, pos, 0);

    /// <summary>A drag that is fast at first and creeps up to its end, so that it flings nothing.</summary>
    /// <param name="arg">Called when the game has seen the release.</param>
    public void HoldClickOverSeconds(Action? arg, int index, Vector2 startPosition, Vector2 endPosition, float seconds) =>
        StartRoutine(Drag(arg, index, startPosition, endPosition, seconds));

    /// <summary>Ends all drags; what is pressed is let go without a click, and nobody is called.</summary>
    public void LiftAll()
    {
        StopAllRoutines();
        for (byte index = 0; index < IsDown.Length; index++)
            if (IsDown[index]) VirtualFingers.Cancel(index, touches[index].Position);
        Array.Clear(IsDown);
        VirtualKeyBoard.Instance.Remember(null);
    }

    private IEnumerator<Wait> Drag(Action? then, int index, Vector2 point, Vector2 end, float seconds)
    {
        TapAt(index, point, isPressed: true);
        yield return Wait.NextFrame;
        for (var elapsed = Time.Delta; elapsed < seconds; elapsed += Time.Delta)
        {
            var delta = (end - point) * (elapsed / seconds);
            point += delta;
            touches[index] = touches[index] with { Position = point, Delta = delta, Phase = TouchPhase.Moved };
            VirtualFingers.Move((byte)index, point);
            yield return Wait.NextFrame;
        }
        TapAt(index, point, isPressed: false);
        while (!VirtualFingers.HaveArrived) yield return Wait.NextFrame;
        VirtualKeyBoard.Instance.Remember(VirtualKeyBoard.FocusedField, hidesSystemKeyboard: true);
        then?.Invoke();
    }
}
