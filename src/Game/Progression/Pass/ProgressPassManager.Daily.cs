using Encore.Engine;

namespace Encore.Game;

// The daily quests, which change every hour, and what is told about quests.
public partial class ProgressPassManager
{
    private const float SecondsBetweenChecks = 0.5f;
    private const int FirstDailyQuests = 4;

    /// <summary>What everybody begins with.</summary>
    public List<Quest> initialQuests = [Quest.FullfillRequests, Quest.CleanTrash, Quest.PurchaseFood, Quest.PurchaseFurniture];
    public int dailyQuestCount = 4;

    /// <summary>Cannot be done by who has every piece of clothing.</summary>
    public QuestData dressingQuest = Assets.Load<QuestData>("Data/Quests/PurchaseClothes");

    /// <summary>The end of the hour in which the player was last told that all daily quests are done. Every deed would tell it again.</summary>
    private DateTime toldAllDone;

    public QuestData DressingQuest => dressingQuest;

    /// <summary>A date that was never set has always passed.</summary>
    public DateTime NextDailyQuests
    {
        get => SavedDate.Read(SaveVariables.NextDailyQuests, TimeSpan.FromHours(1));
        set => SaveManager.SetPersistentVariable(SaveVariables.NextDailyQuests, value);
    }

    /// <summary>Ends the first lessons.</summary>
    public void AssignFirstDailyQuests()
    {
        StartHour();
        Quests.GenerateNewRepeatableQuests(FirstDailyQuests, initialQuests, null);
    }

    /// <summary>Replaces the collected quests every hour.</summary>
    public void UpdateTimer()
    {
        if (!TimeUtils.TimeHasPassed(NextDailyQuests)) return;
        TimersManager.ClearTimer(UpdateTimer);
        RenewDailyQuests(dailyQuestCount, Quests.GetAllRepeatableActiveQuests().FindAll(static quest => !quest.isRedeemed));
        StartTimer();
    }

    /// <summary>Draws new daily quests beside those that stay, and begins the next hour.</summary>
    /// <param name="count">How many there are then.</param>
    /// <param name="staying">Those that are not replaced.</param>
    /// <param name="isBought">Who pays for others gets others, and can do all of them now.</param>
    public void RenewDailyQuests(int count, List<ActiveQuest> staying, bool isBought = false)
    {
        var exclude = staying.ConvertAll(DataOf);
        if (!ZTGameManager.DressingDatabaseManager.HasDressToBuy())
        {
            exclude.Add(dressingQuest);
            // The last garment may have been a gift, and the quest would stay for ever.
            staying = staying.FindAll(quest => quest.questId != dressingQuest.questId || Quests.TrackedQuestsData.IsComplete(quest));
        }
        if (isBought)
        {
            // Where everything is clean there is nothing to do.
            if (!TrashHint.IsAnyThere) exclude.AddRange([QuestDatabase.GetQuestById(Quest.CleanRoom)!, QuestDatabase.GetQuestById(Quest.CleanTrash)!]);
            staying = [.. staying, .. LeaveOutPresent(exclude, count - staying.Count)];
        }
        Quests.GenerateNewRepeatableQuests(count, staying.ConvertAll(static quest => quest.questId), exclude);
        StartHour();
    }

    private static QuestData DataOf(ActiveQuest quest) => QuestDatabase.GetQuestById(quest.questId)!;

    /// <summary>Where there are too few others, what was collected may come again. If that is not enough either, what is nearest to its end stays.</summary>
    /// <returns>Those that stay.</returns>
    private static IEnumerable<ActiveQuest> LeaveOutPresent(List<QuestData> exclude, int wanted)
    {
        var quests = Quests.TrackedQuestsData;
        var present = quests.repeatableQuests.FindAll(quest => !exclude.Contains(DataOf(quest)));
        var begun = present.FindAll(static quest => !quest.isRedeemed);
        exclude.AddRange(begun.Select(DataOf));
        foreach (var collected in present.Except(begun))
            if (QuestDatabase.RepeatableQuests(exclude).Count > wanted) exclude.Add(DataOf(collected));
        return begun.OrderByDescending(quest => quests.ProgressOf(quest) / (float)quest.goal).Take(wanted - QuestDatabase.RepeatableQuests(exclude).Count);
    }

