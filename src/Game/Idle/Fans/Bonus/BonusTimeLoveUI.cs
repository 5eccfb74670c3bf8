using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Stub
public class BonusTimeLoveUI : Component
{
    public bool isDoingEffect;
    public Action? onStarBonus, onEndBonus;

    public void StopConcertBonus() { }
}
