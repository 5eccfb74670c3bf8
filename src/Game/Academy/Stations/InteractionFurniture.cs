using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Furniture that idols use: to train, to work, or to rest on.</summary>
public partial class InteractionFurniture : Component
{
    private const float SquashSeconds = 0.2f;

    public StationType type = StationType.None;
    public PlaceableDecorationItemController? placeableDeco;

    /// <summary>Who sits here, in the order in which they came.</summary>
    public List<RiroFurnitureActivityController> currentIdolsActivities = [];

    private Routine? corutineInteractAnim;
    private Vector2 restingScale;

    /// <summary>So many are on the way to a seat here, through the air.</summary>
    private int comers;

    /// <summary>Somebody is at work here, or about to be: the piece must not be moved.</summary>
    public bool IsBussy => comers > 0 || currentIdolsActivities.Exists(static a => a.IsStaying);
    public bool IsAvailable => placeableDeco is { Placed: true } piece && piece.Pivots.Count(static seat => !seat.IsUsed) > comers;
    public bool IsFront => placeableDeco is { } piece && (piece.OnlyFront || piece.FrontContainer is { Active: true });

    /// <summary>Where somebody who comes lands: on the first seat, or in the middle of what one lies in.</summary>
    public Vector3 PlacePosition => placeableDeco is { Pivots: [var first, ..], ItemData: { } item } && item.RequiredCharacterPose != CharacterPose.None
        ? PointOf(first).WorldPosition
        : new Vector3(Get<Collider>()?.Bounds.Center ?? default, 0);
    public List<RiroFurnitureActivityController> CurrentIdolsActivity => currentIdolsActivities;
    public StationType Type => type;
    public PlaceableDecorationItemController? PlaceableDeco => placeableDeco;
    public EditableRoom? CurrentRoom => placeableDeco?.currentRoom;

    protected override void OnCreate()
    {
        placeableDeco = Get<PlaceableDecorationItemController>();
        if (placeableDeco is null) return;
        placeableDeco.onDrag += DragingFurniture;
        placeableDeco.onRotate += RotatingFurniture;
    }

    protected override void OnDestroy() => StopParticle();

    /// <summary>Whether idols can do that here.</summary>
    internal bool Offers(ActivityTag activity) => placeableDeco?.Pivots.Exists(seat => seat.pivotData.spawnableTags.Contains(activity)) == true;

    public void ChangeType(StationType newType) => type = newType;

    /// <summary>Keeps a seat for somebody who is about to jump onto it.</summary>
    public void TakePlace() => comers++;

    /// <summary>Whoever wanted the seat is there, or will not come.</summary>
    internal void GiveUpPlace() => comers--;

    /// <summary>The free seat nearest to somebody.</summary>
    public PlaceableDecorationItemPivot? GetFreePivot(SceneObject idol)
    {
        var free = placeableDeco?.Pivots.FindAll(static seat => !seat.IsUsed) ?? [];
        Log.Info($"Positions free {free.Count}");
        return free.MinBy(seat => Vector3.Distance(PointOf(seat).WorldPosition, idol.WorldPosition));
    }

    /// <summary>Gives somebody the pose that the piece asks for.</summary>
    public void InitFurniture(DressCharacter character)
    {
        if (placeableDeco?.ItemData is { } item) character.SetPosse(item.RequiredCharacterPose);
    }

    public void ExitFurniture(RiroFurnitureActivityController activity)
    {
        currentIdolsActivities.Remove(activity);
        if (!IsBussy) StopParticle();
    }

    /// <summary>Bobs under somebody who is held over it, for as long as this is called.</summary>
    public void InteractWithRiro()
    {
        if (corutineInteractAnim is { IsRunning: true }) return;
        if (corutineInteractAnim is null) restingScale = Object.Scale;
        corutineInteractAnim = StartRoutine(InteractionAnimation());
    }

    public void StopInteractionAnim()
    {
        if (corutineInteractAnim is null) return;
        corutineInteractAnim.Stop();
        corutineInteractAnim = null;
        Object.StopTween(TweenKind.Scale);
        Object.Scale = restingScale;
    }

    private IEnumerator<Wait> InteractionAnimation()
    {
        Object.ScaleTo(restingScale * new Vector2(1.1f, 0.9f), SquashSeconds);
        yield return Wait.Seconds(SquashSeconds);
        Object.ScaleTo(restingScale * new Vector2(0.9f, 1.05f), SquashSeconds);
        yield return Wait.Seconds(SquashSeconds);
        Object.ScaleTo(restingScale, SquashSeconds);
    }

    private SceneObject PointOf(PlaceableDecorationItemPivot seat) => IsFront ? seat.frontPivot : seat.backPivot;

    /// <summary>The piece was picked up: whoever only sat on it stands beside its old place, once idols are shown again.</summary>
    private void DragingFurniture()
    {
        foreach (var activity in currentIdolsActivities.ToArray())
        {
            Log.Info("QUIT RIRO FROM ACTIVITY");
            PutBeside(activity.ReturnMainRiro(DestroyAndPlace: true, place: false));
        }
        currentIdolsActivities.Clear();
    }

    private void RotatingFurniture()
    {
        foreach (var activity in currentIdolsActivities)
        {
            if (activity.DressCharacter is { } character) SetCharacterOrientation(character, ChangeRotation: false);
            if (activity.CurrentPivot is { } seat) activity.SetCurrentPivot(seat, IsFront);
            // Leads back here at the next start.
            activity.RiroData?.SetPosition(PlacePosition);
        }
        ZTGameManager.UserIdolsManager.SaveProgress();
        (placeableDeco!.Character.OrNone() as PlayerAvatarDragController)?.Sit();
    }

    /// <summary>The idol's own object, back from here, comes out of the seat.</summary>
    private RiroInteractionController? PutBeside(SceneObject? returned)
    {
        if (returned?.Get<RiroInteractionController>() is not { } idol) return null;
        idol.ClearRoomArea();
        if (CurrentRoom.OrNone() is { } room) idol.SetCurrentRoom(room);
        returned.WorldPosition = PlacePosition;
        return idol;
    }

    private void SetCharacterOrientation(DressCharacter character, bool ChangeRotation)
    {
        if (placeableDeco is { ItemData: { } item } piece) character.SetOrientation(FacingOn(item.OrientationType, piece.currentOrientation), ChangeRotation);
    }

    private static DressCharacter.Orientation FacingOn(OrientationType faces, PlaceableDecorationItemController.Orientation piece)
    {
        var isMirrored = piece is PlaceableDecorationItemController.Orientation.Left or PlaceableDecorationItemController.Orientation.Right;
        var isTurned = piece is PlaceableDecorationItemController.Orientation.Back or PlaceableDecorationItemController.Orientation.Right;
        return faces == OrientationType.OnlyBack || (faces == OrientationType.All && isTurned)
            ? isMirrored ? DressCharacter.Orientation.BackRight : DressCharacter.Orientation.BackLeft
            : isMirrored ? DressCharacter.Orientation.FrontLeft : DressCharacter.Orientation.FrontRight;
    }
}
