using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>One kind in the list of a <see cref="ConcertTappersManager"/>.</summary>
public class Tapper : TapperOdds
{
    public required Template concertTapper;

    /// <summary>Its chance once the concert's rewards are dealt out.</summary>
    public float probabilityBonus;

    public ConcertTapperRewards Kind => concertTapper.Get<ConcertTapper>()!.rewardType;
}
