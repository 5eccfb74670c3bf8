using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The road to fame: stage after stage with a few milestones each, and something to look forward to at its end. Also hands out
/// the daily quests.
/// </summary>
public partial class ProgressPassManager : Component
{
    /// <summary>The HUD's button that opens the pass.</summary>
    public ZTButton? progressButton;

    /// <summary>How many stages are played; 0: all of the table.</summary>
    public int maxLvToShow;
    public TaskAlert? taskAlert;

    /// <summary>The stages in order.</summary>
    public List<ProgressPassLevelData> passLevelDatas = [];

    /// <summary>The milestones as they were when the stage was loaded.</summary>
    public List<ActiveQuest> activeQuests = [];

    /// <summary>Called when a stage has been loaded.</summary>
    public Action? OnLoadedProgressPass;

    public ZTButton? PorgressButton => progressButton;
    public TaskAlert? TaskAlert => taskAlert;
    public int MaxLevel => maxLvToShow;
    public List<ProgressPassLevelData> PassLevelDatas => passLevelDatas;

    /// <summary>How many stages are finished.</summary>
    public int PassLevel
    {
        get => Math.Max(0, SaveManager.GetPersistentVariable(SaveVariables.PassLevel, 0));
        set => SaveManager.SetPersistentVariable(SaveVariables.PassLevel, value);
    }

    public bool IsComplete => PassLevel >= maxLvToShow;

    /// <summary>The stage that is played; the last one once all are finished.</summary>
    public ProgressPassLevelData CurrentLevelData => passLevelDatas[Math.Clamp(PassLevel, 0, passLevelDatas.Count - 1)];

    private static QuestManager Quests => ZTGameManager.QuestManager;

    protected override void OnCreate()
    {
        passLevelDatas = [.. Assets.All<ProgressPassLevelData>("ProgressPassLevels").OrderBy(static level => level.Level)];
        passLevelDatas.ForEach(StageRewards.ComplainAboutUnknown);
        if (maxLvToShow == 0) maxLvToShow = passLevelDatas.Count;
        LoadProgressPass();
        RestoreRewards();
        if (IsComplete && SaveManager.GetPersistentVariable(SaveVariables.EndOfRoadWaits, false)) StartRoutine(Conclude());
    }

    protected override void OnEnable()
    {
        QuestManager.OnRepeatableQuestComplete += OnQuestCompleted;
        Quests.CheckActiveQuestsStatus();
        StartTimer();
        QuestManager.OnMilestoneQuestProgressed += OnQuestProgressedDebug;
        QuestManager.OnRepeatableQuestProgressed += OnQuestProgressedDebug;
    }

    protected override void OnDisable()
    {
        QuestManager.OnRepeatableQuestComplete -= OnQuestCompleted;
        QuestManager.OnMilestoneQuestProgressed -= OnQuestProgressedDebug;
        QuestManager.OnRepeatableQuestProgressed -= OnQuestProgressedDebug;
        TimersManager.ClearTimer(UpdateTimer);
    }

    public void LoadProgressPass()
    {
        Log.Info(string.Create(SaveCulture.Instance, $"Current progress is {PassLevel}"));
        StartRoutine(CheckPreviousRewards());
        if (IsComplete) return;
        activeQuests = AssignStage();
        StartRoutine(CheckVizevazPurchase());
        StartRoutine(CheckUnlockIdols());
        StartRoutine(CheckConcertUpgrades());
        StartRoutine(CheckEvolutions());
        StartRoutine(CheckCollected());
        OnLoadedProgressPass?.Invoke();
    }

    /// <summary>The milestones of the current stage, given to the player if that has not happened yet.</summary>
    public List<ActiveQuest> AssignStage()
    {
        var assigned = Quests.GetMilestoneActiveQuests();
        if (assigned.Find(static quest => quest.questId == Quest.ComplateQuest) is { } end && assigned.Count > end.goal) return assigned;
        // A new stage, or one that could not end: a damaged save has lost a milestone, or only a newer version knows it.
        Quests.FinishMilestoneActiveQuest(Quest.ComplateQuest, removeFromActiveQuests: true);
        var stage = CurrentLevelData;
        List<Quest> kinds = [.. stage.QuestsToAssign.Select(static title => QuestDatabase.GetQuestByName(title)!.questId), Quest.ComplateQuest];
        Quests.GenerateActiveMilestoneQuests(kinds, [.. stage.QuestTarget.Take(stage.QuestsToAssign.Length), stage.QuestsToAssign.Length]);
        return Quests.GetMilestoneActiveQuests();
    }

