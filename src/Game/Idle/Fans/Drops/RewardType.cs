namespace Encore.Game.DadaZererazo;

/// <summary>What a drop brings.</summary>
public enum RewardType
{
    Coins = 0,
    Love = 1,

    /// <summary>The hall's gems.</summary>
    Shards = 2,

    /// <summary>Shortens a stay at one of the academy's stations.</summary>
    Time = 3,
}
