using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Stub
public class StoresManager : Component
{
    public class MultiplierItem;

    public event Action? OnStageComplete { add { } remove { } }
    public event Action<MultiplierItem>? onAddMultiplier { add { } remove { } }
    public event Action<MultiplierItem>? onRemoveMultiplier { add { } remove { } }

    public List<MultiplierItem> Multipliers { get; } = [];

    public void Initialize() { }

    public void StopStores() { }

    public void UpdateSlideProgress() => ZTGameManager.MainHudController.StageBar.Show(0, 16);

    public StoreController? GetAvailableStore(FanSlotController place) => null;
}
