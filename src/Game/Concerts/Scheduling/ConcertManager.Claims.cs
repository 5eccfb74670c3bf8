using System.Numerics;
using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// Concerts end: the idols come home and are paid.
public partial class ConcertManager
{
    private static CurrencyController.CurrencyType[] Currencies => [CurrencyController.CurrencyType.Coins, CurrencyController.CurrencyType.Cash, CurrencyController.CurrencyType.Exp];

    /// <summary>A sum is as large on the screen at any zoom.</summary>
    private static float SumScale => (Camera.Main?.OrthographicSize ?? 5) / 5;

    /// <summary>Takes the reward of one concert.</summary>
    public void ConcertFinish(ConcertData concert)
    {
        var idols = Release(concert);
        TellHomes(idols);
        foreach (var idol in idols) LengthenNextStay(idol);
        EndRun(concert);
        Roster.CheckIdolsOutside();
        Roster.SaveProgress();
        var earned = ConcertEarnings.Of(concert, idols).Plus(TakeWinnings(concert));
        Settle(concert, idols.Count);
        Pay(earned, idols);
        ZTGameManager.ProgressPassManager.taskAlert?.RemoveConcertCompleted(concert);
    }

    /// <summary>Takes the rewards of several concerts at once.</summary>
    public void ConcertFinish(List<ConcertData> concerts)
    {
        var released = new List<RiroData>();
        var earned = new ConcertEarnings();
        foreach (var venue in concerts)
        {
            var idols = Release(venue);
            released.AddRange(idols);
            EndRun(venue);
            foreach (var line in venue.concertRewards) earned = earned.Plus(line.type, ConcertEarnings.Of(venue, line, idols));
            earned = earned.WithBonus(venue).Plus(TakeWinnings(venue));
            Settle(venue, idols.Count);
        }
        TellHomes(released);
        Roster.CheckIdolsOutside();
        Roster.SaveProgress();
        Pay(earned, released);
    }

    /// <summary>The idols of a venue go home, or wait until there is room.</summary>
    internal static List<RiroData> Release(ConcertData concert)
    {
        var idols = OnStage(concert);
        foreach (var idol in idols)
        {
            idol.MoveInConcert(false);
            Roster.SwitchRiroInHome(idol.id, inHome: true, force: false, menu: false);
        }
        return idols;
    }

    /// <summary>Whoever comes from a stage moves in where the player is, and may have lived elsewhere before.</summary>
    private static void TellHomes(List<RiroData> idols)
    {
        if (ZTGameManager.VizevazManager.AcademiesDatas.Count(static academy => academy.IsPurchased) > 1) UserIdolsManager.TellHomes(idols);
    }

    public static List<RiroData> OnStage(ConcertData concert) => Roster.MyIdols.FindAll(i => i.concertStageId == concert.ID);

    private static void EndRun(ConcertData concert)
    {
        var save = concert.ConcertSave;
        save.IdolsInConcert.Clear();
        save.SetClaim(false);
        save.ConcertDate = DateTime.MinValue;
    }

    /// <summary>The next concert draws its bonus anew; this one counts.</summary>
    private void Settle(ConcertData concert, int idols)
    {
        concert.ConcertSave.currentPersonality = -1;
        concert.ConcertSave.hasBonus = false;
        ZTGameManager.QuestManager.UpdateQuestProgress(Quest.PerformAConcert, 1);
        ZTGameManager.QuestManager.UpdateQuestProgress(Quest.PerformConcerts, 1);
        Report("Concert_End", concert, idols, "AutoConcert");
        ConcertFinished();
    }

    private void Pay(ConcertEarnings earned, List<RiroData> idols)
    {
        // In the frame that ends the claim, or a quit before the reveal would lose both.
        foreach (var currency in Currencies)
            if (earned[currency] > 0) ZTGameManager.CurrencyController.Add(currency, earned[currency]);
        StartRoutine(SpawnRewardedCurrencies(earned));
        SaveConcertDatas();
        HudButton?.EnableAlert(false);
        ZTGameManager.RequestManager.GenerateRequestsAfterConcert(idols);
        RaiseUse();
    }

    private static IEnumerator<Wait> SpawnRewardedCurrencies(ConcertEarnings earned)
    {
        yield return Wait.NextFrame;
        var sums = new List<SceneObject?>();
        foreach (var currency in Currencies)
            if (earned[currency] > 0) sums.Add(Reveal(currency, earned[currency], sums.Count));
        // Back from a stage the camera swings to the first idol just now, and would leave the sums behind.
        for (var shown = 0f; shown < 1; shown += Time.Delta)
        {
            yield return Wait.NextFrame;
            for (var place = 0; place < sums.Count; place++) sums[place].OrNone()?.WorldPosition = PlaceOfSum(place);
        }
        if (!ZTTutorialController.ConcertFinished) TutorialManager.Finish(TutorialKeys.Concert);
    }

    private static SceneObject? Reveal(CurrencyController.CurrencyType currency, int amount, int place)
    {
        var at = PlaceOfSum(place);
        var sum = ZTGameManager.ParticlesManager.PlaceBDF("GiveCurrencyBFD", at, SumScale);
        sum?.Get<GiveCurrencyBFD>()?.SetCurrencyReward(amount, currency, frontUI: false, speed: 1);
        ZTGameManager.CurrencyController.Fly(currency, amount, Camera.Main?.WorldToScreen(at) ?? default, "WorldUI");
        return sum;
    }

    /// <summary>One sum above the other, in the middle of the view.</summary>
    private static Vector3 PlaceOfSum(int place)
    {
        var middle = Camera.Main?.Object.WorldPosition ?? default;
        return new Vector3(middle.X, middle.Y + (place * 1.4f - 0.8f) * SumScale, 0);
    }
}
