using Encore.Engine;

namespace Encore.Game;

/// <summary>The card of a stage. It can be pressed once the stage is done.</summary>
public class ProgressPreviewDisplay : Component
{
    private const float PatternAlpha = 0.4f;

    public required Label title, description;
    public required Panel background, descriptionBackground;
    public required Image reward;

    /// <summary>The stage's pattern, strewn over the card.</summary>
    public Image[] pattern = [];
    public required SceneObject completedOverlay;

    private ProgressQuests? owner;
    private Button? button;

    public Button ClaimButton
    {
        get
        {
            if (button is not null) return button;
            button = Get<Button>()!;
            button.Clicked += OnClick;
            return button;
        }
    }

    public void SetupLevelPreview(ProgressStageData stage, ProgressQuests owner, bool readyToRedeem)
    {
        Log.Info("SETTING LEVEL PREVIEW ");
        this.owner = owner;
        title.Text = stage.stageTitle;
        title.Style = title.Style with { Color = stage.titleColor };
        description.Text = stage.stageDescription;
        descriptionBackground.Tint = stage.descriptionBackgroundColor;
        background.Tint = stage.backgroundColor;
        reward.Picture = stage.rewardSprite;
        foreach (var piece in pattern)
        {
            piece.Picture = stage.backgroundPattern;
            piece.Tint = stage.patternColor.WithAlpha(PatternAlpha);
        }
        SetReadyRedeem(readyToRedeem);
    }

    public void SetReadyRedeem(bool ready)
    {
        completedOverlay.Active = ready;
        ClaimButton.Interactable = ready;
    }

    private void OnClick()
    {
        ClaimButton.Interactable = false;
        owner?.FinishProgressStage();
    }
}
