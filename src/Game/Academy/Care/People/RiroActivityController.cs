using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol that stands free in a room: shows what it wishes for, and finds something to do when it wants nothing.</summary>
public partial class RiroActivityController : CharacterActivityController
{
    /// <summary>Each has a clip of the figure, named "Riro_" and the member.</summary>
    public enum RiroState
    {
        Sad = 0,
        Angry = 1,
        Hungry = 2,
        Idle = 3,
        Nauseous = 4,
        Sing = 5,
        Sleepy = 6,
        Stinky = 7,
        Tired = 8,
        Moving = 9,
        DanceHands = 10,
        PhoneSelfie = 11,
        Talking = 12,
        Hydrate = 13,
        PhonePhoto = 14,
        Phone = 15,
        Laugthing = 16,
    }

    private const string Clip = "Riro_";
    private const float ShortestPastime = 3, SecondsBetweenLooks = 2;

    /// <summary>Nearer than this, somebody is company.</summary>
    internal const float TalkingDistance = 1;

    /// <summary>One pastime in so many is a walk.</summary>
    private const int PastimesPerWalk = 3;

    private static readonly RiroState[] Pastimes =
    [
        RiroState.Idle, RiroState.Idle, RiroState.Idle, RiroState.DanceHands, RiroState.PhoneSelfie, RiroState.Hydrate, RiroState.PhonePhoto,
        RiroState.Phone,
    ];

    public RiroData? riroData;
    public RiroState myState = RiroState.Idle;

    /// <summary>The longest pastime, in seconds.</summary>
    public float checkTimeInteraction = 5;

    /// <summary>Until the idol looks for something else to do.</summary>
    public float currentTime = 2;

    private RiroIdleRequest? request;

    /// <summary>Until the idol finds out whether it can be seen.</summary>
    private float untilLook = SecondsBetweenLooks;

    public RiroData? RiroData => riroData;
    public DressCharacter? DressCharacter => characterDress;

    private bool HasWish => request.IsAlive() && request.CurrentRequest is not null;

    protected override void OnCreate()
    {
        base.OnCreate();
        request = Object.GetInChildren<RiroIdleRequest>(includeInactive: true);
        if (request is null) return;
        request.onRecibedRequest += RecibedRequest;
        request.onFinishRequest += ResetIdle;
    }

    protected override void OnDestroy()
    {
        if (request is null) return;
        request.onRecibedRequest -= RecibedRequest;
        request.onFinishRequest -= ResetIdle;
    }

    protected override void OnEnable() => ShowState();

    protected override void OnDisable() => walk = null;

    protected override void OnUpdate()
    {
        if (IsWalking || riroInteraction is { } self && !self.IsInteractable()) return;
        if ((untilLook -= Time.Delta) < 0)
        {
            untilLook = SecondsBetweenLooks;
            if (TryLeaveCountdown() || TryLeaveCrowd()) return;
        }
        if (HasWish) return;
        currentTime -= Time.Delta;
        if (currentTime >= 0) return;
        currentTime = Chance.Range(ShortestPastime, checkTimeInteraction);
        FindPastime();
    }

    public void ChangeState(RiroState state)
    {
        if (state == myState) return;
        myState = state;
        // Steps and bites are finished first, unless the player lifts the idol.
        if (state == RiroState.Moving || !IsWalking && !IsDelayed(ShowState)) ShowState();
    }

    public void RecibedRequest(Request request) => ChangeState(request.Type switch
    {
        RequestTypes.Food => RiroState.Hungry,
        RequestTypes.Sleep => RiroState.Sleepy,
        RequestTypes.Rest => RiroState.Tired,
        RequestTypes.Clean => RiroState.Stinky,
        RequestTypes.Concert => RiroState.Sing,
        var other => MoodWithoutClip(other),
    });

    /// <summary>Back to the mood that its wish gives it, if it has one.</summary>
    public void CheckRequest()
    {
        if (HasWish) RecibedRequest(request!.CurrentRequest!.request);
        else ChangeState(RiroState.Idle);
    }

    /// <summary>Content again, unless another wish is open.</summary>
    public void ResetIdle()
    {
        if (riroData is null || ZTGameManager.RequestManager.RiroRequestCount(riroData.id, getAll: true) > 0) return;
        Log.Info($"REQUEST COUNT 0, {ZTGameManager.RequestManager.RiroRequestCount(riroData.id, getAll: false)}");
        ChangeState(RiroState.Idle);
        Log.Info("reset idol idle state");
    }

    /// <summary>Does something for a moment, then goes on as before.</summary>
    internal void Act(string clip, float seconds)
    {
        if (!Object.ActiveInHierarchy) return;
        ShowFace();
        SetAnimation(clip);
        currentTime = Math.Max(currentTime, seconds);
        CancelDelayed(ShowState);
        Delay(ShowState, seconds);
    }

    private static RiroState MoodWithoutClip(RequestTypes wish)
    {
        Log.Info(wish + "default");
        return RiroState.DanceHands;
    }

    private void FindPastime()
    {
        if (FindCompany(Object.WorldPosition) is { } partner)
        {
            FaceToRiro(partner.WorldPosition);
            // The talk lasts until the next pastime; it is saved with the roster's next change.
            if (partner.Get<RiroInteractionController>()?.RiroData is { } friend) riroData?.BffCounter(friend.id, currentTime);
            ChangeState(Chance.Range(0, 2) == 0 ? RiroState.Talking : RiroState.Laugthing);
        }
        else if (!ShouldAuotInteract || Chance.Range(0, PastimesPerWalk) != 0 || !TryWalk()) ChangeState(Chance.Pick(Pastimes));
    }

    private SceneObject? FindCompany(Vector3 place)
    {
        foreach (var idol in ZTGameManager.UserIdolsManager.UserIdolsGameObjects.Values)
            if (idol != Object && idol.IsAlive() && Vector3.Distance(idol.WorldPosition, place) < TalkingDistance) return idol;
        return null;
    }

    private void ShowState()
    {
        CancelDelayed(ShowState);
        if (myState is not (RiroState.Idle or RiroState.Moving or RiroState.Talking or RiroState.Laugthing)) ShowFace();
        SetAnimation(Clip + myState);
    }

    /// <summary>Moods and things in the hands are seen from the front only.</summary>
    private void ShowFace()
    {
        if (IsSeenFromBehind && ShouldAuotInteract)
            SetOrientation(currentOrientation == RiroOrientation.BackLeft ? RiroOrientation.FrontLeft : RiroOrientation.FrontRight);
    }
}
