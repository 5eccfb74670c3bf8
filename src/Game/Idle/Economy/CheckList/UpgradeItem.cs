using Encore.Engine;
using static Encore.Game.DadaZererazo.ConcertManager.DropMultiply;
using static Encore.Game.DadaZererazo.GameBalance;

namespace Encore.Game.DadaZererazo;

/// <summary>An entry of a venue's check list. One that comes in a box takes effect when the box is opened.</summary>
public class UpgradeItem
{
    public required CheckListController List { get; init; }
    public required CheckListUpgradeData UpgradeData { get; init; }
    public float Multiplier { get; init; } = 1;
    public StoreController? Store { get; init; }

    /// <summary>Gone once it has been opened.</summary>
    public UpgradeBoxController? Box { get => field.OrNone(); init; }
    public double Price { get; private set; }

    public bool IsBought => List.IsBought(this);
    public bool CanBuy => !IsBought && Price <= ZTGameManager.CurrencyController.Coins;

    public string Description =>
        Localization.GetFormat(UpgradeData.Description, Multiplier, Store is null ? "" : Store.WareName);

    private MultiplierType Type => UpgradeData.UpgradeType;

    public virtual void SetPrice(double price) => Price = price;

    /// <summary>The caller has looked at the coins.</summary>
    public virtual void Purchase()
    {
        if (List.Grant(this)) ZTGameManager.CurrencyController.Coins -= Price;
    }

    /// <param name="fromInit">It was bought on an earlier visit: no box comes, unless a stand is still in it.</param>
    public void ApplyEffect(bool fromInit)
    {
        if (Type == MultiplierType.StoreUnlock)
        {
            if (Store!.IsUnlocked) return;
            if (Box is null) TakeEffect();
            else Deliver(Box);
        }
        else if (Box is not null && !fromInit)
        {
            Deliver(Box);
        }
        else
        {
            TakeEffect();
            Box?.OpenOnInit();
        }
    }

    private void Deliver(UpgradeBoxController box)
    {
        box.SetBox(Store, null, TakeEffect);
        box.Object.Active = true;
    }

    private void TakeEffect()
    {
        if (Type != MultiplierType.Rest && !List.TakeLead(this)) return;
        var concert = ZTGameManager.ConcertManager;
        switch (Type)
        {
            case MultiplierType.Timer: Store!.OverrideStoreTimeMultiplier(Multiplier); break;
            case MultiplierType.Earnings: Store!.OverrideStoreEarningsMultiplier(Multiplier); break;
            case MultiplierType.Rest: Store!.OverrideStockingRestTime(Multiplier); break;
            case MultiplierType.TappersTime: concert.SetMutliplier("ConcertUpgrade", TargetType.Coins, EffectType.Time, Multiplier); break;
            case MultiplierType.DropCoin: concert.SetMutliplier("ConcerDropCoinUprgrade", TargetType.Coins, EffectType.Reward, Multiplier); break;
            case MultiplierType.DropLove: concert.SetMutliplier("ConcerDropLoveUpgrade", TargetType.Love, EffectType.Reward, Multiplier); break;
            case MultiplierType.StoreUnlock: ZTGameManager.StoresManager.UpgradeUnlockStore(Store!); break;
        }
    }
}
