namespace Encore.Engine;

/// <summary>Leads from line to line: by a tap on its object, or by the space bar and Enter while nothing lies over it.</summary>
public sealed class DialogInput : Component, IPointerClick
{
    public required Writer Writer { get; init; }

    /// <summary>What a click does, unless the input is switched off.</summary>
    public void GoOn()
    {
        if (Enabled) Writer.OnNextLineEvent();
    }

    public void OnPointerClick(PointerEvent e) => GoOn();

    protected internal override void OnUpdate()
    {
        if ((Input.IsPressed(Key.Space) || Input.IsPressed(Key.Enter)) && KeyboardFocus.IsReachable(Object)) GoOn();
    }
}
