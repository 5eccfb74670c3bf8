using Encore.Engine;

namespace Encore.Game;

/// <summary>The countdown of the concert games: minutes and seconds, with a pause that can be seen.</summary>
public class TimerUiManager : Component
{
    private const float FadeTime = 0.5f, PunchTime = 1, PunchSize = 0.75f;

    public Label? text;

    /// <summary>What lies over the timer while it pauses.</summary>
    public CanvasGroup? groupPause;
    public Image? timerFill;

    private Action? onEndTimer;
    private Routine? countdown, pause;
    private float timeRemaing, pauseLeft, pauseLength;
    private int shown = -1;

    public float SecondsLeft => Math.Max(0, timeRemaing);

    /// <summary>Counts down; a count that still runs is replaced.</summary>
    public void SetTimer(float seconds, Action? onEnd)
    {
        timeRemaing = seconds;
        onEndTimer = onEnd;
        PauseTimer(false);
    }

    public void PauseTimer(bool pause)
    {
        countdown?.Stop();
        if (!pause) countdown = StartRoutine(Count());
    }

    public void StopTimer() => countdown?.Stop();

    public void AddSeconds(float seconds)
    {
        timeRemaing += seconds;
        DirectlyTime(timeRemaing);
        text?.Object.PunchScale(PunchSize, PunchTime);
    }

    /// <summary>Only shows a time.</summary>
    public void DirectlyTime(float seconds)
    {
        var whole = (int)seconds;
        if (text is null || whole == shown) return;
        shown = whole;
        text.Text = string.Create(SaveCulture.Instance, $"{whole / 60 % 60:00}:{whole % 60:00}");
    }

    /// <summary>Holds the concert game's time and shows how long; a second pause adds its seconds to the first.</summary>
    public void PauseTimeBySeconds(int seconds)
    {
        pauseLength = pauseLeft += seconds;
        pause?.Stop();
        pause = StartRoutine(Pause());
    }

    private IEnumerator<Wait> Count()
    {
        while (timeRemaing >= 0)
        {
            timeRemaing -= Time.Delta;
            DirectlyTime(Math.Max(0, timeRemaing));
            yield return Wait.NextFrame;
        }
        onEndTimer?.Invoke();
    }

    private IEnumerator<Wait> Pause()
    {
        var game = Scenes.Find<IConcertGame>();
        game?.PauseTimer(true, true);
        for (; pauseLeft > 0; pauseLeft -= Time.Delta)
        {
            SetPauseAlpha((groupPause?.Alpha ?? 0) + Time.Delta / FadeTime);
            timerFill?.FillAmount = pauseLeft / pauseLength;
            yield return Wait.NextFrame;
        }
        pauseLeft = 0;
        game?.PauseTimer(false, true);
        timerFill?.FillAmount = 0;
        for (var t = 0f; t < FadeTime; t += Time.Delta)
        {
            SetPauseAlpha(1 - t / FadeTime);
            yield return Wait.NextFrame;
        }
        SetPauseAlpha(0);
    }

    private void SetPauseAlpha(float alpha)
    {
        groupPause?.Alpha = Math.Clamp(alpha, 0, 1);
    }
}
