using Encore.Engine;

namespace Encore.Game;

/// <summary>Starts what must know the player's age. Each thing starts once, and outlives scenes and saves.</summary>
public sealed class MonetisationStart : Component, IOutlivesSave
{
    /// <summary>Over the popups and the counters of the HUD.</summary>
    private const int PromotionOrder = 152;

    private static SceneObject? running;

    /// <summary>The mediation layer; none before the start.</summary>
    public static AdsManager? Ads => running?.Get<AdsManager>();

    public static TapJoyOfferwall? Offerwall => running?.Get<TapJoyOfferwall>();

    /// <summary>Plays the advertisements: the house commercials, unless another service is set before the start.</summary>
    internal static IAdMediation? Mediation { get; set; }

    /// <summary>For the start picture, when its questions are answered.</summary>
    public static void Begin()
    {
        BeginAds();
        if (running!.Get<AdjustSessionTracking>() is not null) return;
        running.With(new AdjustSessionTracking());
        QXAnalyticsAdapter.SessionStart();
        // Other starts have nothing to show, and need not paint anything.
        if (SplashScreenController.IsCrossPromoDue) BeginPromotion();
    }

    /// <summary>For scenes that are entered without the start picture.</summary>
    internal static void BeginUnlessAsking()
    {
        if (!running.IsAlive() && Scenes.Find<SplashScreenController>() is null) BeginAds();
    }

    internal static void BeginPromotion()
    {
        if (CrossPromoManager.Instance is null) new SceneObject("CrossPromo").With(new Canvas { SortingOrder = PromotionOrder }, new CrossPromoManager()).SurviveSceneLoads();
    }

    private static void BeginAds()
    {
        if (running.IsAlive()) return;
        running = new SceneObject("Monetisation")
            .With(new MonetisationStart(), new LevelPlayAds { Service = Mediation ??= new HouseMediation() }, new AdsManager(), new TapJoyOfferwall());
        running.SurviveSceneLoads();
    }
}
