using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Stub
public class IdolsManager : Component
{
    public void SaveProgress() { }

    public void ClearInConcert() { }
}
