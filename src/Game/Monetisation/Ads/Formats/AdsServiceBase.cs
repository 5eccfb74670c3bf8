using Encore.Engine;

namespace Encore.Game;

/// <summary>The base of the managers of the three formats. A window keeps its shape, so there is no orientation to put back.</summary>
public abstract class AdsServiceBase : Component
{
    /// <summary>The master volume from before the advertisement, while that has it at 0.</summary>
    private float? audioVolume;

    public required IAdMediation Service { get; init; }

    protected void MuteGame()
    {
        audioVolume ??= AudioMixer.MasterVolume;
        AudioMixer.MasterVolume = 0;
    }

    protected void UnmuteGame()
    {
        if (audioVolume is { } before) AudioMixer.MasterVolume = before;
        audioVolume = null;
    }
}

public interface IAdsRewardedVideo
{
    void ShowRewardedVideo(string placement);
    void LoadRewardedVideo();
}

public interface IAdsInterstitial
{
    void ShowInterstitial(string placement);
    void LoadInterstitial();
}

public interface IAdsBanner
{
    void ShowBanner();
    void HideBanner();
    void DestroyBanner();
}
