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

    /// <summary>Lets the reward fly from an object to the counters. Items come with the pass stage.</summary>
    public void Pay(SceneObject from)
    {
        if (reward != QuestReward.Other) Pay(reward == QuestReward.SoftCurrency ? CurrencyController.CurrencyType.Coins : CurrencyController.CurrencyType.Cash, rewardAmount, from);
        PayExperience(from);
    }

    public void PayExperience(SceneObject from) => Pay(CurrencyController.CurrencyType.Exp, experienceGained, from);

    internal static void Pay(CurrencyController.CurrencyType type, int amount, SceneObject from)
    {
        if (amount > 0) ZTGameManager.CurrencyController.AddTo(type, amount, from, "OverUI");
    }
}

/// <summary>All quests in one table.</summary>
public class QuestCatalogue : DataAsset
{
    public List<QuestData> quests = [];
}
