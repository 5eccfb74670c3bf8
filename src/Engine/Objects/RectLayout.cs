using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// How a rectangle hangs on its parent's: the anchors are points of the parent (0 to 1, y upwards), the size is added to
/// the span between them, and the pivot of the rectangle stands at <see cref="Position"/> from the anchor.
/// <see cref="Place"/> has short forms for the usual cases.
/// </summary>
public sealed class RectLayout
{
    private Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), position, size;

    private Rect? arranged;

    internal SceneObject? Owner;

    /// <summary>Not put in line by a row, column or grid around it: a badge on a corner, for example.</summary>
    public bool Floats { get; init; }

    /// <summary>Where the arranger around the object has put it, from the parent's lower left corner.</summary>
    internal Rect? Arranged
    {
        get => arranged;
        set
        {
            if (arranged == value) return;
            arranged = value;
            Owner?.Invalidate();
        }
    }

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>From the anchor to the pivot.</summary>
    public Vector2 Position
    {
        get => position;
        set
        {
            if (position == value) return;
            position = value;
            Owner?.Invalidate();
        }
    }

    /// <summary>The whole size where both anchors are one point; else what is added to the span between them.</summary>
    public Vector2 Size { get => size; set => Set(ref size, value); }

    /// <summary>Both anchors at once.</summary>
    public Vector2 Anchor { set { AnchorMin = value; AnchorMax = value; } }

    internal Vector2 SizeIn(Vector2 parentSize) => arranged?.Size ?? parentSize * (anchorMax - anchorMin) + size;

    internal Vector2 PositionIn(Vector2 parentSize, Vector2 parentPivot)
    {
        if (arranged is { } rect) return rect.Min + rect.Size * pivot - parentSize * parentPivot + position;
        var anchor = anchorMin + (anchorMax - anchorMin) * pivot;
        return parentSize * (anchor - parentPivot) + position;
    }

    /// <summary>Goes back to the layout's own wishes; with <paramref name="keepsSize"/> it now wishes for the size it was given.</summary>
    internal void LeaveArranger(bool keepsSize)
    {
        if (keepsSize && arranged is { } rect)
        {
            Anchor = new Vector2(0.5f);
            Size = rect.Size;
        }
        Arranged = null;
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Owner?.Invalidate();
        Owner?.WishChanged();
    }
}
