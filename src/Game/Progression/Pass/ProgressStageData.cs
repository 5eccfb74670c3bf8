using Encore.Engine;

namespace Encore.Game;

/// <summary>The look of one stage of the progress pass.</summary>
public class ProgressStageData : DataAsset
{
    public int level;
    public Color descriptionBackgroundColor;
    public Picture? rewardSprite;
    public Color titleColor;
    public Color backgroundColor;
    public Picture? backgroundPattern;
    public Color patternColor;

    public string stageTitle => Localization.GetFormat("Stage_Title", level);
    public string stageDescription => Localization.Get(string.Create(SaveCulture.Instance, $"Stage{level}_Description"));
}
