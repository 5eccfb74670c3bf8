using Encore.Engine;

namespace Encore.Game;

/// <summary>The speech bubble over an idol: shows one of its wishes, hears the tap and brings the talk and its rewards about.</summary>
public partial class RiroIdleRequest : Component, IPointerClick
{
    private const float HideSeconds = 1;
    private const float NextSeconds = 1;

    /// <summary>When any bubble was opened last, in seconds of game time.</summary>
    public static float lastTimeOpen;

    /// <summary>What a tap on the bubble does.</summary>
    public Action? OnClickRequest;

    /// <summary>The bubble as it is seen. Its animator knows the triggers "Enter", "Exit" and "Off".</summary>
    public SceneObject? Prefab;
    public Image? IconBubble;

    /// <summary>Who speaks for the idol; without one the usual dialog is used.</summary>
    public Character? character;
    public string TapSFX = "SFX_Pop1", SFX_LoveUp = "SFX_Good", VFXFood = "VFX_Food";

    /// <summary>A star that flies off with a new level: trigger "Launch".</summary>
    public Animator? starLevelUpAnimator;

    /// <summary>The idol's open wishes as they were fetched last, and the one that shows.</summary>
    public List<RiroRequest> myRequests = [];
    public RiroRequest? currentRequest;

    public Action? onFinishRequest;

    /// <summary>Runs once, at the end of the next love reveal.</summary>
    public Action? onFinishLoveBfd;

    /// <summary>Hears of each wish that the bubble shows.</summary>
    public Action<Request>? onRecibedRequest;

    private RiroInteractionController? riroInteraction;
    private RiroInventoryItemData? riroInventoryData;
    private RequestEndCaller? endCaller;
    private Animator? anim;
    private RiroData? data;
    private bool canOpen;
    private Routine? fetching, refreshing;

    /// <summary>A wish with its picture. The record is the manager's own.</summary>
    public class RiroRequest
    {
        public Request request = new();
        public Picture? requestSprte;
    }

    public bool CanOpen => canOpen;

    /// <summary>The player has heard the wish that shows, and left it open: the bubble still tells it, but a tap on the idol is meant for the idol.</summary>
    public bool IsHeard { get; internal set; }

    public RiroData? Data => data;
    public Character? Character => character;
    public RiroRequest? CurrentRequest => currentRequest;
    public bool IsShowingBubble { get; set; }

    /// <summary>The idol that the bubble belongs to.</summary>
    public RiroInteractionController? Idol => riroInteraction;

    private static RequestManager Manager => ZTGameManager.RequestManager;

    private static bool IsLesson => !ZTGameManager.ZTTutorialController.AllRequestFinished;

    protected override void OnCreate()
    {
        anim = Prefab?.Get<Animator>();
        Prefab?.Active = false;
        riroInteraction = Object.GetInParents<RiroInteractionController>();
    }

    /// <summary>Binds the bubble to an idol and fetches what it wishes for.</summary>
    public void Init(RiroData riroData)
    {
        Log.Info("INIT REQUEST");
        data = riroData;
        if (!Object.ActiveInHierarchy) return;
        fetching?.Stop();
        fetching = StartRoutine(Fetch());
    }

    public void GenerateManualRequest() => GenerateRequests();

    public void ShowBubble(bool value)
    {
        Prefab?.Active = value;
        if (value && !IsShowingBubble) Enter();
        IsShowingBubble = value;
    }

    public void ReOpenRequestBubble()
    {
        CancelDelayed(DesactiveRequest);
        Enter();
        canOpen = true;
    }

    /// <summary>Hides the bubble unless another wish is to follow.</summary>
    public void DesactiveRequest()
    {
        Log.Info("DESACTIVE REQUEST");
        if (Prefab is not null && (myRequests.Count == 0 || data is { isAtStation: true })) Prefab.Active = false;
    }

    public void CloseRequest()
    {
        IsHeard = currentRequest is not null;
        Manager.ToggleRequestOpen(false);
        // There is none while another save comes in.
        ZTGameManager.CameraController.OrNone()?.LookBack();
    }

    private IEnumerator<Wait> Fetch()
    {
        yield return Wait.EndOfFrame;
        Log.Info("Generate requestsss");
        if (!DecorationManager.IsDecorating) GenerateRequests();
    }

    private void GenerateRequests()
    {
        // An object that has just been replaced, at a station or by leaving, lives to the end of the frame.
        if (IsRemoved || !Object.ActiveInHierarchy) return;
        if (data is not { isOutside: false } idol || IsLesson || ConcertManager.isOnConcert) return;
        endCaller = riroInteraction?.Flowchart.OrNone()?.Get<RequestEndCaller>();
        myRequests = Manager.GetRequests(idol.id);
        if (idol.IsFullyTrained) myRequests.RemoveAll(static r => r.request.Type == RequestTypes.Training);
        riroInventoryData = idol.Entry;

        currentRequest = null;
        canOpen = false;
        CancelDelayed(SetBubble);
        CancelDelayed(DesactiveRequest);
        if (myRequests.Count == 0 || idol.isAtStation) DesactiveRequest();
        else Delay(SetBubble, NextSeconds);
        refreshing?.Stop();
        refreshing = StartRoutine(timerRequest());
    }

    /// <summary>Fetches again two seconds after the manager has drawn new wishes, if nobody else asked the bubble to.</summary>
    private IEnumerator<Wait> timerRequest()
    {
        var known = Manager.NextRequestReload;
        do yield return Wait.RealSeconds(1);
        while (known.AddSeconds(2) - Device.LocalNow >= TimeSpan.FromSeconds(1) || Manager.NextRequestReload == known);
        canOpen = false;
        GenerateRequests();
    }

    /// <summary>Shows one of the wishes.</summary>
    private void SetBubble()
    {
        if (myRequests.Count == 0 || data is { isAtStation: true }) return;
        // Nobody can tell yet whether the jump ends at a station.
        if (riroInteraction is { isJumping: true }) Delay(SetBubble, NextSeconds);
        else Show(Chance.Pick(myRequests));
    }

    private void Show(RiroRequest wish)
    {
        currentRequest = wish;
        IsHeard = false;
        IsShowingBubble = true;
        Enter();
        canOpen = true;
        SetIcon(wish.requestSprte, wish.request.Type);
        onRecibedRequest?.Invoke(wish.request);
        SetOnClickMethod(wish.request.Type);
    }

    private void SetIcon(Picture? icon, RequestTypes type)
    {
        IconBubble?.Picture = icon;
        Prefab?.Get<BubbleLook>()?.SetUrgent(type == RequestTypes.Food);
    }

    private void Enter()
    {
        Prefab?.Active = true;
        anim?.SetTrigger("Enter");
    }

    /// <summary>A hidden bubble has left already, and must not do so when it comes back.</summary>
    private void Exit(string trigger = "Exit")
    {
        if (Prefab is { ActiveInHierarchy: true }) anim?.SetTrigger(trigger);
    }
}
