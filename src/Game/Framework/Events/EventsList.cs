using Encore.Engine;

namespace Encore.Game;

/// <summary>Reactions that others call by their number.</summary>
public class EventsList : Component
{
    public Action?[] events = [];

    public void InvokeEvent(int index)
    {
        if (index >= 0 && index < events.Length) events[index]?.Invoke();
    }
}
