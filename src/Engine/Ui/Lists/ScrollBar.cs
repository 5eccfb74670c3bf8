using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// Shows and moves the place of a vertical <see cref="ScrollView"/>. While everything fits it is invisible, and the view has
/// the whole width.
/// </summary>
public sealed class ScrollBar : Renderer, IPointerDown, IDragBegin, IDrag
{
    private float grip;

    public ScrollBar() => CatchesPointer = true;

    public required ScrollView View { get; init; }
    public Picture? Track { get; init; }
    public Picture? Thumb { get; init; }
    public float ShortestThumb { get; init; } = 88;

    /// <summary>How much narrower the view gets to make room for the bar; 0 leaves the view as it is.</summary>
    public float Room { get; init; }

    public override Rect Bounds => Object.LocalRect;

    public override bool Contains(Vector2 point) => IsNeeded && Bounds.Contains(point);

    public void OnPointerDown(PointerEvent e)
    {
        e.DragsAtOnce = true;
        var at = e.PositionIn(Object).Y;
        var thumb = ThumbPlace;
        grip = at >= thumb.Bottom && at <= thumb.Top ? thumb.Top - at : thumb.Height / 2;
        Follow(e);
    }

    public void OnDragBegin(PointerEvent e) => Follow(e);

    public void OnDrag(PointerEvent e) => Follow(e);

    protected internal override void OnCreate() => View.Scrolled += MakeRoom;

    protected internal override void OnDestroy() => View.Scrolled -= MakeRoom;

    protected internal override void Draw(Painter painter)
    {
        if (!IsNeeded) return;
        if (Track is not null) painter.DrawSliced(Track, Object.LocalRect, Tint);
        if (Thumb is not null) painter.DrawSliced(Thumb, ThumbPlace, Tint);
    }

    private bool IsNeeded => View.Range.Y > 0.5f;

    /// <summary>A narrower view never has less to scroll, so this comes to rest.</summary>
    private void MakeRoom()
    {
        if (Room <= 0 || View.Object.Layout is not { } layout) return;
        var room = IsNeeded ? Room : 0;
        layout.Size = layout.Size with { X = -room };
        layout.Position = layout.Position with { X = -room / 2 };
    }

    private Rect ThumbPlace
    {
        get
        {
            var area = Object.LocalRect;
            var shown = View.Object.Size.Y / Math.Max(1, View.Range.Y + View.Object.Size.Y);
            var height = Math.Min(area.Height, Math.Max(ShortestThumb, area.Height * shown));
            var share = Math.Clamp(View.Offset.Y / Math.Max(1, View.Range.Y), 0, 1);
            return new Rect(area.Left, area.Top - height - (area.Height - height) * share, area.Width, height);
        }
    }

    private void Follow(PointerEvent e)
    {
        var area = Object.LocalRect;
        var way = area.Height - ThumbPlace.Height;
        if (way <= 0) return;
        var share = (area.Top - e.PositionIn(Object).Y - grip) / way;
        View.Offset = View.Offset with { Y = share * View.Range.Y };
    }
}
