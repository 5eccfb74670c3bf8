using Encore.Engine;

namespace Encore.Game;

/// <summary>The countdown over an idol at a station. The player taps it to make the time pass, and collects from it at the end.</summary>
public partial class InteractionTimer : Component
{
    public enum CollectType
    {
        /// <summary>The station pays all the time.</summary>
        PerSecond = 0,

        /// <summary>The station pays once, when the player collects.</summary>
        PerActivity = 1,
    }

    private const float SecondsUntilClaim = 0.5f;
    private const float SecondsUntilHidden = 1;

    public CollectType collectType = CollectType.PerActivity;

    /// <summary>The bubble, and the button that takes its place at the end.</summary>
    public SceneObject? TimerPrefab, ClaimBtn;
    public Label? textTimer;
    public TimerRing? fill;
    public Image[] icons = [];
    public string ParticleFinish = "VFX_Finish", FinishTimerSFX = "SFX_FinishTimer";

    public delegate void FinishTimer();

    /// <summary>Raised when the stay is over or, where the player collects, when he does.</summary>
    public FinishTimer? OnFinishTimer;

    public delegate void FocusApp(bool reward);

    /// <summary>Raised when the player comes back to the window during a countdown; with true if pay has come due meanwhile.</summary>
    public FocusApp? OnFocusTimer;

    public DateTime currentDuration, currentStart;
    public bool isOnTimer;

    private StationType stationType;
    private Action? tick;
    private RiroFurnitureActivityController? riroActivityData;
    private SecondHand clock;

    /// <summary>The stay is only a formality: nothing shows.</summary>
    private bool IgnoreFX;

    public CollectType CollectionType => collectType;

    /// <summary>The end of the stay.</summary>
    public DateTime CurrentDuration => currentDuration;
    public bool IsOnTimer => isOnTimer;

    internal bool IsShown => TimerPrefab is { Active: true } || ClaimBtn is { Active: true };

    /// <summary>How far the bubble stands to the right of its idol, in interface units.</summary>
    internal float Aside { get; set; }

    /// <summary>Where the button for the video is: see <see cref="TimerScreen.VideoMiddle"/>.</summary>
    internal int VideoSide { get; set; } = 1;

    public void SetRiroActivityData(RiroFurnitureActivityController activity) => riroActivityData = activity;

    /// <summary>Starts a countdown on the game's clock, in place of the one that runs.</summary>
    public void StartTimer(DateTime duration, DateTime startTime, StationType type, Action? onTick)
    {
        IgnoreFX = riroActivityData is not { IsStaying: true } && ZTTutorialController.Finished;
        CancelDelayed();
        ShowClaim(false);
        if (!isOnTimer && !IgnoreFX) ZTGameManager.RequestManager.OnStartTime?.Invoke();
        (currentDuration, currentStart, stationType) = (duration, startTime, type);
        tick = collectType == CollectType.PerSecond ? onTick : null;
        isOnTimer = true;
        BeginTaps();
        foreach (var icon in icons) icon.Picture = Kit.IconPicture(IconOf(type, riroActivityData?.activityAnim));
        ShowTime();
        if (!IgnoreFX && !DecorationManager.IsDecorating) ShowBubble();
        if (duration <= NTimeManager.CurrentTime || !Enabled) FinishedTimer();
    }

    /// <summary>Ends the countdown, whatever is left of it.</summary>
    public void FinishedTimer()
    {
        if (!isOnTimer) return;
        isOnTimer = false;
        clock = default;
        textTimer?.Text = Countdown.Of(TimeSpan.Zero);
        fill?.Share = 1;
        if (!IgnoreFX)
        {
            Zevra.AudioManager?.PlaySFXByName(FinishTimerSFX);
            ZTGameManager.ParticlesManager.PlayParticleInPos(ParticleFinish, Object.WorldPosition);
        }
        TimerPrefab?.Get<Animator>()?.SetBool(TimerScreen.Open, false);
        Delay(DisableTimer, SecondsUntilHidden);
        ZTGameManager.RequestManager.OnEndTime?.Invoke();

        if (collectType == CollectType.PerSecond) OnFinishTimer?.Invoke();
        else if (stationType == StationType.None) ClaimButtonPressed();
        else Delay(OpenClaim, SecondsUntilClaim);
    }

    /// <summary>Shows what there is to show: the time that is left, or the button to collect.</summary>
    public void OpenClaim()
    {
        if (DecorationManager.IsDecorating) return;
        if (isOnTimer && !IgnoreFX) ShowBubble();
        else if (!isOnTimer && OnFinishTimer is not null) ShowClaim(true);
    }

    public void CloseClaimButton()
    {
        DisableTimer();
        ShowClaim(false);
    }

    public void ClaimButtonPressed()
    {
        ShowClaim(false);
        var finished = OnFinishTimer;
        OnFinishTimer = null;
        finished?.Invoke();
    }

    /// <summary>Bounces: whoever taps the idol finds what to tap instead.</summary>
    internal void Beckon() => (ClaimBtn is { Active: true } ? ClaimBtn : TimerPrefab)?.Find("Sign")?.PunchScale(0.12f, 0.4f);

    /// <summary>Hides the bubble.</summary>
    public void DisableTimer() => TimerPrefab?.Active = false;

    protected override void OnCreate() => CloseClaimButton();

    /// <summary>Switched off, it counts no more. With its idol only hidden, the stay goes on.</summary>
    protected override void OnDisable()
    {
        if (!Enabled) FinishedTimer();
    }

    protected override void OnFocus(bool focused)
    {
        if (focused && isOnTimer) OnFocusTimer?.Invoke(collectType == CollectType.PerSecond);
    }

    protected override void OnUpdate()
    {
        if (!isOnTimer) return;
        // The clock was put right, and the record with it.
        if (currentStart > NTimeManager.CurrentTime) OnFocus(true);
        SpitOverTime();
        ShowTime();
        tick?.Invoke();
        if (currentDuration <= NTimeManager.CurrentTime) FinishedTimer();
    }

    private void ShowBubble()
    {
        if (TimerPrefab is null) return;
        TimerPrefab.Active = true;
        TimerPrefab.Get<Animator>()?.SetBool(TimerScreen.Open, true);
    }

    private void ShowClaim(bool value)
    {
        ClaimBtn?.Active = value;
        // The signs of neighbours that are still busy must not hide it.
        Get<Canvas>()?.SortingOrder = value ? TimerScreen.ReadyOrder : 0;
    }

    private void ShowTime()
    {
        var left = currentDuration - NTimeManager.CurrentTime;
        if (left < TimeSpan.Zero) left = TimeSpan.Zero;
        var total = currentDuration - currentStart;
        fill?.Share = total > TimeSpan.Zero ? (float)Math.Min(left / total, 1) : 0;
        if (!clock.Moves(left)) return;
        textTimer?.Text = Countdown.Of(left);
        OfferVideo();
    }

    private static string IconOf(StationType type, string? activity) => (type, activity) switch
    {
        (StationType.Training, _) => "training",
        (StationType.Work, _) => "coin",
        (_, "Riro_Sleep") => "sleep",
        (_, "Riro_Spa" or "Riro_Toilet") => "bath",
        _ => "rest",
    };
}
