using Encore.Engine;
using Encore.Game;
using Encore.Game.ZiraReduvazo;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Benchmarks;

/// <summary>Coins that are changed into shards, and come back as coins by whatever shards can buy.</summary>
internal static class RoundTrips
{
    /// <summary>The largest share that comes back. Nothing that is bought can be sold, so these are all the ways.</summary>
    public static double Best()
    {
        using var host = new HeadlessHost(Household.Game);
        Household.With(static hud => hud.OpenStoreIAP())(host);
        var packs = Scenes.Find<StoreIAP>()!.rewardsToConfig;
        var shardsForCoin = packs.Max(static pack => (double)pack.rewardAmountShards / pack.button.price);

        var starter = Assets.Load<GachaData>("StarterPack");
        var dailyQuests = QuestDatabase.AllQuests.Where(static quest => quest.type == QuestType.Repeatable).Select(static quest => quest.rewardAmount);
        double[] coinsForShard =
        [
            packs.Max(static pack => (double)pack.rewardAmountCoins / pack.button.price),
            (double)starter.CurrencyRewards.Where(static gift => gift.CurrencyType == CurrencyType.Coins).Sum(static gift => gift.value) / starter.costFullSet,
            (double)dailyQuests.OrderDescending().Take(ZTGameManager.ProgressPassManager.dailyQuestCount).Sum() / AdRefreshMissionsPopup.refreshPrice,
        ];
        return shardsForCoin * coinsForShard.Max();
    }
}
