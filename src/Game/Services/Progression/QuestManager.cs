using Encore.Engine;

namespace Encore.Game;

/// <summary>Hears what the player achieves. There are no quests yet, so nothing is kept.</summary>
public class QuestManager : Component
{
    public void UpdateQuestProgress(Quest kind, int amount) { }

    public void OverrideQuestProgress(Quest kind, int value) { }
}
