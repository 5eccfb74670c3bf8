namespace Encore.Engine;

/// <summary>A switch or check box. Its picture is the <see cref="Image"/> on the same object.</summary>
public sealed class Toggle : Control, IPointerClick, ISubmit
{
    private bool on;

    public Picture? OnPicture { get; set; }
    public Picture? OffPicture { get; set; }

    /// <summary>Called with the new value when the player or the game changed it.</summary>
    public Action<bool>? Changed { get; set; }

    public bool On
    {
        get => on;
        set
        {
            if (on == value) return;
            SetSilently(value);
            if (HasObject) Changed?.Invoke(value);
        }
    }

    /// <summary>Shows a value without telling anyone.</summary>
    public void SetSilently(bool value)
    {
        on = value;
        OnStateChanged();
    }

    /// <summary>A double click switches once.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (e.Clicks == 1) OnSubmit();
    }

    public void OnSubmit()
    {
        if (IsUsable) On = !on;
    }

    protected internal override void OnCreate() => OnStateChanged();

    protected override void OnStateChanged()
    {
        if (!HasObject || Get<Image>() is not { } image) return;
        image.Picture = on ? OnPicture : OffPicture;
        image.Tint = State == ControlState.Disabled ? Color.White.WithAlpha(0.5f) : Color.White;
    }
}
