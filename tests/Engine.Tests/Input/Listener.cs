namespace Encore.Engine.Tests;

/// <summary>Writes down what an object hears of the pointer.</summary>
internal class Listener(List<string> calls) : Component, IPointerDown, IPointerUp, IPointerClick
{
    public Action<PointerEvent>? Pressed;

    protected void Add(string what) => calls.Add($"{Name}.{what}");

    public void OnPointerDown(PointerEvent e)
    {
        Add("down");
        Pressed?.Invoke(e);
    }

    public void OnPointerUp(PointerEvent e) => Add("up");
    public void OnPointerClick(PointerEvent e) => Add(e.Clicks == 1 ? "click" : $"click{e.Clicks}");
}

internal sealed class HoverListener(List<string> calls) : Component, IPointerEnter, IPointerExit
{
    public void OnPointerEnter(PointerEvent e) => calls.Add($"{Name}.enter");
    public void OnPointerExit(PointerEvent e) => calls.Add($"{Name}.exit");
}

internal sealed class DragListener(List<string> calls) : Component, IDragBegin, IDrag, IDragEnd
{
    public Action<PointerEvent>? Dragged;

    public void OnDragBegin(PointerEvent e) => calls.Add($"{Name}.begin");

    public void OnDrag(PointerEvent e)
    {
        if (calls[^1] != $"{Name}.drag") calls.Add($"{Name}.drag");
        Dragged?.Invoke(e);
    }

    public void OnDragEnd(PointerEvent e) => calls.Add($"{Name}.end");
}

internal sealed class DropListener(List<string> calls) : Component, IDropTarget
{
    public void OnDrop(PointerEvent e) => calls.Add($"{Name}.drop({e.Dragged?.Name})");
}
