using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A block for which each fan who is served at the first stand throws a certain drop, one at a time.</summary>
public abstract class DropLesson : ZTTutorialBlock
{
    private StoreController? firstStore;

    /// <summary>The one that is out. It stays until it is taken.</summary>
    protected RewardTapper? Drop { get; private set; }

    protected abstract RewardType Kind { get; }
    protected abstract int Worth { get; }

    protected abstract void OnCollected();

    protected void StartThrowing()
    {
        firstStore = FirstStand;
        firstStore.onCompleteFanRequest += Throw;
    }

    protected void StopThrowing() => firstStore?.onCompleteFanRequest -= Throw;

    protected override void Restore()
    {
        StopThrowing();
        Forget();
    }

    private void Throw(FanSlotController fan)
    {
        Log.Info("Drop");
        if (Drop is not null) return;
        if (Kind == RewardType.Love) Log.Info("Instantiate heart");
        Drop = fan.ThrowTo(Kind, Worth, fan.FindDropPoint(), despawn: false);
        Drop?.onDespawn += Collect;
    }

    private void Collect()
    {
        Forget();
        OnCollected();
    }

    /// <summary>The drop goes back to its pool, and must take no listener along.</summary>
    private void Forget()
    {
        Drop?.onDespawn -= Collect;
        Drop = null;
    }
}
