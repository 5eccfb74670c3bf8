using Encore.Engine;

namespace Encore.Game;

/// <summary>The end of a stage, at the foot of its page: how many milestones are collected, and the button that ends it.</summary>
public class ProgressPassClaim : Component
{
    public Label questTitle = null!, questProgress = null!;
    public ProgressBar progressSlider = null!;
    public Image rewardImage = null!;

    /// <summary>Show while the stage can be ended, and on a stage that has been.</summary>
    public SceneObject completedOverlay = null!, redeemedOverlay = null!;

    private ProgressQuests owner = null!;

    public Button ClaimButton => Get<Button>()!;

    internal static SceneObject Declare()
    {
        var claim = new ProgressPassClaim();
        var face = new SceneObject("Face")
        {
            Layout = Place.Fill(22, 8, 26, 16),
            Children =
            {
                Kit.Icon("gift", 60).At(Place.Left(0, 60, 60)).Part(out claim.rewardImage),
                Kit.Icon("check", 60).At(Place.Left(0, 60, 60)).As(out claim.redeemedOverlay),
                Kit.Text("", TextStyles.Small.Centered()).At(Place.TopStrip(0, 36, 72, 0)).Part(out claim.questTitle),
                Kit.Bar("mint", text: " ").At(Place.BottomStrip(2, 34, 72, 0)).Part(out claim.progressSlider).Part(out claim.questProgress),
            },
        };
        return Kit.Pressable(Looks.Cream, face).Named("Complete").With(Kit.Alert().At(Place.TopRight(-10, -14, 48, 48)).As(out claim.completedOverlay)).With(claim);
    }

    /// <param name="owner">The page.</param>
    /// <param name="levelData">The stage that is shown.</param>
    /// <param name="quests">Its milestones, without its own end.</param>
    public void Setup(ProgressQuests owner, ProgressPassLevelData levelData, List<ActiveQuest> quests)
    {
        this.owner = owner;
        var pass = ZTGameManager.ProgressPassManager;
        var collected = quests.Count(static quest => quest.isRedeemed);
        var isPast = pass.PassLevelDatas.IndexOf(levelData) < pass.PassLevel;
        var isCurrent = !isPast && levelData == pass.CurrentLevelData;
        questTitle.Text = "@Complete_Quest";
        questProgress.Text = Numbers.OutOf(collected, quests.Count);
        progressSlider.Value = quests.Count > 0 ? (float)collected / quests.Count : 1;
        rewardImage.Object.Active = isCurrent;
        redeemedOverlay.Active = isPast;
        completedOverlay.Active = ClaimButton.Interactable = isCurrent && collected == quests.Count;
    }

    protected override void OnCreate() => ClaimButton.Clicked += OnClick;

    private void OnClick()
    {
        ClaimButton.Interactable = false;
        owner.FinishProgressStage();
    }
}
