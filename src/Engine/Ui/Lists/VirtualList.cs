using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// The content of a <see cref="ScrollView"/> with many items of one size: only those that show have an object, and objects
/// that leave the view return with another item.
/// </summary>
public sealed class VirtualList<T> : Component
{
    private readonly List<(int Index, SceneObject Cell)> used = [];
    private readonly List<SceneObject> spare = [];
    private IReadOnlyList<T> items = [];
    private ScrollView? view;

    /// <summary>Makes the object of one item.</summary>
    public required Func<SceneObject> Make { get; init; }

    /// <summary>Shows an item on an object that may have shown another one before.</summary>
    public required Action<SceneObject, T> Bind { get; init; }

    /// <summary>With a width of 0, the cells <see cref="Across"/> a list that scrolls downwards share its width.</summary>
    public Vector2 CellSize
    {
        get;
        set
        {
            field = value;
            Show();
        }
    } = new(120);

    /// <summary>Air between cells, sideways and downwards.</summary>
    public Vector2 Gap { get; init; } = new(20);

    public Margins Padding { get; init; }

    /// <summary>Cells side by side (in a list that scrolls sideways: one below the other); 0: as many as fit.</summary>
    public int Across { get; init; } = 1;

    /// <summary>Setting it shows the items anew, even if the list is the same one with other contents.</summary>
    public IReadOnlyList<T> Items
    {
        get => items;
        set
        {
            items = value;
            if (view is null) return;
            foreach (var (_, cell) in used) Release(cell);
            used.Clear();
            Show();
        }
    }

    /// <summary>Objects that show an item now, with its index.</summary>
    public IReadOnlyList<(int Index, SceneObject Cell)> Cells => used;

    /// <summary>Scrolls as far as needed to show an item.</summary>
    public void Reveal(int index)
    {
        if (view is null) return;
        var start = Start(index);
        var axis = Axis;
        var last = start + CellSize[axis] - view.Object.Size[axis];
        var offset = view.Offset;
        offset[axis] = Math.Clamp(offset[axis], Math.Min(last, start), start);
        view.Offset = offset;
    }

    protected internal override void OnCreate()
    {
        view = Object.GetInParents<ScrollView>() ?? throw new InvalidOperationException($"\"{Name}\" lies in no ScrollView.");
        view.Scrolled += Show;
    }

    protected internal override void OnStart() => Show();

    protected internal override void OnDestroy()
    {
        view?.Scrolled -= Show;
    }

    private int Axis => view!.Vertical ? 1 : 0;

    private int Lanes
    {
        get
        {
            if (Across > 0) return Across;
            var side = 1 - Axis;
            var room = view!.Object.Size[side] - (side == 0 ? Padding.Left + Padding.Right : Padding.Top + Padding.Bottom);
            return Math.Max(1, (int)((room + Gap[side] + 0.01f) / (CellSize[side] + Gap[side])));
        }
    }

    private float Start(int index) => (Axis == 1 ? Padding.Top : Padding.Left) + index / Lanes * (CellSize[Axis] + Gap[Axis]);

    private void Show()
    {
        if (view is null || Object.Layout is not { } layout) return;
        var axis = Axis;
        var lanes = Lanes;
        var pitch = CellSize[axis] + Gap[axis];
        var lines = (items.Count + lanes - 1) / lanes;
        var length = (axis == 1 ? Padding.Top + Padding.Bottom : Padding.Left + Padding.Right) + Math.Max(0, lines * pitch - Gap[axis]);
        layout.Size = axis == 1 ? layout.Size with { Y = length } : layout.Size with { X = length };

        // One line more on each side, so that nothing pops in at the edges.
        var offset = view.Offset[axis] - Start(0);
        var first = Math.Max(0, (int)MathF.Floor(offset / pitch) - 1) * lanes;
        var end = Math.Min(items.Count, ((int)MathF.Ceiling((offset + view.Object.Size[axis]) / pitch) + 1) * lanes);
        for (var i = used.Count - 1; i >= 0; i--)
        {
            if (used[i].Index >= first && used[i].Index < end) continue;
            Release(used[i].Cell);
            used.RemoveAt(i);
        }
        for (var index = first; index < end; index++)
            if (!IsShown(index)) used.Add((index, Take(index)));
        foreach (var (index, cell) in used) Put(cell, index, lanes);
    }

    private bool IsShown(int index)
    {
        foreach (var (shown, _) in used)
            if (shown == index) return true;
        return false;
    }

    private SceneObject Take(int index)
    {
        SceneObject cell;
        if (spare.Count > 0)
        {
            cell = spare[^1];
            spare.RemoveAt(spare.Count - 1);
            Bind(cell, items[index]);
            cell.Active = true;
            return cell;
        }
        cell = Make();
        cell.Parent = Object;
        Bind(cell, items[index]);
        return cell;
    }

    private void Release(SceneObject cell)
    {
        if (!cell.IsAlive()) return;
        cell.Active = false;
        spare.Add(cell);
    }

    private void Put(SceneObject cell, int index, int lanes)
    {
        var side = 1 - Axis;
        var sideRoom = side == 0 ? Object.Size.X : view!.Object.Size.Y;
        var size = CellSize.X > 0 ? CellSize : CellSize with { X = Math.Max(0, (sideRoom + Gap.X) / lanes - Gap.X) };
        var sideStart = (sideRoom - lanes * (size[side] + Gap[side]) + Gap[side]) / 2;
        var along = Start(index);
        var across = sideStart + index % lanes * (size[side] + Gap[side]);
        var place = cell.Layout ??= new RectLayout();
        place.Anchor = place.Pivot = new Vector2(0, 1);
        place.Size = size;
        place.Position = Axis == 1 ? new Vector2(across, -along) : new Vector2(along, -across);
    }
}
