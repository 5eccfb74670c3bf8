using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The videos that pay for the hall's boosts.</summary>
internal static class HallVideos
{
    public static bool IsAvailable => VideoOffers.IsReady;

    /// <summary>Pays if the video is watched to its end, and whoever offered it is still there.</summary>
    public static void Show(Component owner, string placement, Action pay) => Zevra.Ads?.ShowVideoAd((_, completed) =>
    {
        if (completed && owner.IsAlive()) pay();
    }, placement);
}
