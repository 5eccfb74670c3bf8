using Encore.Engine;

namespace Encore.Game;

// How far the idol has come, and what its next level brings.
public partial class RiroPopup
{
    public Label level = null!, maxLevel = null!, currentLevel = null!, nextLevelInfo = null!, nextLevel = null!, trainingText = null!, dupesText = null!;

    /// <summary>Points and duplicates together, and each alone.</summary>
    public ProgressBar levelUpProgress = null!, trainingSlider = null!, dupesSlider = null!;
    public SceneObject trainingComplated = null!, duplicatesCompleted = null!;

    /// <summary>Shown below the level cap, and the one shown at it.</summary>
    public SceneObject normalFillTraing = null!, normalFillDupes = null!, normalLevelUp = null!, maxLevelUp = null!;

    /// <summary>How many copies there are, while no bar tells.</summary>
    public SceneObject keptCopies = null!;

    /// <summary>Per stay at a station: now, at the next level, and at the last.</summary>
    public Label currentCoins = null!, currentShards = null!, currentFame = null!, currentTime = null!;
    public Label nextCoins = null!, nextShards = null!, nextFame = null!, nextTime = null!;
    public Label lastCoins = null!, lastShards = null!, lastFame = null!, lastTime = null!;
    public SceneObject[] stuffStatsToDisable = [];

    /// <summary>Shown in place of the others at the level cap.</summary>
    public SceneObject lastStats = null!;

    private void ShowTraining(RiroData idol)
    {
        var isBelowCap = !IsAtCap(idol);
        level.Text = Numbers.Plain(idol.level);
        maxLevel.Text = $"/{Numbers.Plain(idol.GetMaxLevel())}";
        currentLevel.Text = Localization.GetFormat("Level_Row", idol.level);
        nextLevelInfo.Text = Localization.GetFormat("Level_Row", isBelowCap ? idol.level + 1 : idol.level);
        maxLevelUp.Active = !isBelowCap;
        // A level that asks for no copies leaves them to the next.
        keptCopies.Active = !isBelowCap || idol.GetDupesRequired() == 0 && idol.duplicates > 0;
        foreach (var part in (ReadOnlySpan<SceneObject>)[normalLevelUp, normalFillTraing, normalFillDupes, nextLevel.Object.Parent!, trainingText.Object.Parent!])
            part.Active = isBelowCap;
        ShowUpgrade(idol);
        if (!isBelowCap)
        {
            levelUpProgress.Value = 1;
            return;
        }

        var (points, copies) = (idol.GetTrainingPointsRequired(), idol.GetDupesRequired());
        var training = points > 0 ? (float)idol.trainingLevel / points : 1;
        var duplicates = copies > 0 ? (float)idol.duplicates / copies : 1;
        nextLevel.Text = Numbers.Plain(idol.level + 1);
        trainingSlider.Value = training;
        trainingText.Text = Numbers.OutOf(idol.trainingLevel, points);
        trainingComplated.Active = training >= 1;
        dupesSlider.Value = duplicates;
        dupesText.Text = copies > 0 ? Numbers.OutOf(idol.duplicates, copies) : "";
        duplicatesCompleted.Active = duplicates >= 1;
        normalFillDupes.Active = copies > 0;
        levelUpProgress.Value = idol.WayToNextLevel;
    }

    private void ShowStats(RiroData idol)
    {
        var isBelowCap = !IsAtCap(idol);
        foreach (var part in stuffStatsToDisable) part.Active = isBelowCap;
        lastStats.Active = !isBelowCap;
        Show(idol.GetCoins(), currentCoins, lastCoins);
        Show(idol.GetShards(), currentShards, lastShards);
        Show(idol.GetFame(), currentFame, lastFame);
        Show(idol.GetTime(), currentTime, lastTime);
        if (idol.GetNextCoins() == 0)
        {
            foreach (var next in (ReadOnlySpan<Label>)[nextCoins, nextShards, nextFame, nextTime]) next.Text = "@RiroPopup_MaxLevel";
            return;
        }
        Show(idol.GetNextCoins(), nextCoins);
        Show(idol.GetNextShards(), nextShards);
        Show(idol.GetNextFame(), nextFame);
        Show(idol.GetNextTime(), nextTime);

        static void Show(int value, params ReadOnlySpan<Label> labels)
        {
            foreach (var label in labels) label.Text = Numbers.Plain(value);
        }
    }
}
