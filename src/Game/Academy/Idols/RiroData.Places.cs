namespace Encore.Game;

// An idol is in one place: at home in an academy, outside its door, on a stage, or put away. Whoever moves leaves the place before.
public partial class RiroData
{
    /// <summary>Waits for a home, at the door or put away.</summary>
    internal bool IsHomeless => !isAtHome && !isInConcert;

    /// <summary>Uses a station, has not been paid for that yet, or rests.</summary>
    internal bool IsBusy => isAtStation || DateBussy > NTimeManager.CurrentTime;

    /// <summary>Moves into the academy that the player is in, or loses the home.</summary>
    public void MoveAtHome(bool atHome)
    {
        if (atHome != isAtHome) MoveAtVizevaz(atHome, ZTGameManager.VizevazManager.CurrentVizevazData.id);
    }

    public void SetVizevaz(string academy) => MoveAtVizevaz(academy.Length > 0, academy);

    public void MoveAtVizevaz(bool atHome, string academy)
    {
        if (isAtHome && atHome && vizevazID == academy) return;
        Leave();
        if (atHome) (isAtHome, vizevazID) = (true, academy);
    }

    public void MoveOutside(bool outside)
    {
        if (outside || isOutside) Leave();
        isOutside = outside;
    }

    public void MoveInConcert(bool inConcert) => MoveInConcert("", inConcert);

    /// <param name="stage">Pays the idol, also after it has left.</param>
    /// <param name="inConcert">Joins the concert there, or leaves it.</param>
    public void MoveInConcert(string stage, bool inConcert)
    {
        Leave();
        (concertStageId, isInConcert) = (stage, inConcert);
    }

    /// <summary>No concert would ever end for an idol whom no record has on stage. A venue that only a newer version knows still pays her when that is back.</summary>
    internal void LeaveForgottenConcert()
    {
        if (!isInConcert) return;
        var venue = ZTGameManager.ConcertManager.Find(concertStageId);
        if (venue?.ConcertSave.IdolsInConcert.Contains(id) == true) return;
        isInConcert = false;
        if (venue is not null) concertStageId = "";
    }

    /// <summary>Earlier versions saved some in several places at once, or at home without a word of where.</summary>
    private void KeepOnePlace()
    {
        LeaveForgottenConcert();
        if (isInConcert) MoveInConcert(concertStageId, true);
        else if (isOutside) MoveOutside(true);
        else if (isAtHome && vizevazID.Length == 0) vizevazID = ZTGameManager.VizevazManager.CurrentVizevazData.id;
        // Nobody could travel to an academy that only a newer version knows.
        else if (!isAtHome || ZTGameManager.VizevazManager.GetVizevazByID(vizevazID) is null) Leave();
    }

    /// <summary>Begins or ends a stay at a station at home.</summary>
    public void MoveAtStation(bool atStation) => isAtStation = atStation;

    private void Leave()
    {
        // Somebody may have sat down to work while the player was still choosing who goes.
        if (isAtStation) dateBussyStr = "";
        isAtHome = isAtStation = isOutside = isInConcert = false;
        vizevazID = "";
    }
}
