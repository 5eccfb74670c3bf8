/*
 * Turns the manager's counts for a finished song into a grade, an updated record and rewards, and
 * shows them. Init does all of this in one pass: counts and grade, then the record, then the
 * reward slots, which also add up what was won, then saving and paying out. The totals stay in
 * coinsReward and shardsReward, so that DoubleReward can pay the same sums once more when the
 * interstitial controller calls it back.
 */
using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>How the song went, and what it pays.</summary>
public class MinigameResultsPopup : ModalWithClosePopup
{
    internal const string PopupName = "Minigame_TapBeat_Results_Popup";

    private static readonly Color Faded = Color.White.WithAlpha(0.35f);

    /// <summary>Coins for a third of the notes, for two thirds, and for all if the song has no shards left today.</summary>
    public int reward1Amount, reward2Amount, reward3Amount;
    public int rewardShardsAmount;
    /// <summary>
    /// Totals won in this round. They outlive Init because DoubleReward pays them again.
    /// </summary>
    public int coinsReward, shardsReward;
    public MinigameManager manager = null!;
    public required Label missesText, goodsText, perfectsText, notesText, gradeText, songTitle, comboText;
    public required Label reward1Text, reward2Text, reward3Text, rewardShardsText;
    public required Image characterImage, reward1Image, reward2Image, reward3Image, rewardShardsImage;

    /// <summary>The third reward; one of the two shows.</summary>
    public required SceneObject thirdCoins, thirdShards;

    /// <summary>The button that doubles the reward for a video.</summary>
    public required CanvasGroup doubleRewardCanvasGroup;
    public required ParticleEmitter confetti;

    public void Init(MinigameManager manager)
    {
        this.manager = manager;
        // Set anew for each result, so that the callback pays out this popup's totals.
        manager.InterstitialController.DoubleReward = DoubleReward;
        // ShowRewards adds to the coins, so the totals of the round before must go first.
        coinsReward = shardsReward = 0;
        var song = manager.TrackData!;
        var score = manager.ScorePercentage;
        var grade = Scores.Of(score);
        ShowCounts(song);
        ShowGrade(grade);
        var record = UpdateRecord(song, grade);
        // Needs the updated record and may mark it as rewarded, so it runs before SaveProgress; it
        // also fills the totals that GiveRewards pays.
        ShowRewards(record);
        manager.MinigameUserSave.SaveProgress();
        GiveRewards();
        // Progress is a share of one and is sent as a percentage: 0.5 becomes 50.
        RhythmAnalytics.Ended(song, manager.CharacterData!, score, grade.ToString(), manager.Progress * 100, record.count);
    }

    /// <summary>
    /// Pays the current totals and gives the idol its training. Coins and shards are skipped at
    /// zero, training is not.
    /// </summary>
    public void GiveRewards()
    {
        var data = manager.DataMinigame;
        if (coinsReward > 0) data.GiveCoins(coinsReward);
        if (shardsReward > 0) data.GiveShards(shardsReward);
        data.GiveTraining(manager.CharacterData!.Id);
    }

    public void LaunchDoubleReward() => manager.InterstitialController.LaunchDoubleReward();

    public void DoubleReward()
    {
        // The first payment was made in Init, so one more makes double: 40 coins won give 80 in
        // all, the sum that the toast names.
        GiveRewards();
        // No counter is in sight here, and the popup leaves.
        Toast.Show("coin", Localization.GetFormat(shardsReward > 0 ? "Rhythm_DoubledShards" : "Rhythm_Doubled", 2 * coinsReward, 2 * shardsReward));
        OnAcceptButton();
    }

    public void Retry()
    {
        if (animating) return;
        // The restart is handed over as a callback, so the controller decides when it runs.
        manager.InterstitialController.CheckInterstitial(manager.Retry);
    }

