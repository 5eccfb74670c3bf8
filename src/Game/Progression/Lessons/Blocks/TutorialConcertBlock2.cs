using Encore.Engine;

namespace Encore.Game;

/// <summary>Leads to the rehearsal in the concert hall. That has a lesson of its own, and the way home finishes the step.</summary>
public sealed class TutorialConcertBlock2 : ConcertLesson
{
    /// <summary>What the garden asks for and how long it lasts, in seconds, until the lesson about concerts is over.</summary>
    public static int HeartsTutorial = 5, DurationTutorial = 10;

    /// <summary>The rehearsal is over for everybody. Only records change: the academy may not be standing.</summary>
    public static new void ForceReturnIdols()
    {
        foreach (var idol in ConcertManager.OnStage(Venue))
        {
            idol.MoveInConcert(false);
            Roster.TryMoveAtHomeData(idol);
        }
        Roster.SaveProgress();
        Venue.ConcertSave.IdolsInConcert.Clear();
        Venue.ConcertSave.SetClaim(false);
        Venue.SaveConcertProgression();
    }

    protected override IEnumerator<Wait> Teach()
    {
        var isRehearsed = Venue.HasFullCheckList;
        EmptyStage();
        // Whoever left the game at the end of the show has only missed the way home.
        if (isRehearsed) yield break;
        yield return Wait.Seconds(0.5f);
        FaceToFaceIdols();
        var concerts = ZTGameManager.ConcertManager;
        yield return StartRoutine(LeadToConcert(() => concerts.IsOnConcert, Next));
        yield return Wait.Until(() => concerts.ReturnToShow);
        yield return StartRoutine(WaitForAcademy());
    }

    private static Hint? Next() => Scenes.Find<ConcertUIItem>() is { } card
        ? new Hint(card.StartButton.Object, "T_TapOnLaunchConcert", ZTTutorialController.HandsType.Select) : ToConcerts("T_TapOnConcertBtn");
}
