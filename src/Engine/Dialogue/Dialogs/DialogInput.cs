namespace Encore.Engine;

/// <summary>Leads from line to line: by a tap on its object, or by the space bar and Enter while nothing lies over it.</summary>
public sealed class DialogInput : Component, IPointerClick
{
    public required Writer Writer { get; init; }

    public void OnPointerClick(PointerEvent e) => Writer.OnNextLineEvent();

    protected internal override void OnUpdate()
    {
        if ((Input.IsPressed(Key.Space) || Input.IsPressed(Key.Enter)) && KeyboardFocus.IsReachable(Object)) Writer.OnNextLineEvent();
    }
}
