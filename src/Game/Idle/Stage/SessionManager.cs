using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The clock of a visit. Its minutes say how many fans ask for something, and how likely they leave a drop.</summary>
public class SessionManager : Component
{
    private const float StartPause = 1, CheckPause = 0.25f, NoteSeconds = 5;
    private const int LessonRequests = 100, LessonCrowdRequests = 80;

    /// <summary>In minutes.</summary>
    public float sessionDuration = StageSettings.Current.sessionDuration;
    public ConcertCurves concertCurves = StageSettings.Current.concertCurves;

    private ConcertCurves currentCurves = new();
    private DateTime sessionStartTime;
    private bool initialized, infoShow, isOutApp, isStopped;
    private int currentMinute;

    /// <summary>Where the session stood when the program was put aside.</summary>
    public double MinOutApplication { get; private set; }

    public TimeSpan SessionDate => NTimeManager.CurrentTime - sessionStartTime;
    public double SessionMinutes => initialized ? SessionDate.TotalMinutes : 0;
    public int LoveChance => currentCurves.loveCurve.At(SessionMinutes);
    public int CoinsChance => currentCurves.coinsCurve.At(SessionMinutes);

    public int RequestPerMinute
    {
        get
        {
            if (IsLesson) return IsCrowded ? LessonCrowdRequests : LessonRequests;
            return currentCurves.requestCurve.At(IsCheered ? sessionDuration / 2 : currentMinute);
        }
    }

    private static bool IsLesson => !ZTTutorialController.Finished;

    private static bool IsCrowded => ZTGameManager.ConcertManager.CrowActive;

    /// <summary>The fans come as if they were not tired.</summary>
    private static bool IsCheered => IsCrowded || ZTGameManager.StoresManager.Multipliers.Count > 0;

    protected override void OnCreate() => SetDefaultCurves();

    protected override void OnPause(bool paused)
    {
        if (isStopped || paused == isOutApp) return;
        isOutApp = paused;
        if (paused)
        {
            MinOutApplication = SessionMinutes;
            StopAllRoutines();
            ZTGameManager.ConcertManager.StopGeneratingRequest();
            return;
        }
        Log.Info($"Returning application with time {MinOutApplication:0.0}");
        // Fans who were tired still are.
        GoOn(MinOutApplication);
    }

    public void SetDefaultCurves() => OverrideCurves(concertCurves);

    /// <summary>The session begins anew a moment later.</summary>
    public void OverrideCurves(ConcertCurves curves)
    {
        currentCurves = curves;
        StopAllRoutines();
        isStopped = false;
        Delay(() => GoOn(0), StartPause);
    }

    public void StopSession()
    {
        StopAllRoutines();
        isStopped = true;
        Log.Info("SESSION TICK STOP");
    }

    /// <summary>False lets the note about tired fans come once more.</summary>
    public void ChangeInfoShow(bool flag) => infoShow = flag;

    private void GoOn(double minute)
    {
        StopAllRoutines();
        sessionStartTime = NTimeManager.CurrentTime.AddMinutes(-minute);
        currentMinute = (int)minute;
        infoShow = false;
        initialized = true;
        StartRoutine(CheckMinutes());
        ZTGameManager.ConcertManager.GenerateRequestPerMinute();
    }

    private IEnumerator<Wait> CheckMinutes()
    {
        while (Enabled)
        {
            // A clock that was set back would keep the fans away until it has caught up.
            if (SessionDate.TotalMinutes < currentMinute) sessionStartTime = NTimeManager.CurrentTime.AddMinutes(-currentMinute);
            var minutes = (int)SessionDate.TotalMinutes;
            if (currentMinute < minutes)
            {
                currentMinute++;
                ZTGameManager.ConcertManager.GenerateRequestPerMinute();
            }
            if (sessionDuration <= minutes && !infoShow && !IsCheered && !IsLesson)
            {
                infoShow = true;
                ZTGameManager.MainHudController.InfoNoteController.Tell("FansEndSession", PopUpInfoController.TypeInfo.Ruzu, NoteSeconds);
            }
            yield return Wait.Seconds(CheckPause);
        }
    }
}
