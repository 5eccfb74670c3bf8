using Encore.Engine;

namespace Encore.Game;

/// <summary>A quest in a list: what it asks for, how far the player is, and what it pays.</summary>
public partial class QuestDisplay : Component
{
    public required ProgressBar progressSlider;
    public required Label questTitle, questProgress, rewardAmount, fameAmount, redeemedTitle;
    public required Image questIcon, rewardImage;

    /// <summary>Lie on the row while its reward waits, and once it is collected.</summary>
    public required SceneObject completedOverlay, redeemedOverlay;

    /// <summary>Money, or the items of a stage.</summary>
    public required SceneObject normalReward, bigReward;
    public Image[] rewardIcons = [];

    /// <summary>The face of the button while there is something to collect, and of the stage's button before.</summary>
    public required SceneObject claimText, previewFace;

    /// <summary>Leads to where the quest is done.</summary>
    public required SceneObject goButton;

    /// <summary>Mark the quest of a season.</summary>
    public required SceneObject eventLabel, backgroundEvent;

    /// <summary>Pays a season point in place of its reward.</summary>
    public bool isSeasonQuest;
    public bool isMilestone;

    /// <summary>Run once after the reward was collected.</summary>
    public Action? onRedem;

    private QuestData questData = null!;
    private ActiveQuest assignedActiveQuest = null!;
    private ProgressPassPopup progressPassPopup = null!;
    private Button? button;

    public ActiveQuest AssignedActiveQuest => assignedActiveQuest;

    public Button ClaimButton
    {
        get
        {
            if (button is not null) return button;
            button = Object.Find("Claim")!.Get<Button>()!;
            button.Clicked += OnClick;
            return button;
        }
    }

    private static QuestManager Quests => ZTGameManager.QuestManager;

    /// <summary>Ends the stage.</summary>
    private bool IsStage => questData.questId == Quest.ComplateQuest;

    public void Setup(ActiveQuest quest, ProgressPassPopup popup, bool isMilestone, int currentLevel)
    {
        (progressPassPopup, assignedActiveQuest, this.isMilestone) = (popup, quest, isMilestone);
        questData = QuestDatabase.GetQuestById(quest.questId)!;
        Hurry();
        questIcon.Picture = questData.icon;
        questTitle.Text = IsStage ? Localization.GetFormat("Stage_Title", currentLevel + 1) : Localization.Get(quest.questId.Name);
        var progress = Math.Clamp(Quests.TrackedQuestsData.ProgressOf(quest), 0, quest.goal);
        questProgress.Text = Numbers.OutOf(progress, quest.goal);
        progressSlider.Value = progress / (float)quest.goal;
        rewardAmount.Text = Prices.Gain(questData.rewardAmount);
        rewardAmount.Object.Active = questData.rewardAmount > 0;
        fameAmount.Text = Prices.Gain(questData.experienceGained);
        fameAmount.Object.Parent!.Active = questData.experienceGained > 0;
        isSeasonQuest = eventLabel.Active = backgroundEvent.Active = false;
        ShowReward();

        var isComplete = IsRedeemable();
        completedOverlay.Active = isComplete;
        ShowRedeemed(quest.isRedeemed);
        ChangeClaimText(isComplete);
    }

    public bool IsRedeemable() => !assignedActiveQuest.isRedeemed && (isMilestone
        ? Quests.IsMilestoneActiveQuestRedeemable(assignedActiveQuest.questId)
        : Quests.IsRepeatableActiveQuestRedeemable(assignedActiveQuest.questId));

    /// <summary>Shows whether the reward can be collected. The stage's button also shows what is to come.</summary>
    public void ChangeClaimText(bool state)
    {
        ClaimButton.Interactable = state || IsStage;
        (ClaimButton.Look, ClaimButton.Object.Layout) = state ? (Looks.Mint, QuestRow.WideButton) : (Looks.RoundCream, QuestRow.RoundButton);
        ClaimButton.Object.Active = state || IsStage;
        claimText.Active = state;
        previewFace.Active = !state;
        goButton.Active = !state && Places.ContainsKey(questData.questId) && !assignedActiveQuest.isRedeemed;
    }

    /// <summary>For the season's quest among today's.</summary>
    public void ForceSeasonQuest()
    {
        isSeasonQuest = true;
        rewardImage.Picture = Kit.IconPicture("season-token");
        rewardAmount.Text = "+1";
        rewardAmount.Object.Active = true;
        eventLabel.Active = backgroundEvent.Active = true;
    }

    /// <summary>In the developers' fast mode a look at a quest does it.</summary>
    private void Hurry()
    {
        var kind = assignedActiveQuest.questId;
        if (!ZTGameManager.EasyRoadToFameMode || assignedActiveQuest.isRedeemed || kind == Quest.ComplateQuest || kind == Quest.FameLevel || kind == Quest.IdolsUnlocked) return;
        if (assignedActiveQuest.goal - Quests.TrackedQuestsData.ProgressOf(assignedActiveQuest) is > 0 and var lacking) Quests.UpdateQuestProgress(kind, lacking);
    }

    private void ShowRedeemed(bool isRedeemed)
    {
        redeemedOverlay.Active = isRedeemed;
        progressSlider.Object.Active = !isRedeemed;
        normalReward.Active = !isRedeemed && questData.reward != QuestReward.Other;
        redeemedTitle.Text = questTitle.Text;
        questTitle.Object.Active = !isRedeemed;
    }

    private void ShowReward()
    {
        bigReward.Active = questData.reward == QuestReward.Other;
        if (!bigReward.Active)
        {
            rewardImage.Picture = Kit.IconPicture(questData.reward == QuestReward.SoftCurrency ? "coin" : "shard");
            return;
        }
        var icons = StageRewards.ItemsOf(ZTGameManager.ProgressPassManager.CurrentLevelData).Select(IconOf).OfType<Picture>().ToList();
        for (var i = 0; i < rewardIcons.Length; i++)
        {
            rewardIcons[i].Object.Active = i < icons.Count;
            rewardIcons[i].Picture = icons.ElementAtOrDefault(i);
        }
    }

    /// <summary>What kind of thing a stage brings; null for what is not worth a picture.</summary>
    private static Picture? IconOf(InventoryItemData item) => item switch
    {
        DecoPackInventoryData => Kit.IconPicture("decorate"),
        GachaInventoryData or RiroInventoryItemData => Kit.IconPicture("idols"),
        _ when Array.Exists(ZTGameManager.VizevazManager.AcademiesDatas, academy => academy.vizevazInventory == item) => Kit.IconPicture("map"),
        _ when ZTGameManager.ConcertManager.concertDatas.Exists(venue => venue.concertInventoryItem == item) => Kit.IconPicture("concert"),
        _ => null,
    };
}
