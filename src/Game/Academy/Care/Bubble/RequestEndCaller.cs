using Encore.Engine;

namespace Encore.Game;

/// <summary>What a talk about a wish ends in. All idols share it: it works for the bubble whose talk ran last.</summary>
public partial class RequestEndCaller : Component
{
    public RiroIdleRequest? request;

    /// <summary>A food that a lesson puts first.</summary>
    public ProductObject? firstProduct;
    public Action? callback;

    public void InitRiro(RiroIdleRequest Request) => request = Request;

    public void InitCallBack(Action callback) => this.callback = callback;

    public void ExecuteCallback()
    {
        var wanted = callback;
        callback = null;
        wanted?.Invoke();
    }

    public void SetFirstProduct(ProductObject product) => firstProduct = product;

    public void OnEndRequest()
    {
        Log.Info("END REQUEST");
        CloseRequest();
        ZTGameManager.MainHud.EnableInteraction();
    }

    /// <summary>A story was heard to its end, from the bubble or from the idol's card.</summary>
    public void OnStoryTold()
    {
        if (Get<Flowchart>() is { } talk) ZTGameManager.RequestManager.StoryTold(talk.GetIntegerVariable("Riro_ID"), talk.GetIntegerVariable("LoveLevel"));
    }

    /// <summary>Lets the player open another wish, also when the idol has left for a concert meanwhile.</summary>
    public void CloseRequest()
    {
        Log.Info("CLOSE REQUEST");
        request?.CloseRequest();
    }

    public void OpenConcert() => ZTGameManager.ConcertManager.OpenShow(OnEndRequest, CloseRequest);

    public void OpenLevelUp() => Log.Info("Level up");

    public void OpenEvolve()
    {
        if (request is not { } bubble) return;
        if (bubble.Data is not { } idol || !idol.CanLevelUp()) bubble.ComplateRequest(false);
        else if (Rise(bubble) is { } reveal) reveal.onEndBFD = GiveEvolve;
        else GiveEvolve();

        void GiveEvolve()
        {
            Log.Info("give Evolve");
            bubble.GiveEnvolve();
        }
    }

    /// <summary>As <see cref="Rise(RiroData)"/>, for the idol of a bubble.</summary>
    internal static BFD_RiroLevelUp? Rise(RiroIdleRequest bubble)
    {
        var reveal = Rise(bubble.Data!);
        if (reveal is null) bubble.Reveal("VFX_LevelUP");
        return reveal;
    }

    /// <summary>Gives an idol the levels that it has earned, and celebrates them; answers the reveal, if there is one.</summary>
    internal static BFD_RiroLevelUp? Rise(RiroData idol)
    {
        var reveal = ZTGameManager.BFDManager.BFD_Riro_LevelUp;
        // It shows the old level first.
        reveal?.SetLevelUp(idol);
        idol.TryLevelUp();
        ZTGameManager.QuestManager.UpdateQuestProgress(Quest.RiroLevel, 1);
        var name = idol.Entry?.Name ?? "";
        ZTAnalytics.Send("Riro_Upgrade", new() { ["Ruzu"] = name, ["Level"] = idol.level });
        return reveal;
    }
}
