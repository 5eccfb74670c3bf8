/*
 * Spends what the player holds: Shop takes bargains, coin videos and wanted cards in turn, then
 * repeats gifts, auditions and coin packs until none of them succeeds. IsWanted judges goods by
 * the open tasks and the pantry, IsWorthIt judges auditions by the purse and the idols, and both
 * read the current state at each call. The store must be open before its parts are looked up,
 * which is why OpenStore follows each Settle that has more shopping after it.
 */
using Encore.Engine;
using Encore.Game;
using Encore.Game.ZiraReduvazo;

namespace Encore.Benchmarks;

// The store: what the tasks ask for, food, whatever is free, and auditions with all that is left.
internal sealed partial class Player
{
    private const int FoodsInStock = 6;

    /// <summary>Coins that he keeps for food and tasks.</summary>
    private const int Reserve = 200;

    /// <summary>Idols that the road to fame asks for; with so many, only copies of the favourite count.</summary>
    private const int EnoughIdols = 10;

    private static IEnumerable<InventoryItemData> Pantry => ZTGameManager.ConsumablesDatabaseManager.ConsumablesInventory.Items;

    private void Shop()
    {
        Settle();
        OpenStore();
        TakeBargains();
        Earn("Store videos", () =>
        {
            // The body is empty because Press does the work; it answers false once no video can be
            // watched, which ends the loop.
            while (Scenes.Find<AdCoinsStore>() is { adButton.Object.Active: true } offer && Press("AD_CoinsStore", offer.adButton.Click)) { }
        });
        // Cheapest first, so the coins cover more cards. Wish and price are tested again before
        // each purchase, since the one before may have changed both.
        foreach (var card in Scenes.FindAll<StoreCard>().Where(static card => card is { isSold: false, product.defaultCurrency: true }).OrderBy(PriceOf).ToList())
            if (IsWanted(card.product!) && PriceOf(card) <= Purse.Coins) card.Purchase();
        // The first success skips the rest, so after each one the round starts again with gifts,
        // and shards are changed only when no audition could be drawn.
        while (TakeGift() || Draw() || ChangeShards())
        {
            Settle();
            OpenStore();
        }
        Settle();
    }

    /// <summary>What a bargain saves him counts as earned.</summary>
    private void TakeBargains()
    {
        Scenes.Find<StorePopup>()!.SwitchToBargains();
        Wait(1);
        // The filter runs as the loop reaches each card, so it counts the coins left by earlier
        // bargains.
        foreach (var card in Scenes.FindAll<NItemStoreController>().Where(static card => !card.isSold && IsWanted(card.product!) && card.Model!.Cost <= Purse.Coins))
        {
            var coins = Purse.Coins;
            card.buyButton.Click();
            // The list price less what was paid: 500 bought for 350 enters 150.
            if (card.isSold) ledger.Enter("Bargains", card.product!.costAmmount - (coins - Purse.Coins), 0);
        }
        Settle();
        OpenStore();
    }

    private void OpenStore()
    {
        Hud.OpenStorePopup();
        Wait(1.5f);
    }

    /// <summary>
    /// A price that can't be read as a number sorts last and counts as too dear.
    /// </summary>
    private static int PriceOf(StoreCard card) => int.TryParse(card.price.Text.Replace(",", "", StringComparison.Ordinal), out var price) ? price : int.MaxValue;

    private static bool IsWanted(ProductObject product) => product.GetInventoryItem() switch
    {
        null or { IsComplete: true } => false,
        DecorationInventoryData => IsAsked(Quest.PurchaseFurniture),
        DressingInventoryData => IsAsked(Quest.PurchaseClothes),
        _ => IsAsked(Quest.PurchaseFood) || IsAsked(Quest.PurchaseItems) || Pantry.Sum(static food => food.GetAmount()) < FoodsInStock,
    };

    private static bool IsAsked(Quest kind) =>
        Quests.TrackedQuestsData is var all && all.repeatableQuests.Concat(all.milestoneQuests).Any(quest => quest.questId == kind && !all.IsComplete(quest));

    private bool TakeGift() =>
        Scenes.FindAll<StoreTab>().FirstOrDefault(static tab => tab is { giftCard.Active: true, adButton.Object.Active: true }) is { } tab && Press(tab.adItemKey, tab.TapAdButton);

    /// <summary>
    /// Draws at most one audition and answers whether it did, so that Shop can clear the reveal
    /// before the next.
    /// </summary>
    private bool Draw()
    {
        foreach (var offer in Scenes.Find<GatchaStore>()!.gachaItems.Where(static offer => offer.gachaData.Contracts > 0))
        {
            if (offer.buttonBuy.Object.Active && IsWorthIt(offer.gachaData))
            {
                offer.buttonBuy.Click();
                Wait(1);
                return true;
            }
            // Once there are idols enough, the videos are kept for second copies.
            if (offer.buttonAd.Object.Active && Roster.MyIdols.Count < EnoughIdols && Press("AD_Gacha", offer.TryWatchAd)) return true;
        }
        return false;
    }

    private static bool IsWorthIt(GachaData banner) => banner.type switch
    {
        GachaType.Shards => Purse.Cash >= banner.cost && !WantsCopies,
        GachaType.Coins => Purse.Coins >= banner.cost + Reserve && !Scenes.FindAll<UnlockRoomController>().Any(static room => room.repair.Active)
            && (banner == FameAudition) == WantsCopies,
        _ => true,
    };

    private static GachaData FameAudition => Assets.Load<GachaData>("Gachas/Auditions/FameAudition");

    private static bool WantsCopies => Roster.MyIdols.Count >= EnoughIdols && FameAudition.gachaInventory!.GetAmount() > 0;

    /// <summary>Buys the largest pack of coins, for the audition that brings copies.</summary>
    private static bool ChangeShards()
    {
        var pack = Scenes.Find<StoreIAP>()!.rewardsToConfig.Where(static pack => pack.button.IsActiveAndEnabled).MaxBy(static pack => pack.rewardAmountCoins)!.button;
        // Shards go into coins only while copies are wanted, when IsWorthIt refuses auditions for
        // shards; the next round's Draw can spend the coins.
        if (!WantsCopies || Purse.Cash < pack.price) return false;
        pack.button.Click();
        return true;
    }
}
