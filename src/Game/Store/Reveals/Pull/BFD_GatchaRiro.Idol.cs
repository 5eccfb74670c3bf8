using Encore.Engine;

namespace Encore.Game;

// The idol of the pull, what it earns, and its way to the next level.
public partial class BFD_GatchaRiro
{
    public Label textName = null!, textType = null!;
    public DressCharacter previewRiro = null!;

    /// <summary>For an idol whom the player did not know.</summary>
    public SceneObject newTag = null!;

    /// <summary>One for each step of rarity.</summary>
    public SceneObject stars = null!;
    public SceneObject dupesObject = null!;
    public Label dupesCount = null!, traingCount = null!;
    public ProgressBar fillDupes = null!, fillTraining = null!;
    public Image riroDupIcons = null!;

    /// <summary>Badges on the bars.</summary>
    public SceneObject LevelUpBFD = null!, x2BFD = null!;

    /// <summary>What the idol earned until now; the second ones stand beside the new values.</summary>
    public Label[] coinsPrev = new Label[2], shardsPrev = new Label[2], famePrev = new Label[2], timePrev = new Label[2];
    public Label coinsNew = null!, shardsNew = null!, fameNew = null!, timeNew = null!;

    /// <summary>Sparks around the idol.</summary>
    public ParticleEmitter particleShowRiro = null!;

    private (Label[] Before, Label Now, Func<RiroData, int> Value)[] Earnings =>
    [
        (coinsPrev, coinsNew, static idol => idol.GetCoins()), (shardsPrev, shardsNew, static idol => idol.GetShards()),
        (famePrev, fameNew, static idol => idol.GetFame()), (timePrev, timeNew, static idol => idol.GetTime()),
    ];

    private void Fill(RiroData idol)
    {
        if (idol.Entry is not { } entry) return;
        riroData = entry;
        textName.Text = "@" + entry.name;
        textType.Text = $"@Type_{entry.personality}";
        previewRiro.WearIdol(entry, idol.personalizatioData);
        for (var i = 0; i < stars.Children.Count; i++) stars.Children[i].Active = i <= (int)entry.rarity;
        newTag.Active = idol.duplicates <= 0;
        SetDupes(idol);
        ToggleLevelUp(false);
        foreach (var (before, _, value) in Earnings) before[0].Text = Numbers.Plain(value(idol));
    }

    private void SetDupes(RiroData idol)
    {
        dupesObject.Active = idol.duplicates > 0;
        LevelUpBFD.Active = x2BFD.Active = false;
        fillDupes.Value = 0;
        riroDupIcons.Picture = riroData?.icon;
        ShowProgress(idol);
    }

    private void ShowProgress(RiroData idol)
    {
        dupesCount.Text = CopiesOf(idol);
        traingCount.Text = TrainingOf(idol);
        fillTraining.Value = Share(idol.trainingLevel, idol.level < idol.GetMaxLevel() ? idol.GetTrainingPointsRequired() : 0);
    }

    /// <summary>Shows new values beside the old ones, or the present ones alone.</summary>
    private void ToggleLevelUp(bool isUp)
    {
        foreach (var (before, now, _) in Earnings)
        {
            before[0].Object.Active = !isUp;
            now.Object.Parent!.Active = isUp;
        }
    }

    /// <summary>The copies fill their bar, and may lift the idol to a new level.</summary>
    private IEnumerator<Wait> FillBars(RiroData idol, float length, bool isSecond)
    {
        var bar = fillDupes.Object;
        var full = Share(idol.duplicates, idol.CopiesForNextStep);
        fillDupes.Value = 0;
        yield return Wait.Seconds(isSecond ? 1 : 0.25f);
        PlaySound(SFX_Fill);
        bar.ScaleTo(1.2f, 0.25f, Easing.Linear);
        yield return Wait.Seconds(0.25f);
        for (var passed = 0f; passed < length; passed += Time.Delta)
        {
            fillDupes.Value = passed / length * full;
            yield return Wait.NextFrame;
        }
        fillDupes.Value = full;
        bar.ScaleTo(1, 0.25f, Easing.Linear);
        yield return Wait.Seconds(0.25f);

        if (idol.TryLevelUp())
        {
            PlaySound(SFX_LevelUp);
            yield return Wait.Seconds(0.25f);
            x2BFD.Active = false;
            LevelUpBFD.Active = true;
            fillDupes.Value = Share(idol.duplicates, idol.CopiesForNextStep);
            ShowProgress(idol);
            yield return Wait.Seconds(0.5f);
            ShowNewLevel(idol);
            yield return Wait.Seconds(3);
        }
        yield return Wait.Seconds(0.5f);
        LevelUpBFD.Active = x2BFD.Active = false;
        if (isSecond) StartClosing();
        else ButtonHooray.Active = true;
    }

    private void ShowNewLevel(RiroData idol)
    {
        PlaySound(SFX_LevelBreak);
        particleShowRiro.Play();
        anim.SetTrigger("RiroLevelUp");
        foreach (var (before, now, value) in Earnings)
        {
            before[1].Text = before[0].Text;
            now.Text = Numbers.Plain(value(idol));
        }
        ToggleLevelUp(true);
        ZTGameManager.QuestManager.UpdateQuestProgress(Quest.RiroLevel, 1);
        ZTAnalytics.Send("Riro_Upgrade", new() { ["Ruzu"] = riroData!.name, ["Level"] = idol.level });
    }
}
