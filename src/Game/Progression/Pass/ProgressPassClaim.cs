using Encore.Engine;

namespace Encore.Game;

/// <summary>The end of a stage, at the foot of its page: how many milestones are collected, and the button that ends it.</summary>
public class ProgressPassClaim : Component
{
    public required Label questTitle, questProgress;
    public required ProgressBar progressSlider;
    public required Image rewardImage;

    /// <summary>Show while the stage can be ended, and on a stage that has been.</summary>
    public required SceneObject completedOverlay, redeemedOverlay;

    private ProgressQuests? owner;

    public Button ClaimButton => Get<Button>()!;

    internal static SceneObject Declare()
    {
        var face = new SceneObject("Face")
        {
            Layout = Place.Fill(22, 6, 36, 16),
            Components = { new Row { Gap = 10 } },
            Children =
            {
                Kit.Icon("gift", 56).Part(out Image gift),
                Kit.Icon("check", 56).As(out var done),
                Kit.Text("", TextStyles.Strong with { Size = 26 }).At(Place.Fill()).Part(out Label title),
                Kit.Bar("mint", text: " ").At(Place.Center(100, 36)).Part(out ProgressBar bar).Part(out Label count),
            },
        };
        return Kit.Pressable(Looks.Cream, face).Named("Complete").With(Kit.Alert().At(Place.TopRight(-10, -14, 48, 48)).As(out var alert)).With(
            new ProgressPassClaim { rewardImage = gift, redeemedOverlay = done, questTitle = title, progressSlider = bar, questProgress = count, completedOverlay = alert });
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
        owner?.FinishProgressStage();
    }
}
