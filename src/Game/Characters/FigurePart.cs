using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// One picture of a figure. Dress it like any sprite: change its picture, tint, place, scale or activity. It never draws
/// itself: <see cref="CharacterFigure"/> draws all parts as one thing, each where its bone is.
/// </summary>
public sealed class FigurePart : SpriteRenderer
{
    private Picture? seen, substitute;
    private int seenItem, substituteItem;

    internal FigurePart(RigPart place)
    {
        Place = place;
        Enabled = false;
    }

    public RigPart Place { get; }

    /// <summary>The item that the picture belongs to, or 0.</summary>
    public int Item
    {
        get
        {
            if (seen == Picture) return seenItem;
            seen = Picture;
            return seenItem = CharacterFiles.ItemOf(Picture);
        }
    }

    /// <summary>The picture, or that of another item shown in its place.</summary>
    internal Picture? ShownAs(int item)
    {
        if (item == Item) return Picture;
        if (item == substituteItem) return substitute;
        substituteItem = item;
        return substitute = CharacterFiles.PictureOf(item, Place);
    }

    /// <summary>Where dress rules have put the part, in pixels of the drawing.</summary>
    internal bool IsMoved(out Matrix3x2 matrix)
    {
        matrix = Matrix3x2.Identity;
        if (Object.Position == Vector3.Zero && Object.Scale == Vector2.One) return false;
        var rig = FigureRig.Current;
        matrix = Matrix3x2.CreateScale(Object.Scale, rig.Pivot);
        matrix.Translation += Object.Position.AsVector2() * rig.PixelsPerUnit;
        return true;
    }
}
