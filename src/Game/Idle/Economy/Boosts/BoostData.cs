using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

public enum AdType
{
    DoubleCoins = 0,
    DoubleTime = 1,
    PlusCoins = 2,
    CrowdFans = 3,
}

/// <summary>What the hall's videos give, and how they are offered.</summary>
public class BoostData : DataAsset
{
    /// <summary>How long an offer stays on the HUD.</summary>
    public float MinutesAdCycle = 1;

    /// <summary>How long double coins or double speed last, and the crowd.</summary>
    public float minutesAdDuration = 5, MinutsFansDuration = 3;
    public float PlusCoinsMultiplier = 1;

    /// <summary>With more of the places taken, in percent, no crowd is offered.</summary>
    public float MaxPercFans = 80;

    /// <summary>Of the return reward.</summary>
    public float revenueMultiplier = 1;
    public List<AdsController.AdsIcons> adsIcons = [];
    public List<OfferFan> offerFans = [];

    /// <summary>A fan who strolls about with an offer, between two minutes of the visit.</summary>
    public class OfferFan
    {
        public AdType type;
        public float minuteToAppear, minuteDesapear;
        public List<Vector2> path = [];
    }

    public static BoostData Current => Assets.Load<BoostData>("Idle/Boosts");

    public AdsController.AdsIcons LookOf(AdType type) => adsIcons.First(look => look.type == type);
}
