using Encore.Engine;

namespace Encore.Game;

/// <summary>Where the game offers videos, what each brings, and how many there are a day.</summary>
public sealed class PlacementTable : DataAsset
{
    public List<Entry> placements = [];

    public static PlacementTable Current => Assets.Load<PlacementTable>("Ads/Placements");

    public Entry? Find(string name) => placements.Find(entry => entry.name == name);

    public sealed class Entry
    {
        public string name = "", rewardName = "";
        public int rewardAmount = 1;
        public Picture? icon;

        /// <summary>Videos a day; 0: as many as the game offers. The offers of the concert hall limit themselves.</summary>
        public int cap;

        public AdPlacement Placement => new(name, rewardName, rewardAmount);

        public string RewardText => Localization.GetFormat("AdReward_" + rewardName, rewardAmount);

        /// <summary>How many more can be watched today; null without a cap.</summary>
        public int? LeftToday => cap > 0 && DadaZererazo.ZTGameManager.Instance is null ? Math.Max(0, cap - VideosOfToday.Count(name)) : null;
    }
}
