using Encore.Engine;

namespace Encore.Game.ZevraGameKit;

/// <summary>Actions that an animation calls by number from its timeline.</summary>
public class AnimationEvents : Component
{
    public Action?[] events = [];

    public void InvokeEvent(int index)
    {
        if (index >= 0 && index < events.Length) events[index]?.Invoke();
    }
}
