using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game.ZiraReduvazo;

// Tap concerts: they are booked when their game begins, and what the player collects there is paid with their reward.
public partial class ConcertManager
{
    /// <summary>Of the lesson's concert, until the player is home.</summary>
    private int lessonHearts;

    /// <summary>What was collected at each venue whose reward is not taken yet.</summary>
    public class WinningsRecord
    {
        public List<VenueWinnings> venues = [];
    }

    public class VenueWinnings
    {
        public string ID = "";
        public int coins, shards, fame;
    }

    /// <summary>Sends the idols of <see cref="RiroOrders"/> on stage. From now on the concert ends and pays whatever the player does.</summary>
    public void Book(ConcertData venue)
    {
        var save = venue.ConcertSave;
        save.IdolsInConcert = [.. RiroOrders.Select(static entry => entry?.id ?? 0)];
        foreach (var id in save.IdolsInConcert) Roster.GetUserRiroDataByInventoryID(id)?.MoveInConcert(venue.ID, true);
        save.ConcertDate = NTimeManager.CurrentTime.AddMinutes(venue.concertDuration);
        save.SetClaim(true);
        SetCooldownResetTime(venue);
        KeepWinnings(venue, default);
        Roster.SaveProgress();
        SaveConcertDatas();
    }

    /// <summary>Ends a venue's concert early; its reward waits.</summary>
    public void EndNow(ConcertData venue) => EndIn(venue, 0);

    public void EndIn(ConcertData venue, float seconds)
    {
        venue.ConcertSave.ConcertDate = NTimeManager.CurrentTime.AddSeconds(seconds);
        SaveConcertDatas();
    }

    /// <summary>Ends a venue's rest early.</summary>
    public void EndRest(ConcertData venue)
    {
        // A rest is over after its date, not at it.
        venue.ConcertSave.CooldownDate = NTimeManager.CurrentTime.AddSeconds(-1);
        SaveConcertDatas();
    }

    public void SetCoinReward(int amount) => SetReward(CurrencyType.Coins, amount);

    public void SetShardsReward(int amount) => SetReward(CurrencyType.Cash, amount);

    public void SetFameReward(int amount) => SetReward(CurrencyType.Exp, amount);

    /// <summary>Keeps how much of a currency was collected so far at the venue that is being visited.</summary>
    public void SetReward(CurrencyType currency, int amount)
    {
        if (currentConcert is not { } venue) return;
        var kept = WinningsOf(venue);
        if (kept[currency] != amount) KeepWinnings(venue, kept.With(currency, amount));
    }

    public static ConcertEarnings WinningsOf(ConcertData venue) =>
        KeptRecord.Read<WinningsRecord>(SaveVariables.ConcertWinnings).venues.Find(won => won.ID == venue.ID) is { } kept
            ? new(kept.coins, kept.shards, kept.fame)
            : default;

    /// <summary>The lesson's concert books nothing: its hearts are all that it pays, and they end the lesson.</summary>
    public void BringHomeHearts(int hearts)
    {
        lessonHearts = hearts;
        if (currentConcert is { } venue) KeepWinnings(venue, default);
    }

    /// <summary>For an idol a concert is like a stay at a station: the next stay lasts longer.</summary>
    internal static void LengthenNextStay(RiroData idol) =>
        idol.SetCurrentTime(Math.Clamp(MathF.Floor(idol.CurrentTime * Roster.MultiPerStation), 0, Roster.MaxSeconds));

    private static ConcertEarnings TakeWinnings(ConcertData venue)
    {
        var won = WinningsOf(venue);
        if (won != default) KeepWinnings(venue, default);
        return won;
    }

    private static void KeepWinnings(ConcertData venue, ConcertEarnings won)
    {
        var record = KeptRecord.Read<WinningsRecord>(SaveVariables.ConcertWinnings);
        record.venues.RemoveAll(kept => kept.ID == venue.ID);
        if (won != default) record.venues.Add(new() { ID = venue.ID, coins = won.Coins, shards = won.Shards, fame = won.Fame });
        SaveManager.SetPersistentVariable(SaveVariables.ConcertWinnings, PlainRecord.Write(record));
    }

    private IEnumerator<Wait> PayLessonHearts()
    {
        var hearts = lessonHearts;
        lessonHearts = 0;
        yield return Wait.Until(ZTGameManager.AreRoomsFurnished);
        yield return Wait.While(static () => Hud.Transition.IsTransitioning);
        Hud.LoveFill.Init(hearts, hearts, CurrencyType.Exp);
        Hud.LoveFill.GetFameAnimation();
    }
}
