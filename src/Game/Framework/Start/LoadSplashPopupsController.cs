using Encore.Engine;

namespace Encore.Game;

/// <summary>Asks in the game scene what the start picture left for it to ask.</summary>
public class LoadSplashPopupsController : Singleton<LoadSplashPopupsController>
{
    private SplashScreenController? _splashScreenController;
    private bool startLoading;

    public void Init(SplashScreenController splashScreenController)
    {
        _splashScreenController = splashScreenController;
        SplashScreenController.OnStartLoading += OnStartLoading;
        CrossPromoItem.OnCloseCrossPromo += OnStartLoading;
    }

    private void OnStartLoading() => startLoading = true;

    protected override void OnDestroy()
    {
        SplashScreenController.OnStartLoading -= OnStartLoading;
        CrossPromoItem.OnCloseCrossPromo -= OnStartLoading;
    }

    /// <summary>A routine for the game's own start to wait for.</summary>
    public IEnumerator<Wait> WaitToShowPopups()
    {
        if (!_splashScreenController.IsAlive() || BasicSetupData.Current is not { showPopupsInNextScene: true }) yield break;
        yield return StartRoutine(_splashScreenController.LoadPopups());
        var willShowCrossPromo = SplashScreenController.IsCrossPromoDue;
        Log.Info($"willShowCrossPromo : {willShowCrossPromo}, MySessions: {Preferences.GetInt("MySessions")}");
        if (willShowCrossPromo)
            while (!startLoading) yield return Wait.NextFrame;
        while (!_splashScreenController.IsInGame) yield return Wait.NextFrame;
        _splashScreenController.Object.Remove();
        Object.Remove();
    }
}
