namespace Encore.Engine;

/// <summary>Leads from line to line: by a tap on its object, or by the space bar and Enter while nothing lies over it.</summary>
public sealed class DialogInput : Component, IPointerClick
{
    private bool hasCompleted;

    public required Writer Writer { get; init; }

    /// <summary>What a click does, unless the input is switched off.</summary>
    public void GoOn()
    {
        if (Enabled) Writer.OnNextLineEvent();
    }

    /// <summary>The second click of a double click must not take away the line that the first one has completed.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        var isSecond = hasCompleted && e.Clicks > 1;
        hasCompleted = !isSecond && Writer.Target is { } text && text.Revealed < text.Length;
        if (!isSecond) GoOn();
    }

    protected internal override void OnUpdate()
    {
        if ((Input.IsPressed(Key.Space) || Input.IsPressed(Key.Enter)) && KeyboardFocus.IsReachable(Object)) GoOn();
    }
}
