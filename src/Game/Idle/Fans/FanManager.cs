using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Holds a venue's fan places, switched off. The stage loop works with the places themselves.</summary>
public class FanManager : Component
{
    public List<FanSlotController> fans = [];

    public void Init(ConcertStageController stage)
    {
        fans = [.. stage.Fans];
        foreach (var place in fans) place.Object.Active = false;
    }
}
