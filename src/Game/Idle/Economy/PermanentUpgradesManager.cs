using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Stub
public class PermanentUpgradesManager : Component
{
    public bool OpenPermanent => false;
}
