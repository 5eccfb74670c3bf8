using Encore.Engine;

namespace Encore.Game;

/// <summary>Starts what must know the player's age. It runs once and outlives scenes.</summary>
public sealed class MonetisationStart : Component, IOutlivesSave
{
    private static SceneObject? running;

    /// <summary>The mediation layer; none before the start.</summary>
    public static AdsManager? Ads => running?.Get<AdsManager>();

    /// <summary>Plays the advertisements: the house commercials, unless another service is set before the start.</summary>
    internal static IAdMediation? Mediation { get; set; }

    public static void Begin()
    {
        if (running.IsAlive()) return;
        running = new SceneObject("Monetisation") { Components = { new MonetisationStart(), new LevelPlayAds { Service = Mediation ??= new HouseMediation() }, new AdsManager() } };
        running.SurviveSceneLoads();
    }

    /// <summary>For scenes that are entered without the start picture, which otherwise begins after its questions.</summary>
    internal static void BeginUnlessAsking()
    {
        if (!running.IsAlive() && Scenes.Find<SplashScreenController>() is null) Begin();
    }
}
