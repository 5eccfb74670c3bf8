using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Stub
public class AdsController : Component
{
    public void Initialize() { }

    public void DisableAds() { }
}
