using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol while it uses a piece of furniture. This object stands in for the idol's own until it leaves.</summary>
public class RiroFurnitureActivityController : CharacterActivityController
{
    /// <summary>How far from the saved place the furniture may be that the idol returns to.</summary>
    private const float SearchRadius = 0.15f;

    public RiroData? riroData;

    /// <summary>The clip of the activity, which is also its name in the idol's record.</summary>
    public string activityAnim = "";
    public InteractionFurniture? currentFurniture;
    public InteractionTimer? timerInteraction;
    public PlaceableDecorationItemPivot? currentPivot;

    private RiroIdleRequest? request;
    private RiroInteractionController? riroInteractionController;
    private Routine? corutineSetFurniture;

    public RiroData? RiroData => riroData;
    public RiroIdleRequest? Request => request;
    public InteractionFurniture? CurrentFurniture => currentFurniture;
    public InteractionTimer? Timer => timerInteraction;
    public RiroInteractionController? RiroInteractionController => riroInteractionController;
    public PlaceableDecorationItemPivot? CurrentPivot => currentPivot;
    public DressCharacter? DressCharacter => characterDress;

    /// <summary>The idol's stay has a length and is not over yet, or its wages wait.</summary>
    internal bool IsStaying => !IsRemoved && riroData is { isAtStation: true };

    protected override void OnCreate()
    {
        base.OnCreate();
        request = Object.GetInChildren<RiroIdleRequest>(includeInactive: true);
        riroInteractionController = Get<RiroInteractionController>();
        timerInteraction = Object.GetInChildren<InteractionTimer>(includeInactive: true);
        timerInteraction?.SetRiroActivityData(this);
    }

    protected override void OnEnable()
    {
        if (activityAnim.Length > 0) SetAnimation(activityAnim);
        // The idols were hidden before this one had found its place.
        if (corutineSetFurniture is not null && currentFurniture is null) corutineSetFurniture = StartRoutine(SetFurnitureWhenReady());
    }

    protected override void OnDestroy() => Leave();

    /// <summary>Begins a stay of an idol that the object already shows. Without a furniture, the one at the idol's saved place is looked for.</summary>
    public void Init(RiroData idol, string activityName, InteractionFurniture? furniture, bool IsTutorial, bool fromRequest)
    {
        riroData = idol;
        activityAnim = activityName;
        idol.SetActivity(activityName);
        SetAnimation(activityName);
        ZTGameManager.UserIdolsManager.SaveProgress();
        Log.Info("PLAY ACTIVITY ANIM: " + activityAnim);
        if (furniture is null)
        {
            corutineSetFurniture?.Stop();
            corutineSetFurniture = StartRoutine(SetFurnitureWhenReady());
            return;
        }
        Use(furniture);
        furniture.InitStation(Initial: true, this, IsTutorial, IsRequest: fromRequest);
    }

    /// <summary>Takes a seat.</summary>
    /// <param name="pivot">The seat.</param>
    /// <param name="front">Whether the furniture shows its front.</param>
    public void SetCurrentPivot(PlaceableDecorationItemPivot pivot, bool front)
    {
        currentPivot = pivot;
        pivot.IsUsed = true;
        pivot.Seat(Object, front);
        FitCollider();
    }

    /// <summary>Begins another stay where the idol is.</summary>
    public void RestCurrentFurniture()
    {
        Log.Info("ResetCurrentFurniture");
        if (currentFurniture.OrNone() is not { } furniture) return;
        riroData!.MoveAtStation(true);
        ZTGameManager.UserIdolsManager.SaveProgress();
        ForceFreePivot(false);
        furniture.InitStation(Initial: true, this, IsTutorial: false, IsRequest: true);
        // Another wish waits until the stay is over.
        request?.Init(riroData);
    }

    /// <summary>Ends a stay; the idol remains on the furniture.</summary>
    /// <param name="multiplyStation">The next stay gets longer.</param>
    public void FinishStation(bool multiplyStation)
    {
        var idol = riroData!;
        var now = NTimeManager.CurrentTime;
        idol.MoveAtStation(false);
        idol.SetDateBussy(now, now);
        timerInteraction?.FinishedTimer();
        request?.Init(idol);
        Log.Info($"Finish station {multiplyStation}");
        if (!multiplyStation) return;
        var idols = ZTGameManager.UserIdolsManager;
        idol.SetCurrentTime(Math.Clamp(MathF.Floor(idol.CurrentTime * idols.MultiPerStation), 0, idols.MaxSeconds));
        Log.Info($"Current Time is {idol.CurrentTime}");
    }

