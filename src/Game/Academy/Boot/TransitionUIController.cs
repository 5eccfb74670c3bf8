using Encore.Engine;

namespace Encore.Game;

/// <summary>The star that covers the screen while the academy loads, with its watchdog.</summary>
public class TransitionUIController : Component
{
    public bool IsTransitioning { get; private set; }

    public event Action? OnTransitionEnd;

    public void DoTransition(bool enter) { }

    public void OpenActiveTransition() { }

    public void EndTransition() => OnTransitionEnd?.Invoke();
}
