using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Stub
public class RewardTapper : Component
{
    public void SetBaseReward(int newReward) { }

    public void SpawnDrop(Vector3 worldPos, float extraDuration, bool despawn) { }
}
