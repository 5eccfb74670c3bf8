using Encore.Engine;

namespace Encore.Game;

/// <summary>The concert in the club: taps heat the crowd, and the hotter it is the more tappers come.</summary>
public partial class ConcertMinigameManagerV2 : ConcertGame
{
    /// <summary>Seconds to look around before the first tapper; the countdown has them on top.</summary>
    private const float Margin = 2;
    private const float SideSeconds = 0.2f;

    /// <summary>In seconds.</summary>
    public int durationGame = 43;

    /// <summary>Which part of the game it takes a hot crowd to deal out the rewards.</summary>
    public float baseTimeSpawn = 0.5f;

    /// <summary>Light up on the side that was tapped.</summary>
    public required SceneObject TapLeft, TapRigth;

    private float realDuration, timeElpse, timeToSpawn;
    private float leftLit, rightLit;

    /// <summary>None while another scene is on.</summary>
    public static ConcertMinigameManagerV2? Instance => Scenes.Find<ConcertMinigameManagerV2>();

    public override bool ConcertInProgress => !IsOver && (IsTutorial ? HasSpawners : timeElpse < realDuration);
    public override float TimeToSpawn => timeToSpawn;

    /// <summary>The lesson goes on; coins do not count for it, and fame twice.</summary>
    public bool HasSpawners => ShardsReward - managerTapper.ShardsCounter + 2 * (FameReward - managerTapper.FameCounter) > 0;

    protected override string VisitedVar => SaveVariables.ClubVisited;

    public override void GetRewards()
    {
        base.GetRewards();
        if (IsTutorial && !HasSpawners) FinishGame();
    }

    public override void AddTimeToConcert(float timeToAdd)
    {
        base.AddTimeToConcert(timeToAdd);
        realDuration += timeToAdd;
    }

    public void IncreaseFameFrequiency() => managerTapper.ChangeFrequencySpawn();

    protected override void Begin()
    {
        realDuration = durationGame + Margin;
        defaulEmission = areaParticles.RateScale;
        LetTappersDeal(AllRewards());
        timeToSpawn = baseTimeSpawn * realDuration / (CoinsSpawners + ShardsSpawners + FameSpawners);
        if (!IsTutorial) timer.SetTimer(realDuration, FinishGame);
        ShowHeat();
        var song = Venue.Concert_Music.Count > 0 ? Chance.Pick(Venue.Concert_Music) : "";
        Zevra.AudioManager?.PlaySoundWithLoopByName(song.Length > 0 ? song : MusicName);
        Delay(Open, Margin);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Dim(TapLeft, ref leftLit);
        Dim(TapRigth, ref rightLit);
        if (isDraining && !IsPause) Drain();
    }

    protected override void OnPress(Press press)
    {
        if (!ConcertInProgress || (IsPause && !pauseAbility)) return;
        if (press.Position.X >= Device.ScreenSize.X / 2) rightLit = SideSeconds;
        else leftLit = SideSeconds;
        var place = InWorld(press.Position);
        if (Colliders.At(new(place.X, place.Y)) is null) HeatUp(place);
    }

    protected override void Stop()
    {
        base.Stop();
        fillMeter.Object.Active = heatBadge.Active = false;
    }

    private void Open()
    {
        if (IsOver) return;
        isDraining = true;
        managerTapper.StartSpawning();
        StartTutorial();
        // A venue that leaves the lesson nothing to collect must not keep the player.
        if (!ConcertInProgress) FinishGame();
    }

    private static void Dim(SceneObject side, ref float lit)
    {
        side.Active = lit > 0;
        lit = Math.Max(0, lit - Time.Delta);
    }
}
