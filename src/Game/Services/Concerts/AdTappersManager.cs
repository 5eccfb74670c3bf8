using Encore.Engine;

namespace Encore.Game;

/// <summary>Little flying gifts that come with rewarded videos. There are no videos yet, so none fly.</summary>
public class AdTappersManager : Component
{
    public readonly AdAccelerateTime adAccelerateTime = new();

    public sealed class AdAccelerateTime
    {
        /// <summary>While set, taps shorten every stay.</summary>
        public bool isOnTappers;
    }

    public void Initialize() { }

    public void ForceStop() { }

    public void ForceSpawnTappersTarget(RiroInteractionController idol) { }
}
