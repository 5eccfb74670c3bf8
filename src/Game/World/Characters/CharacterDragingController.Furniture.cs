using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// What lies under a carried character: the room, its cells, and furniture that would take it.
public partial class CharacterDragingController
{
    private const double SoundPause = 0.15;

    /// <summary>From a cell's corner to well inside the piece that stands on it.</summary>
    private static Vector2 FurnitureProbe => new(0, 0.4f);

    /// <summary>How near to a piece of furniture a drop may be to count as one on it.</summary>
    private const float DropRadius = 0.15f;

    private readonly StationSigns signs = new();
    private InteractionFurniture? prevInteraction;
    private PlaceableDecorationItemController? prevPlaceable;
    private double prevSoundTime;

    /// <summary>The player is putting the character down, and hears why it does not sit there.</summary>
    private bool isPutDown;

    /// <summary>Whether the character could ever use such a station.</summary>
    public virtual bool CanInteractFurniture(InteractionFurniture interact) => false;

    /// <summary>Whether the player should be told that a free station would take the character now.</summary>
    internal virtual bool IsOfferedBy(InteractionFurniture station) => CanInteractFurniture(station);

    /// <summary>Sits down at a free station; false when the character refuses.</summary>
    public virtual bool MoveToStation(InteractionFurniture furniture) => false;

    /// <summary>Makes the room under a point the current one.</summary>
    public virtual void CheckRoomInPos(Vector3 Position)
    {
        var hit = Colliders.At(Position.AsVector2(), Layers.Mask(WorldLayers.Floor, WorldLayers.Walls));
        if (hit is null || (currentRoom.IsAlive() && hit.Object.Parent == currentRoom.Colliders)) return;
        if (hit.Object.GetInParents<EditableRoom>() is not { } room || room == currentRoom) return;
        if (currentRoom.IsAlive()) CleanGridSelection(Position, currentRoom);
        prevRoom = currentRoom;
        currentRoom = room;
        liftedFrom ??= room;
        currentPos = Position;
        itemArea = itemArea with { Position = room.Grid.CellAt(Position) };
    }

    /// <summary>Sits down at a free station under the point, if there is one and the character agrees.</summary>
    public virtual bool CheckFurniture(Vector3 Position)
    {
        if (FreeStationAt(Position) is not { } station) return false;
        ExitDragMode();
        return MoveToStation(station);
    }

    protected static InteractionFurniture? FreeStationAt(Vector3 point) =>
        Colliders.Near(point.AsVector2(), DropRadius, Layers.Mask(WorldLayers.Furniture))?.Get<InteractionFurniture>() is { IsAvailable: true } station ? station : null;

    /// <summary>Says why the character refuses a seat. One that only looks for its place after a start has asked for none.</summary>
    protected void Explain(string note)
    {
        if (isPutDown) ZTGameManager.MainHud.popUpInfo?.Tell(note);
    }

    /// <summary>Takes the lights off the floor that a character above a point has switched on.</summary>
    public void CleanGridSelection(Vector3 Position, EditableRoom room)
    {
        room.HideFreeCells();
        room.FollowPlaceable(itemArea, Position, placeableType, false);
        room.ClearSelectionArea(itemArea with { Position = room.Grid.CellAt(Position) });
    }

    public void StopInteractAnim()
    {
        prevInteraction.OrNone()?.StopInteractionAnim();
        prevInteraction = null;
        prevPlaceable = null;
    }

    /// <summary>A sound for what comes under the character, unless the last one was just now.</summary>
    public void PlaySound(string sfx)
    {
        if (Time.Now - prevSoundTime <= SoundPause) return;
        prevSoundTime = Time.Now;
        Zevra.AudioManager?.PlaySoundOneShotByName(sfx);
    }

    private void Move(Vector3 Position)
    {
        CheckRoomInPos(Position);
        if (currentRoom.OrNone() is not { } room) return;
        room.FollowPlaceable(itemArea, Position, placeableType, false);
        var corner = room.Grid.CornerOf(room.Grid.CellAt(Position));
        var under = Colliders.At(corner.AsVector2() + FurnitureProbe, Layers.Mask(WorldLayers.Furniture));
        if (under?.Get<InteractionFurniture>() is { } station) ShowStation(station, room, Position);
        else if (under?.Get<PlaceableDecorationItemController>() is { PlaceableType: not PlaceableType.Carpet } piece) ShowPiece(piece, room);
        else
        {
            StopInteractAnim();
            room.ShowFreeCells(room.Grid.CellAt(Position), placeableType);
        }
    }

    /// <summary>Lights the station up, green if it would take the character.</summary>
    private void ShowStation(InteractionFurniture station, EditableRoom room, Vector3 Position)
    {
        var isUsable = station.IsAvailable && CanInteractFurniture(station);
        if (station != prevInteraction)
        {
            StopInteractAnim();
            prevInteraction = station;
            if (CanInteractFurniture(station)) PlaySound(isUsable ? "SFX_Item_Drag" : "SFX_Item_Drop");
        }
        CleanGridSelection(Position, room);
        if (station.PlaceableDeco is { } piece) room.FollowPlaceable(piece.itemArea, piece.CurrentPos, piece.PlaceableType, isUsable);
        if (isUsable) station.InteractWithRiro();
    }

    private void ShowPiece(PlaceableDecorationItemController piece, EditableRoom room)
    {
        if (piece != prevPlaceable)
        {
            StopInteractAnim();
            prevPlaceable = piece;
            PlaySound("SFX_Item_Drop");
        }
        room.HideFreeCells();
        room.FollowPlaceable(piece.itemArea, piece.CurrentPos, piece.PlaceableType, false);
    }
}
