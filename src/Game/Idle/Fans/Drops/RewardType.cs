namespace Encore.Game.DadaZererazo;

public enum RewardType
{
    Coins = 0,
    Love = 1,
    Shards = 2,
    Time = 3,
}
