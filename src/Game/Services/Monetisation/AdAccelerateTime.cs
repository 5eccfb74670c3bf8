using Encore.Engine;

namespace Encore.Game;

/// <summary>The offer of a video after which stays at stations can be tapped shorter.</summary>
public class AdAccelerateTime : Component
{
    /// <summary>While set, clocks keep coming and taps shorten every stay.</summary>
    public bool isOnTappers;
    public int percentageSecondsRewarded = 10;

    public void DisableButton() { }
}
