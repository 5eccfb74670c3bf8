using Encore.Engine;

namespace Encore.Game;

/// <summary>The running concert game. There is none yet.</summary>
public class ConcertMinigameManagerV2 : Component, IConcertGame
{
    public static ConcertMinigameManagerV2? Instance => Scenes.Find<ConcertMinigameManagerV2>();

    public void PauseTimer(bool pause, bool isAbility) { }

    public void SetNewReward(int reward) { }

    public void ReturnToVizevaz() { }
}
