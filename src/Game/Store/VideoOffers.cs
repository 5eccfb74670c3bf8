namespace Encore.Game;

/// <summary>Offers for a video keep their place while the next one loads; only their buttons wait.</summary>
internal static class VideoOffers
{
    private static bool wasReady;

    public static bool IsReady => Zevra.Ads?.IsAdAvaible() == true;

    /// <summary>There have been videos in this run. During the lessons none is offered.</summary>
    public static bool Exist => (wasReady |= IsReady) && ZTTutorialController.Finished;
}
