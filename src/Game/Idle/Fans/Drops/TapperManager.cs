using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Stub
public class TapperManager : Component
{
    public static TapperManager? Instace => null;

    public RewardTapper? GetTapperInstance(RewardType tapperType, bool bonus) => null;

    public void ClearSpawners() { }
}
