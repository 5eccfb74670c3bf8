/*
 * Lets senders pass a value to listener components without holding references to them. A listener
 * joins its event asset when it is enabled and leaves when it is disabled. Send hands the value to
 * the registered listeners, and OnSendEvent passes it on to their CustomResponse.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>As <see cref="GameEvent"/>, carrying a value.</summary>
public class CustomGameEvent<T> : DataAsset
{
    private readonly List<CustomGameEventListener<T>> listeners = [];

    public void RegisterListener(CustomGameEventListener<T> listener) => listeners.Add(listener);

    public void UnregisterListener(CustomGameEventListener<T> listener) => listeners.Remove(listener);

    public virtual void Send(T input)
    {
        // The index is checked again because a response may remove several listeners: if the call
        // at 2 of three removes two of them, 1 is skipped and 0 still runs.
        for (var i = listeners.Count - 1; i >= 0; i--)
            if (i < listeners.Count) listeners[i].OnSendEvent(input);
    }

    public virtual void ShowListeners()
    {
        for (var i = listeners.Count - 1; i >= 0; i--)
            Log.Info($"<color=magenta>[{Name}]</color><color=cyan>[{listeners[i].Name}]</color>");
    }
}

public abstract class CustomGameEventListener<T> : Component
{
    public abstract CustomGameEvent<T> CustomEvent { get; }
    public abstract Action<T>? CustomResponse { get; }

    /// <summary>
    /// CustomEvent cannot be absent here, unlike the event of a GameEventListener, so a subclass
    /// must have it ready before it is enabled.
    /// </summary>
    protected override void OnEnable() => CustomEvent.RegisterListener(this);

    protected override void OnDisable() => CustomEvent.UnregisterListener(this);

    public virtual void OnSendEvent(T input) => CustomResponse?.Invoke(input);
}
