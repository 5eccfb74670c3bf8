using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps advertisements between two songs rare, and doubles a song's reward for a video.</summary>
public class InterstitialController : Component
{
    internal const string DoublePlacement = "AD_MinigameDouble";

    public string interstitialCountVar = SaveVariables.InterstitialCount;

    /// <summary>So many songs pass without one.</summary>
    public int maxCount = 2;

    /// <summary>Runs when the video was seen to its end.</summary>
    public Action? DoubleReward;

    public int InterstitialCount
    {
        get => SaveManager.GetPersistentVariable(interstitialCountVar, 0);
        set => SaveManager.SetPersistentVariable(interstitialCountVar, value);
    }

    /// <param name="then">Runs when the screen is free again: a song must not begin under an advertisement.</param>
    public void CheckInterstitial(Action? then = null)
    {
        Zevra.Ads?.LoadInterstitial();
        if (InterstitialCount < maxCount)
        {
            InterstitialCount++;
            then?.Invoke();
            return;
        }
        InterstitialCount = 0;
        if (Zevra.Ads is { } ads && ads.IsInterstitialReady()) ads.ShowInterstitial(_ => then?.Invoke(), "AD_InterstitialMinigame");
        else then?.Invoke();
    }

    public void LaunchDoubleReward() => Zevra.Ads?.ShowVideoAd((_, completed) =>
    {
        if (completed) DoubleReward?.Invoke();
    }, DoublePlacement);
}
