using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>The academy's managers with a HUD that reminds of tasks.</summary>
public abstract class PassRun : AcademyRun
{
    protected PassRun()
    {
        Game.sessionManager = new SessionManager();
        Game.seasonsManager = new SeasonsManager();
        AddToScene(new TimersManager());
        Scenes.Current.Add(AcademyHud.Declare(out var hud));
        Game.mainHudController = hud;
        Pass.taskAlert = Scenes.Find<TaskAlert>()!;
        Pass.progressButton = hud.BottomLayoutController.Checklist;
        Own("Pia");
        Host.Run(0.6f);
    }

    protected ProgressPassManager Pass => Game.progressPassManager!;
    protected QuestManager Quests => Game.questManager!;
    protected TaskAlert Reminder => Pass.taskAlert!;
    protected CurrencyController Purse => Game.currencyController!;

    /// <summary>Opens the tasks on the page of the stage.</summary>
    protected ProgressPassPopup OpenStage()
    {
        Game.mainHudController!.OpenProgressPassRoadToFamePopup();
        Host.Run(0.8f);
        return Scenes.Find<ProgressPassPopup>()!;
    }

    protected static QuestDisplay Row(Quest kind) => Scenes.FindAll<QuestDisplay>().Single(row => row.isMilestone && row.AssignedActiveQuest.questId == kind);

    /// <summary>Does what the first milestones of the stage ask for.</summary>
    protected void Complete(int milestones)
    {
        foreach (var quest in Quests.GetMilestoneActiveQuests()[..milestones]) Quests.UpdateQuestProgress(quest.questId, quest.goal);
    }
}
