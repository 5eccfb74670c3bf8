/*
 * Listens to cloud state changes and starts a routine that waits for a suitable moment, then opens
 * the conflict chooser or shows a toast. Hear stops the routine still waiting before it starts
 * another, so outdated news is dropped.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Brings the player what has become of the cloud copy, whichever screen is open. A start at which all is well says nothing.</summary>
internal sealed class CloudNews : Component
{
    private Routine? waiting;
    private CloudState told;

    private static CloudManager Cloud => CloudManager.Instance;

    /// <summary>
    /// A popup still in its animation does not count yet.
    /// </summary>
    private static bool IsAccountScreenInFront => Zevra.PopUp?.Top is { animating: false } top && top.ScreenName == AccountScreen.Name;

    private static bool IsAcademyFree => ZTGameManager.Instance?.mainHudController.OrNone() is { IsFree: true } && Scenes.Find<SplashProgress>() is null;

    protected override void OnEnable() => CloudManager.OnStateChanged += Hear;

    protected override void OnDisable() => CloudManager.OnStateChanged -= Hear;

    private void Hear()
    {
        // Compared before told is overwritten. Saving followed by Saved is news; Saved after any
        // other state is not.
        var hasSaved = told == CloudState.Saving && Cloud.State == CloudState.Saved;
        told = Cloud.State;
        waiting?.Stop();
        // The toast is left out while a CloudDataView is found, as its status line tells the same.
        // A conflict is brought up regardless.
        if (told == CloudState.Conflict) waiting = StartRoutine(ShowDifferenceManager());
        else if ((hasSaved || CloudWords.Icon(told) == "warning") && Scenes.Find<CloudDataView>() is null) waiting = StartRoutine(Tell(told));
    }

    private static IEnumerator<Wait> ShowDifferenceManager()
    {
        while (!IsAccountScreenInFront && !IsAcademyFree) yield return Wait.RealSeconds(0.1f);
        if (IsAccountScreenInFront) Zevra.PopUp!.PushPopup<CloudDifferenceManager>(CloudDifferenceManager.PopupName);
        else ZTGameManager.MainHud.CallModalPopupWithName<CloudDifferenceManager>(CloudDifferenceManager.PopupName);
    }

    private static IEnumerator<Wait> Tell(CloudState state)
    {
        while (Scenes.Find<SplashProgress>() is not null) yield return Wait.RealSeconds(0.5f);
        Toast.Show(CloudWords.Icon(state), CloudWords.Whole(Cloud), state == CloudState.Saved ? Toast.Short : Toast.Long);
    }
}
