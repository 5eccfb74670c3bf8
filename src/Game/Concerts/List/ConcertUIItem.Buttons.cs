using Encore.Engine;

namespace Encore.Game;

// What the card's buttons do.
public partial class ConcertUIItem
{
    private const float BubbleSeconds = 5;

    /// <summary>Says how a locked venue is opened, and leads there.</summary>
    public required SceneObject bubbleLocked;

    /// <summary>Bursts over the card when its line-up has been celebrated.</summary>
    public required ParticleEmitter afterBFDParticles;

    private Routine? lockInfo;

    public void LoadConcert()
    {
        if (_concertData.concerType == ConcertData.ConcerType.Concert)
        {
            Concerts.SetSelectedIndex(_concertData);
            Zevra.PopUp!.CloseAll();
            Concerts.Travel();
            return;
        }
        if (Save.availableClaim || ZTGameManager.MainHud.OpenEvent() is not EventPopup popup) return;
        popup.SetBFDCallback(PlayParticlesAfterBFD);
        popup.SetLineUps(FreeEntries(), _concertData, SetInfo);
    }

    public void Claim()
    {
        Show(availablePanel);
        Concerts.ConcertFinish(_concertData);
        concertPopup.ClosePopup();
    }

    public void PlayParticlesAfterBFD()
    {
        if (this.OrNone() is { IsActiveAndEnabled: true }) afterBFDParticles.Play();
    }

    public void OpenAd() => VideoOffers.End(Save.ConcertDate, "AD_CompleteConcert", WatchAd);

    public void WatchAd(PlacementReward reward, bool completed)
    {
        if (!completed) return;
        ZiraReduvazo.TimersManager.ClearTimer(TimerTick);
        Concerts.EndNow(_concertData);
        ShowClaim();
    }

    /// <summary>Ends the venue's concert without a reward.</summary>
    public void ResetAll()
    {
        Save.ConcertDate = NTimeManager.CurrentTime;
        Save.SetClaim(false);
        Save.IdolsInConcert.Clear();
        ConcertManager.Release(_concertData);
        ZTGameManager.UserIdolsManager.SaveProgress();
        Concerts.SaveConcertDatas();
        Show(availablePanel);
    }

    /// <summary>A tap on a locked card.</summary>
    public void BubleLockInfo()
    {
        Object.PunchScale(0.07f, 0.4f);
        lockInfo?.Stop();
        lockInfo = StartRoutine(ShowBubble());
    }

    public void GoButtonInformation() => ZTGameManager.MainHud.OpenProgressPassRoadToFamePopup();

    private IEnumerator<Wait> ShowBubble()
    {
        bubbleLocked.Active = true;
        bubbleLocked.Scale = default;
        bubbleLocked.ScaleTo(1, 0.24f, Easing.OutBack);
        yield return Wait.Seconds(BubbleSeconds);
        bubbleLocked.ScaleTo(0, 0.16f, Easing.InCubic);
        yield return Wait.Seconds(0.16f);
        bubbleLocked.Active = false;
    }

    protected override void OnDisable()
    {
        ZiraReduvazo.TimersManager.ClearTimer(TimerTick);
        bubbleLocked.Active = false;
    }
}
