using System.Numerics;

namespace Encore.Engine;

/// <summary>Where the content of a row or column stands when there is more room than it needs.</summary>
public enum Pack
{
    Start,
    Center,
    End,
    /// <summary>The first and the last child touch the edges, with equal gaps between all.</summary>
    Spread,
}

/// <summary>One child after the other.</summary>
public abstract class Stack : Arranger
{
    private float gap;
    private Pack pack;

    public float Gap { get => gap; set => Change(ref gap, value); }

    public Pack Pack { get => pack; set => Change(ref pack, value); }

    /// <summary>0: side by side, 1: one below the other.</summary>
    private protected abstract int Axis { get; }

    protected override Vector2 MeasureContent(float width)
    {
        float along = 0, across = 0;
        var count = 0;
        foreach (var child in Object.Children)
        {
            if (!TakesPart(child)) continue;
            var size = SizeOf(child, Axis == 0 ? 0 : width);
            along += size[Axis];
            across = Math.Max(across, size[1 - Axis]);
            count++;
        }
        along += gap * Math.Max(0, count - 1);
        return Axis == 0 ? new Vector2(along, across) : new Vector2(across, along);
    }

    protected override void Arrange(Rect area)
    {
        float taken = 0, shares = 0;
        var count = 0;
        foreach (var child in Object.Children)
        {
            if (!TakesPart(child)) continue;
            count++;
            var share = Share(child, Axis);
            shares += share;
            if (share == 0) taken += SizeOf(child, area.Width)[Axis];
        }
        if (count == 0) return;

        var spare = area.Size[Axis] - taken - gap * (count - 1);
        var free = shares > 0 ? 0 : spare;
        var between = gap + (pack == Pack.Spread && count > 1 ? Math.Max(0, free) / (count - 1) : 0);
        var at = pack switch
        {
            Pack.Center => free / 2,
            Pack.End => free,
            _ => 0,
        };
        foreach (var child in Object.Children)
        {
            if (!TakesPart(child)) continue;
            var size = SizeOf(child, area.Width);
            if (Share(child, Axis) is > 0 and var share) size[Axis] = Math.Max(0, spare) * share / shares;
            var room = area.Size[1 - Axis];
            if (Share(child, 1 - Axis) is > 0 and var part) size[1 - Axis] = room * part + child.Layout!.Size[1 - Axis];
            var anchor = child.Layout?.AnchorMin ?? new Vector2(0.5f);
            var side = Share(child, 1 - Axis) > 0 ? 0.5f : anchor[1 - Axis];
            var place = Axis == 0
                ? new Vector2(area.Left + at, area.Bottom + (room - size.Y) * side)
                : new Vector2(area.Left + (room - size.X) * side, area.Top - at - size.Y);
            Put(child, new Rect(place, size));
            at += size[Axis] + between;
        }
    }

    /// <summary>How much of the room that is left the child asks for, compared with others that do.</summary>
    private static float Share(SceneObject child, int axis) =>
        child.Layout is { } layout ? layout.AnchorMax[axis] - layout.AnchorMin[axis] : 0;
}

/// <summary>Children side by side, the first on the left.</summary>
public sealed class Row : Stack
{
    private protected override int Axis => 0;
}

/// <summary>Children one below the other, the first on top.</summary>
public sealed class Column : Stack
{
    private protected override int Axis => 1;
}
