using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// The ways in which cards come into the collection.
public partial class IdolsManager
{
    private const string GrantSound = "SFX_Level_Break", Refusal = "Error buying idol";

    private static IdolsDatabaseManager Catalogue => ZTGameManager.IdolsDatabase;

    /// <summary>Buys the first card that the player lacks.</summary>
    public void UnlockRiro()
    {
        if (Catalogue.UnlockAvailableRiro() is not { } product || product.GetInventoryItem() is not { } item) return;
        Zevra.AudioManager?.PlaySoundOneShotByName(GrantSound);
        if (!item.IsUnlocked()) Log.Info($"TRYING BUY {product.inventoryId}");
        Take(product, item, buy: true);
    }

    /// <summary>A purchase in the shop.</summary>
    /// <param name="productRiro">What is bought.</param>
    /// <param name="force">A first copy comes even if it cannot be paid.</param>
    /// <param name="LevelUp">The card evolves if this copy is enough for it.</param>
    public bool UnlockRiro(ProductObject productRiro, bool force, bool LevelUp)
    {
        if (productRiro.GetInventoryItem() is not { } item) return false;
        if (Pay(productRiro) || (force && !item.IsUnlocked()))
        {
            Receive(item, evolves: LevelUp);
            return true;
        }
        Log.Info(Refusal);
        SaveProgress();
        return false;
    }

    /// <summary>Hands over a copy that is paid for, or free.</summary>
    public void Receive(InventoryItemData item, bool evolves)
    {
        var isCopy = item.IsUnlocked();
        var card = Add(item, isCopy);
        var hasEvolved = isCopy && evolves && card.LevelUp();
        SaveProgress();
        if (hasEvolved) Celebrate(card, null);
        Zevra.AudioManager?.PlaySoundOneShotByName(GrantSound);
    }

    /// <summary>Drawn copies only wait in their card's bar. Here each card that has enough of them evolves, one after the other.</summary>
    /// <param name="then">Runs after the last, or at once if there is none.</param>
    public void EvolveFull(Action then)
    {
        if (MyIdols.Find(static card => card.LevelUp()) is not { } risen)
        {
            then();
            return;
        }
        SaveProgress();
        Celebrate(risen, () => EvolveFull(then));
    }

    /// <summary>Draws one of the listed cards. Nothing evolves here.</summary>
    /// <param name="idolsUnlockeables">One that is listed twice has two chances.</param>
    /// <param name="Buy">A first copy costs what the store asks for it.</param>
    public RiroIdleData? UnlockRiroByList(List<RiroInventoryItemData> idolsUnlockeables, bool Buy) =>
        Catalogue.UnlockInListRiro(idolsUnlockeables) is { } product && product.GetInventoryItem() is { } item ? Take(product, item, Buy) : null;

    private static void Celebrate(RiroIdleData card, Action? then)
    {
        if (ZTGameManager.MainHudController.CallModalPopupWithName<BFD_Idle_Evolve>(BFD_Idle_Evolve.PopupName) is not { } reveal) return;
        reveal.SetEvolve(card);
        reveal.SetEndAction(then);
    }

    private RiroIdleData? Take(ProductObject product, InventoryItemData item, bool buy)
    {
        var isCopy = item.IsUnlocked();
        var card = isCopy || !buy || Catalogue.IdolsStore.buyProduct(product, 1) ? Add(item, isCopy) : null;
        if (card is null) Log.Info(Refusal);
        SaveProgress();
        return card;
    }

    /// <summary>A first copy counts towards the next level. A card that was owned but missing here begins without any.</summary>
    private RiroIdleData Add(InventoryItemData item, bool isCopy)
    {
        Log.Info(isCopy ? "Repeated: " + item.dataName : "Succes Buy");
        if (!isCopy) item.SetAmount(1);
        if (GetUserRiroByID(item.id) is { } known)
        {
            known.AddDuplicates();
            return known;
        }
        MyIdols.Add(new RiroIdleData(item) { duplicates = isCopy ? 0 : 1 });
        return MyIdols[^1];
    }

    /// <summary>What the coins cannot cover is taken in gems, one for one.</summary>
    private static bool Pay(ProductObject product)
    {
        var (purse, cost) = (ZTGameManager.CurrencyController, product.costAmmount);
        if (product.defaultCurrency && purse.Coins >= cost) purse.Coins -= cost;
        else if (purse.Cash >= cost) purse.Cash -= cost;
        else return false;
        return true;
    }
}