    /// <summary>The one of today's quests that pays in season points, while there is a season.</summary>
    internal static ActiveQuest? SeasonQuestOf(List<ActiveQuest> daily) => ZTGameManager.SeasonsManager.IsSeason ? daily.FirstOrDefault() : null;

    internal void PaySeasonPoint(SceneObject from)
    {
        ZTAnalytics.Send("Claimed_SeasonCurrency", new() { ["Value"] = 1 });
        Log.Info(string.Create(SaveCulture.Instance, $"Claimed_SeasonCurrency {PassLevel}"));
        QuestData.Pay(CurrencyController.CurrencyType.Season, 1, from);
    }

    private void StartHour() => NextDailyQuests = NTimeManager.CurrentTime.AddHours(1);

    private void StartTimer() => TimersManager.SetLoopableTimer(this, SecondsBetweenChecks, UpdateTimer);

    /// <summary>Lights the HUD's button for a daily quest whose reward waits.</summary>
    public void OnQuestCompleted(Quest quest)
    {
        if (!Quests.IsRepeatableActiveQuestRedeemable(quest)) return;
        if (progressButton is { alert.Active: false }) progressButton.AlertUntilPressed();
        if (Quests.AreAllRepeatableActiveQuestsCompleted() && toldAllDone != NextDailyQuests)
        {
            toldAllDone = NextDailyQuests;
            StartRoutine(TellAllDone());
        }
        Log.Info("Quest complete " + quest.Name);
    }

    /// <summary>Once nothing is left to collect, wherever the last reward was taken.</summary>
    internal void PutOutBadge()
    {
        if (!Quests.TrackedQuestsData.HasRedeemable) progressButton?.EnableAlert(false);
    }

    /// <summary>The deed may be one that is celebrated, and the note would lie over that.</summary>
    private static IEnumerator<Wait> TellAllDone()
    {
        yield return Wait.NextFrame;
        yield return Wait.Until(static () => ZTGameManager.MainHud.IsMomentForNews);
        // The player may have collected everything meanwhile, and others may have come.
        if (Quests.AreAllRepeatableActiveQuestsRedeemed() || !Quests.AreAllRepeatableActiveQuestsCompleted()) yield break;
        ZTGameManager.MainHud.PopUpInfoProgressPass.Tell("Info_DailyQuestsCompleted", PopUpInfoController.TypeInfo.DailyQuestsComplete);
    }

    public void OnQuestProgressedDebug(Quest quest)
    {
        if (activeQuests.Find(active => active.questId == quest) is not { } milestone) return;
        var progress = Quests.GetTrackedQuest(quest).allTimeProgress - milestone.progressOnStart;
        Log.Info(string.Create(SaveCulture.Instance, $"R_{quest.Name} {progress}"));
        ZTAnalytics.Send("R_" + quest.Name, new() { ["Progress"] = progress, ["Stage"] = PassLevel });
    }

    /// <summary>Tells that a milestone's reward was collected.</summary>
    public void MissionFinished(Quest quest)
    {
        if (quest != Quest.ComplateQuest) SendRoadToFame(GetMissionsCompleted(CurrentLevelData));
    }

    private void SendRoadToFame(int missions)
    {
        Log.Info(string.Create(SaveCulture.Instance, $"Road_to_fame {PassLevel}"));
        Log.Info(string.Create(SaveCulture.Instance, $"Road_to_fame Missions:{missions}"));
        ZTAnalytics.Send("Road_to_fame", new() { ["Value"] = PassLevel, ["Missions"] = missions });
    }
}
