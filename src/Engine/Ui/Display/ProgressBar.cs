namespace Encore.Engine;

/// <summary>A bar that fills from left to right.</summary>
public sealed class ProgressBar : Renderer, IMoving
{
    private float value, shown = float.NaN, from;
    private double changedAt;

    public Picture? Track { get; set; }
    public Picture? Fill { get; set; }

    /// <summary>How far the fill lies inside the track.</summary>
    public float Inset { get; set; } = 4;

    /// <summary>Real seconds that the bar takes to follow its value; 0 jumps.</summary>
    public float FollowTime { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (this.value == value) return;
            this.value = value;
            if (FollowTime <= 0 || !HasObject || !IsActiveAndEnabled || float.IsNaN(shown))
            {
                shown = value;
                return;
            }
            from = shown;
            changedAt = Time.RealNow;
            Movements.Start(this);
        }
    }

    public override Rect Bounds => Object.LocalRect;

    protected internal override void OnDisable() => shown = value;

    bool IMoving.Move()
    {
        var t = (float)Math.Min(1, (Time.RealNow - changedAt) / Math.Max(FollowTime, 0.001f));
        shown = from + (value - from) * Easing.OutCubic(t);
        return t < 1;
    }

    protected internal override void Draw(Painter painter)
    {
        var area = Object.LocalRect;
        if (Track is not null) painter.DrawSliced(Track, area, Tint);
        if (float.IsNaN(shown)) shown = value;
        if (Fill is null || shown <= 0) return;
        var width = (area.Width - 2 * Inset) * shown;
        var fill = new Rect(area.Left + Inset, area.Bottom + Inset, width, area.Height - 2 * Inset);
        // Narrower than its two round ends the fill would bulge, so it is cut off instead.
        var narrowest = Fill.Slices.Left + Fill.Slices.Right;
        if (width >= narrowest)
        {
            painter.DrawSliced(Fill, fill, Tint);
            return;
        }
        painter.PushClip(fill);
        painter.DrawSliced(Fill, fill with { Size = new(narrowest, fill.Height) }, Tint);
        painter.PopClip();
    }
}
