using System.Numerics;
using static Encore.Game.ZiraReduvazo.CurrencyController;
using static Encore.Game.ZiraReduvazo.ZTTutorialController;

namespace Encore.Game;

/// <summary>The game that is played at a concert, as its tappers, abilities, countdown and end panel know it.</summary>
public interface IConcertGame
{
    /// <summary>Hands lead the player, and no time runs.</summary>
    bool IsTutorial { get; }
    bool ConcertInProgress { get; }
    bool IsPause { get; }

    /// <summary>From 0 to 1: how readily tappers come.</summary>
    float HeatValue { get; }

    /// <summary>Seconds between two tappers.</summary>
    float TimeToSpawn { get; }

    /// <summary>What the tappers have to deal out.</summary>
    int CoinsReward { get; }
    int ShardsReward { get; }
    int FameReward { get; }

    /// <summary>Among how many tappers that is shared.</summary>
    int CoinsSpawners { get; }
    int ShardsSpawners { get; }
    int FameSpawners { get; }

    ConcertAbilitiesManager AbilitiesManager { get; }
    ConcertTappersManager TappersManager { get; }
    TimerUiManager Timer { get; }

    /// <summary>Takes the share of a new tapper from what is left to deal.</summary>
    int GetRewardValue(CurrencyType type);

    /// <summary>Something was collected.</summary>
    void GetRewards();

    void AddTimeToConcert(float timeToAdd);

    /// <summary>Begins or ends a pause. The game goes on when all that were begun have ended.</summary>
    /// <param name="pause">Whether it begins.</param>
    /// <param name="isAbility">The hold of <see cref="PauseTimerAbility"/>, in which taps still count.</param>
    void PauseTimer(bool pause, bool isAbility);

    /// <summary>Holds the countdown for some seconds.</summary>
    void PauseTimerAbility(int Seconds);

    /// <summary>An idol heats the crowd at once.</summary>
    void FillHeatMetter(float heatValue, int RiroID);

    /// <summary>Shows a new player that any place may be tapped.</summary>
    void StartTutorial();

    void ShowHand(Vector3 Position, HandsType type, bool secundary);

    void HideHand();

    /// <summary>The main reward has grown at the last moment.</summary>
    void SetNewReward(int Reward);

    void ReturnToVizevaz();
}
