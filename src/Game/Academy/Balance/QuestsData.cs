/*
 * Lists quests as plain text and numbers keyed by title; BalanceSheets fills the rows, and the
 * required members make it set each column.
 */
namespace Encore.Game;

/// <summary>Goals and rewards of tasks, for the designers.</summary>
public class QuestsData : KeyedTable<string, QuestsDataDefinition>;

public class QuestsDataDefinition
{
    public required string QuestType { get; init; }
    public required int Goal { get; init; }
    public required int Experience { get; init; }
    public required int RewardAmount { get; init; }
    public required string RewardType { get; init; }
}
