using Encore.Engine;

namespace Encore.Game;

// What the player gets. It is his before anything is shown.
public partial class DailyRewardPopup
{
    /// <summary>Gives today's gift, once.</summary>
    public void OnClaimReward()
    {
        if (wasClaimed || Manager.WasRewardedToday) return;
        wasClaimed = true;
        Log.Info(string.Create(SaveCulture.Instance, $"Give reward day {Manager.DaysClaimed}"));
        if (currentReward is { } reward)
        {
            var amount = reward.amount * (doubleReward ? 2 : 1);
            currentDay.amount.Text = Times(amount);
            Give(reward.dailyRewardType, amount);
        }
        DisableClaimButton();
        DisableAdButton();
        Manager.Rewarded(today);
        Array.Find(days, static day => !day.claimed.Active)?.claimed.Active = true;
    }

    private void Give(DailyRewardType type, int amount)
    {
        switch (type)
        {
            case DailyRewardType.Coins:
                GiveMoney(CurrencyController.CurrencyType.Coins, amount);
                break;
            case DailyRewardType.Premium:
                GiveMoney(CurrencyController.CurrencyType.Cash, amount);
                break;
            case DailyRewardType.Furniture:
                var pieces = ZTGameManager.FurnitureDatabaseManager.GetPoolFurniture();
                GiveItems(pieces.FindAll(static piece => piece.GetInventoryItem() is { IsComplete: false }) is { Count: > 0 } useful ? useful : pieces, doubleReward ? 2 : 1);
                break;
            case DailyRewardType.Outfit:
                GiveItems(ZTGameManager.DressingDatabaseManager.GetLeftPoolDressing(), doubleReward ? 2 : 1);
                break;
            case DailyRewardType.Food:
                GiveItems(ZTGameManager.ConsumablesDatabaseManager.ConsumablesStore.GetAllProducts().ToList(), amount);
                break;
            case DailyRewardType.Ruzu:
                GiveIdol();
                break;
        }
    }

    private void GiveMoney(CurrencyController.CurrencyType currency, int amount) =>
        ZTGameManager.CurrencyController.AddTo(currency, amount, currentDay.rewardIcon.Object, "OverUI");

    /// <summary>As many different things, one of each.</summary>
    private static void GiveItems(List<ProductObject> pool, int count)
    {
        pool.Shuffle();
        var gift = new GachaPull();
        foreach (var product in pool.Distinct().Take(count))
            if (product.GetInventoryItem() is { } item) gift.Give(item);
        ZTGameManager.BFDManager.BFD_Items?.OpenBFD(gift.Items, static () => Log.Info("Close bfd"), null);
    }

    /// <summary>Somebody new, or a photo card of somebody who is here already.</summary>
    private void GiveIdol()
    {
        if (ZTGameManager.UserIdolsManager.UnlockRiroList(gachaData.idolsUnlockeables) is not { } idol) return;
        Log.Info("Duplicates: " + Numbers.Plain(idol.duplicates));
        ZTGameManager.BFDManager.Introduce(idol, static () => Log.Info("End contract"));
    }
}
