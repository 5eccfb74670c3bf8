using Encore.Engine;

namespace Encore.Game;

/// <summary>One level of the progress pass.</summary>
public class ProgressPassLevelData : DataAsset
{
    [Serialized] private bool enabled;
    [Serialized] private string path = "";
    [Serialized] private string name = "";
    [Serialized] private int level;
    [Serialized] private int coinsReward;
    [Serialized] private int gemsReward;
    [Serialized] private int experienceReward;
    [Serialized] private string[] questsToAssign = [];
    [Serialized] private int[] questTarget = [];
    [Serialized] private string[] itemsReward = [];

    public bool Enabled => enabled;
    public new string Path => path;
    public new string Name => name;
    public int Level => level;
    public int CoinsReward => coinsReward;
    public int GemsReward => gemsReward;
    public int ExperienceReward => experienceReward;
    public string[] QuestsToAssign => questsToAssign;
    public int[] QuestTarget => questTarget;
    public string[] ItemsReward => itemsReward;
}

/// <summary>All levels of the pass in one table.</summary>
public class ProgressPassLevels : DataAsset
{
    public List<ProgressPassLevelData> levels = [];
}
