/*
 * Gives each test button a call into one manager, such as ads, sharing, audio or analytics.
 * Managers held by Zevra are reached here with null checks, so a missing one is skipped. OnStart
 * keeps the ad manager and listens to it until OnDisable. The names of sounds begun here gather in
 * a list, which StopAll works through and empties.
 */
using System.Numerics;
using Encore.Engine;
using static Encore.Game.TestScenes.TestPage;

namespace Encore.Game.TestScenes;

/// <summary>Tries the managers that <see cref="Zevra"/> knows, one operation for each button.</summary>
public sealed partial class ManagersTest : Component
{
    public Button? videoAdButton;
    public Label? videoAdTitle;
    public Picture? targetSprite;
    public required SceneObject coinsCounter;

    /// <summary>The numbers of the two layers of music; 0 for none.</summary>
    public ulong adaptiveAudio01, adaptiveAudio02;

    /// <summary>
    /// Filled by PlayBGM and PlayLayer. A name played twice is listed twice, and StopAll then asks
    /// for it to be stopped twice, which is why no check for duplicates is needed to reach every
    /// sound.
    /// </summary>
    private readonly List<string> started = [];
    /// <summary>
    /// Null until OnStart. Keeping the object lets OnDisable take the handler off the same manager
    /// that it was added to.
    /// </summary>
    private ToolAdsManager? ads;

    /// <summary>
    /// Runs both as the handler of the ad event and once directly from OnStart. The button and its
    /// title are optional, and each is skipped when absent.
    /// </summary>
    public void OnVideoAvaible(bool avaible)
    {
        videoAdButton?.Interactable = avaible;
        videoAdTitle?.Text = $"Reward Avaible : {avaible}";
    }

    public void ShowVideoAd(string placementName) => @test.ShowVideo(placementName);

    public void ShowInterstitial() => @test.LoadAndShowInterstitial();

    public void ShowOfferwall() => ads?.ShowOfferwall(null);

    public void CallRateMePopup() => Zevra.RateMe?.AskForReviewNow();

    public void CallNotification()
    {
        // The delay of 30 is repeated in the line below, so change both together.
        Zevra.Notifications?.CreateNotification(30, "Custom Notification 01", "Zevraframework", NotificationManager.DailyId, "");
        Say(NotificationManager.AreAllowed ? "A notification is due in 30 s." : "Notifications are switched off.");
    }

    public void TakeScreenshoot() => Zevra.Share?.TakeFullScreenshoot();

    public void TakePortionShoot() => Zevra.Share?.ShareView(Object);

    public void TakeSecondCameraShoot() => Zevra.Share?.TakeSecondCameraScreenshoot();

    public void PlayBGM(string musicName)
    {
        started.Add(musicName);
        Zevra.AudioManager?.PlaySoundOneShotByName(musicName, clearClip: true);
    }

    /// <summary>Layers and what plays once do not count as music, so they are stopped by name.</summary>
    public void StopAll()
    {
        Zevra.AudioManager?.StopMusic();
        foreach (var name in started) Zevra.AudioManager?.StopCurrentAudioPlaying(name, clearClip: true);
        // Emptied only after the loop, because changing a list inside its own foreach throws.
        started.Clear();
    }

    /// <summary>
    /// Each layer names the other as the one to replace. Pressing One first passes 0, for none;
    /// pressing Two then passes the number that One has stored.
    /// </summary>
    public void PlayAdaptiveSoundOne() => adaptiveAudio01 = PlayLayer("Adaptive01", adaptiveAudio02);

    public void PlayAdaptiveTwo() => adaptiveAudio02 = PlayLayer("Adaptive02", adaptiveAudio01);

    public void TestPointers(bool status) => PointerInput.SetActive(status, false);

    /// <summary>
    /// The ten particles start one unit along Z from this object. OnStart has made coinsCounter the
    /// controller's only target.
    /// </summary>
    public void TestSpawnParticles() =>
        Zevra.ParticleController?.SpawnBunch(10, Object.WorldPosition + Vector3.UnitZ, targetSprite, ParticleController.eParticleTarget.coins, 0.05f);

    public void LogLoginEvent()
    {
        if (FirebaseManager.AnalyticsInitialized) Zevra.Firebase?.EventLogin();
        Say(FirebaseManager.AnalyticsInitialized ? "The login event is logged." : "Analytics has not been started.");
    }

    public void OnPasswordSuccess(RewardResponse res)
    {
        // The pattern turns away null and an empty list alike. Of several bundles, only the first
        // is reported.
        if (res.bundles is not [var first, ..]) return;
        Say("Success : " + first.reward_name);
        Say("Quantity : " + Numbers.Plain(first.quantity));
        Say("Message : " + first.reply);
    }

    public void OnPasswordError() => Say("Password Error");

    protected override void OnStart()
    {
        // Must come first, as the query and the subscription below both go through the field.
        ads = Zevra.Ads;
        // A video may have been ready since before this scene, and then no event comes.
        OnVideoAvaible(ads?.IsAdAvaible() == true);
        ads?.onVideoAdAvaible += OnVideoAvaible;
        Zevra.ParticleController?.ParticleTargets = [coinsCounter];
        Log.Info(Name + "Play Music");
    }

    protected override void OnDisable()
    {
        ads?.onVideoAdAvaible -= OnVideoAvaible;
    }

    /// <summary>
    /// Returns the number of the new layer, or 0 without an audio manager, which the next call then
    /// reads as no layer to replace.
    /// </summary>
    private ulong PlayLayer(string name, ulong replaced)
    {
        if (Zevra.AudioManager is not { } audio) return 0;
        started.Add(name);
        // The time is asked for before the new layer starts, while the replaced one is still
        // playing. One decimal is shown: 12.34 gives "12.3 s".
        Say(string.Create(SaveCulture.Instance, $"{name} takes over at {audio.GetCurrentTimeForAdaptiveAudio(replaced):0.0} s"));
        return audio.PlayAdaptiveSound(name, replaced);
    }
}
