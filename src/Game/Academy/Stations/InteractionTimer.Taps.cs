using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// What makes the time pass faster.
public partial class InteractionTimer
{
    private const double TapSoundPause = 0.1;
    private const int SecondsWhileTesting = 60;

    /// <summary>Taps on the bubble shorten the stay.</summary>
    public bool TapToSpeedUp = true;

    /// <summary>Clocks pop up beside the idol now and then, and after many taps, once the lessons are over.</summary>
    public bool SpitTimers;

    /// <summary>So many taps take a second off.</summary>
    public int TapsToSecond = 2;
    public int TapsToSpawnTapper = 30;

    /// <summary>Seconds between two bursts of clocks; the upper bound is not drawn.</summary>
    public int secondsToSpawnTapperMin = 10, secondsToSpawnTapperMax = 25;
    public string ParticleTag = "VFX_Tap", TapSound = "SFX_SpeedUp";

    /// <summary>The placement of the video that ends a stay.</summary>
    public string adKey = "AD_CompleteTraining";

    /// <summary>Offers the video; hidden while there is none.</summary>
    public SceneObject? videoButton;

    private int TapCount, TapCountTapper, secondsToSpawnTappers;
    private DateTime timerTappers;
    private double prevTimeTap;

    /// <summary>A tap on the bubble.</summary>
    public void SpeedUp()
    {
        if (!isOnTimer || !(TapToSpeedUp || ZTGameManager.AdTappersManager.AdAccelerateTime is { isOnTappers: true })) return;
        ZTGameManager.ParticlesManager.PlayParticleInPos(ParticleTag, Object.WorldPosition);
        if (++TapCount >= TapsToSecond)
        {
            TapCount = 0;
            SpeedUp(ZTGameManager.TestingMode ? SecondsWhileTesting : 1);
        }
        if (++TapCountTapper >= TapsToSpawnTapper && SpitTimers)
        {
            TapCountTapper = 0;
            Spit();
        }
        if (Time.Now - prevTimeTap <= TapSoundPause) return;
        prevTimeTap = Time.Now;
        Zevra.AudioManager?.PlaySFXByName(TapSound);
    }

    /// <summary>Takes some seconds off the stay.</summary>
    public void SpeedUp(int seconds)
    {
        MoveEnd(seconds);
        var sign = ZTGameManager.ParticlesManager.PlayParticleNotPlaying("VFX_MinusTimer", Object.WorldPosition + new Vector3(110, 150, 0) * ScreenSized.UnitsPerPixel);
        sign?.Object.GetInChildren<Label>()?.Text = Localization.GetFormat("Timer_LessSecond", seconds);
    }

    /// <summary>Takes a part of what is left, at least a second, off one of the stays that run. False if none does.</summary>
    public static bool CutFromAny(int percent)
    {
        var running = Scenes.FindAll<InteractionTimer>().Where(static timer => timer.isOnTimer).ToList();
        if (running.Count == 0) return false;
        var drawn = Chance.Pick(running);
        var left = (int)(drawn.currentDuration - NTimeManager.CurrentTime).TotalSeconds;
        drawn.SpeedUp(Math.Max(1, (int)Math.Round(left * (double)percent / 100)));
        return true;
    }

    /// <summary>Offers a video that ends the stay.</summary>
    public void OpenAdd()
    {
        if (ZTTutorialController.RequestFinished) VideoOffers.End(currentDuration, adKey, WatchAd);
    }

    private void WatchAd(PlacementReward reward, bool completed)
    {
        if (!completed || !this.IsAlive() || !isOnTimer) return;
        ZTAnalytics.Send(adKey);
        MoveEnd(int.MaxValue);
        FinishedTimer();
    }

    /// <summary>The end never comes to lie in the past, and wages are shares of a length: some of it must remain.</summary>
    private void MoveEnd(int seconds)
    {
        var (now, shortest) = (NTimeManager.CurrentTime, currentStart.AddSeconds(1));
        var earliest = now > shortest ? now : shortest;
        currentDuration = seconds < (currentDuration - earliest).TotalSeconds ? currentDuration.AddSeconds(-seconds) : earliest;
        riroActivityData?.RiroData?.SetDateBussy(currentDuration);
    }

    private void BeginTaps()
    {
        TapCount = 0;
        timerTappers = currentStart;
        secondsToSpawnTappers = Chance.Range(secondsToSpawnTapperMin, secondsToSpawnTapperMax);
    }

    /// <summary>Videos come and go during a stay, and there are none before the lesson on wishes is over.</summary>
    private void OfferVideo() => videoButton?.Active = ZTTutorialController.RequestFinished && VideoOffers.CanEnd(currentDuration);

    private void SpitOverTime()
    {
        if (!SpitTimers || (NTimeManager.CurrentTime - timerTappers).TotalSeconds < secondsToSpawnTappers) return;
        timerTappers = NTimeManager.CurrentTime;
        secondsToSpawnTappers = Chance.Range(secondsToSpawnTapperMin, secondsToSpawnTapperMax);
        Spit();
    }

    private void Spit()
    {
        // They wait for whoever is at another window, and would pile up.
        if (!Zevra.IsWindowInView || !ZTTutorialController.Finished || IgnoreFX || currentDuration <= NTimeManager.CurrentTime || DecorationManager.IsDecorating) return;
        if (riroActivityData?.RiroInteractionController is not { } idol) return;
        ZTGameManager.AdTappersManager.ForceSpawnTappersTarget(idol);
        ExplainClocks(idol);
    }

    /// <summary>The first clocks that the player can see, with nothing else to attend to, are explained.</summary>
    private static void ExplainClocks(RiroInteractionController idol)
    {
        if (SaveManager.GetPersistentVariable(SaveVariables.ClocksExplained, false)
            || ZTGameManager.MainHud is not { IsMomentForNews: true, popUpInfo: { } note }
            || Camera.Main?.VisibleArea.Contains(idol.Object.WorldPosition.AsVector2()) != true) return;
        SaveManager.SetPersistentVariable(SaveVariables.ClocksExplained, true);
        note.Tell("Station_PopClocks");
    }
}
