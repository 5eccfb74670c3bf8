using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// The rain of clocks in the academy. Whoever starts it ends it; the countdown only shows.
public partial class BonusTimeLoveUI
{
    public const float ClockSeconds = 25;

    public Template? timeTapper;

    /// <summary>How much of what is left of a stay one clock takes off. The offer sets it.</summary>
    public int percentageSecondsRewarded = 10;

    private readonly TapperPool<RewardTapper> clocks = [];
    private bool isRaining;

    /// <summary>While it rains already, nothing changes.</summary>
    /// <param name="secondsLeft">Less than all where a rain goes on that was interrupted.</param>
    public void StartTimersBonus(float secondsLeft = ClockSeconds)
    {
        if (isRaining && isDoingEffect) return;
        StopAllRoutines();
        (isRaining, isDoingEffect, timeElse, tapValue) = (true, true, ClockSeconds - secondsLeft, 0);
        StartRoutine(Rain());
    }

    /// <summary>The clocks go at once, the frame fades.</summary>
    public void StopTimersBonus()
    {
        if (!isRaining) return;
        isDoingEffect = false;
        foreach (var clock in clocks) clock.OrNone()?.Object.Remove();
        clocks.Clear();
    }

    /// <summary>Its routines end with its object, so nothing would be left to tidy up later.</summary>
    protected override void OnDisable()
    {
        StopTimersBonus();
        isRaining = false;
        Rest();
    }

    private IEnumerator<Wait> Rain()
    {
        overlay.FadeIn(FadeSeconds);
        overlay.ShowSeconds(ClockSeconds - timeElse);
        meter?.Glow();
        // The seconds are the offer's, which counts from the first moment.
        var falling = StartRoutine(DropClocks());
        while (isDoingEffect)
        {
            CountDown(ClockSeconds);
            yield return Wait.NextFrame;
        }
        falling.Stop();
        overlay.FadeOut(FadeSeconds);
        yield return Wait.Seconds(FadeSeconds);
        isRaining = false;
        Rest();
        onEndBonus?.Invoke();
        onDisableBonus?.Invoke();
    }

    private IEnumerator<Wait> DropClocks()
    {
        yield return Wait.Seconds(FadeSeconds);
        StartRoutine(Fireworks());
        overlay.Celebrate();
        while (isDoingEffect && timeTapper is not null)
        {
            if (!Zevra.IsSceneInView)
            {
                yield return Wait.NextFrame;
                continue;
            }
            var clock = clocks.FindFree();
            if (clock is null) clocks.Add(clock = timeTapper.Instantiate<RewardTapper>());
            clock.area.Object.Scale = new Vector2(Zoom * DropLook.ClockSize);
            clock.isBonus = true;
            clock.SetBaseReward(percentageSecondsRewarded);
            clock.Spawn(GetSpawnPosition(), 0);
            yield return BetweenDrops();
        }
    }
}
