using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// What lies over the world at the top of the window: counters, map and settings. A tall window is filled from side to side, a wide
/// one has a gap.
/// </summary>
/// <param name="View">What the camera sees.</param>
/// <param name="Unit">One unit of the interface in the world.</param>
internal readonly record struct CounterRow(Rect View, float Unit)
{
    /// <summary>So far from the right the buttons begin.</summary>
    private const float Corner = 250;

    public static CounterRow Now => new(Camera.Main?.VisibleArea ?? default, ScreenSized.WindowUnit);

    /// <summary>How far something in the world would have to move to show whole; 0 when it does.</summary>
    public float Covers(Vector2 middle, float radius)
    {
        var down = middle.Y + radius - View.Top + NotePlace.UsualTop * Unit;
        if (down <= 0 || ByWindow.IsTall) return Math.Max(0, down);
        var (left, right) = (View.Left + AcademyHud.CountersEnd * Unit, View.Right - Corner * Unit);
        var aside = Math.Max(left - middle.X, middle.X - right) + radius;
        return Math.Min(down, Math.Max(0, Math.Max(aside, middle.Y + radius - View.Top)));
    }

    public bool IsNear(CounterRow other, float distance) =>
        Vector2.Distance(View.Min, other.View.Min) < distance && Vector2.Distance(View.Max, other.View.Max) < distance;
}
