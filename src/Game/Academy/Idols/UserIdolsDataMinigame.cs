using Encore.Engine;

namespace Encore.Game;

/// <summary>What the rhythm game may do with idols and purse.</summary>
public class UserIdolsDataMinigame : Component
{
    public void GiveTraining(int id) { }

    public void GiveCoins(int value) { }

    public void GiveShards(int value) { }

    public bool HasPlayed(int id) => false;

    public void SetPlayed(int id) { }
}
