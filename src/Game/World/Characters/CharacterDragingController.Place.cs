using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Standing on a cell of a room.
public partial class CharacterDragingController
{
    private const float StandingDepth = -0.01f;

    /// <summary>The cell that is booked for the character, and where. Whoever sits or hangs holds none.</summary>
    private (EditableRoom Room, CellBox Area)? held;

    public EditableRoom? currentRoom;

    /// <summary>The cell that the character stands on.</summary>
    public CellBox itemArea = new(0, 0, 1, 1);

    /// <summary>Sits or works somewhere, and takes no cell.</summary>
    public bool isOnFurniture;

    public CellBox ItemArea => itemArea;

    /// <summary>Feet are in the middle of a cell, not on its corner.</summary>
    internal static Vector3 Standing(Vector3 corner) => new(corner.X, corner.Y + 0.3f, StandingDepth);

    /// <summary>A station has seated the character.</summary>
    public void SetIsOnFurniture() => isOnFurniture = true;

    /// <summary>Saves where the character stands.</summary>
    public virtual void UpdatePosition() { }

    public virtual void PlaceVFX(Vector3 Position) => ZTGameManager.ParticlesManager.PlayParticleInPos("VFX_Land", Position);

    /// <summary>Whether a room has a free cell under the point; that room becomes the current one.</summary>
    public bool CanBePlaced(Vector3 Position)
    {
        if (DecorationManager.Instance is not { } house) return false;
        if (house.RoomsInHouse.Count == 0) house.GetRoomsInHouse();
        currentPos = Position;
        foreach (var room in house.RoomsInHouse)
        {
            itemArea = itemArea with { Position = room.Grid.CellAt(Position) };
            if (!room.CanTakeArea(itemArea, placeableType)) continue;
            currentRoom = room;
            return true;
        }
        return false;
    }

    /// <summary>Stands on the cell at a point, or on the next free one.</summary>
    public void Place(Vector3 Position)
    {
        currentRoom = currentRoom.OrNone() ?? DecorationManager.Instance?.CurrentRoom;
        if (currentRoom is not { } room) return;
        previousPos = Position with { Z = StandingDepth };
        var cell = itemArea with { Position = room.Grid.CellAt(Position) };
        // Nobody is in his own way.
        if (held == (room, cell) || room.CanTakeArea(cell, PlaceableType.Floor)) StandOn(cell.Position, room);
        else PlaceOnAvailableCell(false);
    }

    /// <summary>
    /// Stands on a free cell, of the present room if it has one, and in sight if possible; where all are taken, litter gives way. A
    /// random choice shuffles the house's rooms for good.
    /// </summary>
    public bool PlaceOnAvailableCell(bool random)
    {
        if (currentRoom.OrNone() is { } own && StandSomewhereIn(own, random)) return true;
        if (DecorationManager.Instance?.RoomsInHouse is not { } rooms) return false;
        if (random)
        {
            Log.Info($"Random rooms {rooms.Count}");
            rooms.Shuffle();
        }
        return rooms.Exists(room => StandSomewhereIn(room, random))
            || rooms.Exists(room => room.Get<RoomTrashController>()?.GiveWay() == true && StandSomewhereIn(room, random));
    }

    /// <summary>Books the cell under the feet of somebody who has none yet, if it is free.</summary>
    internal void KeepPlace()
    {
        var place = Object.WorldPosition;
        if (held is null && !isOnFurniture && !isDragging && CanBePlaced(place)) Place(place);
    }

    /// <summary>Stands on the free cell nearest to a point where no face is hidden, and beside somebody if possible.</summary>
    internal void StandNear(Cell point, EditableRoom room)
    {
        CellBox? Find(Predicate<Cell> isGood) =>
            room.GetAvailablePositionForPlaceable(itemArea, placeableType, place => isGood(place.Position) && IsSeenOn(place.Position, room), room.Grid.CornerOf(point));
        ForcePointPlace((Find(cell => HasCompany(cell, room)) ?? Find(static _ => true))?.Position ?? point, room);
    }

    public void ForcePointPlace(Cell point, EditableRoom newRoom)
    {
        FreeArea();
        currentRoom = newRoom;
        Place(newRoom.Grid.CornerOf(point));
        UpdatePosition();
    }

    /// <summary>Takes the character's place once the house stands.</summary>
    public virtual void PlaceWhenReady()
    {
        if (isDragging) return;
        Log.Info("PLACE WHEN READY");
        if (Object.ActiveInHierarchy) StartRoutine(PlaceWhen(static () => !ZTTutorialController.Finished || IsHouseReady()));
        else PlaceOnAvailableCell(false);
    }

    /// <summary>Sorts among what stands in the room.</summary>
    public void SetSorting()
    {
        if (sorting is null || currentRoom.OrNone() is not { } room) return;
        sorting.SortingLayer = "Furniture";
        sorting.SortingOrder = room.SortingOrderOf(itemArea.Position);
    }

    protected void FreeArea()
    {
        if (held is { } booked && booked.Room.IsAlive()) booked.Room.ClearArea(booked.Area, placeableType);
        held = null;
    }

    protected static bool IsHouseReady() =>
        DecorationManager.Instance is { RoomsInHouse.Count: > 0 } && ZTGameManager.RoomsManager.DataLoaded;

    protected IEnumerator<Wait> PlaceWhen(Func<bool> isReady)
    {
        yield return Wait.Until(isReady);
        yield return Wait.EndOfFrame;
        FreeArea();
        var position = Object.WorldPosition;
        if (CanBePlaced(position))
        {
            Place(position);
            UpdatePosition();
            yield break;
        }
        Log.Info($"<color=red>Cant place idol at {position}</color>");
        if (CheckFurniture(position))
        {
            StopInteractAnim();
            yield break;
        }
        // Something else came to lie there: another place in the same room.
        CheckRoomInPos(position);
        PlaceOnAvailableCell(false);
    }

    /// <summary>Whether the character would be seen on the cell, and hide nobody.</summary>
    internal bool IsSeenOn(Cell cell, EditableRoom room) => room.IsGoodToStandOn(cell) && !IsCrowded(cell, room);

    protected bool StandSomewhereIn(EditableRoom room, bool random)
    {
        CellBox? Find(Predicate<CellBox>? isGood) => random
            ? room.GetRandomPositionForPlaceable(itemArea, placeableType, isGood)
            : room.GetAvailablePositionForPlaceable(itemArea, placeableType, isGood);
        var found = Find(place => IsSeenOn(place.Position, room)) ?? Find(null);
        if (found is not { } cell) return false;
        previousPos = room.Grid.CornerOf(cell.Position) with { Z = StandingDepth };
        StandOn(cell.Position, room);
        UpdatePosition();
        return true;
    }

    private void StandOn(Cell cell, EditableRoom room)
    {
        FreeArea();
        currentRoom = room;
        itemArea = itemArea with { Position = cell };
        room.TakeArea(itemArea, placeableType);
        held = (room, itemArea);
        isOnFurniture = false;
        Object.WorldPosition = currentPos = SettledOn(cell, room);
        PlaceVFX(currentPos);
        SetSorting();
        room.SetPlaceableParent(Object, placeableType);
        prevRoom = null;
        Log.Info($"PLACED Character {Name}");
        ZTGameManager.MainHud.EnableInteraction();
    }
}
