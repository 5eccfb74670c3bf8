using Encore.Engine;

namespace Encore.Game;

/// <summary>The concert button of the dock. While a venue rests, a video can take its place.</summary>
public class ConcertAdButon : ZTButton
{
    /// <summary>What changes places with the offer of a video.</summary>
    public SceneObject? ConcertBtn, AdBtn;

    public event Action? OnAdComplete;

    public void OpenConcert() => ZTGameManager.ConcertManager.OpenShow(null, null);

    public void StartTimer() => ShowOffer(true);

    public void OpenAdd() => Zevra.Ads?.ShowVideoAd(WatchAd, "AD_ConcertTimer");

    public void WatchAd(PlacementReward reward, bool completed)
    {
        if (!completed) return;
        ShowOffer(false);
        OnAdComplete?.Invoke();
    }

    private void ShowOffer(bool shows)
    {
        ConcertBtn?.Active = !shows;
        AdBtn?.Active = shows;
    }
}
