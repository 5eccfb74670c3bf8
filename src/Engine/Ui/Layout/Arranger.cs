using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// Puts the children of its object in their places, and does so again whenever one of them comes, goes or changes its size.
/// </summary>
/// <remarks>
/// A child's own <see cref="RectLayout"/> says what it wishes. A size above 0 is kept; 0, or no layout at all, means as large
/// as its content; a side whose anchors lie apart takes the room that is left. Across the direction of a row or column a
/// child stands where its anchor hangs it. <see cref="RectLayout.Position"/> moves it away from its place, for animations.
/// </remarks>
public abstract class Arranger : Component, IMeasured
{
    private Margins padding;
    private bool fitsWidth, fitsHeight;
    private Vector2 smallest, largest = new(float.PositiveInfinity);

    // Everyone around asks for the size a few times, mostly with two widths: none, and the final one.
    private (float Width, Vector2 Size) free = (-1, default), bound = (-1, default);

    internal bool WaitsForLayout;

    /// <summary>Air between the object's edges and its content.</summary>
    public Margins Padding { get => padding; set => Change(ref padding, value); }

    /// <summary>The object itself becomes as wide as its content. Needless inside another arranger.</summary>
    public bool FitsWidth { get => fitsWidth; set => Change(ref fitsWidth, value); }

    /// <summary>The object itself becomes as high as its content. Needless inside another arranger.</summary>
    public bool FitsHeight { get => fitsHeight; set => Change(ref fitsHeight, value); }

    /// <summary>Both of <see cref="FitsWidth"/> and <see cref="FitsHeight"/>.</summary>
    public bool Fits { set => FitsWidth = FitsHeight = value; }

    /// <summary>The object wants at least this size, however little it contains.</summary>
    public Vector2 Smallest { get => smallest; set => Change(ref smallest, value); }

    /// <summary>The object wants no more than this, however much it contains.</summary>
    public Vector2 Largest { get => largest; set => Change(ref largest, value); }

    public Vector2 Measure(float width)
    {
        width = Math.Max(0, width);
        ref var known = ref width == 0 ? ref free : ref bound;
        if (known.Width != width) known = (width, FindSize(width));
        return known.Size;
    }

    private Vector2 FindSize(float width)
    {
        var around = new Vector2(padding.Left + padding.Right, padding.Top + padding.Bottom);
        var size = MeasureContent(width == 0 ? 0 : Math.Max(1, width - around.X)) + around;
        // Text that must break into lines gets higher.
        if (width == 0 && size.X > largest.X) size = MeasureContent(Math.Max(1, largest.X - around.X)) + around;
        return Vector2.Min(Vector2.Max(size, smallest), largest);
    }

    internal void ForgetSizes() => free.Width = bound.Width = -1;

    /// <summary>Lays out at once what is otherwise laid out before the next drawing.</summary>
    public void Rebuild()
    {
        Ask();
        World.Current.SettleLayout();
    }

    /// <summary>Asks for a new layout before the next drawing.</summary>
    public void Ask() => World.Current.Layouts.Ask(this);

    protected abstract Vector2 MeasureContent(float width);

    /// <summary>Places the children inside the area, whose zero point is the object's lower left corner.</summary>
    protected abstract void Arrange(Rect area);

    protected internal override void OnEnable()
    {
        Object.Arranger = this;
        Ask();
    }

    protected internal override void OnDisable()
    {
        if (Object.Arranger == this) Object.Arranger = null;
        foreach (var child in Object.Children)
            child.Layout?.Arranged = null;
    }

    protected internal override void OnResize() => Ask();

    internal void Arrange()
    {
        if (!IsActiveAndEnabled || Object.Layout is not { } layout) return;
        if (layout.Arranged is null && (fitsWidth || fitsHeight))
        {
            var wanted = Measure(fitsWidth ? 0 : Object.Size.X);
            layout.Size = new Vector2(fitsWidth ? wanted.X : layout.Size.X, fitsHeight ? wanted.Y : layout.Size.Y);
        }
        Arrange(new Rect(Vector2.Zero, Object.Size).Without(padding));
    }

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (HasObject) Ask();
    }

    /// <summary>Whether the child takes part: inactive and hovering ones do not.</summary>
    protected static bool TakesPart(SceneObject child) =>
        child is { Active: true, IsRemoved: false } && child.Layout is not { Floats: true };

    protected static void Put(SceneObject child, Rect place)
    {
        child.Layout ??= new RectLayout();
        child.Layout.Arranged = place;
    }

    /// <summary>How large a child wishes to be. A side that takes what is left counts as large as its content.</summary>
    protected static Vector2 SizeOf(SceneObject child, float width)
    {
        var layout = child.Layout;
        var size = layout is null ? Vector2.Zero : new Vector2(
            layout.AnchorMin.X == layout.AnchorMax.X ? layout.Size.X : 0,
            layout.AnchorMin.Y == layout.AnchorMax.Y ? layout.Size.Y : 0);
        if (size.X > 0 && size.Y > 0) return size;
        var content = Vector2.Zero;
        foreach (var component in child.Components)
            if (component is IMeasured measured) content = Vector2.Max(content, measured.Measure(size.X > 0 ? size.X : width));
        return new Vector2(size.X > 0 ? size.X : content.X, size.Y > 0 ? size.Y : content.Y);
    }
}
