using Encore.Engine;

namespace Encore.Game;

/// <summary>One quest of the catalogue.</summary>
public class QuestData : DataAsset
{
    public Quest questId = Quest.CleanRoom;
    public QuestType type = QuestType.Repeatable;

    /// <summary>What the table of pass levels calls it.</summary>
    public string title = "";
    public string description = "";
    public int goal = 1;
    public QuestReward reward;
    public int rewardAmount;
    public int experienceGained;
    public Picture? icon;
}

/// <summary>All quests in one table.</summary>
public class QuestCatalogue : DataAsset
{
    public List<QuestData> quests = [];
}
