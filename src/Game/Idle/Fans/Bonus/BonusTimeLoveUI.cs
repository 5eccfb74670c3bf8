using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>
/// The heart meter, and the bonus time that a full one starts. The academy has one too, without a meter of hearts or heat: there
/// it lets clocks rain after a video, and needs nothing of the hall.
/// </summary>
public partial class BonusTimeLoveUI : Component
{
    private const float FadeSeconds = 1, FireworksEvery = 7, HeartsApart = 0.05f;
    private const int MostFlyingHearts = 5;

    public string SFX_Fill = "SFX_Love_Fill", SFX_Fireworks = "SFX_Fireworks_Long";

    /// <summary>Where extra drops appear, around the middle of the view.</summary>
    public Rect rectDrops = new(-6.6f, -3.6f, 13.2f, 6.2f);
    public float minWaitBetweenTappers = 0.4f, maxWaitBetweenTappers = 0.9f;

    /// <summary>A bonus time, its announcement or the rain of clocks runs.</summary>
    public bool isDoingEffect;

    public Action? onStarBonus;

    /// <summary>Either effect has ended.</summary>
    public Action? onEndBonus;

    /// <summary>The rain of clocks has ended.</summary>
    public Action? onDisableBonus;

    private int currentAmount;

    /// <summary>Love that came while the meter was full. It raises the multiplier and seeps away.</summary>
    private float extraAmount;
    private float timeElse;

    public required BonusOverlay overlay;
    internal HeartMeter? meter;

    public int CurrentAmount => currentAmount;
    public bool IsInBonusTime => isDoingEffect;
    public float TimeInBonus => timeElse;

    private static int Required => Math.Max(1, ZTGameManager.ConcertManager.LoveRequired);

    /// <summary>Seconds that count in this frame: none while the player can neither see nor touch what falls.</summary>
    private static float Passed => Zevra.IsSceneInView ? Time.Delta : 0;

    /// <summary>In the academy drops keep the size and the room that they have in the hall's view.</summary>
    private static float Zoom => Camera.Main?.VisibleArea is { } view ? Math.Min(view.Width / 2 / HallView.Reach.X, view.Height / 2 / HallView.Reach.Y) : 1;

    /// <summary>Takes the love of a drop. What does not fit into the meter any more is lost.</summary>
    /// <param name="Amount">How much.</param>
    /// <param name="initialPos">The place of the world from which hearts fly to the meter.</param>
    /// <param name="layerName">Where they are drawn.</param>
    public void AddLove(int Amount, Vector3 initialPos, string layerName)
    {
        var required = Required;
        if (currentAmount < required) currentAmount = Math.Clamp(currentAmount + Amount, 0, required);
        else extraAmount = Math.Clamp(extraAmount + Amount, 0, required);
        if (!isDoingEffect) meter?.Rise(currentAmount / (float)required);
        if (meter is not null && Camera.Main is { } view)
        {
            var from = new Vector3(view.WorldToScreen(initialPos) / Canvas.PixelsPerUnit, 0);
            Zevra.ParticleController?.TrySpawnBunchOnLayer(Math.Clamp(Amount, 1, MostFlyingHearts), Kit.IconPicture("heart"), meter.Bulb,
                end: meter.Bump, customLayer: true, ImagePosition: from, delay: HeartsApart, customLayerName: layerName);
        }
        Play(SFX_Fill);
        if (currentAmount < required || isDoingEffect) return;
        isDoingEffect = true;
        StartRoutine(Announce());
    }

    /// <summary>Ends everything at once. The multipliers stay: whoever builds the next stage clears them all.</summary>
    public void StopConcertBonus()
    {
        StopAllRoutines();
        bfdRiroBonus?.OnAnimationFinished();
        Rest();
        ZTGameManager.StoresManager.ForceCheckAlertStores();
        ZTGameManager.MainHudController.EnableHUD(true);
        onEndBonus?.Invoke();
    }

    /// <summary>A place of the world for an extra drop.</summary>
    public Vector3 GetSpawnPosition()
    {
        var offset = new Vector2(Chance.Range(rectDrops.Left, rectDrops.Right), Chance.Range(rectDrops.Bottom, rectDrops.Top));
        return new Vector3((Camera.Main?.VisibleArea.Center ?? default) + offset * Zoom, 0);
    }

    /// <summary>Back to an empty meter, with nothing over the screen.</summary>
    private void Rest()
    {
        (isDoingEffect, currentAmount, extraAmount) = (false, 0, 0);
        HideHand();
        overlay.Hide();
        meter?.Empty();
    }

    /// <summary>Meter, fireworks and seconds run down together.</summary>
    private void CountDown(float duration)
    {
        overlay.ShowSeconds(duration - timeElse);
        timeElse += Passed;
        var left = Math.Max(0, (duration - timeElse) / duration);
        meter?.RunDown(left);
        overlay.SetFireworks(left);
    }

    private IEnumerator<Wait> Fireworks()
    {
        while (isDoingEffect)
        {
            Play(SFX_Fireworks);
            yield return Wait.Seconds(FireworksEvery);
        }
    }

    private Wait BetweenDrops() => Wait.Seconds(Chance.Range(minWaitBetweenTappers, maxWaitBetweenTappers));

    private static void Play(string sound)
    {
        if (sound.Length > 0) Zevra.AudioManager?.PlaySoundOneShotByName(sound);
    }
}
