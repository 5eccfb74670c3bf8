using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// What is to be seen of people, and of the menus over them and their furniture.
public partial class CameraController
{
    /// <summary>What is to be seen around feet: the body, the bubble over it, and the room that the HUD takes at the window's edges.</summary>
    private static readonly Vector2 Below = new(1.1f, 2), Above = new(1.1f, 4);

    /// <summary>Nobody stands nearer to the end of the grounds.</summary>
    private const float NearestToEnd = 2;

    /// <summary>So far the view may leave the grounds, for the buttons around somebody at their end.</summary>
    private float beyond;

    /// <summary>What a note may cover of the view.</summary>
    private static float NoteHeight => NotePlace.Reach * ScreenSized.WindowUnit;

    /// <summary>Centers somebody, or comes as near to that as it must to show the others too, if one view can.</summary>
    internal void Center(Vector3 target, IEnumerable<Vector3> others)
    {
        var feet = others.Prepend(target).Select(static place => place.AsVector2()).ToList();
        var (least, most) = (feet.Aggregate(Vector2.Max) + Above - HalfView, feet.Aggregate(Vector2.Min) - Below + HalfView);
        Center(least.X <= most.X && least.Y <= most.Y ? new Vector3(Vector2.Clamp(target.AsVector2(), least, most), 0) : target);
    }

    /// <summary>Brings somebody who was tapped to the middle, or as far below it as the buttons around need to stand clear of the face and of a note.</summary>
    internal void VisitWithMenu(Vector3 feet)
    {
        var highest = OverHead.Chest - OverHead.Soles + (OptionsScreen.Top + Kit.WorldButtonArea.Top) * ScreenSized.UnitsPerPixel + NoteHeight;
        Visit(feet + new Vector3(0, Math.Max(OverFeet, highest - HalfView.Y), 0));
    }

    /// <summary>Moves just so far that somebody who was put down can be seen, with the menu overhead.</summary>
    internal void KeepInView(Vector3 feet)
    {
        var (unit, place) = (ScreenSized.UnitsPerPixel, feet.AsVector2());
        var highest = OverHead.AboveHats - OverHead.Soles + (OptionsScreen.DropTop + Kit.WorldButtonArea.Top) * unit + NoteHeight;
        var least = place + new Vector2(IdolPlate.Reach * unit, highest) - HalfView;
        var most = place - new Vector2(IdolPlate.Reach, IdolPlate.Depth) * unit + HalfView;
        Center(new Vector3(Vector2.Clamp(targetPosition.AsVector2(), least, most), 0));
    }

    /// <summary>Little by little, as the view itself comes and goes.</summary>
    private void YieldToMenu()
    {
        var isOpen = ZTGameManager.Instance?.mainHudController is { IsDockClaimed: true };
        var free = NearestToEnd + Math.Max(0, HalfView.X - Bounds.Width / 2);
        var wanted = isOpen ? Math.Max(0, (OptionsScreen.Side + Kit.WorldButtonArea.Right) * ScreenSized.UnitsPerPixel - free) : 0;
        beyond += (wanted - beyond) * Math.Clamp(Time.RealDelta / EaseSeconds, 0, 1);
    }

    /// <summary>The nearest place to a point of the world at which a menu shows whole, below a note.</summary>
    /// <param name="menu">What it covers around its place, in units of the interface.</param>
    internal Vector2 PlaceInView(Vector2 point, Rect menu)
    {
        var (unit, seen) = (ScreenSized.UnitsPerPixel, FreeView);
        return Vector2.Clamp(point, seen.Min - menu.Min * unit, seen.Max - menu.Max * unit - new Vector2(0, NoteHeight));
    }
}
