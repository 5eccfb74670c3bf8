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
        var plan = MakePlan(Axis == 0 ? width : 0, width);
        float along = gap * Math.Max(0, plan.Count - 1), across = 0;
        foreach (var child in Object.Children)
        {
            if (!TakesPart(child)) continue;
            var size = SizeIn(child, plan, width);
            along += size[Axis];
            across = Math.Max(across, size[1 - Axis]);
        }
        return Axis == 0 ? new Vector2(along, across) : new Vector2(across, along);
    }

    protected override void Arrange(Rect area)
    {
        var plan = MakePlan(area.Size[Axis], area.Width);
        var free = plan.Shares > 0 || plan.Count == 0 ? 0 : plan.Spare;
        var between = gap + (pack == Pack.Spread && plan.Count > 1 ? Math.Max(0, free) / (plan.Count - 1) : 0);
        var at = pack switch
        {
            Pack.Center => free / 2,
            Pack.End => free,
            _ => 0,
        };
        // Too long a line starts at its beginning rather than showing its middle.
        at = Math.Max(0, at);
        var room = area.Size[1 - Axis];
        foreach (var child in Object.Children)
        {
            if (!TakesPart(child)) continue;
            var size = SizeIn(child, plan, area.Width);
            var part = Share(child, 1 - Axis);
            if (part > 0) size[1 - Axis] = room * part + child.Layout!.Size[1 - Axis];
            else if (Axis == 1 && IsText(child)) size.X = Math.Min(size.X, room);
            var side = part > 0 || child.Layout is null ? 0.5f : child.Layout.AnchorMin[1 - Axis];
            var place = Axis == 0
                ? new Vector2(area.Left + at, area.Bottom + (room - size.Y) * side)
                : new Vector2(area.Left + (room - size.X) * side, area.Top - at - size.Y);
            Put(child, new Rect(place, size));
            at += size[Axis] + between;
        }
    }

    /// <summary>What is left of the room (less than 0: what is missing), and who shares it.</summary>
    private readonly record struct Plan(int Count, float Spare, float Shares, float Text);

    private Plan MakePlan(float room, float width)
    {
        float taken = 0, shares = 0, text = 0;
        var count = 0;
        foreach (var child in Object.Children)
        {
            if (!TakesPart(child)) continue;
            count++;
            var share = room > 0 ? Share(child, Axis) : 0;
            shares += share;
            if (share > 0) continue;
            var size = SizeOf(child, WidthFor(child, width))[Axis];
            taken += size;
            if (Axis == 0 && IsText(child)) text += size;
        }
        return new Plan(count, room > 0 ? room - taken - gap * (count - 1) : 0, shares, text);
    }

    private Vector2 SizeIn(SceneObject child, in Plan plan, float width)
    {
        if (Axis == 1)
        {
            var size = SizeOf(child, WidthFor(child, width));
            return plan.Shares > 0 && Share(child, 1) is > 0 and var part ? size with { Y = Math.Max(0, plan.Spare) * part / plan.Shares } : size;
        }
        var along = SizeOf(child, 0).X;
        if (plan.Shares > 0 && Share(child, 0) is > 0 and var share) along = Math.Max(0, plan.Spare) * share / plan.Shares;
        else if (plan.Spare < 0 && IsText(child)) along = Math.Max(0, along + plan.Spare * along / plan.Text);
        return new Vector2(along, SizeOf(child, along).Y);
    }

    private float WidthFor(SceneObject child, float width) =>
        Axis == 0 ? 0 : width > 0 && Share(child, 0) is > 0 and var part ? width * part + child.Layout!.Size.X : width;

    /// <summary>Text as large as it likes, which gives way when the room is too small.</summary>
    private static bool IsText(SceneObject child) =>
        (child.Layout?.Size.X ?? 0) == 0 && child.Get<Label>() is not null;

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
