namespace Encore.Engine;

/// <summary>
/// For what covers the whole window: while it is enabled, <see cref="Input"/> tells nobody of presses, keys or the wheel. Pointer
/// events still go to what is in front, and releases are still told, so that nothing stays held.
/// </summary>
public sealed class InputClaim : Component
{
    private static readonly PerRun<List<InputClaim>> Claims = new(static () => []);

    /// <summary>Escape in this frame, for the latest claim only.</summary>
    public bool BackPressed => Claims.Value is [.., var latest] && latest == this && InputFeed.Pressed[(int)Key.Escape];

    internal static bool IsMade => Claims.Value.Count > 0;

    protected internal override void OnEnable()
    {
        Claims.Value.Add(this);
        KeyboardFocus.Clear();
    }

    protected internal override void OnDisable()
    {
        // The key that ended the claim must not also close what lies behind.
        if (BackPressed) InputFeed.Use(Key.Escape);
        Claims.Value.Remove(this);
    }
}
