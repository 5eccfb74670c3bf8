/*
 * Runs one visit to a concert. Play sets up the venue's stage and line-up, starts the concert or
 * joins one under way, then checks the clock until End shows the finale. The end time and claim
 * flag live in the venue's save, so time passes without this component. Buttons, back key and
 * failed starts all leave through BackToVizevaz.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>A concert as the player watches it: the line-up plays until its time is over, whether somebody looks or not.</summary>
public class StageShow : Component, IOwnsBackKey
{
    private const string Cheering = "SFX_Crowd_Loop";
    private const float CheckPause = 0.5f, TransitionSeconds = 2;

    /// <summary>Where the venue's stage goes.</summary>
    public SceneObject ConcertsParent = null!;

    /// <summary>Time until the end, on a plate that shows while there is some.</summary>
    public Label timer = null!;
    public Label title = null!;

    /// <summary>Leads home at any time, and once the concert is over.</summary>
    public Button back = null!, backAtEnd = null!;
    public ParticleEmitter confetti = null!;

    private ConcertStageController? stage;
    /// <summary>
    /// Set once and not cleared, as leaving ends in loading another scene.
    /// </summary>
    private bool isLeaving;

    private static ConcertManager Concerts => ZTGameManager.ConcertManager;

    protected override void OnStart()
    {
        back.Clicked += BackToVizevaz;
        backAtEnd.Clicked += BackToVizevaz;
        StartRoutine(Play());
    }

    protected override void OnUpdate()
    {
        if (Input.BackPressed) BackToVizevaz();
    }

    private IEnumerator<Wait> Play()
    {
        yield return Wait.EndOfFrame;
        if (Concerts.CurrentConcert is not { stageTemplate: { } template } venue)
        {
            BackToVizevaz();
            yield break;
        }
        title.Text = "@" + venue.ConcertTitleKey;
        stage = template.Instantiate<ConcertStageController>(ConcertsParent);
        stage.LoadIdols(venue, Concerts.RiroOrders);
        // LoadIdols fills a place only if its id is known and owned. Checking before Begin keeps
        // an empty stage from saving an end time.
        if (!stage.RiroSlots.Any(static place => place.IsInUse))
        {
            BackToVizevaz();
            yield break;
        }
        Begin(venue);
        // Compares with the clock each time instead of counting pauses, so delays do not add up.
        while (venue.ConcertSave.ConcertDate > NTimeManager.CurrentTime)
        {
            timer.Text = Countdown.Of(venue.ConcertSave.ConcertDate - NTimeManager.CurrentTime);
            yield return Wait.Seconds(CheckPause);
        }
        End();
    }

    /// <summary>
    /// Sets an end time only if no claim is open. With 30 minutes, entering at 12:00 saves 12:30;
    /// coming back at 12:20 leaves 10 minutes, and at 13:00 the loop in Play is skipped and End
    /// follows at once.
    /// </summary>
    private static void Begin(ConcertData venue)
    {
        if (!venue.ConcertSave.availableClaim)
        {
            venue.ConcertSave.ConcertDate = NTimeManager.CurrentTime.AddMinutes(venue.concertDuration);
            venue.ConcertSave.SetClaim(true);
            venue.SaveConcertProgression();
        }
        if (venue.Concert_Music.Count > 0) Zevra.AudioManager?.PlaySoundWithLoopByName(Chance.Pick(venue.Concert_Music));
        Zevra.AudioManager?.PlaySoundWithLoopByName(Cheering, forceAdditive: true);
    }

    /// <summary>
    /// Relies on Play having set the stage. The timer's parent is hidden so that its plate goes
    /// too.
    /// </summary>
    private void End()
    {
        timer.Object.Parent!.Active = false;
        back.Object.Active = false;
        backAtEnd.Object.Active = true;
        foreach (var place in stage!.RiroSlots) place.EndConcert();
        confetti.Play();
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Crowd_Cheer");
    }

    /// <summary>The academy's managers do the rest when their scene has come back.</summary>
    public void BackToVizevaz()
    {
        // Further presses during the transition would otherwise start a second Leave and load the
        // scene twice.
        if (isLeaving) return;
        isLeaving = true;
        ZTGameManager.MainHud.DoTransition(false);
        Zevra.AudioManager?.StopMusic();
        StartRoutine(Leave());
    }

    private static IEnumerator<Wait> Leave()
    {
        yield return Wait.Seconds(TransitionSeconds);
        Concerts.ReturnToVizevaz();
        Scenes.Load(AcademyScene.Name);
    }
}