    /// <summary>Mirrors what the player has in the counters, once it is loaded.</summary>
    public IEnumerator<Wait> CheckUnlockIdols()
    {
        yield return Wait.Until(static () => ZTGameManager.UserIdolsManager.MyIdols.Count > 0);
        yield return Wait.Until(static () => ZTGameManager.RiroDatabaseManager.IdolsInventory.items.Count > 0);
        Quests.OverrideQuestProgress(Quest.IdolsUnlocked, ZTGameManager.UserIdolsManager.MyIdols.Count);
        Quests.OverrideQuestProgress(Quest.FameLevel, ZTGameManager.CurrencyController.Fame);
    }

    private IEnumerator<Wait> CheckVizevazPurchase() => CountOwned(Quest.PurchaseLocation, FurtherAcademies);

    private IEnumerator<Wait> CheckConcertUpgrades() => CountOwned(Quest.FinishUpgradingConcert, CompleteStages);

    private IEnumerator<Wait> CheckEvolutions() => CountOwned(Quest.EvolvedIdols, EvolvedIdols);

    /// <summary>The count may be lost as well.</summary>
    private IEnumerator<Wait> CheckCollected() => CountOwned(Quest.ComplateQuest, () => GetMissionsCompleted(CurrentLevelData));

    /// <summary>What these milestones ask for may have been done before their stage, and cannot be done again, or not for a long time.</summary>
    private IEnumerator<Wait> CountOwned(Quest kind, Func<int> owned)
    {
        yield return Wait.EndOfFrame;
        if (activeQuests.Exists(quest => quest.questId == kind) && owned() - Quests.GetTrackedQuest(kind).allTimeProgress is > 0 and var uncounted)
            Quests.UpdateQuestProgress(kind, uncounted);
    }

    private static int FurtherAcademies() =>
        ZTGameManager.VizevazManager.AcademiesDatas.Skip(1).Count(static academy => ZTGameManager.VizevazManager.VizevazSave.VizevazUnlocked(academy.id));

    private static int EvolvedIdols() => ZTGameManager.UserIdolsManager.MyIdols.Count(static idol => idol.evolutionLevel > 1);

    private static int CompleteStages() => ZTGameManager.ConcertManager.ConcertDatas.Count(static venue => venue.HasFullCheckList);

    /// <summary>How much of the way to the end of a stage is done, from 0 to 1.</summary>
    public float GetProgressionStage(ProgressPassLevelData levelData)
    {
        var index = passLevelDatas.IndexOf(levelData);
        if (index + 1 < PassLevel) return 1;
        int done = 0, all = 0;
        for (var i = 0; i <= index; i++)
        {
            var count = passLevelDatas[i].QuestsToAssign.Length;
            Log.Info(string.Create(SaveCulture.Instance, $"QUEST TO STAGE {i} ----{count}"));
            all += count;
            if (i < PassLevel) done += count;
            else if (i == PassLevel) done += GetMissionsCompleted(levelData);
        }
        return done / (float)all;
    }

    /// <summary>How many milestones of the current stage are collected.</summary>
    public int GetMissionsCompleted(ProgressPassLevelData levelData)
    {
        var count = Quests.GetMilestoneActiveQuests().Count(static quest => quest.isRedeemed);
        Log.Info(string.Create(SaveCulture.Instance, $"Missions of level {levelData.Level}: {count}"));
        return count;
    }

    /// <summary>The first stage that brings an item.</summary>
    public ProgressPassLevelData? FindPassDataFromInventoryID(string id) => passLevelDatas.Find(level => level.ItemsReward.Contains(id));
}
