using Encore.Engine;

namespace Encore.Game;

/// <summary>Lights the store's tile when an audition there is free, and leads to its poster. Who does not want it is not told again in this run.</summary>
internal sealed class FreePullAlert : Component
{
    private const float SecondsBetweenLooks = 5;

    private bool isTold;

    protected override void OnEnable() => TimersManager.SetLoopableTimer(this, SecondsBetweenLooks, Look);

    protected override void OnDisable() => TimersManager.ClearTimer(Look);

    private void Look()
    {
        var waits = ZTTutorialController.Finished && ZTGameManager.GachalDatabaseManager.HasFreePull;
        if (waits == isTold || (waits && !ZTGameManager.MainHud.IsFree)) return;
        isTold = waits;
        var tile = Get<ZTButton>()!;
        if (!waits)
        {
            // It was used, but the way there need not have led over this tile.
            tile.EnableAlert(false);
            return;
        }
        // A badge that is on since the lessons stays until the first pull.
        if (tile.alert is { Active: false }) tile.AlertUntilPressed();
        tile.SetOneTimeAction(() => StartRoutine(Lead()));
    }

    private static IEnumerator<Wait> Lead()
    {
        yield return Wait.Until(static () => Scenes.Find<GatchaStore>() is not null);
        yield return Wait.NextFrame;
        Scenes.Find<GatchaStore>()?.ShowFreePull();
    }
}
