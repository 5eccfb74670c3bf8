/*
 * Leads the player through one concert, from the button in the bottom bar to collecting the
 * reward. Teach gives the opening talk unless a concert is already under way, then lets Lead ask
 * for a hint about every 0.1 seconds. Next derives that hint from what is open at the moment and
 * keeps no step counter, so a player who strays is picked up wherever they are. The venue's
 * availableClaim flag tells Teach when the concert has come and gone.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The first concert in town.</summary>
public sealed class TutorialConcertEventBlock : ZTTutorialBlock
{
    /// <summary>Length of a concert within the lessons, in seconds.</summary>
    public static float DurationTutorial = 10;

    /// <summary>So long the lesson waits for somebody who could sing.</summary>
    private const float Patience = 20;

    /// <summary>
    /// The lesson cannot run without a tutorial concert; a null here surfaces at the first read of
    /// its save.
    /// </summary>
    private static ConcertData Venue => ZTGameManager.ConcertManager.TutorialConcert!;

    protected override IEnumerator<Wait> Teach()
    {
        // Who plays already, since an earlier run, need not begin again.
        var hasPlayed = Venue.ConcertSave.availableClaim;
        FaceToFaceIdols();
        if (!hasPlayed)
        {
            ForceReturnIdols();
            yield return StartRoutine(Talk("Concert"));
        }
        // Set after the talk, so time spent reading does not count against the patience.
        var lastChance = Time.Now;
        yield return StartRoutine(Lead(
            () =>
            {
                var isPlaying = Venue.ConcertSave.availableClaim;
                // The clock restarts while a concert runs or an idol is free. If the last free
                // idol was seen at second 100, the lesson gives up just after second 120.
                if (isPlaying || LineUpPopup.FreeIdols().Any()) lastChance = Time.Now;
                hasPlayed |= isPlaying;
                // The flag must have been true and become false again; false alone also describes
                // a concert that never started.
                return (hasPlayed && !isPlaying) || Time.Now - lastChance > Patience;
            },
            Next));
        ZTAnalytics.Send("T_EndConcert");
        yield return Wait.While(static () => IsAnyPopupOpen);
        // The coins are worth a look.
        yield return Wait.Seconds(3);
    }

    /// <summary>Nobody has anything better to do than to sing.</summary>
    public static void ForceReturnIdols()
    {
        ZTGameManager.RequestManager.currentRequest = [];
        // Looping over a copy keeps the loop valid should the switch change the roster.
        foreach (var idol in Roster.MyIdols.ToList())
            if (idol is { isAtHome: false, isInConcert: false }) Roster.SwitchRiroInHome(idol.id, inHome: true, force: false, menu: false);
        Roster.SaveProgress();
    }

    private static Hint? Next()
    {
        if (ZTGameManager.BFDManager.BFD_Concert is { IsPlaying: true }) return null;
        if (Scenes.Find<EventPopup>() is { } lineUp) return NextOf(lineUp);
        if (Scenes.Find<ConcertUIItem>() is not { } card) return IsAnyPopupOpen ? WayOut() : new Hint(Hud.BottomLayoutController.Concert.Object, "T_TapOnConcertBtn");
        // The card still offers a start although the save holds a concert, so it is refreshed
        // before its claim panel is read.
        if (card.IsReadyToPlay && Venue.ConcertSave.availableClaim) card.CheckState();
        if (card.claimPanel.ActiveInHierarchy) return new Hint(card.ClaimButton.Object);
        return card.IsReadyToPlay ? new Hint(card.StartButton.Object, "T_TapOnLaunchConcert") : null;
    }

    private static Hint? NextOf(EventPopup lineUp)
    {
        if (lineUp.wasConcertLaunched) return null;
        if (lineUp.AcceptButton is { Object.ActiveInHierarchy: true } accept) return new Hint(accept.Object, "T_StartEvent");
        // Also true for an empty line-up. Idols are called home and the popup is left, so that the
        // next rounds lead back in.
        if (!lineUp.LineUpIdols.Any(static icon => !icon.IsLocked))
        {
            ForceReturnIdols();
            return WayOut();
        }
        return lineUp.LineUpIdols.FirstOrDefault(static icon => icon.MySlot is null && !icon.IsLocked) is { } idol && lineUp.GetFreeSlot() is { } place && !Input.PointerHeld
            ? new Hint(idol.Object, Hand: ZTTutorialController.HandsType.Select, Goal: place.Object) : null;
    }
}
