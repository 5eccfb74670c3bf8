using Encore.Engine;

namespace Encore.Game;

// What an idol earns and needs, by the balance tables.
public partial class RiroData
{
    private static BalanceManager Balance => ZTGameManager.BalanceManager;

    /// <summary>Who the idol is in the catalogue.</summary>
    internal RiroInventoryItemData? Entry => ZTGameManager.RiroDatabaseManager.GetRiroInventoryItemDataByID(id);

    private RiroStatsDefinition Stats => Balance.RiroStats[level];

    private int LastLevelCap => Balance.RiroLevelCap[GetMaxLevelCap()].LevelCap;

    private bool HasNextLevel => level < GetMaxLevel() && level < LastLevelCap;

    private int NextLevel => HasNextLevel ? level + 1 : level;

    public int GetMaxLevel() => Balance.RiroStats.Data.Count;

    public int GetCurrentLevelCap() => GetMaxLevel();

    public int GetNextLevelCap() => GetMaxLevel();

    /// <summary>The last step of evolution.</summary>
    public int GetMaxLevelCap() => Balance.RiroLevelCap.Data.Count;

    public int GetTrainingPointsRequired() => Stats.TrainingRequired;

    public int GetDupesRequired() => Stats.Dups;

    /// <summary>A training station has nothing more to give.</summary>
    internal bool IsFullyTrained => level >= GetMaxLevel() || evolutionLevel >= GetMaxLevelCap() && trainingLevel >= GetTrainingPointsRequired();

    /// <summary>One more copy brings nothing: there are enough for every level and evolution to come, and all photo cards are found.</summary>
    internal bool IsComplete => HasAllCopies && photocardsUnlocked.Count >= Entry!.photoCards.Count;

    /// <summary>Only photo cards may still be missing.</summary>
    internal bool HasAllCopies => duplicates >= CopiesToGo;

    /// <summary>The copies that the next level or evolution asks for. The first level asks for none, and after the last evolution nothing does.</summary>
    internal int CopiesForNextStep => level < GetMaxLevel() || evolutionLevel < GetMaxLevelCap() ? GetDupesRequired() : 0;

    private int CopiesToGo => Enumerable.Range(level, Math.Max(0, GetMaxLevel() - level)).Sum(static at => Balance.RiroStats[at].Dups)
        + Math.Max(0, GetMaxLevelCap() - evolutionLevel) * Balance.RiroStats[GetMaxLevel()].Dups;

    /// <summary>Seconds of a first station stay at this level.</summary>
    public int GetTime() => Stats.Time;

    public bool CanLevelUp() => level < GetMaxLevel() && trainingLevel >= Stats.TrainingRequired && duplicates >= Stats.Dups;

    /// <summary>The way to the next level: one half for copies, one for training. Where no copies are asked for, training is all of it. At the highest level it is full.</summary>
    internal float WayToNextLevel
    {
        get
        {
            if (level >= GetMaxLevel()) return 1;
            var trained = Share(trainingLevel, Stats.TrainingRequired);
            return Stats.Dups > 0 ? (Share(duplicates, Stats.Dups) + trained) / 2 : trained;

            static float Share(int had, int needed) => needed > 0 ? Math.Clamp((float)had / needed, 0, 1) : 1;
        }
    }

    public int GetCoins() => CoinsAt(level);

    public int GetShards() => ShardsAt(level);

    public int GetFame() => FameAt(level);

    public int GetLove() => Income(level, Bonus.LoveBonus, Stats.Love);

    public int GetNextCoins()
    {
        Log.Info($"Stats are {GetMaxLevel()} level are {level} level cap is {LastLevelCap}");
        return CoinsAt(NextLevel);
    }

    public int GetNextShards() => ShardsAt(NextLevel);

    public int GetNextFame() => FameAt(NextLevel);

    public int GetNextTime() => HasNextLevel ? Balance.RiroStats[level + 1].Time : 0;

    public int GetMaxLoveLevel() => Balance.PersonalityLoveCap[Entry!.Personality.ToString()].MaxLoveLevel;

    /// <summary>No love can be added any more.</summary>
    internal bool IsFullyLoved => loveLevel >= GetMaxLoveLevel();

    public int GetLoveRequired() => IsFullyLoved ? 0 : Balance.LoveLevelCap[loveLevel].LoveRequired;

    private RarityLevelBonusDefinition Bonus => Balance.RarityLevelBonus[Entry!.Rarity.ToString()];

    private int CoinsAt(int at) => Income(at, Bonus.CoinsBonus, Balance.RiroStats[at].Coins);

    private int ShardsAt(int at) => Income(at, Bonus.ShardBonus, Balance.RiroStats[at].Shards);

    private int FameAt(int at) => Income(at, Bonus.FameBonus, Balance.RiroStats[at].Fame);

    private static int Income(int at, float bonus, int basis) => (int)(bonus * at + basis);
}
