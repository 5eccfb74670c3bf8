namespace Encore.Game.ZiraReduvazo;

// Concerts begin: on a stage that the player visits, or in town while the player stays here.
public partial class ConcertManager
{
    private const double TestingSeconds = 10;

    /// <summary>How long the line-up is seen before the cover closes over it, just in time for the stage.</summary>
    private const float BannerSeconds = 1.45f;

    private DadaZererazo.BFD_RiroConcertEvent? riroBFD;

    /// <summary>Takes the line-up of <see cref="RiroOrders"/> to a venue's stage, if it is large enough.</summary>
    public void LoadShow(ConcertData concert)
    {
        currentConcert = concert;
        var count = 0;
        foreach (var idol in RiroOrders)
        {
            if (idol is null) continue;
            ZTGameManager.RequestManager.ComplateRequestByID(idol.id, RequestTypes.Concert);
            concert.CheckHasBonus(idol.Personality);
            count++;
        }
        if (count < concert.MinIdols)
        {
            AskForMore(concert);
            return;
        }
        canShow = false;
        concert.ConcertSave.currentPersonality = -1;
        SaveConcertDatas();
        Travel(coverAfter: BannerSeconds);
        ShowLineUp();
        Report("Concert_Start", concert, count, "Concert");
        RaiseUse();
        HudButton?.EnableAlert(false);
    }

    /// <summary>Tells how many idols the stage needs, and what keeps them if there are not so many.</summary>
    internal static void AskForMore(ConcertData concert)
    {
        var note = ZTGameManager.MainHud.PopUpInfo;
        if (note.isEnabled) return;
        if (!LineUpPopup.FreeIdols().Any(concert.Admits))
        {
            note.Tell(WhyNobodyComes(concert));
            return;
        }
        var need = LineUpPopup.CanFill(concert) ? "Alert_MinIdols" : "Concert_ChooseMore";
        note.Tell(need);
        note.tmpro?.Text = Localization.GetFormat(need, concert.MinIdols);
    }

    /// <summary>Key of the note for a stage on which nobody can play now.</summary>
    internal static string WhyNobodyComes(ConcertData concert) => Roster.MyIdols.Exists(concert.Admits) ? "Info_ConcertLocked" : "Hall_Beginners";

    private void ShowLineUp()
    {
        if (riroBFD is null) Object.Children.Add(DadaZererazo.BFD_RiroConcertEvent.Declare(out riroBFD));
        riroBFD.SetRiro([.. RiroOrders.Select(static idol => idol?.BodyImage).OfType<Engine.Picture>()]);
        Delay(riroBFD.OnAnimationFinished, TransitionSeconds);
    }

    /// <summary>
    /// Lets a venue rest after a start, a step longer each time. Call it in the frame that books the concert: who quits on the way to the
    /// stage has had none.
    /// </summary>
    public void SetCooldownResetTime(ConcertData concert)
    {
        if (!ZTTutorialController.Finished || concert.Couldowns.Count == 0)
        {
            ResetConcertTimer(concert);
            return;
        }
        var save = concert.ConcertSave;
        var last = concert.Couldowns.Count - 1;
        var step = Math.Min(save.currentCooldownPos, last);
        save.CooldownDate = NTimeManager.CurrentTime.AddSeconds(concert.Couldowns[step]);
        save.currentCooldownPos = Math.Min(step + 1, last);
        SaveConcertDatas();
    }

    public void ResetConcertTimer(ConcertData concert) => concert.ConcertSave.CooldownDate = DateTime.MinValue;

    /// <summary>All venues begin their ladders of rests anew.</summary>
    public void ResetCooldownPos()
    {
        foreach (var venue in ConcertSaveData.Concerts) venue.currentCooldownPos = 0;
        SaveConcertDatas();
    }

    /// <summary>Sends idols to a concert in town.</summary>
    /// <param name="concert">The venue.</param>
    /// <param name="idols">They leave the academy until the reward is taken.</param>
    /// <param name="onBFDEnd">Runs when the reveal of the line-up has ended.</param>
    public void LoadEvent(ConcertData concert, RiroData[] idols, Action? onBFDEnd)
    {
        var save = concert.ConcertSave;
        foreach (var idol in idols)
        {
            save.IdolsInConcert.Add(idol.id);
            idol.MoveInConcert(concert.ID, true);
            ZTGameManager.RequestManager.ComplateRequestByID(idol.id, RequestTypes.Concert);
        }
        var seconds = !ZTTutorialController.Finished ? TutorialConcertEventBlock.DurationTutorial
            : ZTGameManager.TestingMode ? TestingSeconds
            : concert.concertDuration * 60.0;
        save.ConcertDate = NTimeManager.CurrentTime.AddSeconds(seconds);
        save.SetClaim(true);
        Report("Concert_Start", concert, idols.Length, "Event");
        Roster.SaveProgress();
        SaveConcertDatas();
        Roster.UpdateIdolsInHome(isConcert: false);
        Roster.CheckIdolsOutside();
        Show(ConcertState.Running);
        if (ZTGameManager.BFDManager.BFD_Concert is { } reveal) reveal.OpenBFD(idols, onBFDEnd);
        else onBFDEnd?.Invoke();
    }

    internal void Report(string name, ConcertData concert, int idols, string type) =>
        ZTAnalytics.Send(name, new() { ["Riro_Amount"] = idols, ["Type"] = type, ["Id"] = concertDatas.IndexOf(concert) });
}
