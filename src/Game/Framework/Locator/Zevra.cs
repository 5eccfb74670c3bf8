using Encore.Engine;
using Encore.Game.VedudovivorManager;

namespace Encore.Game;

/// <summary>The service locator: one object of the scene that knows the framework's managers, and what the player sees of it.</summary>
public class Zevra : Component
{
    private static Zevra? _instance;

    public NotificationManager? notificationManager;
    public RateMeManager? rateMeManager;
    public ShareManager? share;
    public CheatsManager? cheatsManager;
    public ToolAudioManager? audioManager;
    public ToolAdsManager? adsManager;
    public PopupNavigationController? popUpManager;
    public FirebaseManager? firebaseManager;
    public TransitionController? transitionManager;
    public ParticleController? particleController;
    public NTimeManager? timeManager;
    public CameraDrag? cameraDrag;

    /// <summary>The locator of the loaded scenes; a change of scene brings another one.</summary>
    public static Zevra? Instance => Scenes.Find(ref _instance);

    public static NotificationManager? Notifications => Instance?.notificationManager;
    public static RateMeManager? RateMe => Instance?.rateMeManager;
    public static ShareManager? Share => Instance?.share;
    public static CheatsManager? CheatsManager => Instance?.cheatsManager;
    public static ToolAudioManager? AudioManager => Instance?.audioManager;
    public static ToolAdsManager? Ads => Instance?.adsManager;
    public static FirebaseManager? Firebase => Instance?.firebaseManager;
    public static TransitionController? Transitions => Instance?.transitionManager;
    public static ParticleController? ParticleController => Instance?.particleController;
    public static NTimeManager? TimeManager => Instance?.timeManager;

    /// <summary>The drag camera of the current scene, which enters itself here.</summary>
    public static CameraDrag? CameraDrag
    {
        get => Instance?.cameraDrag.OrNone();
        set
        {
            Instance?.cameraDrag = value;
        }
    }

    /// <summary>The popup stack, looked for in the scene if it was not set.</summary>
    public static PopupNavigationController? PopUp
    {
        get
        {
            if (Instance is not { } locator) return null;
            if (!locator.popUpManager.IsAlive()) locator.popUpManager = Scenes.Find<PopupNavigationController>();
            return locator.popUpManager;
        }
    }

    /// <summary>The player is at this window, and no video covers it. What leaves by itself waits until then.</summary>
    public static bool IsWindowInView => App.HasFocus && !CommercialScreen.IsOnAir;

    /// <summary>As <see cref="IsWindowInView"/>, and no popup lies over the scene. What runs out in the scene, or comes up there by itself, waits until then.</summary>
    public static bool IsSceneInView => IsWindowInView && PopUp?.IsAnyPopupOpen() != true;

    /// <summary>A wait for what leaves by itself: only seconds in which the player could see it count.</summary>
    /// <param name="seconds">Of game time.</param>
    /// <param name="isOver">Ends the wait sooner.</param>
    public static Wait SecondsInView(float seconds, Func<bool>? isOver = null) => Wait.Until(() =>
    {
        if (IsWindowInView) seconds -= Time.Delta;
        return seconds <= 0 || isOver?.Invoke() == true;
    });

    protected override void OnStart()
    {
        Log.Info(Assets.Find<string>("GameVersion") ?? "");
        if (popUpManager is null) Log.Warning("<color=red>PopupNavigationController is not set on Zevra</color>");
        popUpManager?.Init();
        audioManager?.Init();
        cheatsManager?.Init();
        adsManager?.Init();
    }
}
