using Encore.Engine;
using Encore.Game.VedudovivorManager;

namespace Encore.Game;

/// <summary>The objects that every scene of the game stands on: the locator with its managers, touches, popups, flying icons.</summary>
public static class ZevraObjects
{
    internal const string FlyingIconPath = "Interface/FlyingIcon";

    public static IEnumerable<SceneObject> Declare()
    {
        var popups = new PopupNavigationController();
        var particles = new ParticleController { SpriteTemplate = Assets.Load<Template>(FlyingIconPath) };
        var wipe = Assets.Find<ScreenMaterial>(TransitionController.MaterialPath);
        var transitions = new TransitionController { FadeMaterial = wipe };
        var clock = new NTimeManager();
        var ads = new ToolAdsManager { loaderObject = VideoLoader.Declare() };
        ads.onOfferwallCreditAvaible += ToolAdsManager.PayShards;
        var cheats = new CheatsManager();
        var notifications = new NotificationManager();
        var rateMe = new RateMeManager();
        var share = new ShareManager();
        var sounds = AudioObjects.MakeManager(out var audio);

        yield return new SceneObject("EventSystem") { Components = { new PointerEvents() } };
        yield return new SceneObject("Popups")
        {
            Components = { new Canvas { SortingOrder = 100 }, popups },
        };
        yield return particles.CanvasRect = new SceneObject("FlyingIcons")
        {
            Components = { new Canvas { SortingOrder = 200 }, particles },
        };
        yield return sounds;
        yield return ads.loaderObject;
        yield return new SceneObject("DeviceClock")
        {
            Components = { new TimeTravelerController { lastDateGuid = SaveVariables.LastDeviceTime, markGuid = SaveVariables.SetBackMark } },
        };
        yield return new SceneObject("Zevra")
        {
            Components =
            {
                new Zevra
                {
                    popUpManager = popups,
                    particleController = particles,
                    transitionManager = transitions,
                    timeManager = clock,
                    audioManager = audio,
                    adsManager = ads,
                    firebaseManager = FirebaseManager.Instance,
                    cheatsManager = cheats,
                    notificationManager = notifications,
                    rateMeManager = rateMe,
                    share = share,
                },
                transitions, new ScreenPass { Material = wipe }, clock, ads, cheats, notifications, rateMe, share,
            },
        };
        // Last, as it looks for the others; it stays for the whole run.
        if (ZevraManager.instance is not null) yield break;
        yield return new SceneObject("ZevraManager")
        {
            Components = { new ToolAnalitycsManager { firAnalytics = FirebaseManager.Instance }, new ToolDailyRewardsManager(), new ZevraManager() },
        };
    }

    /// <summary>The picture that flies from what the player gained to its counter.</summary>
    internal static SceneObject DeclareFlyingIcon() => new("FlyingIcon")
    {
        Active = false,
        Layout = Place.Center(72, 72),
        Components = { new Image { KeepsAspect = true }, new Canvas(), new CurvedAnimation() },
    };
}
