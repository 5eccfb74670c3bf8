namespace Encore.Engine;

/// <summary>
/// A value between two ends, set by dragging or by the arrow keys. The bar on the same object shows it, and the knob stands
/// at its end.
/// </summary>
public sealed class Slider : Control, IDragBegin, IDrag, IDragEnd, IKeyInput
{
    private float value, min, max = 1;

    public float Min { get => min; set => SetEnd(ref min, value); }

    public float Max { get => max; set => SetEnd(ref max, value); }

    /// <summary>Distance between the values that can be chosen; 0: any.</summary>
    public float Step { get; set; }

    public SceneObject? Knob { get; set; }

    public Action<float>? Changed { get; set; }

    /// <summary>The player let go of the knob or pressed a key: time to play a sample, or to save.</summary>
    public Action<float>? Released { get; set; }

    public float Value
    {
        get => value;
        set
        {
            var last = this.value;
            SetSilently(value);
            if (last != this.value && HasObject) Changed?.Invoke(this.value);
        }
    }

    /// <summary>Shows a value without telling anyone.</summary>
    public void SetSilently(float wanted)
    {
        if (float.IsNaN(wanted)) return;
        if (Step > 0) wanted = min + MathF.Round((wanted - min) / Step) * Step;
        value = Math.Clamp(wanted, min, Math.Max(min, max));
        Show();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        e.DragsAtOnce = true;
        Follow(e);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        var wasPressed = State == ControlState.Pressed;
        base.OnPointerUp(e);
        if (wasPressed && !e.IsDragging) Released?.Invoke(value);
    }

    // The drag belongs to the slider, not to a list around it.
    public void OnDragBegin(PointerEvent e) => Follow(e);

    public void OnDrag(PointerEvent e) => Follow(e);

    public void OnDragEnd(PointerEvent e)
    {
        if (IsUsable) Released?.Invoke(value);
    }

    public void OnKey(KeyEvent e)
    {
        var direction = e.Key switch { Key.Left => -1, Key.Right => 1, _ => 0 };
        if (direction == 0 || !IsUsable) return;
        Value += direction * (Step > 0 ? Step : (max - min) / 20);
        Released?.Invoke(value);
        e.Used = true;
    }

    protected internal override void OnCreate()
    {
        Bounces = false;
        Show();
    }

    protected internal override void OnResize() => Show();

    private void Follow(PointerEvent e)
    {
        if (!IsUsable) return;
        var rect = Object.LocalRect;
        var margin = Margin(rect);
        var share = (e.PositionIn(Object).X - rect.Left - margin) / Math.Max(1, rect.Width - 2 * margin);
        Value = min + Math.Clamp(share, 0, 1) * (max - min);
    }

    private void Show()
    {
        if (!HasObject) return;
        var share = max > min ? (value - min) / (max - min) : 0;
        var width = Object.Size.X;
        if (width <= 0) return;
        var margin = Margin(Object.LocalRect);
        var at = margin + (width - 2 * margin) * share;
        Get<ProgressBar>()?.Value = at / width;
        if (Knob?.Layout is not { } layout) return;
        layout.Anchor = new(0, 0.5f);
        layout.Pivot = new(0.5f);
        layout.Position = layout.Position with { X = at };
    }

    /// <summary>The knob's middle stops short of the bar's ends.</summary>
    private static float Margin(Rect rect) => Math.Min(rect.Height / 2, rect.Width / 2);

    private void SetEnd(ref float end, float newEnd)
    {
        if (end == newEnd) return;
        end = newEnd;
        SetSilently(value);
    }
}
