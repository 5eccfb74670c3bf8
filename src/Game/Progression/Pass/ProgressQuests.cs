using Encore.Engine;

namespace Encore.Game;

/// <summary>The page of the current stage: its milestones, and what their end brings.</summary>
public class ProgressQuests : Component
{
    public required SceneObject questsContainer;
    public required Template questTemplate;
    public required ProgressPreviewDisplay preview;
    public required ProgressPassClaim claim;
    public required ProgressPassPopup popup;

    /// <summary>What is left to say when all stages are finished.</summary>
    public required SceneObject endOfRoad;

    /// <summary>The money that the end of the stage brings.</summary>
    public required SceneObject rewards;
    public required Label coinsReward, gemsReward, fameReward;

    /// <summary>The looks of the stages in order.</summary>
    public List<ProgressStageData> stageDatas = [];
    public List<ActiveQuest> activeQuests = [];

    /// <summary>The end of the stage, and its row.</summary>
    public ActiveQuest? questComplate;
    public QuestDisplay? questComplateDisplay;

    private static ProgressPassManager Pass => ZTGameManager.ProgressPassManager;

    public int PassLevel => Pass.PassLevel;
    public ProgressPassLevelData CurrentLevelData => Pass.CurrentLevelData;

    protected override void OnCreate() => stageDatas = [.. Assets.All<ProgressStageData>("Data/ProgressStages").OrderBy(static stage => stage.level)];

    protected override void OnEnable()
    {
        LoadLevelQuests();
        DisplayQuests();
    }

    public void LoadLevelQuests()
    {
        Log.Info(string.Create(SaveCulture.Instance, $"Current progress is {PassLevel}"));
        questsContainer.Active = !Pass.IsComplete;
        endOfRoad.Active = Pass.IsComplete;
        if (Pass.IsComplete) return;
        activeQuests = Pass.AssignStage();
        StartRoutine(Pass.CheckUnlockIdols());
    }

    public void DisplayQuests()
    {
        questsContainer.Children.RemoveAll();
        preview.Object.Active = claim.Object.Active = rewards.Active = questsContainer.Active;
        if (!questsContainer.Active) return;
        coinsReward.Text = Prices.Gain(CurrentLevelData.CoinsReward);
        gemsReward.Text = Prices.Gain(CurrentLevelData.GemsReward);
        fameReward.Text = Prices.Gain(CurrentLevelData.ExperienceReward);
        foreach (var quest in activeQuests)
        {
            var row = questTemplate.Instantiate<QuestDisplay>(questsContainer);
            Show(row, quest);
            if (quest.questId == Quest.ComplateQuest)
            {
                row.onRedem = FinishProgressStage;
                (questComplate, questComplateDisplay) = (quest, row);
            }
            else row.onRedem = UpdatePreviewProgress;
        }
        UpdatePreviewProgress();
    }

    /// <summary>Shows on the stage itself that one of its milestones was collected.</summary>
    public void UpdatePreviewProgress()
    {
        if (questComplate is null || questComplateDisplay is null) return;
        Show(questComplateDisplay, questComplate);
        preview.SetupLevelPreview(stageDatas[Math.Min(PassLevel, stageDatas.Count - 1)], this, questComplateDisplay.IsRedeemable());
        claim.Setup(this, CurrentLevelData, activeQuests.FindAll(static quest => quest.questId != Quest.ComplateQuest));
    }

    public void FinishProgressStage()
    {
        popup.ClosePopUp();
        Pass.FinishProgressStage();
        Pass.TaskAlert?.RemoveStageCompleteQuest(Quest.ComplateQuest);
    }

    private void Show(QuestDisplay row, ActiveQuest quest) => row.Setup(quest, popup, isMilestone: true, PassLevel);
}
