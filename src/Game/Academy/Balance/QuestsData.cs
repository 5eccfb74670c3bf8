using Encore.Engine;

namespace Encore.Game;

/// <summary>Goals and rewards of tasks, for the designers.</summary>
public class QuestsData : KeyedTable<string, QuestsDataDefinition>;

public class QuestsDataDefinition
{
    [Serialized] private string questType = "";
    [Serialized] private int goal;
    [Serialized] private int experience;
    [Serialized] private int rewardAmount;
    [Serialized] private string rewardType = "";

    public string QuestType => questType;
    public int Goal => goal;
    public int Experience => experience;
    public int RewardAmount => rewardAmount;
    public string RewardType => rewardType;
}
