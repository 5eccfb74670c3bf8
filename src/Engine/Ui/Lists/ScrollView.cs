using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// Shows a part of its content, which is its first child: dragged with the finger or the mouse, thrown, turned with the
/// wheel. The content needs no layout; a <see cref="Column"/>, <see cref="Row"/> or <see cref="Grid"/> on it says how large it is.
/// </summary>
public sealed class ScrollView : Renderer, IMoving, IDragBegin, IDrag, IDragEnd, IScroll
{
    private const float WheelStep = 160, Friction = 3.2f, PullBack = 14, Glide = 16, Rest = 8;

    /// <summary>How much of a page must be dragged to turn it, and how many seconds of a throw count for it.</summary>
    private const float PageShare = 0.2f, PageThrow = 0.2f;

    private Vector2 offset, velocity, grip, gripOffset, pageSize;
    private Vector2? goal;
    private bool dragging;

    public ScrollView() => CatchesPointer = true;

    public bool Vertical { get; init; } = true;

    public bool Horizontal { get; init; }

    /// <summary>Off: the content stays where it is, whatever the player does.</summary>
    public bool Scrolls { get; set; } = true;

    /// <summary>The content is made of pages, each as large as the view: a drag turns to the next one, and the wheel turns none.</summary>
    public bool Pages { get; init; }

    /// <summary>How far things may stick out of the view before they are cut off.</summary>
    public Margins Overhang { get; init; }

    /// <summary>Called when the content has moved or changed its size.</summary>
    public Action? Scrolled { get; set; }

    public SceneObject? Content => Object.Children.Count > 0 ? Object.Children[0] : null;

    /// <summary>How far the content is scrolled, rightwards and downwards.</summary>
    public Vector2 Offset
    {
        get => offset;
        set
        {
            Stop();
            SetOffset(Clamp(value));
        }
    }

    /// <summary>The largest <see cref="Offset"/>.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, (Content?.Size ?? Vector2.Zero) - Object.Size);

    public override Rect Bounds => Object.LocalRect;

    /// <summary>Moves just as far as needed to show an object inside the content.</summary>
    public void Reveal(SceneObject inner, bool atOnce = false)
    {
        World.Current.SettleLayout();
        var place = inner.LocalRect.Transform(inner.WorldMatrix);
        var view = Object.LocalRect.Transform(Object.WorldMatrix);
        var scale = Math.Max(0.0001f, view.Width / Math.Max(1, Object.Size.X));
        var wanted = offset;
        if (Vertical) wanted.Y += (Math.Max(0, view.Bottom - place.Bottom) - Math.Max(0, place.Top - view.Top)) / scale;
        if (Horizontal) wanted.X += (Math.Max(0, place.Right - view.Right) - Math.Max(0, view.Left - place.Left)) / scale;
        if (atOnce) Offset = wanted;
        else GlideTo(wanted);
    }

