using Encore.Engine;

namespace Encore.Game;

/// <summary>The catalogue of quests.</summary>
public static class QuestDatabase
{
    private static List<QuestData>? allQuests;

    public static List<QuestData> AllQuests => allQuests ??= [.. Assets.All<QuestData>("Data/Quests")];

    public static QuestData? GetQuestById(Quest id) => AllQuests.Find(quest => quest.questId == id);

    public static QuestData? GetQuestByName(string title) => AllQuests.Find(quest => quest.title == title);

    /// <summary>Draws different daily quests, fewer if there are not enough.</summary>
    public static List<QuestData> GetRandomRepeatableQuests(int amount, List<QuestData>? questsToExclude)
    {
        var candidates = RepeatableQuests(questsToExclude);
        var drawn = new List<QuestData>();
        while (drawn.Count < amount && candidates.Count > 0)
        {
            var quest = Chance.Pick(candidates);
            candidates.Remove(quest);
            drawn.Add(quest);
        }
        return drawn;
    }

    /// <summary>All that can be drawn.</summary>
    internal static List<QuestData> RepeatableQuests(List<QuestData>? questsToExclude) =>
        AllQuests.FindAll(quest => quest.type == QuestType.Repeatable && questsToExclude?.Contains(quest) != true);
}
