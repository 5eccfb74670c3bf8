namespace Encore.Game;

// What an idol earns and needs at its level.
public partial class RiroData
{
    public int GetMaxLevel() => throw new NotImplementedException();

    public int GetCurrentLevelCap() => throw new NotImplementedException();

    public int GetNextLevelCap() => throw new NotImplementedException();

    public int GetMaxLevelCap() => throw new NotImplementedException();

    public int GetTrainingPointsRequired() => throw new NotImplementedException();

    public int GetDupesRequired() => throw new NotImplementedException();

    public int GetTime() => throw new NotImplementedException();

    public int GetCoins() => throw new NotImplementedException();

    public int GetShards() => throw new NotImplementedException();

    public int GetFame() => throw new NotImplementedException();

    public int GetLove() => throw new NotImplementedException();

    public int GetNextCoins() => throw new NotImplementedException();

    public int GetNextShards() => throw new NotImplementedException();

    public int GetNextFame() => throw new NotImplementedException();

    public int GetNextTime() => throw new NotImplementedException();

    public int GetMaxLoveLevel() => throw new NotImplementedException();

    public int GetLoveRequired() => throw new NotImplementedException();

    public bool CanLevelUp() => throw new NotImplementedException();
}
