using Encore.Engine;

namespace Encore.Game;

// The end of the game, and the way home.
public abstract partial class ConcertGame
{
    private const float Applause = 1, LessonPause = 0.5f, Farewell = 1, TransitionSeconds = 2;

    private bool isReturning;

    /// <summary>The time is up, or all of the lesson's hearts are collected.</summary>
    public void FinishGame()
    {
        if (IsOver) return;
        Stop();
        if (!IsTutorial) Concerts.EndNow(Venue);
        StartRoutine(Finish());
    }

    /// <summary>Goes home at once. What was collected is kept, and the idols play on without the player.</summary>
    public void Leave()
    {
        if (IsOver) return;
        Stop();
        GoHome(after: 0);
    }

    public virtual void ReturnToVizevaz() => GoHome(after: Farewell);

    /// <summary>Puts away what only matters while the game is played.</summary>
    protected virtual void Stop()
    {
        IsOver = true;
        timer.StopTimer();
        managerTapper.StopSpawning();
        abilitiesManager.CloseAll();
        back.Object.Active = hint.Active = false;
    }

    protected virtual void EndHints() => PutHandsAway();

    /// <summary>There is no way back in.</summary>
    private void AskToLeave() => Question.Ask("@Concert_LeaveQuestion", "@Concert_LeaveText", "@Concert_Leave", LeaveEarly, "@Exit_Stay");

    private void LeaveEarly()
    {
        Concerts.EndIn(Venue, timer.SecondsLeft);
        Leave();
    }

    private IEnumerator<Wait> Finish()
    {
        ZTAnalytics.Send("T_EndConcert");
        EndHints();
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Crowd_Cheer");
        foreach (var idol in idols) idol.SetAnimation("Riro_Cheer");
        yield return Wait.Seconds(Applause);
        GetRewards();
        isCounted = true;
        if (IsTutorial)
        {
            Concerts.BringHomeHearts(Winnings.Fame);
            yield return Wait.Seconds(LessonPause);
            ReturnToVizevaz();
            yield break;
        }
        EndPopup.ShowWinnings(Winnings, managerTapper.GiftObtained);
        EndPopup.Init(MainRewardCount, currenMainReward.type);
    }

    private void GoHome(float after)
    {
        if (isReturning) return;
        isReturning = true;
        StartRoutine(Return(after));
    }

    private static IEnumerator<Wait> Return(float after)
    {
        Zevra.AudioManager?.StopMusic();
        if (after > 0) yield return Wait.Seconds(after);
        ZTGameManager.MainHud.DoTransition(false);
        yield return Wait.Seconds(TransitionSeconds);
        Concerts.ReturnToVizevaz();
        Scenes.Load(AcademyScene.Name);
    }
}
