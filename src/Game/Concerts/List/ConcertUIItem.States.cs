using Encore.Engine;

namespace Encore.Game;

// What the card shows at the moment.
public partial class ConcertUIItem
{
    private const float TickPause = 0.1f;

    /// <summary>One of them shows.</summary>
    public required SceneObject lockedPanel, availablePanel, inProgressPanel, claimPanel;
    public required Button startButton, claimButton, adSkipButton;
    public required Label timerText, lockedInfo;
    public required ProgressBar TimerProgress;

    /// <summary>Takes the colour of the state.</summary>
    public required Image bannerTitle;
    public Color availableColor = Palette.Pink, lockedColor = Palette.Lavender;

    /// <summary>Glitters now and then while the venue waits for somebody.</summary>
    public required ParticleEmitter particles;
    public float timeToHighlight = 5;

    private float timeCounterHighlight;

    public Button StartButton => startButton;
    public Button ClaimButton => claimButton;
    public bool IsReadyToPlay => startButton.Interactable;
    public bool IsOnTimer => Save.ConcertDate > NTimeManager.CurrentTime;

    public void CheckState()
    {
        if (!_concertData.IsUnlocked) ShowLocked();
        else if (IsOnTimer) ShowRunning();
        else if (Save.availableClaim) ShowClaim();
        else Show(availablePanel);
    }

    private void Show(SceneObject state)
    {
        foreach (var panel in (ReadOnlySpan<SceneObject>)[lockedPanel, availablePanel, inProgressPanel, claimPanel]) panel.Active = panel == state;
        startButton.Interactable = state == availablePanel;
        bannerTitle.Tint = state == availablePanel || state == claimPanel ? availableColor : lockedColor;
        ShowFaces(state == inProgressPanel || state == claimPanel ? ConcertManager.OnStage(_concertData) : []);
        ShowRewards();
    }

    private void ShowLocked()
    {
        Show(lockedPanel);
        var levels = ZTGameManager.ProgressPassManager.passLevelDatas;
        var level = _concertData.concertInventoryItem is { } key ? ZTGameManager.ProgressPassManager.FindPassDataFromInventoryID(key.id.ToString(SaveCulture.Instance)) : null;
        lockedInfo.Text = level is null ? Localization.Get("Concert_Locked") : Localization.GetFormat("ReachStage", levels.IndexOf(level) + 1);
    }

    private void ShowRunning()
    {
        ZiraReduvazo.TimersManager.SetLoopableTimer(this, TickPause, TimerTick);
        Show(inProgressPanel);
        TimerTick();
    }

    private void ShowClaim()
    {
        Show(claimPanel);
        OnClaimReady?.Invoke();
    }

    private void TimerTick()
    {
        if (!IsOnTimer)
        {
            ZiraReduvazo.TimersManager.ClearTimer(TimerTick);
            ShowClaim();
            Concerts.SaveConcertDatas();
            return;
        }
        adSkipButton.Object.Active = ZTTutorialController.ConcertFinished && VideoOffers.CanEnd(Save.ConcertDate);
        var left = Save.ConcertDate - NTimeManager.CurrentTime;
        timerText.Text = LocalizedTimers.GetRemainingTimeForSpan(TimeSpan.FromSeconds(Math.Ceiling(left.TotalSeconds)));
        var length = _concertData.concertDuration * 60f;
        TimerProgress.Value = (length - (float)left.TotalSeconds) / length;
    }

    protected override void OnUpdate()
    {
        if (!startButton.Interactable) return;
        if (timeCounterHighlight == 0) timeCounterHighlight = Chance.Range(0, 3);
        timeCounterHighlight += Time.Delta;
        if (timeCounterHighlight < timeToHighlight) return;
        timeCounterHighlight = 0;
        particles.Play();
    }
}
