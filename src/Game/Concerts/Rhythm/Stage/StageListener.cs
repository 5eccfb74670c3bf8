using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>A part of the stage that follows the rhythm game, from the moment that there is one.</summary>
public abstract class StageListener : Component
{
    /// <summary>The game's events are heard.</summary>
    public bool initialized;

    protected abstract void Listen(MinigameManager manager);

    protected abstract void StopListening(MinigameManager manager);

    protected override void OnStart() => StartRoutine(Begin());

    protected override void OnDestroy()
    {
        if (initialized && MinigameManager.Instance is { } manager) StopListening(manager);
    }

    private IEnumerator<Wait> Begin()
    {
        yield return Wait.Until(static () => MinigameManager.Instance is not null);
        initialized = true;
        Listen(MinigameManager.Instance!);
    }
}
