/*
 * Carries the number, colours and pictures of one stage as an asset; both pictures may be null, so
 * whatever draws the stage must cope without them.
 */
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

    public string stageTitle => throw new NotImplementedException();
    public string stageDescription => throw new NotImplementedException();
}
