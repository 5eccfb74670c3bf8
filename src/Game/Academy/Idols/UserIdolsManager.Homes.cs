using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Which academy an idol lives in, and who waits outside.
public partial class UserIdolsManager
{
    /// <summary>The academies where idols can live, this one first.</summary>
    private static IEnumerable<VizevazData> Homes
    {
        get
        {
            var academies = ZTGameManager.VizevazManager;
            var current = academies.CurrentVizevazData;
            return academies.AcademiesDatas.Where(a => a != current && a.IsPurchased && a.IsUnlocked).Prepend(current);
        }
    }

    /// <summary>What was said when the player last heard that there is no home for somebody, and how many places there were.</summary>
    private (string Warning, int Places) heardFull;

    private (string Warning, int Places) Full => (riroLimitInHomeWarning, Homes.Sum(static academy => academy.CurrentLimitIdols));

    /// <summary>Whether the player has not heard yet that all places of now are taken.</summary>
    internal bool IsFullNews => heardFull != Full;

    /// <summary>Who of these would have no home after a concert, because somebody without one moves in meanwhile.</summary>
    public List<RiroData> WhoWouldLoseHome(IEnumerable<RiroData> performers)
    {
        var waiting = MyIdols.Count(static i => i.IsHomeless);
        // They come back in the order of the roster, until all places are taken.
        return [.. MyIdols.Intersect(performers).TakeLast(Math.Max(0, waiting - Homes.Sum(static academy => academy.PlacesLeft)))];
    }

    /// <summary>Finds a home for an idol: here, else in another academy with room.</summary>
    /// <param name="idol">The idol.</param>
    /// <param name="menu">The player asked for it: an idol of this academy that has nothing to do may make room.</param>
    /// <returns>Whether the idol has a home now.</returns>
    public bool AssingVizevaz(RiroData idol, bool menu)
    {
        Log.Info($"TRY TO ASSIG VIZEVAZ TO {idol.id}");
        if (Homes.FirstOrDefault(static academy => academy.PlacesLeft > 0) is { } home)
        {
            idol.MoveAtVizevaz(true, home.id);
            SaveProgress();
            Log.Info($"FINISH TO ASSIG VIZEVAZ TO {idol.id} IN {home.id}");
            return true;
        }
        Log.Info($"FAILED TO ASSIG VIZEVAZ TO {idol.id}");
        return menu && TakePlaceOfIdle(idol, ZTGameManager.VizevazManager.CurrentVizevazData);
    }

    private bool TakePlaceOfIdle(RiroData idol, VizevazData academy)
    {
        // Whoever still sits at a station waits for the wages.
        var idle = academy.MyIdolsVizevaz.Find(static i => !i.IsBusy && ZTGameManager.RequestManager.LookAtRequests(i.id).Count == 0);
        Log.Info(idle is null ? "TRY TO SWITCH RIRO FAILED" : "TRY TO SWITCH RIRO FINISH");
        if (idle is null) return false;
        idle.MoveAtVizevaz(false, "");
        Toast.Show("door", Localization.GetFormat("Idols_MadeRoom", Localization.Get(idle.Entry!.Name), Localization.Get(idol.Entry!.Name)));
        // Whoever waits outside is let in by the queue.
        if (!idol.isOutside) idol.MoveAtVizevaz(true, academy.id);
        return true;
    }

    /// <summary>Lives in the academy that the player is in, or waits at its door.</summary>
    private static bool IsHere(RiroData idol) => idol.isOutside || idol.vizevazID == ZTGameManager.VizevazManager.CurrentVizevazData.id;

    /// <summary>The idol waiting outside; there is room for one.</summary>
    public RiroData? GetRiroOutside() => MyIdols.Find(static i => i.isOutside);

    /// <summary>Finds homes for all who have none.</summary>
    public void CheckIdolsOutside() => StartRoutine(DelayToGetIntoRoom([]));

