namespace Encore.Game;

/// <summary>Offers for a video keep their place while the next one loads; only their buttons wait.</summary>
internal static class VideoOffers
{
    /// <summary>A video and its end card take about that long.</summary>
    private const int VideoSeconds = 10;

    private static bool wasReady;

    public static bool IsReady => Zevra.Ads?.IsAdAvaible() == true;

    /// <summary>There is a video that would end a wait. What is over sooner by itself is offered none.</summary>
    public static bool CanEnd(DateTime wait) => CanEnd(TimeUtils.TimeUntil(wait));

    public static bool CanEnd(TimeSpan left) => IsReady && left.TotalSeconds > VideoSeconds;

    /// <summary>Plays a video that ends a wait. If that is over by itself before the player is back, the video brings nothing and does not count among today's.</summary>
    /// <param name="wait">When it ends by itself.</param>
    /// <param name="placement">The name of the video.</param>
    /// <param name="watched">Ends the wait if it hears true.</param>
    public static void End(DateTime wait, string placement, Action<PlacementReward, bool> watched) => Zevra.Ads?.ShowVideoAd((reward, completed) =>
    {
        if (completed && TimeUtils.TimeHasPassed(wait)) VideosOfToday.TakeBack(placement);
        else watched(reward, completed);
    }, placement);

    /// <summary>There have been videos in this run. During the lessons none is offered.</summary>
    public static bool Exist => (wasReady |= IsReady) && ZTTutorialController.Finished;
}
