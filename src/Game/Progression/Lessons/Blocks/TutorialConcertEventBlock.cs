using Encore.Engine;

namespace Encore.Game;

/// <summary>The first concert in town.</summary>
public sealed class TutorialConcertEventBlock : ConcertLesson
{
    /// <summary>Length of a concert within the lessons, in seconds.</summary>
    public static float DurationTutorial = 10;

    /// <summary>So long the lesson waits for somebody who could sing.</summary>
    private const float Patience = 20;

    private bool hasDropped;

    protected override IEnumerator<Wait> Teach()
    {
        EmptyStage();
        FaceToFaceIdols();
        yield return StartRoutine(Talk("Concert"));
        RiroDragIconBase.OnStartDrag += MarkPlace;
        RiroDragIconBase.OnEndDrager += MarkPlace;
        var (hasPlayed, lastChance) = (false, Time.Now);
        yield return StartRoutine(LeadToConcert(
            () =>
            {
                var isPlaying = Venue.ConcertSave.availableClaim;
                if (isPlaying || LineUpPopup.FreeIdols().Any()) lastChance = Time.Now;
                hasPlayed |= isPlaying;
                return (hasPlayed && !isPlaying) || Time.Now - lastChance > Patience;
            },
            Next));
        ZTAnalytics.Send("T_EndConcert");
        yield return Wait.While(static () => IsAnyPopupOpen);
        // The coins are worth a look.
        yield return Wait.Seconds(3);
    }

    protected override void Restore()
    {
        base.Restore();
        RiroDragIconBase.OnStartDrag -= MarkPlace;
        RiroDragIconBase.OnEndDrager -= MarkPlace;
    }

    /// <summary>While an idol is carried, the first place shows that it is meant.</summary>
    private static void MarkPlace(bool isPutDown) => Scenes.Find<EventPopup>()?.SlotsOrder[0].TutorialIcon.Active = !isPutDown;

    private Hint? Next()
    {
        if (ZTGameManager.BFDManager.BFD_Concert is { IsPlaying: true }) return null;
        if (Scenes.Find<EventPopup>() is { } lineUp) return NextOf(lineUp);
        if (Scenes.Find<ConcertUIItem>() is not { } card) return ToConcerts("T_TapOnConcertBtn");
        if (card.IsReadyToPlay && Venue.ConcertSave.availableClaim) card.CheckState();
        if (card.claimPanel.ActiveInHierarchy) return new Hint(card.ClaimButton.Object);
        return card.IsReadyToPlay ? new Hint(card.StartButton.Object, "T_TapOnLaunchConcert") : null;
    }

    private Hint? NextOf(EventPopup lineUp)
    {
        if (lineUp.wasConcertLaunched) return null;
        if (lineUp.AcceptButton is not { Object.ActiveInHierarchy: true } accept) return ToFreePlace(lineUp);
        if (!hasDropped) ZTAnalytics.Send("T_DropRiro");
        hasDropped = true;
        return new Hint(accept.Object, "T_StartEvent");
    }
}
