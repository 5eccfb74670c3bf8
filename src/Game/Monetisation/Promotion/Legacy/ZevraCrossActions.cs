using Encore.Engine;

namespace Encore.Game;

/// <summary>Fetches the maker's list of games, and holds the interstitial that promotes one of them.</summary>
public class ZevraCrossActions : Component, IOutlivesSave
{
    public ZevraCrossInterstatial? _hInsertitial;
    public bool downloadOnEnable = true;

    public static ZevraCrossActions? instance => Scenes.Find<ZevraCrossActions>();

    public static string GameName
    {
        get
        {
            if (instance?._hInsertitial is { } interstitial) return interstitial.gameName;
            Log.Warning("CrossInstertitial was not Assigned.");
            return "";
        }
    }

    /// <summary>Makes it at the first call; a later one tries again for a list that is missing or stale.</summary>
    internal static void Begin()
    {
        if (instance is { } running)
        {
            if (CrossPromotionState.games is null) running.Fetch();
            return;
        }
        var actions = new ZevraCrossActions();
        new SceneObject("Games").With(actions).With(ZevraCrossInterstatial.Declare().Part<ZevraCrossInterstatial>(out actions._hInsertitial)).SurviveSceneLoads();
    }

    protected override void OnCreate() => Fetch();

    private void Fetch()
    {
        // Also for a stored list: its pictures may lie with the stand-in.
        var server = LocalServer.AddressOf(PromotionServer.Name, ServiceSettings.Current.gamesServer);
        if (!downloadOnEnable || CrossPromotionState.games is not null) return;
        HttpRequestCore.Instance.HTTPPOST(server + PromotionServer.GamesPath, new WebForm(), static request =>
        {
            if (request.Succeeded) CrossPromotionState.SuccesfullCall(request.Text);
            else CrossPromotionState.FailedCall(request.Error);
        });
    }
}
