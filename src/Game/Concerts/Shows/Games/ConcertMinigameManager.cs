using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game;

/// <summary>The concert in the garden: taps make hearts rise from the fans, and each heart holds a share of the main reward.</summary>
public partial class ConcertMinigameManager : ConcertGame
{
    /// <summary>The garden has no meter: to the tappers its crowd is always this warm, but for a while after an ability.</summary>
    private const float Warmth = 0.6f, HotSeconds = 8, TapperPause = 3;

    /// <summary>The fans of a hot crowd dance this much faster: nothing else would show the ability at work.</summary>
    private const float HotPace = 1.8f;

    private const float MusicDelay = 0.5f, HintDelay = 1.5f;

    /// <summary>In seconds: the game is longer the more fans have come.</summary>
    public float baseDuration = 24, durationPerFan = 0.5f;

    /// <summary>Who taps this fast gets the last heart just in time.</summary>
    public int TapsPerSecond = 2;

    public required LoveFill? loveFill;

    private float durationGame, hotFor;

    public override bool ConcertInProgress => !IsOver;
    public override float HeatValue => hotFor > 0 ? 1 : Warmth;
    public override float TimeToSpawn => TapperPause;
    public override ConcertEarnings Winnings => base.Winnings.Plus(MainCurrency, rewardCount);

    protected override string VisitedVar => SaveVariables.GardenVisited;

    public override void FillHeatMetter(float heatValue, int RiroID)
    {
        hotFor = HotSeconds;
        SetPace(HotPace);
    }

    public override void SetNewReward(int Reward)
    {
        base.SetNewReward(Reward);
        rewardCount = TotalReward = Reward;
    }

    public override void ReturnToVizevaz()
    {
        loveFill?.Init(TotalReward, rewardCount, currenMainReward.type);
        base.ReturnToVizevaz();
    }

    /// <summary>A player who was quicker than the hint has a heart to catch.</summary>
    public override void StartTutorial()
    {
        if (rewardCount == currentHearts) base.StartTutorial();
    }

    public void PlayMusic()
    {
        if (!IsOver) Zevra.AudioManager?.PlaySoundWithLoopByName(MusicName);
    }

    protected override void Begin()
    {
        TotalReward = AmountOf(currenMainReward);
        durationGame = IsTutorial && currenMainReward.type == CurrencyType.Exp
            ? TutorialConcertBlock2.DurationTutorial
            : durationPerFan * fansInteractions.Count + baseDuration;
        spawnerValue = Share(TotalReward);
        valuePerTap = Math.Min(MaxSpawners, TotalReward) / durationGame / TapsPerSecond;
        foreach (var fan in fansInteractions) fan.Init(this, currenMainReward.type);
        loveFill?.Init(TotalReward, 0, currenMainReward.type);
        LetTappersDeal(AllRewards().With(MainCurrency, 0));
        if (loveFill is not null) managerTapper.HideCounter(MainCurrency);

        hint.Active = IsFirstVisit;
        Delay(PlayMusic, MusicDelay);
        if (IsTutorial)
        {
            managerTapper.counters?.Active = false;
            Delay(StartTutorial, HintDelay);
            return;
        }
        timer.SetTimer(durationGame, FinishGame);
        // Balloons stand still with the clock: they would pile up while a new player reads.
        if (!IsFirstVisit) managerTapper.StartSpawning();
    }

    protected override void StartClock()
    {
        base.StartClock();
        managerTapper.StartSpawning();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (hotFor <= 0 || IsPause) return;
        hotFor -= Time.Delta;
        if (hotFor <= 0) SetPace(1);
    }

    /// <summary>After the lesson no hand shows, so the first tap is reported here.</summary>
    protected override void EndHints() => HideHand();

    protected override void Stop()
    {
        base.Stop();
        waitingHeartFan?.Stop();
        foreach (var fan in fansInteractions) fan.DropBubble();
    }

    private void SetPace(float pace)
    {
        foreach (var fan in fansInteractions) fan.Anim.Speed = pace;
    }
}
