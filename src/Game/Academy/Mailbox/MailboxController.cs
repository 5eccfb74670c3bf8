using System.Globalization;
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The box for fan mail. It fills while it is closed, and pays when the player opens it.</summary>
public partial class MailboxController : LocalizedComponent, IPointerDown
{
    private const float TimerStep = 0.5f;
    private const float SignReach = 1.4f, SignHeight = 2.4f;

    /// <summary>The last one that was made.</summary>
    public static MailboxController? Instace;

    /// <summary>Each opening asks for a rewarded video and pays the most there is.</summary>
    public bool useAd;

    /// <summary>The box closes for a while after each opening.</summary>
    public bool useTimer = true;

    /// <summary>Level of the progress pass that the box waits for; 0: none.</summary>
    public int minStageActive;

    /// <summary>Seconds after the start of the program that the box waits for; 0: none.</summary>
    public int secondsToActive;
    public required Label displayTimer;
    public MailboxTimers mailboxTimersData = Assets.Load<MailboxTimers>("Balance/MailboxTimers");
    public SceneObject? adIcon;

    /// <summary>What stands over the box: its clock or its bubble.</summary>
    public SceneObject? sign;

    /// <summary>Knows the triggers "Ready", "Non" (closed) and "Off".</summary>
    public required Animator animator;

    /// <summary>The box can be opened now.</summary>
    public bool isReady;

    private Routine? waitingStartCorutine;

    private static bool IsTutorialDone
    {
        get => SaveManager.GetPersistentVariable(SaveVariables.MailboxTutorialDone, false);
        set => SaveManager.SetPersistentVariable(SaveVariables.MailboxTutorialDone, value);
    }

    private DateTime NextUnlock
    {
        get => SavedDate.Read(SaveVariables.NextMailboxUnlock, ClosedFor);
        set => SaveManager.SetPersistentVariable(SaveVariables.NextMailboxUnlock, value);
    }

    private static int OpenedToday
    {
        get => SaveManager.GetPersistentVariable(SaveVariables.MailboxesOpenedToday, 0);
        set => SaveManager.SetPersistentVariable(SaveVariables.MailboxesOpenedToday, value);
    }

    private static int OpenedTotal
    {
        get => SaveManager.GetPersistentVariable(SaveVariables.MailboxesOpenedTotal, 0);
        set => SaveManager.SetPersistentVariable(SaveVariables.MailboxesOpenedTotal, value);
    }

    private string ReadyText => useAd
        ? string.Create(CultureInfo.InvariantCulture, $"<wave>+{Row.MaxMailboxCoins}<sprite name=Coin> <wave>")
        : $"<wave>{Localization.Get("Mailbox_Ready")} <sprite name=Coin><wave>";

    private bool HasWaited => Time.RealNow > secondsToActive;

    private bool HasStage => ZTGameManager.ProgressPassManager.PassLevel >= minStageActive;

    /// <summary>Whether the box, its glow or its sign stands before a point of the floor.</summary>
    internal static bool Covers(Vector3 point) =>
        point - Instace.OrNone()?.Object.WorldPosition is { X: > -SignReach and < SignReach, Y: > 0 and < SignHeight };

    protected override void OnCreate()
    {
        Instace = this;
        adIcon?.Active = useAd;
    }

    public override void OnLocalize()
    {
        if (isReady) displayTimer.Text = ReadyText;
    }

    protected override void OnStart()
    {
        if (IsTutorialDone) Setup();
        else CheckForTutorial();
        DecorationManager.Instance?.SwitchEditMode += SwitchEditMode;
    }

    protected override void OnDestroy() => DecorationManager.Instance?.SwitchEditMode -= SwitchEditMode;

    protected override void OnFocus(bool focused)
    {
        if (focused && !IsTutorialDone) CheckForTutorial();
    }

    /// <summary>Letters come once the first lessons are over; the last of them calls this.</summary>
    public void CheckForTutorial()
    {
        if (IsTutorialDone) return;
        IsTutorialDone = ZTTutorialController.Finished;
        if (IsTutorialDone) Setup();
        else SetupMailbox(false);
    }

    public void Setup()
    {
        if (!IsTutorialDone) return;
        if (secondsToActive <= 0 && minStageActive <= 0) Arm();
        else waitingStartCorutine ??= StartRoutine(WaitToStart());
    }

    private IEnumerator<Wait> WaitToStart()
    {
        yield return Wait.Until(() => HasWaited);
        yield return Wait.Until(() => HasStage);
        waitingStartCorutine = null;
        Arm();
    }

    private void Arm()
    {
        if (!useTimer || TimeUtils.TimeHasPassed(NextUnlock))
        {
            OnTimeUp();
            return;
        }
        SetupMailbox(false);
        UpdateTimer();
        TimersManager.SetLoopableTimer(this, TimerStep, UpdateTimer);
    }

    public void UpdateTimer()
    {
        var remaining = NextUnlock - NTimeManager.CurrentTime + TimeSpan.FromSeconds(0.1);
        if (remaining >= TimeSpan.Zero) displayTimer.Text = TimeText(remaining);
        if (!TimeUtils.TimeHasPassed(NextUnlock)) return;
        TimersManager.ClearTimer(UpdateTimer);
        OnTimeUp();
    }

    internal static string TimeText(TimeSpan remaining) => remaining.TotalSeconds > 3600
        ? $" {Localization.GetFormat("Mailbox_HoursMinutes", remaining.Hours, remaining.Minutes)} <sprite name=Coin>"
        : string.Create(CultureInfo.InvariantCulture, $" {(int)remaining.TotalMinutes}:{remaining.Seconds:00} <sprite name=Coin>");

    public void OnTimeUp()
    {
        SetupMailbox(true);
        if (Object.ActiveInHierarchy) StartRoutine(Announce());
    }

    private static IEnumerator<Wait> Announce()
    {
        yield return Wait.EndOfFrame;
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_SpeedUp3");
    }

    public void SetupMailbox(bool readyToOpen)
    {
        isReady = readyToOpen;
        displayTimer.Object.Active = IsTutorialDone;
        displayTimer.Style = TextStyles.Heading with { Color = isReady ? Palette.Ink : Color.White };
        if (!isReady)
        {
            animator.SetTrigger(IsTutorialDone ? "Non" : "Off");
            return;
        }
        displayTimer.Text = ReadyText;
        if (!DecorationManager.IsDecorating) animator.SetTrigger("Ready");
    }

    /// <summary>The box keeps quiet while the player decorates.</summary>
    public void SwitchEditMode(bool flag)
    {
        sign?.Active = !flag;
        if (isReady) animator.SetTrigger(flag ? "Off" : "Ready");
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!IsTutorialDone || DecorationManager.IsDecorating || !HasStage || (secondsToActive > 0 && !HasWaited)) return;
        if (!useAd)
        {
            if (isReady) OpenMailbox();
        }
        else if (isReady || !useTimer)
        {
            Zevra.Ads?.ShowVideoAd(WatchAd, "AD_FanMail");
        }
    }
}
