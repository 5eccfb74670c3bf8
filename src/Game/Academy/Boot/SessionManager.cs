using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>Tells when one play session has ended, and begins the next one.</summary>
public class SessionManager : Component
{
    /// <summary>Seconds. Who leaves sooner has only looked in.</summary>
    private const float ShortVisit = 60;

    public int minutesPerSession = 30;

    /// <summary>Measures from the session's start instead of the last exit.</summary>
    public bool UseFromStart;

    public string timeOfExit = SaveVariables.TimeOfExit;
    public string timeOfStart = SaveVariables.TimeOfStart;
    public string currentUsesVar = SaveVariables.SessionUses;

    /// <summary>Still ahead while the player looks at something else.</summary>
    private double cameBackAt = double.PositiveInfinity;

    private DateTime lastFrame;

    public event Action? onSessionEnd;

    public DateTime TimeOfExit
    {
        get => SavedDate.Read(timeOfExit, TimeSpan.Zero);
        set => SaveManager.SetPersistentVariable(timeOfExit, value);
    }

    public DateTime TimeOfStart
    {
        get => SavedDate.Read(timeOfStart, TimeSpan.Zero);
        set => SaveManager.SetPersistentVariable(timeOfStart, value);
    }

    public int currentUses
    {
        get => SaveManager.GetPersistentVariable(currentUsesVar, 0);
        set => SaveManager.SetPersistentVariable(currentUsesVar, value);
    }

    /// <summary>Until when the academy was played: now, unless the player has just come back.</summary>
    public DateTime LastPlay
    {
        get
        {
            var now = NTimeManager.CurrentTime;
            if (HasPlayed) return now;
            var universal = SaveManager.GetPersistentVariable<DateTime>(SaveVariables.PlayedUntil);
            var last = universal != default ? TimeUtils.OnThisClock(universal, "0") : TimeUtils.OnThisClock(
                SaveManager.GetPersistentVariable<DateTime>(SaveVariables.LastPlay), SaveManager.GetPersistentVariable<string>(SaveVariables.LastPlayOffset));
            return last < now ? last : now;
        }
    }

    private bool HasPlayed => Time.RealNow - cameBackAt >= ShortVisit;

    public bool EndsSession => (UseFromStart ? CheckMinutesSinceStart() : CheckMinutesSinceExit()) > minutesPerSession;

    public int CheckMinutesSinceExit() => MinutesSince(TimeOfExit);

    public int CheckMinutesSinceStart() => MinutesSince(TimeOfStart);

    private static int MinutesSince(DateTime time) => (int)(NTimeManager.CurrentTime - time).TotalMinutes;

    public void ResetSession()
    {
        Log.Info("Session end");
        currentUses = 0;
        TimeOfStart = NTimeManager.CurrentTime;
        ZTGameManager.ConcertManager.ResetCooldownPos();
        onSessionEnd?.Invoke();
    }

    /// <summary>The last play is noted with each write of the save: the program may end without a word.</summary>
    protected override void OnEnable() => SaveManager.OnSerializeSave += NotePlay;

    protected override void OnDisable() => SaveManager.OnSerializeSave -= NotePlay;

    /// <summary>The player has come back, even if another window has got the focus while the game started.</summary>
    protected override void OnStart()
    {
        OnFocus(true);
        if (!App.HasFocus) OnFocus(false);
    }

    /// <summary>The system does not tell that the computer has slept, but then one frame took as long. Nobody played meanwhile.</summary>
    protected override void OnUpdate()
    {
        var now = NTimeManager.CurrentTime;
        if (HasPlayed && (now - lastFrame).TotalSeconds > ShortVisit)
        {
            NotePlay(lastFrame);
            cameBackAt = Time.RealNow;
        }
        lastFrame = now;
    }

    protected override void OnFocus(bool focused)
    {
        if (!focused) Leave();
        else
        {
            cameBackAt = Time.RealNow;
            if (EndsSession) ResetSession();
        }
    }

    protected override void OnQuit() => Leave();

    private void NotePlay() => NotePlay(NTimeManager.CurrentTime);

    private void NotePlay(DateTime until)
    {
        if (HasPlayed) SaveManager.SetPersistentVariable(SaveVariables.PlayedUntil, until - Device.UtcOffset);
    }

    private void Leave()
    {
        NotePlay();
        cameBackAt = double.PositiveInfinity;
        TimeOfExit = NTimeManager.CurrentTime;
    }
}
