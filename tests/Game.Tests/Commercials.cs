using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>What a player does with a commercial, for the tests of whatever offers one.</summary>
public static class Commercials
{
    /// <summary>Watches the one that has just begun to its end and collects the reward, which has been paid when this returns.</summary>
    public static void WatchCommercial(this HeadlessHost host)
    {
        var screen = OnAir();
        host.Run(Commercial.Seconds + 0.5f, frame: 0.25f);
        host.Click(screen.Find("EndCard/Card/Words/Collect")!);
        host.WaitForCommercial();
    }

    /// <summary>Leaves the one that has just begun, without its reward.</summary>
    public static void LeaveCommercial(this HeadlessHost host)
    {
        var screen = OnAir();
        host.Press(Key.Escape);
        host.Run(0.3f, frame: 0.1f);
        host.Click(screen.Find("Question/Card/Leave")!);
        host.WaitForCommercial();
    }

    /// <summary>Closes an interstitial as soon as it can be closed.</summary>
    public static void CloseInterstitial(this HeadlessHost host)
    {
        OnAir();
        host.Run(CommercialScreen.InterstitialSeconds + 0.1f, frame: 0.25f);
        host.Press(Key.Escape);
        host.WaitForCommercial();
    }

    /// <summary>A game without videos: no button offers one. Call it before the scene is made, in Declare.</summary>
    public static void SwitchOff() =>
        ServiceSettings.Current.isRewardedVideoAndroidEnabled = ServiceSettings.Current.isInterstitialAndroidEnabled = false;

    private static SceneObject OnAir()
    {
        Assert.True(CommercialScreen.IsOnAir, "No commercial is on air.");
        return CommercialScreen.Current!.Object;
    }

    private static void WaitForCommercial(this HeadlessHost host)
    {
        var screen = CommercialScreen.Current;
        Assert.True(host.RunUntil(() => !screen.IsAlive(), 1), "The commercial did not close.");
    }
}
