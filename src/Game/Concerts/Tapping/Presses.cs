using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A finger or a button of the mouse that went down. The left button counts as finger 0, the right one as finger 1.</summary>
/// <param name="Position">In pixels.</param>
/// <param name="Index">Which finger.</param>
/// <param name="IsRightButton">Objects do not hear of this one by themselves.</param>
public readonly record struct Press(Vector2 Position, int Index, bool IsRightButton = false);

/// <summary>For games in which every tap counts, wherever it lands.</summary>
public static class Presses
{
    private static readonly List<Press> Found = [];

    /// <summary>Those of this frame. The list is used again by the next call.</summary>
    public static List<Press> Begun()
    {
        Found.Clear();
        var touches = Input.Touches;
        for (var i = 0; i < touches.Count; i++)
            if (touches[i].Phase == TouchPhase.Began) Found.Add(new(touches[i].Position, i));
        // The first finger is the pointer too.
        if (touches.Count == 0 && Input.PointerPressed) Found.Add(new(Input.PointerPosition, 0));
        if (Input.IsPressed(Key.MouseRight)) Found.Add(new(Input.PointerPosition, 1, IsRightButton: true));
        return Found;
    }
}