    /// <summary>The player moves an idol into or out of its home.</summary>
    /// <param name="inventoryId">The idol.</param>
    /// <param name="inHome">Where to.</param>
    /// <param name="force">Takes an idol back that is booked into a concert; sends one away whatever it does.</param>
    /// <param name="menu">The request comes from a menu, not from a rule of the game.</param>
    public void SwitchRiroInHome(int inventoryId, bool inHome, bool force, bool menu)
    {
        if (GetUserRiroDataByInventoryID(inventoryId) is not { } idol) return;
        var refusal = inHome ? TakeIn(idol, force, menu) : SendAway(idol, force, menu);
        // The note that is shown may tell of somebody else.
        if (refusal.Length > 0) ZTGameManager.MainHud.PopUpInfo.TellInstead(refusal);
    }

    private string TakeIn(RiroData idol, bool force, bool menu)
    {
        if (idol.isInConcert && !force) return InfoRiroInConcert;
        if (!AssingVizevaz(idol, menu))
        {
            // Who comes home from a concert has asked for nothing: that is told in a quiet moment, and once.
            if (menu) heardFull = Full;
            ZTGameManager.RoomsManager.ShowRoom(isFull: true);
            return menu ? riroLimitInHomeWarning : "";
        }
        UpdateIdolsInHome(isConcert: false);
        CheckIdolsOutside();
        // There was a place for her, but no floor.
        return menu && idol is { isAtHome: false, isOutside: false } ? "InfoLimitFurniture" : "";
    }

    /// <summary>Says that there is no home for somebody, unless the player is reading something else.</summary>
    internal void TellFull(float seconds = 5)
    {
        var note = ZTGameManager.MainHud.PopUpInfo;
        if (note.isEnabled) return;
        heardFull = Full;
        note.Tell(riroLimitInHomeWarning, seconds: seconds);
    }

    private string SendAway(RiroData idol, bool force, bool menu)
    {
        if (!idol.isAtHome) return "";
        if (force)
        {
            // The caller removes the object.
            idol.MoveAtVizevaz(false, "");
            MissFloor();
            return "";
        }
        if (idol.isAtStation) return RiroInStationWarning;
        if (ZTGameManager.RequestManager.LookAtRequests(idol.id).Count > 0)
        {
            ZTGameManager.RequestManager.ShowWish();
            return RiroHasRequestWarning;
        }
        if (!menu) return "";
        idol.MoveAtVizevaz(false, "");
        UpdateIdolsInHome(isConcert: false);
        StartRoutine(DelayToGetIntoRoom([idol]));
        return "";
    }

    /// <summary>Removes the objects of idols that left and makes those of idols that came.</summary>
    public void UpdateIdolsInHome(bool isConcert)
    {
        Log.Info("update idols");
        SaveProgress();
        foreach (var id in userIdolsGameObjects.Keys.ToList())
        {
            var idol = GetUserRiroDataByInventoryID(id);
            if (idol is not null && IsHere(idol) && !(idol.isOutside && isConcert)) continue;
            Withdraw(id, idol);
        }
        InstantiateUserIdols();
        onChangeIdolsHome?.Invoke();
    }

    /// <summary>The player has chosen who lives in an academy. Others fill the free places, and whoever had to leave takes what is left then.</summary>
    public void Arrange(VizevazData academy, IReadOnlyCollection<RiroData> inhabitants)
    {
        var sentAway = academy.MyIdolsVizevaz.FindAll(i => !inhabitants.Contains(i));
        foreach (var idol in sentAway)
        {
            Withdraw(idol.id, idol);
            idol.MoveAtVizevaz(false, "");
        }
        foreach (var idol in inhabitants.Where(i => i.vizevazID != academy.id))
        {
            var isAtDoor = idol.isOutside && academy == ZTGameManager.VizevazManager.CurrentVizevazData;
            if (!isAtDoor) Withdraw(idol.id, idol);
            idol.MoveAtVizevaz(true, academy.id);
            if (isAtDoor) StartRoutine(ComeIn(idol));
        }
        UpdateIdolsInHome(isConcert: false);
        StartRoutine(FillPlaces(academy, sentAway));
    }

    private IEnumerator<Wait> FillPlaces(VizevazData arranged, List<RiroData> sentAway)
    {
        yield return StartRoutine(DelayToGetIntoRoom(sentAway));
        var homeless = sentAway.FindAll(static idol => idol.IsHomeless);
        foreach (var idol in homeless)
            if (Homes.OrderBy(academy => academy == arranged).FirstOrDefault(static academy => academy.PlacesLeft > 0) is { } home) idol.MoveAtVizevaz(true, home.id);
        UpdateIdolsInHome(isConcert: false);
        TellHomes(homeless.FindAll(static idol => idol.isAtHome));
    }

