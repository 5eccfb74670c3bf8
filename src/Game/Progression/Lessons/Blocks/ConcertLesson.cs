using Encore.Engine;

namespace Encore.Game;

/// <summary>The first concert, at the venue of the player's set of lessons.</summary>
public abstract class ConcertLesson : ZTTutorialBlock
{
    protected static ConcertData Venue => ZTGameManager.ConcertManager.TutorialConcert!;

    /// <summary>Nobody has anything better to do than to sing.</summary>
    public static void ForceReturnIdols()
    {
        ZTGameManager.RequestManager.currentRequest = [];
        foreach (var idol in Roster.MyIdols.ToList())
            if (idol.IsHomeless) Roster.SwitchRiroInHome(idol.id, inHome: true, force: false, menu: false);
        Roster.SaveProgress();
    }

    /// <summary>Whoever left the game in the middle of the concert begins with an empty stage again.</summary>
    protected static void EmptyStage()
    {
        ConcertManager.Release(Venue);
        Venue.ClearSaveData();
        ForceReturnIdols();
    }

    /// <summary>Leads to a concert, and only meanwhile lets the player go there.</summary>
    protected IEnumerator<Wait> LeadToConcert(Func<bool> isReached, Func<Hint?> next)
    {
        tutorialController.AreConcertsOpen = true;
        yield return StartRoutine(Lead(isReached, next));
        tutorialController.AreConcertsOpen = false;
    }

    /// <summary>The way to the concerts' tile in the dock.</summary>
    protected static Hint? ToConcerts(string pressed) => IsAnyPopupOpen ? WayOut() : new Hint(Hud.BottomLayoutController.Concert.Object, pressed);

    /// <summary>The next idol's way into a line-up.</summary>
    protected static Hint? ToFreePlace(LineUpPopup lineUp)
    {
        if (!lineUp.LineUpIdols.Any(static icon => !icon.IsLocked))
        {
            ForceReturnIdols();
            return WayOut();
        }
        return lineUp.LineUpIdols.FirstOrDefault(static icon => icon.MySlot is null && !icon.IsLocked) is { } idol && lineUp.GetFreeSlot() is { } place
            && !Input.PointerHeld
            ? new Hint(idol.Object, Hand: ZTTutorialController.HandsType.Select, Goal: place.Object) : null;
    }
}