    public override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        // Below the first reward there is no confetti and no cheering.
        if (manager.Progress < ProgressController.FirstReward) return;
        confetti.Play();
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Crowd_Cheer");
    }

    private void ShowCounts(TrackData song)
    {
        songTitle.Text = "@" + song.titleKey;
        // Misses are worked out, not counted: 90 hits out of 100 notes leave 10. The floor keeps a
        // surplus of hits from showing as a negative number.
        missesText.Text = Numbers.Plain(Math.Max(0, song.notesCount - manager.HitCount));
        goodsText.Text = Numbers.Plain(manager.GoodCount);
        perfectsText.Text = Numbers.Plain(manager.PerfectCount);
        notesText.Text = Numbers.OutOf(manager.HitCount, song.notesCount);
        comboText.Text = Numbers.Plain(manager.MaxCombo);
    }

    private void ShowGrade(Score grade)
    {
        var idol = manager.CharacterData!;
        gradeText.Text = grade.ToString();
        characterImage.Picture = grade switch
        {
            Score.S or Score.A => idol.HappySprite,
            Score.E or Score.F => idol.EmbarrasedSprite,
            _ => idol.IdleSprite,
        };
    }

    /// <summary>
    /// Raises each best value on its own, so the combo, notes and grade of a record may come from
    /// different rounds.
    /// </summary>
    private SongData UpdateRecord(TrackData song, Score grade)
    {
        var record = manager.MinigameUserSave.RetrieveData(song.id);
        record.maxCombo = Math.Max(record.maxCombo, manager.MaxCombo);
        record.recordNotes = Math.Max(record.recordNotes, manager.HitCount);
        // The grade's threshold is stored, not the exact score: 85 per cent is an A and is kept as
        // 80.
        record.score = Math.Max(record.score, (int)grade);
        record.PlayedSong();
        return record;
    }

    /// <summary>
    /// Writes all the amounts first; ShowSlot then replaces the text of those not earned. Coins add
    /// up over the steps, so reaching the second reward pays the first as well.
    /// </summary>
    private void ShowRewards(SongData record)
    {
        // Read once, so that the slots and the payment agree even after SetRewarded below.
        var givesShards = record.availableShard;
        var progress = manager.Progress;
        thirdShards.Active = givesShards;
        thirdCoins.Active = !givesShards;
        (rewardShardsText.Text, reward1Text.Text) = (Numbers.Plain(rewardShardsAmount), Numbers.Plain(reward1Amount));
        (reward2Text.Text, reward3Text.Text) = (Numbers.Plain(reward2Amount), Numbers.Plain(reward3Amount));

        var (first, second, third) = (progress >= ProgressController.FirstReward, progress >= ProgressController.SecondReward, progress >= ProgressController.ThirdReward);
        ShowSlot(reward1Image, reward1Text, ProgressController.FirstReward);
        ShowSlot(reward2Image, reward2Text, ProgressController.SecondReward);
        ShowSlot(givesShards ? rewardShardsImage : reward3Image, givesShards ? rewardShardsText : reward3Text, ProgressController.ThirdReward);
        if (first) coinsReward += reward1Amount;
        if (second) coinsReward += reward2Amount;
        if (third && givesShards)
        {
            shardsReward = rewardShardsAmount;
            // Marked only when the shards are really won; a weaker round leaves the record's offer
            // as it was.
            record.SetRewarded();
        }
        else if (third) coinsReward += reward3Amount;
        doubleRewardCanvasGroup.Interactable = first;
        // A missing ad service does not dim the button, but the last step then hides it
        // altogether.
        doubleRewardCanvasGroup.Alpha = first && Zevra.Ads?.IsAdCappedAvailable(InterstitialController.DoublePlacement) != false ? 1 : 0.5f;
        // Without videos there is nothing to offer.
        doubleRewardCanvasGroup.Object.Active = Zevra.Ads?.IsAdAvaible() == true;
    }

    /// <summary>A reward that was not won says what it takes in place of its amount.</summary>
    private void ShowSlot(Image image, Label amount, float share)
    {
        var isEarned = manager.Progress >= share;
        image.Tint = isEarned ? Color.White : Faded;
        amount.Style = (isEarned ? TextStyles.Heading : TextStyles.Quiet with { Size = 24 }).Centered();
        // Rounded up, because a part of a note cannot be hit: half of 25 notes is 12.5 and asks
        // for 13.
        if (!isEarned) amount.Text = Localization.GetFormat("Rhythm_NotesNeeded", (int)MathF.Ceiling(share * manager.TrackData!.notesCount));
    }
}
