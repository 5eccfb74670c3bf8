using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The player's avatar in the academy's world. It is carried like an idol, but never works: it only takes a seat.</summary>
public partial class PlayerAvatarDragController : CharacterDragingController
{
    private const float StandingDepth = -0.1f;

    public DressCharacter? dressCharacter;

    /// <summary>Text for a drop on furniture that is no seat.</summary>
    public string InfoAvatarStation = "InfoAvatarStation";
    public PlayerAvatarData? avatarData;

    /// <summary>The seat that the avatar sits on, and its furniture.</summary>
    public PlaceableDecorationItemPivot? decorationPivot;
    public InteractionFurniture? currentFurniture;

    public DressCharacter? DressCharacter => dressCharacter;
    public PlayerAvatarData? AvatarData => avatarData;

    protected override void OnCreate()
    {
        dressCharacter ??= Object.GetInChildren<DressCharacter>(includeInactive: true);
        base.OnCreate();
    }

    protected override void OnStart() => StartRoutine(PlaceAtFirst());

    public void InitPlayer(PlayerAvatarData data)
    {
        avatarData = data;
        characterActivityController?.Init();
        dressCharacter?.LoadPersonalization();
        Object.WorldPosition = data.Position with { Z = StandingDepth };
    }

    public override bool IsInteractable() => ZTTutorialController.Finished && base.IsInteractable();

    public override bool CanInteractFurniture(InteractionFurniture interact) => interact.Type == StationType.None;

    internal override bool IsOfferedBy(InteractionFurniture station) => IsSeat(station);

    public override bool MoveToStation(InteractionFurniture furniture)
    {
        if (!IsSeat(furniture) || furniture is not { PlaceableDeco: { } piece } || furniture.GetFreePivot(Object) is not { } seat)
        {
            Explain(InfoAvatarStation);
            return false;
        }
        decorationPivot = seat;
        seat.IsUsed = true;
        currentFurniture = furniture;
        piece.Character = this;
        Sit();
        currentRoom = furniture.CurrentRoom;
        SetSorting();
        optionsController?.CloseMoveMenu();
        isOnFurniture = true;
        return true;
    }

    /// <summary>Takes the posture of the seat: again when the furniture was turned, and when the avatar was hidden.</summary>
    internal void Sit()
    {
        if (decorationPivot is not { } seat || currentFurniture.OrNone()?.PlaceableDeco is not { } piece) return;
        dressCharacter?.SetPosse(CharacterPose.Sit);
        dressCharacter?.SetOrientation(FacingOn(piece.currentOrientation), rotate: true);
        seat.Seat(Object, piece.FrontContainer is { ActiveInHierarchy: true });

        // A place in the middle of the furniture leads back to it at the next start.
        var corners = piece.itemArea.Select(piece.currentRoom!.Grid.CornerOf);
        avatarData?.SetPosition(corners.MinBy(corner => Vector3.DistanceSquared(corner, Object.WorldPosition)) + new Vector3(0, 0.25f, 0));
    }

    public override void OnStartDrag(Vector3 coordinates)
    {
        base.OnStartDrag(coordinates);
        ClearRoomArea();
        characterActivityController?.SetAnimation("Riro_Held");
    }

    public override void OnEndDrag()
    {
        characterActivityController?.SetAnimation("Idle");
        base.OnEndDrag();
    }

    public override void UpdatePosition()
    {
        avatarData?.SetPosition(Object.WorldPosition);
        if (!CheckFurniture(OwnPlace)) dressCharacter?.SetPosse(CharacterPose.Stand);
        ZTGameManager.UserIdolsManager.SavePlayerAvatar();
    }

    public override void PlaceWhenReady()
    {
        if (!isDragging && Object.ActiveInHierarchy) StartRoutine(PlaceWhen(static () => ZTTutorialController.DecorateFinished && IsHouseReady()));
    }

    /// <summary>Gives back the cell or the seat that the avatar has.</summary>
    public void ClearRoomArea()
    {
        FreeArea();
        currentFurniture.OrNone()?.PlaceableDeco?.Character = null;
        currentFurniture = null;
        if (decorationPivot is not { } seat) return;
        seat.IsUsed = false;
        decorationPivot = null;
        dressCharacter?.SetPosse(CharacterPose.Stand);
        if (isOnFurniture) LeaveRoom();
        isOnFurniture = false;
    }

    private static bool IsSeat(InteractionFurniture furniture) =>
        furniture is { Type: StationType.None, PlaceableDeco.ItemData: { } item } && item.RequiredCharacterPose == CharacterPose.Sit;

    private IEnumerator<Wait> PlaceAtFirst()
    {
        yield return Wait.EndOfFrame;
        PlaceWhenReady();
    }

    private static DressCharacter.Orientation FacingOn(PlaceableDecorationItemController.Orientation piece) => piece switch
    {
        PlaceableDecorationItemController.Orientation.Front => DressCharacter.Orientation.FrontLeft,
        PlaceableDecorationItemController.Orientation.Left => DressCharacter.Orientation.FrontRight,
        PlaceableDecorationItemController.Orientation.Back => DressCharacter.Orientation.BackRight,
        _ => DressCharacter.Orientation.BackLeft,
    };
}
