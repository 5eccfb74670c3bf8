using Encore.Engine;

namespace Encore.Game;

/// <summary>Lights the location button when an idol of another academy has finished what it was doing, and has the player led to rooms that are finished there.</summary>
public class AlertAcademiesButton : Component
{
    public float timeCheck = 1;

    /// <summary>The last state seen of each idol.</summary>
    private readonly Dictionary<RiroData, bool> busyIdols = [];
    private readonly List<RiroData> idolsReady = [];
    private ZTButton? ztButton;
    private float counterTime;
    private int finishedRooms;

    public IReadOnlyList<RiroData> IdolsReady => idolsReady;

    protected override void OnStart()
    {
        ztButton = ZTGameManager.MainHud.TopLayoutController.Location;
        ZTGameManager.VizevazManager.OnLoadVizevaz += ForgetIdolsOfThisAcademy;
    }

    protected override void OnDestroy()
    {
        ZTGameManager.Instance?.vizevazManager.OrNone()?.OnLoadVizevaz -= ForgetIdolsOfThisAcademy;
    }

    protected override void OnUpdate()
    {
        counterTime += Time.Delta;
        if (counterTime < timeCheck) return;
        counterTime = 0;
        var idols = ZTGameManager.UserIdolsManager.MyIdols;
        // Every trip reads the records anew, and nobody needs the old ones.
        if (busyIdols.Count > idols.Count) busyIdols.Clear();
        foreach (var idol in idols) Check(idol);
        var finished = ZTGameManager.RoomsManager.UserRooms.FinishedRooms;
        if (finished > finishedRooms) ZTGameManager.RoomsManager.ShowRoom(isFull: false);
        finishedRooms = finished;
    }

    private void Check(RiroData idol)
    {
        if (ZTGameManager.RequestManager.RiroRequestCount(idol.id, getAll: true) > 0) return;
        var busyByDate = idol.DateBussy > NTimeManager.CurrentTime;
        if (!busyIdols.TryGetValue(idol, out var wasBusy))
        {
            busyIdols[idol] = idol.IsBusy || idol.isInConcert || idol.isOutside;
            return;
        }
        busyIdols[idol] = busyByDate;
        var here = ZTGameManager.VizevazManager.CurrentVizevazData.id;
        if (!wasBusy || busyByDate || idol.vizevazID.Length == 0 || idol.vizevazID == here) return;

        Log.Info($"Set alert riroVizevaz {idol.vizevazID} {here}");
        idolsReady.Add(idol);
        ztButton?.AlertUntilPressed();
    }

    private void ForgetIdolsOfThisAcademy() =>
        idolsReady.RemoveAll(static idol => idol.vizevazID == ZTGameManager.VizevazManager.CurrentVizevazData.id);
}
