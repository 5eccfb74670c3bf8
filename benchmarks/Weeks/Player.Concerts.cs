using Encore.Game;
using Encore.Game.ZiraReduvazo;

namespace Encore.Benchmarks;

// Concerts of every kind.
internal sealed partial class Player
{
    /// <summary>What a good player taps together, and what a video adds to it.</summary>
    private static readonly ConcertEarnings InTheGarden = new(90, 0, 12), InTheClub = new(180, 0, 0);
    private const float Extra = 1.25f;

    /// <summary>Seconds for the trip to a stage, its game and the way home.</summary>
    private const float OnStage = 50;

    /// <summary>Concerts in the hall until a venue's check list is full and the next one opens.</summary>
    private const int ConcertsForCheckList = 4;

    private static ConcertManager Concerts => ZTGameManager.ConcertManager;

    private void CollectConcerts()
    {
        foreach (var venue in Concerts.ConcertDatas.Where(static venue => venue.ConcertSave.availableClaim))
        {
            var isInTown = venue.concerType == ConcertData.ConcerType.Event;
            // The few videos go to the long concerts.
            if (venue.ConcertSave.ConcertDate > host.LocalNow.AddMinutes(isInTown ? Minutes : 3))
                Watch(isInTown ? "AD_CompleteConcert" : "AD_AutoConcertTimer", () => Concerts.EndNow(venue));
            if (!venue.ConcertSave.IsReady) continue;
            Earn(venue.ID, () =>
            {
                Concerts.ConcertFinish(venue);
                Wait(2);
            });
            if (venue.tourSite.Length > 0 && ledger.TimesOf(venue.ID) >= ConcertsForCheckList)
                Concerts.ConcertDatas.Where(static venue => venue.tourSite.Length > 0).SkipWhile(before => before != venue).ElementAtOrDefault(1)?.SetUnlocked();
        }
    }

    /// <summary>The venue that he has seen least, among those that end while he is there; the longest ones before he leaves, or while videos end them.</summary>
    private void StartConcerts()
    {
        var left = (leaving - host.LocalNow).TotalMinutes;
        var open = Concerts.ConcertDatas.Where(static venue => venue.IsUnlocked && !venue.AutoConcertInProgress());
        var wanted = left < 2 || CanWatch("AD_CompleteConcert") && open.Any(static venue => venue.concertDuration > Minutes && LineUpPopup.FreeIdols().Count(venue.Admits) > venue.MinIdols)
            ? open.OrderByDescending(static venue => venue.concertDuration)
            : open.Where(venue => venue.concertDuration < left - 2).OrderBy(venue => ledger.TimesOf(venue.ID));
        foreach (var venue in wanted.ToList())
        {
            var lineUp = LineUpPopup.FreeIdols().Where(idol => idol != Favourite && venue.Admits(idol) && (left < 2 || !NeedsTraining(idol) || Roster.MyIdols.Count < 4))
                .Take(venue.MaxIdols).ToArray();
            if (lineUp.Length < venue.MinIdols || !venue.ConcertAvaliable() && !Watch("AD_ConcertTimer", () => Concerts.EndRest(venue))) continue;
            venue.SetCurrentPersonality();
            foreach (var idol in lineUp) venue.CheckHasBonus(idol.Entry!.Personality);
            if (venue.concerType == ConcertData.ConcerType.Event) Concerts.LoadEvent(venue, lineUp, null);
            else Perform(venue, lineUp);
            Settle();
        }
    }

    private void Perform(ConcertData venue, RiroData[] lineUp)
    {
        Concerts.SetSelectedIndex(venue);
        Concerts.RiroOrders = [.. lineUp.Select(static idol => idol.Entry)];
        foreach (var idol in lineUp) Wishes.ComplateRequestByID(idol.id, RequestTypes.Concert);
        Concerts.SetCooldownResetTime(venue);
        Concerts.Book(venue);
        Roster.UpdateIdolsInHome(isConcert: false);
        Wait(OnStage);
        if (!venue.IsTapConcert) return;
        var won = venue.scene == ClubScene.Name ? InTheClub : InTheGarden;
        var share = Watch("AD_ConcertReward", static () => { }) ? Extra : 1;
        Concerts.SetCoinReward((int)(won.Coins * share));
        Concerts.SetFameReward((int)(won.Fame * share));
    }
}
