using Encore.Engine;

namespace Encore.Game;

// One tap collects what is shown.
public partial class TaskAlert
{
    public void Claim()
    {
        if (tasksCompleted.Count == 0)
        {
            if (!ZTGameManager.DecorationManager.IsEditingModeOn) ZTGameManager.MainHud.OpenProgressPassRoadToFamePopup();
            return;
        }
        var task = tasksCompleted[^1];
        if (task.Quest == Quest.ComplateQuest)
        {
            FinishStage();
            return;
        }
        if (task.ConcertData is not null) ClaimConcerts();
        else if (task.Quest is { } milestone) ClaimMilestone(milestone);
        else ClaimDaily(task.DailyQuest);
        tasksCompleted.Remove(task);
        ZTGameManager.ProgressPassManager.PutOutBadge();
        Log.Info(string.Create(SaveCulture.Instance, $"Removed  task {tasksCompleted.Count}"));
        isActiveAlert = false;
        if (IsStagePresent) HideAlert();
        else ShowNextTask();
    }

    private void FinishStage()
    {
        Log.Info("Finish progress stage:");
        Quests.Redeem(Quest.ComplateQuest, isMilestone: true);
        ZTGameManager.ProgressPassManager.FinishProgressStage();
        RemoveStageCompleteQuest(Quest.ComplateQuest);
    }

    /// <summary>All venues at once.</summary>
    private void ClaimConcerts()
    {
        var concerts = tasksCompleted.ConvertAll(static task => task.ConcertData).OfType<ConcertData>().ToList();
        tasksCompleted.RemoveAll(static task => task.ConcertData is not null);
        foreach (var concert in concerts) Log.Info("Claim " + concert.Name);
        ZTGameManager.ConcertManager.ConcertFinish(concerts);
    }

    private void ClaimMilestone(Quest kind)
    {
        Quests.Redeem(kind, isMilestone: true);
        QuestDatabase.GetQuestById(kind)?.Pay(Object);
        Quests.UpdateQuestProgress(Quest.ComplateQuest, 1);
        ZTGameManager.ProgressPassManager.MissionFinished(kind);
    }

    /// <summary>Pays the whole set in coins, and the season's point with it.</summary>
    private void ClaimDaily(List<ActiveQuest> daily)
    {
        var coins = SumOf(daily);
        if (ProgressPassManager.SeasonQuestOf(daily) is { } season && Quests.TrackedQuestsData.IsRedeemable(season)) ZTGameManager.ProgressPassManager.PaySeasonPoint(Object);
        var experience = 0;
        foreach (var quest in daily.FindAll(Quests.TrackedQuestsData.IsRedeemable))
        {
            Quests.Redeem(quest.questId, isMilestone: false);
            experience += QuestDatabase.GetQuestById(quest.questId)?.experienceGained ?? 0;
        }
        QuestData.Pay(CurrencyController.CurrencyType.Coins, coins, Object);
        QuestData.Pay(CurrencyController.CurrencyType.Exp, experience, Object);
        Log.Info("DailyQuest_SetComplete");
    }
}
