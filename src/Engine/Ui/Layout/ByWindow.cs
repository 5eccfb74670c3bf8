namespace Encore.Engine;

/// <summary>Gives its object one place in a wide window and another one in a tall window.</summary>
public sealed class ByWindow : Component
{
    /// <summary>A window narrower than this, in interface units, is tall.</summary>
    public const float NarrowestWide = 1400;

    private bool? tall;

    public static bool IsTall => Canvas.WindowSize.X < NarrowestWide - 0.5f;

    /// <summary>Null hides the object in a wide window.</summary>
    public RectLayout? Wide { get; init; }

    /// <summary>Null hides the object in a tall window.</summary>
    public RectLayout? Tall { get; init; }

    /// <summary>Called with true when the window becomes tall, with false when it becomes wide, and once at the start.</summary>
    public Action<bool>? Changed { get; init; }

    protected internal override void OnCreate()
    {
        World.Current.Layouts.Add(this);
        Apply();
    }

    protected internal override void OnDestroy() => World.Current.Layouts.Remove(this);

    internal void Apply()
    {
        if (tall == IsTall) return;
        tall = IsTall;
        var place = IsTall ? Tall : Wide;
        if (place is not null) Object.Layout = place;
        // What has a place in both windows is shown and hidden by its screen alone.
        if (Wide is null != Tall is null) Object.Active = place is not null;
        Changed?.Invoke(IsTall);
    }
}

/// <summary>A row in a wide window, a column in a tall one.</summary>
public sealed class RowOrColumn : Stack
{
    private protected override int Axis => ByWindow.IsTall ? 1 : 0;
}
