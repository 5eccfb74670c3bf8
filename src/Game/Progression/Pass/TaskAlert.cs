using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// A small panel of the HUD with what there is to collect, the latest first, and with nothing to collect, what to do next.
/// </summary>
public partial class TaskAlert : Component
{
    private const string EnterTrigger = "Enter";
    private const string ExitTrigger = "Exit";
    private const string HighlightSwitch = "Highlight";
    private const string ClosedState = "Closed";

    public required Label description, amountReward;
    public required Image iconReward;

    /// <summary>
    /// Says that the next thing to do lies on the road to fame, as one of today's tasks may ask for the same, and how far one of several
    /// steps has come.
    /// </summary>
    public required Label steps;

    /// <summary>A list of tasks, or the tick of one that is done.</summary>
    public required Image sign;

    /// <summary>The badge of something to collect.</summary>
    public required SceneObject uiAlert;
    public required Button claimButton;

    /// <summary>For premium cash, concerts and coins.</summary>
    public required Picture[] iconsSprites;

    /// <summary>Something is shown.</summary>
    public bool isActiveAlert;

    private Animator? _animator;

    /// <summary>The task that is shown as the next thing to do.</summary>
    private Quest? reminded;

    public int PassLevel => ZTGameManager.ProgressPassManager.PassLevel;

    private static bool IsStagePresent => ZTGameManager.ConcertManager.ReturnToShow;

    protected override void OnStart()
    {
        _animator = Get<Animator>();
        UpdateDailyQuests();
        CheckQuestsCompleted();
        claimButton.Clicked += Claim;
    }

    protected override void OnEnable()
    {
        QuestManager.OnMilestoneQuestProgressed += AddCompletedQuest;
        QuestManager.OnRepeatableQuestProgressed += AddCompletedQuest;
        Localization.OnLanguageChanged += UpdateTexts;
    }

    protected override void OnDisable()
    {
        QuestManager.OnMilestoneQuestProgressed -= AddCompletedQuest;
        QuestManager.OnRepeatableQuestProgressed -= AddCompletedQuest;
        Localization.OnLanguageChanged -= UpdateTexts;
    }

    /// <summary>Comes back a moment after the academy. While the HUD was away, it has heard of no quest.</summary>
    public void ShowAlert()
    {
        if (!ZTTutorialController.Finished) return;
        Delay(() =>
        {
            _animator?.SetTrigger(EnterTrigger);
            isActiveAlert = false;
            UpdateDailyQuests();
            CheckQuestsCompleted();
        }, 1);
    }

    public void HideAlert() => _animator?.Play(ClosedState);

    public void ShowNextTask()
    {
        if (!ZTTutorialController.Finished) return;
        if (tasksCompleted.Count > 0)
        {
            SetAlert(tasksCompleted[^1]);
            return;
        }
        if (isActiveAlert) return;
        UpdateActiveQuests();
        if (activeQuests.Find(IsOpen) is { } next) ShowReminder(next.questId);
        else
        {
            _animator?.SetBool(HighlightSwitch, false);
            _animator?.SetTrigger(ExitTrigger);
        }
    }

    /// <summary>Shows something to collect. On a concert stage only what belongs there is named.</summary>
    public void SetAlert(TaskItem item)
    {
        if (item.Quest is { } kind)
        {
            if (IsStagePresent && kind != Quest.FinishUpgradingConcert)
            {
                Log.Info("Return " + kind.Name);
                return;
            }
            Describe(kind == Quest.ComplateQuest ? "Quests_StageDone" : kind.Name);
            ShowReward(QuestDatabase.GetQuestById(kind));
        }
        else if (!IsStagePresent)
        {
            var isConcert = item.ConcertData is not null;
            Describe(isConcert ? "ClaimConcert" : "DailyQuests");
            ShowIcon(isConcert ? 1 : 2, isConcert ? "" : Prices.Gain(SumOf(item.DailyQuest)));
        }
        HighlightButton();
    }

    /// <summary>Shows what to do next.</summary>
    public void ShowReminder(Quest kind)
    {
        Describe(kind.Name);
        ShowReward(QuestDatabase.GetQuestById(kind));
        Show(kind);
    }

    public void HighlightButton() => Show(toDo: null);

    public void UpdateTexts()
    {
        Log.Info("Update text");
        ShowSteps();
        ShowNextTask();
    }

    /// <param name="toDo">Null for something to collect.</param>
    private void Show(Quest? toDo)
    {
        var isHighlighted = toDo is null;
        reminded = toDo;
        ShowSteps();
        _animator?.SetTrigger(EnterTrigger);
        _animator?.SetBool(HighlightSwitch, isHighlighted);
        uiAlert.Active = isHighlighted;
        sign.Picture = isHighlighted ? Kit.Piece("check-on") : Kit.IconPicture("quests");
        claimButton.Look = isHighlighted ? Looks.Mint : Looks.Cream;
        foreach (var text in (ReadOnlySpan<Label>)[description, amountReward]) text.Style = text.Style.WithInkOf(claimButton.Look.Text!);
        isActiveAlert = true;
    }

    private void ShowSteps()
    {
        var task = activeQuests.Find(quest => quest.questId == reminded);
        steps.Object.Parent!.Active = task is not null;
        if (task is null) return;
        var road = Localization.Get("Quests_RoadToFame");
        steps.Text = task.goal > 1 ? $"{road} {Numbers.OutOf(Math.Clamp(Quests.TrackedQuestsData.ProgressOf(task), 0, task.goal), task.goal)}" : road;
    }

    private void Describe(string key) => description.Get<LocalizedText>()?.Show(key, PassLevel + 1);

    private void ShowReward(QuestData? quest)
    {
        if (quest is { rewardAmount: > 0 }) ShowIcon(quest.reward == QuestReward.SoftCurrency ? 2 : 0, Prices.Gain(quest.rewardAmount));
        else ShowIcon(-1, "");
    }

    private void ShowIcon(int icon, string amount)
    {
        iconReward.Object.Active = icon >= 0;
        iconReward.Picture = iconsSprites.ElementAtOrDefault(icon);
        amountReward.Object.Active = amount.Length > 0;
        amountReward.Text = amount;
    }
}