    /// <summary>Gives the idol its own object back and leaves the furniture.</summary>
    /// <param name="DestroyAndPlace">Removes this object, and keeps the other one hidden until idols are shown again.</param>
    /// <param name="place">Looks for a free cell.</param>
    public SceneObject? ReturnMainRiro(bool DestroyAndPlace, bool place)
    {
        if (IsStaying)
        {
            currentFurniture.OrNone()?.PayWaiting(this);
            riroData!.MoveAtStation(false);
        }
        var returned = ZTGameManager.UserIdolsManager.ReturnMainRiroActivity(riroData!, DestroyAndPlace, place, DestroyAndPlace);
        Leave();
        return returned;
    }

    public void ForceFreePivot(bool state) => currentPivot?.IsUsed = state;

    /// <summary>The object was moved: the idol goes on at the furniture that stands there, or gets up.</summary>
    public void UpdatePosition()
    {
        riroData!.SetPosition(Object.WorldPosition);
        CheckFurniture();
    }

    /// <summary>Either way the idol gets another object, and this one is removed.</summary>
    private void CheckFurniture()
    {
        var idol = riroData!;
        var below = Colliders.Near(Object.WorldPosition.AsVector2(), SearchRadius, Layers.Mask(WorldLayers.Furniture));
        if (below is not null) Log.Info(below.Name);
        if (below?.Get<InteractionFurniture>() is not { IsAvailable: true } furniture)
        {
            ReturnMainRiro(DestroyAndPlace: true, place: true)?.Active = true;
            return;
        }
        if (IsStaying) currentFurniture.OrNone()?.PayWaiting(this);
        Leave();
        idol.MoveAtStation(true);
        furniture.GenerateActivity(idol, fromRequest: false, IsTutorial: false, tutorialDuration: 0);
    }

    private void Use(InteractionFurniture furniture)
    {
        currentFurniture = furniture;
        riroInteractionController?.SetIsOnFurniture();
        if (furniture.CurrentRoom is { } room) riroInteractionController?.SetCurrentRoom(room);
    }

    private void Leave()
    {
        currentFurniture.OrNone()?.ExitFurniture(this);
        currentFurniture = null;
        ForceFreePivot(false);
        currentPivot = null;
    }

    /// <summary>Who lies down can be touched where the body is.</summary>
    private void FitCollider()
    {
        const float Side = 0.4f, Crown = 0.37f;
        if (Get<BoxCollider>() is not { } box || Object.GetInChildren<CharacterFigure>(includeInactive: true) is not { } figure) return;
        var low = Vector2.Min(default, figure.Head) - new Vector2(Side, 0);
        var high = Vector2.Max(default, figure.Head) + new Vector2(Side, Crown);
        (box.Size, box.Offset) = (high - low, (high + low) / 2);
    }

    private IEnumerator<Wait> SetFurnitureWhenReady()
    {
        Log.Info("SET FURNITURE WHEN READY");
        yield return Wait.Seconds(0.2f);
        yield return Wait.Until(static () => ZTGameManager.RoomsManager.DataLoaded && ZTGameManager.AreRoomsFurnished());
        SetFurniture();
    }

    /// <summary>The idol goes on where it was when the game was left. If that place is gone or taken, it stands in the room.</summary>
    private void SetFurniture()
    {
        Log.Info("SET CURRENT FURNITURE");
        var idol = riroData!;
        var furniture = FindFurniture(idol.position.AsVector2());
        // Whoever had just finished work has nothing more to do there.
        if (furniture is { IsAvailable: true } && (idol.isAtStation || furniture.Type == StationType.None))
        {
            Use(furniture);
            furniture.InitStation(Initial: false, this, IsTutorial: false, IsRequest: idol.isAtStation);
            return;
        }
        Log.Info(furniture is null ? $"NO FOUND FURNITURE IN {idol.position}" : "NO FOUND FURNITURE OR IS IN USE");
        idol.SetPosition(Vector3.Zero);
        ZTGameManager.UserIdolsManager.ReturnMainRiroActivity(idol, destroy: true, place: false, disableAfterSpawn: false);
    }

    private InteractionFurniture? FindFurniture(Vector2 place)
    {
        var needed = activityAnim switch
        {
            "Riro_Sleep" => ActivityTag.RiroSleep,
            "Riro_Sit" => ActivityTag.RiroSit,
            "Riro_Spa" => ActivityTag.RiroSpa,
            "Riro_Toilet" => ActivityTag.RiroToilet,
            _ => ActivityTag.None,
        };
        var hits = new Collider[16];
        var count = Colliders.AllNear(place, SearchRadius, hits, Layers.Mask(WorldLayers.Furniture));
        // What stands in front covers its neighbours.
        return hits.Take(count).Select(static hit => hit.Get<InteractionFurniture>()).OfType<InteractionFurniture>()
            .Where(Suits)
            .MinBy(furniture => Vector2.Distance(furniture.PlacePosition.AsVector2(), place));

        bool Suits(InteractionFurniture furniture)
        {
            if (needed == ActivityTag.None || furniture.Offers(needed)) return true;
            Log.Info("AAAAAAA " + needed);
            return false;
        }
    }
}
