using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Brings a scene in beside its own, joins the two and goes.</summary>
public class ZTSplashScreenController : Component, IOwnsBackKey
{
    public int sceneToLoad = IdleScene.Index;
    public required ProgressBar progressBar;

    protected override void OnStart() => StartRoutine(Load());

    public void SendToLink(string url) => GoToWebsite.Leave(url);

    private IEnumerator<Wait> Load()
    {
        yield return StartRoutine(LoadSplashPopupsController.Instance.WaitToShowPopups());
        Get<ResetGame>()?.CheckIfReset();
        var loading = Scenes.LoadAdditive(sceneToLoad);
        while (!loading.IsDone)
        {
            progressBar.Value = loading.Progress;
            yield return Wait.NextFrame;
        }
        progressBar.Value = 1;
        yield return Wait.RealSeconds(0.1f);
        Scenes.Merge(Object.Scene!, loading.Scene!);
        yield return Wait.RealSeconds(0.3f);
        Object.Remove();
    }
}
