/*
 * Runs the show of a line-up as one routine and tells the caller when it is over. OpenBFD starts
 * Reveal, which builds a figure for each idol, sets off the entrance, lights the figures up in
 * turn and closes with Leave and End. Skip stops that routine and takes the same two closing steps
 * at once. currentState decides what is let through: a new show only while Hidden, a skip only
 * while BFD. Sounds that belong to the picture come back from the animation as method names, which
 * Hear turns into calls.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Celebrates the line-up of a concert in town: its idols light up on stage one after the other.</summary>
public class BFD_Concert : StageReveal
{
    private const string Cheering = "BFD_CrowdCheeringFlashSounds";
    private const float CloseSeconds = 0.66f;

    public required SceneObject idolsContainer, ButtonSkip;
    public required Template figureTemplate;

    /// <summary>Seconds before the first idol, between two, and after the last.</summary>
    public float enterDuration = 1, riroInterval = 0.25f, exitDelay = 1;

    private readonly List<BFDConcertRiro> riroInstances = [];
    private Action? onEndBFD;
    private Routine? reveal;

    public enum States
    {
        Hidden = 0,
        BFD = 1,
    }

    /// <summary>
    /// Set to BFD by the routine's first step, not by OpenBFD itself, and back to Hidden in End.
    /// </summary>
    public States currentState { get; private set; }

    public bool IsPlaying { get; set; }

    public IReadOnlyList<BFDConcertRiro> Idols => riroInstances;

    protected override void OnCreate() => anim.EventRaised += Hear;

    /// <summary>Shows a line-up. One that comes while another is shown is dropped.</summary>
    public void OpenBFD(RiroData[] idols, Action? onEnd)
    {
        if (currentState == States.BFD) return;
        // An empty line-up ends here without running onEnd, so a caller must not rely on the
        // callback for it.
        if (idols.Length == 0)
        {
            Log.Info("No idols");
            return;
        }
        IsPlaying = true;
        ButtonSkip.Active = false;
        Open();
        onEndBFD = onEnd;
        reveal = StartRoutine(Reveal(idols));
    }

    public void Skip()
    {
        if (currentState != States.BFD) return;
        // The routine has to stop first, or it would go on lighting idols and come to Leave and
        // End a second time.
        reveal?.Stop();
        Leave();
        foreach (var idol in riroInstances) idol.Hide();
        End();
    }

    /// <summary>The back key.</summary>
    internal void Back()
    {
        // The key follows the button, so it works under the conditions of ShowSkip and not before.
        if (ButtonSkip.Active) Skip();
    }

    /// <summary>From now on the player may cut the reveal short, if this is not the first one.</summary>
    public void ShowSkip()
    {
        if (currentState != States.BFD || !ZTTutorialController.ConcertFinished) return;
        ButtonSkip.Active = true;
        anim.Play("ShowSkip");
    }

    private IEnumerator<Wait> Reveal(RiroData[] idols)
    {
        currentState = States.BFD;
        // The figures of the last show stay until now. Emptying the list also restarts the places
        // at 0, since its count serves as the next number.
        foreach (var old in riroInstances) old.Object.Remove();
        riroInstances.Clear();
        yield return Wait.NextFrame;
        foreach (var idol in idols)
        {
            var figure = figureTemplate.Instantiate<BFDConcertRiro>(idolsContainer);
            figure.SetRiro(idol.Entry!, idol, riroInstances.Count, idols.Length);
            riroInstances.Add(figure);
        }
        ZTGameManager.ConcertManager.PlayRandomConcertSong();
        anim.SetTrigger("Enter");
        // The entrance is cut in half to let the crowd start in its middle: with 2.4 seconds,
        // cheering begins at about 1.21 and the first idol at 2.41.
        yield return Wait.Seconds(0.01f + enterDuration * 0.5f);
        PlayCrowdCheeringSFX();
        yield return Wait.Seconds(enterDuration * 0.5f);
        foreach (var figure in riroInstances)
        {
            figure.Reveal();
            PlayRiroRevealSFX();
            // Also waits after the last idol, so the closing starts riroInterval plus exitDelay
            // after it: 0.5 + 1.9 = 2.4 seconds.
            yield return Wait.Seconds(riroInterval);
        }
        yield return Wait.Seconds(exitDelay);
        Leave();
        // Outlasts the half-second fade of the "Leaving" state, which End would otherwise cut off.
        yield return Wait.Seconds(CloseSeconds);
        End();
    }

    private void Leave()
    {
        StopCrowdCheeringSFX();
        PlayPopupCloseSFX();
        anim.SetTrigger("Skip");
    }

    private void End()
    {
        currentState = States.Hidden;
        Hide();
        IsPlaying = false;
        // The callback is taken out and cleared before it runs, so it runs once, and it may open
        // another show whose own callback is then kept.
        var end = onEndBFD;
        onEndBFD = null;
        end?.Invoke();
    }

    /// <summary>A moment of the animation.</summary>
    private static void Hear(string moment)
    {
        // The names must equal those the clip in ConcertReveal raises; both sides use nameof.
        // Another name is ignored.
        switch (moment)
        {
            case nameof(PlayPopupOpen1SFX): PlayPopupOpen1SFX(); break;
            case nameof(PlayPopupOpen2SFX): PlayPopupOpen2SFX(); break;
            case nameof(PlayVignette1SFX): PlayVignette1SFX(); break;
            case nameof(PlayVignette2SFX): PlayVignette2SFX(); break;
            case nameof(PlayVignette3SFX): PlayVignette3SFX(); break;
        }
    }

    internal static void PlayPopupOpen1SFX() => PlaySound("BFD_PopupOpenPt1");

    internal static void PlayPopupOpen2SFX() => PlaySound("BFD_PopupOpenPt2");

    internal static void PlayVignette1SFX() => PlaySound("BFD_ConcertPanel1Van");

    internal static void PlayVignette2SFX() => PlaySound("BFD_ConcertPanel2JacketShine");

    internal static void PlayVignette3SFX() => PlaySound("BFD_ConcertPanel3GlassesShine");

    private static void PlayRiroRevealSFX() => PlaySound("BFD_RiroEnteringAndExiting");

    private static void PlayPopupCloseSFX() => PlaySound("BFD_PopupClose");

    /// <summary>
    /// Loops until it is stopped under the same name, which is why both ways out pass through
    /// Leave.
    /// </summary>
    private static void PlayCrowdCheeringSFX() => Zevra.AudioManager?.PlaySoundWithLoopByName(Cheering, forceAdditive: true);

    private static void StopCrowdCheeringSFX() => Zevra.AudioManager?.StopCurrentAudioPlaying(Cheering, clearClip: true);
}
