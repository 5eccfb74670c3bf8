using Encore.Engine;
using static Encore.Game.DadaZererazo.ConcertManager.DropMultiply;

namespace Encore.Game.DadaZererazo;

// Bonus time: everything is worth more, and the hotter the hall, the more falls.
public partial class BonusTimeLoveUI
{
    private const string CoinMultiplier = "BonusTime_Coin", LoveMultiplier = "BonusTime_Love";
    private const float SecondsInLesson = 15, HintSeconds = 4;

    /// <summary>Below this heat nothing falls; from 1 on something does at every look.</summary>
    private const float LeastHeat = 0.15f;

    public int durationEffect = 15;
    public float minMultiplier = 2, maxMultiplier = 3;

    /// <summary>The first greets bonus time; all of them come now and then.</summary>
    public string[] SFX_Crowds = ["SFX_Crowd_Cheer", "SFX_Crowd_Cheer2", "SFX_Crowd_Cheer3"];
    public SFX_Times timesSFX = new(timePerTap: 0.05f, timePerCrowd: 4);
    public BFD_RiroConcert? bfdRiroBonus;

    private float totalMultiplier;
    private double prevTimeCrowd;

    /// <summary>The least seconds between two sounds of a kind.</summary>
    public readonly record struct SFX_Times(float timePerTap, float timePerCrowd);

    public float DurationEffect =>
        ZTTutorialController.Finished ? durationEffect + ZTGameManager.ConcertManager.ExtraTimeBonusTime : SecondsInLesson;

    private float Multiplier => (minMultiplier * currentAmount + extraAmount * (maxMultiplier - minMultiplier)) / Required;

    public void SetMultiplier()
    {
        ZTGameManager.ConcertManager.SetMutliplier(CoinMultiplier, TargetType.Coins, EffectType.Reward, totalMultiplier);
        ZTGameManager.ConcertManager.SetMutliplier(LoveMultiplier, TargetType.Love, EffectType.Reward, totalMultiplier);
    }

    public void RemoveMultiplier()
    {
        ZTGameManager.ConcertManager.RemoveMultiplier(CoinMultiplier, EffectType.Reward);
        ZTGameManager.ConcertManager.RemoveMultiplier(LoveMultiplier, EffectType.Reward);
    }

    /// <summary>One of those on stage calls it out.</summary>
    private IEnumerator<Wait> Announce()
    {
        // A stand's card lies in front of the HUD, and would cover the idol. A popup would cover all of it.
        ZTGameManager.StoresManager.CloseStores();
        ZTGameManager.MainHudController.EnabeHUDBonus(false);
        var lineUp = ZTGameManager.ConcertManager.StageController.RiroSlots.Select(static place => place.CurrentRiro).OfType<RiroData>().ToList();
        bfdRiroBonus?.SetRiro(lineUp.Count > 0 ? Chance.Pick(lineUp).Entry?.BodyImage : null);
        meter?.Glow();
        Play("SFX_Bonus_Start");
        yield return Wait.Seconds(1);
        StartRoutine(BonusTime());
        yield return Wait.Seconds(0.7f);
        bfdRiroBonus?.OnAnimationFinished();
    }

    private IEnumerator<Wait> BonusTime()
    {
        Begin();
        yield return Wait.Seconds(FadeSeconds);
        ShowHints();
        SetMultiplier();
        Routine[] beside = [StartRoutine(Drain()), StartRoutine(ExtraDrops()), StartRoutine(Fireworks())];
        overlay.Celebrate();

        var duration = DurationEffect;
        while (timeElse <= duration)
        {
            FollowLove();
            CountDown(duration);
            Cheer();
            if (timeElse > HintSeconds) HideHand();
            overlay.Remind(!showsHands && Hands?.hand?.Target is null && tapValue < LeastHeat);
            yield return Wait.NextFrame;
        }

        overlay.FadeOut(FadeSeconds);
        yield return Wait.Seconds(FadeSeconds);
        foreach (var routine in beside) routine.Stop();
        End();
    }

    private void Begin()
    {
        QXAnalyticsAdapter.SendEvent("Bonus_Time");
        (totalMultiplier, timeElse) = (Multiplier, 0);
        SetHeat(0);
        overlay.FadeIn(FadeSeconds);
        overlay.ShowMultiplier(totalMultiplier);
        overlay.ShowSeconds(DurationEffect);
        ZTGameManager.StoresManager.ForceCheckAlertStores();
        onStarBonus?.Invoke();
        if (SFX_Crowds is not [var greeting, ..]) return;
        // Twice: as loud as the crowd never is otherwise.
        Play(greeting);
        Play(greeting);
        prevTimeCrowd = Time.Now;
    }

    private void End()
    {
        ZTGameManager.MainHudController.EnabeHUDBonus(true);
        Rest();
        RemoveMultiplier();
        ZTGameManager.StoresManager.ForceCheckAlertStores();
        onEndBonus?.Invoke();
        ZTGameManager.StoresManager.UpdateSlideProgress();
    }

    private void FollowLove()
    {
        if (totalMultiplier == Multiplier) return;
        totalMultiplier = Multiplier;
        overlay.ShowMultiplier(totalMultiplier);
        SetMultiplier();
    }

    private void Cheer()
    {
        if (SFX_Crowds.Length == 0 || Time.Now - prevTimeCrowd <= timesSFX.timePerCrowd || Chance.Range(0, SFX_Crowds.Length) != 0) return;
        Play(Chance.Pick(SFX_Crowds));
        prevTimeCrowd = Time.Now;
    }

    /// <summary>The line-up's gems are spread over the time, so that they come for sure while the hall is hot. All else is drawn.</summary>
    private IEnumerator<Wait> ExtraDrops()
    {
        var stage = ZTGameManager.ConcertManager;
        var gemsLeft = stage.ShardsReward;
        var nextGem = UntilNextGem(gemsLeft);
        while (isDoingEffect && TapperManager.Instace is { } drops)
        {
            if (Chance.Range(LeastHeat, 1f) > tapValue || !Zevra.IsSceneInView)
            {
                yield return Wait.Seconds(0.5f);
                continue;
            }
            var isGemDue = gemsLeft > 0 && timeElse >= nextGem;
            if ((isGemDue ? drops.GetTapperInstance(RewardType.Shards, bonus: true) : drops.GetRandomBonusTapper()) is { } drop)
            {
                drop.isBonus = true;
                drop.Spawn(GetSpawnPosition(), 0);
                drop.SetBaseReward(Math.Max(1, drop.Type switch
                {
                    RewardType.Coins => stage.CoinsReward,
                    RewardType.Love => Chance.Range(1, Math.Max(1, (int)MathF.Round(Required * 0.1f))),
                    _ => 1,
                }));
                if (drop.Type == RewardType.Shards) nextGem += UntilNextGem(--gemsLeft);
            }
            yield return BetweenDrops();
        }
    }

    private float UntilNextGem(int gemsLeft) => gemsLeft > 0 ? Chance.Range(minWaitBetweenTappers, (DurationEffect - timeElse) / gemsLeft) : 0;
}