    /// <summary>The idol leaves what it does and the academy's sight. What it has earned is paid.</summary>
    private void Withdraw(int id, RiroData? idol)
    {
        var seen = userIdolsGameObjects.GetValueOrDefault(id).OrNone();
        if (seen?.Get<RiroFurnitureActivityController>() is { IsStaying: true } stay) stay.CurrentFurniture.OrNone()?.PayWaiting(stay);
        if (idol is { currentActivity.Length: > 0 })
        {
            idol.SetActivity("");
            idol.SetPosition(Vector3.Zero);
        }
        seen?.Get<RiroInteractionController>()?.ClearRoomArea();
        DestroyRiro(id);
    }

    /// <summary>Lets the idol waiting outside in when there is room, then finds homes for all others that have none.</summary>
    /// <param name="sentAway">Idols that the player has just sent away, and that are not to come right back.</param>
    private IEnumerator<Wait> DelayToGetIntoRoom(IReadOnlyList<RiroData> sentAway)
    {
        yield return Wait.EndOfFrame;
        Log.Info("START CHECKING RIRO OUTSITE");
        var newcomers = new List<RiroData>();
        if (GetRiroOutside() is { } waiting)
        {
            Log.Info("CheckIdols Outside move idol outsite enter");
            var current = ZTGameManager.VizevazManager.CurrentVizevazData;
            if (current.PlacesLeft > 0)
            {
                Log.Info("CheckIdolsOutside move idol outsite exit");
                waiting.MoveAtVizevaz(true, current.id);
                yield return StartRoutine(ComeIn(waiting));
            }
            else
            {
                if (!AssingVizevaz(waiting, menu: false)) yield break;
                DestroyRiro(waiting.id);
            }
            newcomers.Add(waiting);
        }

        var homeless = MyIdols.FindAll(i => i.IsHomeless && !sentAway.Contains(i));
        newcomers.AddRange(homeless.Where(i => AssingVizevaz(i, menu: false)));
        // Another look may have sent somebody to the door while this one waited for the rooms.
        if (GetRiroOutside() is null && homeless.Find(static i => i.IsHomeless) is { } next) WaitOutside(next);
        UpdateIdolsInHome(isConcert: false);
        TellHomes(newcomers.FindAll(static i => i.isAtHome));
    }

    /// <summary>Says where these idols live now.</summary>
    internal static void TellHomes(IReadOnlyCollection<RiroData> idols)
    {
        foreach (var academy in ZTGameManager.VizevazManager.AcademiesDatas)
        {
            var names = NamesOf(idols.Where(idol => idol.vizevazID == academy.id));
            if (names.Length > 0) Toast.Show("door", Localization.GetFormat("Idols_NowAt", Localization.Get(academy.TitleKey), names));
        }
    }

    internal static string NamesOf(IEnumerable<RiroData> idols) => string.Join(Localization.Get("General_ListSeparator"), idols.Select(static idol => Localization.Get(idol.Entry!.Name)));

    /// <summary>The idol jumps from outside into some room.</summary>
    private IEnumerator<Wait> ComeIn(RiroData idol)
    {
        if (!userIdolsGameObjects.TryGetValue(idol.id, out var spawned) || spawned.Get<RiroInteractionController>() is not { } controller) yield break;
        controller.RiroRequest?.Init(idol);
        yield return Wait.Until(ZTGameManager.AreRoomsFurnished);
        if (!controller.IsAlive()) yield break;
        controller.SetCurrentRoom(Chance.Pick(ZTGameManager.DecorationManager.roomsInHouse));
        controller.JumpToFreeSpace();
        controller.ChangeInteraction(true);
    }

    private void WaitOutside(RiroData idol)
    {
        idol.MoveOutside(true);
        Register(idol, InstantiateSingleRiro(idol, ForceNormal: false, place: true));
    }

    /// <summary>Takes an idol into an academy if any place is left in all of them. For the concert game, which has no rooms.</summary>
    public void TryMoveAtHomeData(RiroData idol)
    {
        if (MyIdols.Count(static i => i.isAtHome) < LimitIdols) idol.MoveAtHome(true);
    }
}
