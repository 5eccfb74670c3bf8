using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Stub
public class StoreController : Component
{
    public Picture? IconSprite => null;
    public float WaitTime => 2.5f;
    public List<FanSlotController> Fans { get; } = [];
}
