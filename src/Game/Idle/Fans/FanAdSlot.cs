using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Stub
public class FanAdSlot : Component
{
    public void TakeOutFan() { }
}
