/*
 * Waits for the data and the splash screen, hides the stores, and shows the welcome until its note
 * is closed. The stores are hidden before the transition ends, so it does not uncover them.
 */
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The welcome, in a hall that is still bare.</summary>
public sealed class TutorialStartBlock : ZTTutorialBlock
{
    protected override IEnumerator<Wait> Teach()
    {
        Log.Info("Tutorial start");
        Hud.EnableHUD(false);
        yield return Wait.Until(static () => ZTGameManager.IsAllDataLoaded && Scenes.Find<ZTSplashScreenController>() is null);
        foreach (var store in Stores.Stores) store.Object.Active = false;
        yield return Wait.While(static () => Hud.Transition.IsTransitioning);
        ShowNote("Tutorial_Concert_Welcome");
        // The note must already be showing, or this condition would hold at once.
        yield return Lead(static () => !Hud.InfoNoteTutorialController.isEnabled, () => ToNote(shade: true));
        ZTAnalytics.Send("T2_Welcome");
    }
}
