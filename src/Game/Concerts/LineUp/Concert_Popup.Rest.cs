using Encore.Engine;

namespace Encore.Game;

// Which button the popup offers, and the time until there is another one.
public partial class Concert_Popup
{
    private const float TickPause = 0.5f;

    /// <summary>Time until a concert ends or the stage may be used again.</summary>
    public Label timerText = null!;

    /// <summary>Ends the rest for a video; where none is offered, a text says what goes on.</summary>
    public SceneObject adButton = null!, restText = null!;

    /// <summary>Stands in for the way to a concert that cannot be watched.</summary>
    public SceneObject playingText = null!;

    private static bool IsResting(ConcertData venue) => Concerts.UserCooldown && !venue.ConcertAvaliable();

    private DateTime NextChange => CanPlace ? currentConcert!.ConcertSave.CooldownDate : currentConcert!.ConcertSave.ConcertDate;

    private void ShowState()
    {
        var venue = currentConcert!;
        var runs = venue.AutoConcertInProgress();
        var isReady = venue.ConcertSave.IsReady;
        var rests = !runs && IsResting(venue);
        _acceptButton!.Object.Active = !runs && !rests;
        AutoConcertBtn.Object.Active = runs && !isReady && !venue.IsTapConcert;
        playingText.Active = runs && !isReady && venue.IsTapConcert;
        ClaimConcert.Object.Active = runs && isReady;
        // A video for a stage that nobody could use would be watched for nothing.
        adButton.Active = rests && CanFill(venue) && VideoOffers.CanEnd(NextChange);
        restText.Active = rests && !adButton.Active;
        timerText.Object.Parent!.Active = rests || runs && NextChange > NTimeManager.CurrentTime;
        ZiraReduvazo.TimersManager.ClearTimer(ConcertCooldownTick);
        if (!timerText.Object.Parent.Active) return;
        ZiraReduvazo.TimersManager.SetLoopableTimer(this, TickPause, ConcertCooldownTick);
        ShowTime();
    }

    public void ConcertCooldownTick()
    {
        if (NextChange <= NTimeManager.CurrentTime) ShowNews();
        else if (adButton.Active && !VideoOffers.CanEnd(NextChange)) ShowState();
        else ShowTime();
    }

    private void ShowTime() => timerText.Text = Countdown.Of(NextChange - NTimeManager.CurrentTime);

    protected override void OnDisable()
    {
        base.OnDisable();
        ZiraReduvazo.TimersManager.ClearTimer(ConcertCooldownTick);
    }

    public void OpenAdd() => VideoOffers.End(NextChange, "AD_AutoConcertTimer", WatchAd);

    public void WatchAd(PlacementReward placement, bool value)
    {
        if (!value || currentConcert is not { } venue) return;
        Concerts.EndRest(venue);
        ShowNews();
    }

    /// <summary>A concert or a rest has ended. Whoever was chosen during the rest keeps the place; only an empty stage gets a proposal.</summary>
    private void ShowNews()
    {
        if (!CanPlace || countIdols == 0)
        {
            ShowConcertInfo();
            return;
        }
        ShowState();
        UpdateIdolsSlots();
    }
}
