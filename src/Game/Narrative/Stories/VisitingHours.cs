using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Has visitors come and go by the clock while the game stays open: after each full hour, in the first moment in which the player has
/// nothing else to do.
/// </summary>
internal sealed class VisitingHours : Component
{
    private const float Poll = 5;

    protected override void OnEnable() => TimersManager.SetLoopableTimer(this, Poll, Look);

    protected override void OnDisable() => TimersManager.ClearTimer(Look);

    /// <summary>Whoever comes back to the window finds today's visitors, not those of last night.</summary>
    protected override void OnFocus(bool focused)
    {
        if (focused) Look();
    }

    private static void Look()
    {
        if (ZTGameManager.MainHud is { IsAtRest: true } && Zevra.Transitions is { fadeValue: 0 }) NGameManager.CheckForSceneReload();
    }
}
