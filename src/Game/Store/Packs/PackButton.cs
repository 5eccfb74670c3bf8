/*
 * A click ends in one of two events: Failed when the purse holds less Cash than the price, Taken
 * once the purse has been called. Cash equal to the price is enough.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Sells a pack for shards and tells how that went.</summary>
public sealed class PackButton : Component
{
    public int price;
    public Button button = null!;

    public event Action? Taken, Failed;

    protected override void OnCreate() => button.Clicked += Buy;

    private void Buy()
    {
        var purse = ZTGameManager.CurrencyController;
        if (purse.Cash < price)
        {
            button.Refuse("SFX_Error");
            Failed?.Invoke();
            return;
        }
        purse.SubtractFrom(CurrencyController.CurrencyType.Cash, -price);
        Taken?.Invoke();
    }
}
