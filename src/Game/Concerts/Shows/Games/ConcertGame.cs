using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>What the two tap concerts have in common: the stage, the tappers' shares, pauses, hands and the way home.</summary>
public abstract partial class ConcertGame : Component, IConcertGame, IOwnsBackKey
{
    private const string TapSound = "SFX_Pop1";

    public ConcertTappersManager managerTapper = null!;
    public ConcertAbilitiesManager abilitiesManager = null!;
    public TimerUiManager timer = null!;
    public PopupEndConcert EndPopup = null!;
    public ConcertPositionController concertPosition = null!;

    /// <summary>Where the fans' places count from.</summary>
    public SceneObject visualParent = null!;

    /// <summary>Bursts where nothing but the crowd was tapped.</summary>
    public required ParticleEmitter normalTap;

    /// <summary>Leaves in the middle of the concert.</summary>
    public Button back = null!;

    /// <summary>A line that says what to tap.</summary>
    public SceneObject hint = null!;

    public required string MusicName;

    /// <summary>Beats a minute of the music, for those who dance to it.</summary>
    public required float tempo;

    /// <summary>A currency is shared among so many tappers or bubbles at most.</summary>
    public required int MaxSpawners;

    private double prevTap = double.NegativeInfinity;

    public bool IsTutorial { get; private set; }

    /// <summary>The player has never been here. The clock stands while they read what to do, and their first tap starts it.</summary>
    public bool IsFirstVisit { get; private set; }

    /// <summary>The time is up, or the player has left.</summary>
    public bool IsOver { get; private set; }

    public abstract bool ConcertInProgress { get; }
    public abstract float HeatValue { get; }
    public abstract float TimeToSpawn { get; }
    public ConcertAbilitiesManager AbilitiesManager => abilitiesManager;
    public ConcertTappersManager TappersManager => managerTapper;
    public TimerUiManager Timer => timer;

    protected static ConcertManager Concerts => ZTGameManager.ConcertManager;

    protected ConcertData Venue { get; private set; } = new();

    /// <summary>The saved value that remembers a visit to this game.</summary>
    protected abstract string VisitedVar { get; }

    public abstract void FillHeatMetter(float heatValue, int RiroID);

    /// <summary>Idols and fans stand on their places: the game works out its numbers and starts.</summary>
    protected abstract void Begin();

    protected abstract void OnPress(Press press);

    protected sealed override void OnStart()
    {
        IsTutorial = !ZTTutorialController.ConcertFinished;
        (managerTapper.game, abilitiesManager.game) = (this, this);
        back.Clicked += AskToLeave;
        back.Object.Active = timer.Object.Active = !IsTutorial;
        if (Concerts.CurrentConcert is not { concertRewards: [var main, ..] } venue)
        {
            Leave();
            return;
        }
        (Venue, currenMainReward) = (venue, main);
        if (!IsTutorial) Concerts.Book(venue);
        IsFirstVisit = !IsTutorial && !SaveManager.GetPersistentVariable(VisitedVar, false);
        SaveManager.SetPersistentVariable(VisitedVar, true);
        PlaceIdols();
        PlaceFans();
        Begin();
        if (IsFirstVisit) PauseTimer(true, isAbility: false);
        NarrativeAssets.CleanSceneNarrativeAssets();
    }

    protected override void OnUpdate()
    {
        // A show is soon over and cannot be played again: it stands still while the player looks at something else.
        Time.Scale = IsOver || Zevra.IsSceneInView ? 1 : 0;
        // What is tapped through the cover was not meant for the show.
        if (IsOver || ZTGameManager.MainHud.Transition.IsTransitioning) return;
        if (Zevra.PopUp?.Top is Question question)
        {
            if (Input.BackPressed) question.OnCancelButton();
            return;
        }
        foreach (var press in Presses.Begun())
        {
            if (IsFirstVisit) StartClock();
            if (press.IsRightButton) TapUnder(press);
            OnPress(press);
        }
        if (Input.BackPressed && !IsTutorial) AskToLeave();
    }

    protected override void OnDestroy() => Time.Scale = 1;

    protected static Vector3 InWorld(Vector2 pixel) => Camera.Main is { } view ? view.ScreenToWorld(pixel) with { Z = 0 } : default;

    /// <summary>Shows a tap on the crowd, and sounds it unless it follows the last one too closely.</summary>
    protected void AnswerTap(ParticleEmitter burst, Vector3 place, float timePerTap)
    {
        burst.Object.WorldPosition = place;
        burst.Play();
        if (Time.Now - prevTap > timePerTap) Zevra.AudioManager?.PlaySoundOneShotByName(TapSound);
        prevTap = Time.Now;
    }

    /// <summary>The right button is a second finger, but objects are only told of the left one.</summary>
    private static void TapUnder(Press press)
    {
        var tapped = Colliders.At(InWorld(press.Position).AsVector2())?.Object;
        tapped?.Get<Tappable>()?.Tap();
        tapped?.Get<AbilityDisplay>()?.TapRiro();
    }
}
