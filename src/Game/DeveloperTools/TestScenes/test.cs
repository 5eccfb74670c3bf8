using Encore.Engine;
using static Encore.Game.TestScenes.TestPage;

namespace Encore.Game.TestScenes;

/// <summary>The smallest test of the advertisements.</summary>
public sealed class @test : Component
{
    public void onClickRewarded(string placementName) => ShowVideo(placementName);

    public void onClickInstertitial() => LoadAndShowInterstitial();

    internal static void ShowVideo(string placementName) => Zevra.Ads?.ShowVideoAd(static (_, completed) => Say($"Video Reward: {completed}"), placementName);

    /// <summary>Loading alone shows nothing, so the loaded one is shown at once.</summary>
    internal static void LoadAndShowInterstitial()
    {
        Zevra.Ads?.LoadInterstitial(Loaded, static () => Say("Interstitial Reward!"), Closed);

        static void Loaded()
        {
            Say("Interstitial Loaded!");
            Zevra.Ads?.ShowInterstitial(Closed, "");
        }

        static void Closed(bool _) => Say("Interstitial Closed!");
    }
}