    public void OnDragBegin(PointerEvent e)
    {
        var way = Vector2.Abs(e.Position - e.PressPosition);
        if (!Scrolls || !(way.X > way.Y ? CanMove(0) : CanMove(1)))
        {
            // Someone around this view may scroll that way.
            var dragged = e.Dragged;
            var outer = e.SendTo<IDragBegin>(Object.Parent, static (outer, e) => outer.OnDragBegin(e));
            if (e.Dragged == dragged && outer is not null) e.Dragged = outer;
            return;
        }
        Stop();
        dragging = true;
        grip = e.PositionIn(Object);
        gripOffset = offset;
        Movements.Start(this);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!dragging) return;
        var moved = e.PositionIn(Object) - grip;
        var wanted = gripOffset + new Vector2(Horizontal ? -moved.X : 0, Vertical ? moved.Y : 0);
        var last = offset;
        SetOffset(Soften(wanted));
        if (Time.RealDelta > 0) velocity = Vector2.Lerp(velocity, (offset - last) / Time.RealDelta, 0.6f);
    }

    public void OnDragEnd(PointerEvent e)
    {
        if (dragging && Pages) TurnPage();
        dragging = false;
    }

    public void OnScroll(PointerEvent e)
    {
        // A mouse has one wheel: it moves the content sideways where that is the only way.
        var turn = CanMove(1) ? new Vector2(Horizontal ? e.Scroll.X : 0, -e.Scroll.Y) : new Vector2(e.Scroll.X - e.Scroll.Y, 0);
        var start = goal ?? offset;
        var wanted = Clamp(start + turn * WheelStep);
        if (Scrolls && !Pages && wanted != start) GlideTo(wanted);
        else e.SendTo<IScroll>(Object.Parent, static (outer, e) => outer.OnScroll(e));
    }

    bool IMoving.Move()
    {
        var seconds = Time.RealDelta;
        if (dragging)
        {
            // A finger that rests before it leaves does not throw.
            velocity *= MathF.Exp(-10 * seconds);
            return true;
        }
        if (Input.PointerPressed && Object.LocalRect.Contains(Object.ToLocal(ScreenPoints.ToWorld(Object, Input.PointerPosition))))
            Stop();
        if (goal is { } target)
        {
            SetOffset(Vector2.Lerp(offset, target, 1 - MathF.Exp(-Glide * seconds)));
            if (Vector2.Distance(offset, target) > 0.5f) return true;
            goal = null;
            SetOffset(target);
            return false;
        }
        var next = offset + velocity * seconds;
        velocity *= MathF.Exp(-Friction * seconds);
        var nearest = Clamp(next);
        if (nearest != next)
        {
            velocity *= MathF.Exp(-25 * seconds);
            next = Vector2.Lerp(next, nearest, 1 - MathF.Exp(-PullBack * seconds));
            if (Vector2.Distance(next, nearest) < 0.5f) next = nearest;
        }
        SetOffset(next);
        if (next != nearest || velocity.Length() > Rest) return true;
        velocity = Vector2.Zero;
        return false;
    }

    protected internal override void OnCreate()
    {
        var clip = Object.GetOrAdd<ClipArea>();
        clip.Inset = new Margins(-Overhang.Left, -Overhang.Top, -Overhang.Right, -Overhang.Bottom);
        if (Content is not { } content) return;
        content.Layout ??= Vertical ? Horizontal ? Place.TopLeft(0, 0, 0, 0) : Place.TopStrip(0, 0) : Place.LeftStrip(0, 0);
        if (content.Get<Arranger>() is { } arranger)
        {
            arranger.FitsHeight |= Vertical;
            arranger.FitsWidth |= Horizontal;
        }
        content.Components.Add(new ContentWatch(this));
    }

    protected internal override void OnDisable()
    {
        dragging = false;
        Stop();
        SetOffset(Clamp(offset));
    }

    protected internal override void OnResize() => ContentChanged();

    protected internal override void Draw(Painter painter) { }

    private void ContentChanged()
    {
        // While everything fits, things may stick out as far as they like.
        Get<ClipArea>()?.Enabled = Range != Vector2.Zero;
        if (Pages && pageSize != Object.Size)
        {
            // The view still shows the page that it showed.
            if (pageSize is { X: > 0, Y: > 0 }) offset = Vector2.Round(offset / pageSize) * Object.Size;
            pageSize = Object.Size;
            Stop();
        }
        if (!dragging) offset = Clamp(offset);
        Show();
        Scrolled?.Invoke();
    }

    /// <summary>A short way is enough, or a throw.</summary>
    private void TurnPage()
    {
        var way = (offset - gripOffset + velocity * PageThrow) / Object.Size / PageShare;
        GlideTo(gripOffset + Vector2.Clamp(Vector2.Truncate(way), -Vector2.One, Vector2.One) * Object.Size);
    }

    private void GlideTo(Vector2 wanted)
    {
        velocity = Vector2.Zero;
        goal = Clamp(wanted);
        Movements.Start(this);
    }

    private void Stop()
    {
        velocity = Vector2.Zero;
        goal = null;
    }

    private void SetOffset(Vector2 value)
    {
        if (value == offset) return;
        offset = value;
        Show();
        Scrolled?.Invoke();
    }

    private void Show()
    {
        if (Content?.Layout is { } layout) layout.Position = new Vector2(Horizontal ? -offset.X : layout.Position.X, Vertical ? offset.Y : layout.Position.Y);
    }

    private bool CanMove(int axis) => (axis == 0 ? Horizontal : Vertical) && Range[axis] > 0;

    private Vector2 Clamp(Vector2 wanted) => Vector2.Clamp(wanted, Vector2.Zero, Range);

    /// <summary>Past its ends the content follows ever less.</summary>
    private Vector2 Soften(Vector2 wanted)
    {
        var nearest = Clamp(wanted);
        var past = wanted - nearest;
        return nearest + new Vector2(Soften(past.X), Soften(past.Y));
    }

    private static float Soften(float past) => past / (1 + MathF.Abs(past) / 240);

    private sealed class ContentWatch(ScrollView view) : Component
    {
        protected internal override void OnResize() => view.ContentChanged();
    }
}
