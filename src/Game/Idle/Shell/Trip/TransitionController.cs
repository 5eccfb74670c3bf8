using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Takes the screen over from the academy, and leads back there or on to another venue.</summary>
public class TransitionController : Component
{
    private const float LeavingSeconds = 2;

    public string mainScene = AcademyScene.Name;

    /// <summary>The player leaves the hall for the academy.</summary>
    public event Action? OnReturnToVizevaz;

    public bool IsLeaving { get; private set; }

    protected override void OnStart()
    {
        if (TheAcademy.Exists)
        {
            // The loader hides both; from here on the hall's own cover does.
            TheAcademy.Hud.Transition.EndTransition();
            TheAcademy.Hud.Object.Active = false;
            TheAcademy.Lessons.TurnOffHand();
        }
        StartRoutine(Uncover());
    }

    private static IEnumerator<Wait> Uncover()
    {
        yield return Wait.Until(static () => ZTGameManager.IsAllDataLoaded && Scenes.Find<ZTSplashScreenController>() is null);
        ZTGameManager.MainHudController.DoTransition(true);
        MapScreen.Prepare();
        RevealStage.Prepare();
    }

    /// <summary>The HUD's back button.</summary>
    public void CloseBtn()
    {
        if (ZTGameManager.ConcertManager.ConcertEnabled && !IsLeaving) QXAnalyticsAdapter.SendEvent("Concert_Exit");
        BackToVizevaz();
    }

    /// <summary>The academy's managers do the rest when their scene has come back.</summary>
    public void BackToVizevaz()
    {
        if (IsLeaving) return;
        IsLeaving = true;
        OnReturnToVizevaz?.Invoke();
        // A stage that was torn down is covered already; covering it anew would show the empty hall.
        if (!ZTGameManager.ConcertManager.IsTornDown) ZTGameManager.MainHudController.DoTransition(false);
        StartRoutine(Return());
        if (ZiraReduvazo.ZTTutorialController.DecorateFinished) return;
        // The first concert is being left, however far its lesson has come.
        if (Scenes.Find<TutorialConcertBlock2>() is not null) TutorialConcertBlock2.ForceReturnIdols();
        TutorialManager.Finish(TutorialKeys.Concert);
    }

    /// <summary>Loads the hall anew for another venue, once the stage has been torn down.</summary>
    public static void TravelTo(ConcertData venue)
    {
        TheAcademy.Concerts.SetSelectedIndex(venue);
        Scenes.Load(LoaderScene.Name);
    }

    private IEnumerator<Wait> Return()
    {
        yield return Wait.Seconds(LeavingSeconds);
        if (TheAcademy.Exists)
        {
            TheAcademy.Concerts.ReturnToVizevaz();
            TheAcademy.Hud.Object.Active = true;
            TheAcademy.Hud.OpenTransition();
        }
        Scenes.Load(mainScene);
    }
}
