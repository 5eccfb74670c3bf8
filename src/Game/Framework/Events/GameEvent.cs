using Encore.Engine;

namespace Encore.Game;

/// <summary>An event that objects of a scene react to without knowing who sends it.</summary>
public class GameEvent : DataAsset
{
    private readonly List<GameEventListener> listeners = [];

    public void RegisterListener(GameEventListener listener) => listeners.Add(listener);

    public void UnregisterListener(GameEventListener listener) => listeners.Remove(listener);

    /// <summary>Last come, first called: a listener may leave while it is being called.</summary>
    public virtual void Send()
    {
        for (var i = listeners.Count - 1; i >= 0; i--)
            if (i < listeners.Count) listeners[i].OnEventSend();
    }

    public virtual void ShowListeners()
    {
        Log.Info("<color=magenta>###########################################</color>");
        for (var i = listeners.Count - 1; i >= 0; i--)
            Log.Info($"<color=magenta>[{Name}]</color><color=cyan>[{listeners[i].Name}]</color>");
    }
}

/// <summary>Runs its response whenever its event is sent, while it is enabled.</summary>
public class GameEventListener : Component
{
    public GameEvent? Event;
    public Action? Response;

    protected override void OnEnable() => Event?.RegisterListener(this);

    protected override void OnDisable() => Event?.UnregisterListener(this);

    public virtual void OnEventSend() => Response?.Invoke();
}
