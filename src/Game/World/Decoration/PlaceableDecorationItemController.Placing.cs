using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// A piece on its cells.
public sealed partial class PlaceableDecorationItemController
{
    public bool CanBePlaced(Vector3 position) => currentRoom!.CanTakeArea(AreaAt(position), PlaceableType);

    /// <summary>Whether the room would keep enough free floor for its idols.</summary>
    public bool CanPlaceLimit(Vector3 position) => currentRoom!.HasFreeLimitPositions(AreaAt(position), PlaceableType);

    private CellBox AreaAt(Vector3 position) => itemArea with { Position = currentRoom!.Grid.CellAt(position) };

    private void PlaceAfterMoved()
    {
        var area = AreaAt(currentPos);
        DecorationManager.Instance?.currentRoom = currentRoom;
        Place(area);
        PlaceFeedback();
        DecorationManager.Instance?.SaveAllPlaceables();
    }

    /// <summary>Books the cells and enters the piece into its room's list.</summary>
    public void Place(CellBox area)
    {
        Log.Info("place object");
        if (Placed) return;
        Placed = true;
        itemArea = area;
        currentPos = lastAvailablePos = currentRoom!.Grid.CornerOf(area.Position);
        lastValidRoom = currentRoom;
        currentRoom.TakeArea(area, PlaceableType);
        currentRoom.SetPlaceableParent(this);
        Object.WorldPosition = currentPos;
        SortOverUI(false);
        SetSorting();
        AddToSaveList();
    }

    /// <summary>Turns the piece by a quarter. Where it does not fit it stays as it is.</summary>
    public void Rotate(Cell targetCell, bool freeFirst)
    {
        if (PlaceableType == PlaceableType.Wall) return;
        if (freeFirst) currentRoom!.ClearArea(itemArea, PlaceableType);
        Placed = false;
        currentPos = currentRoom!.Grid.CornerOf(targetCell);
        var next = (Orientation)(((int)currentOrientation + 1) % 4);
        if (currentRoom.CanTakeArea(new CellBox(targetCell, SizeOf(next)), PlaceableType))
        {
            Face(next);
            onRotate?.Invoke();
        }
        else if (IsDecorating) Tell("Decoration_NoTurn", ZiraReduvazo.PopUpInfoController.TypeInfo.Furniture);
        PlaceAfterMoved();
    }

    /// <summary>Puts the piece back into the inventory.</summary>
    public void StorePlaceable()
    {
        LetCharacterGo();
        onDrag?.Invoke();
        Deselect();
        if (currentRoom is not null)
        {
            if (Placed) currentRoom.ClearArea(itemArea, PlaceableType);
            Placed = false;
            currentRoom.ClearPreviousArea();
            ForgetRecord();
            currentRoom.RemoveItem(itemData);
        }
        Object.Remove();
        // While a room is loaded, the others may still be empty.
        if (!IsDecorating) return;
        PlaySound("SFX_Item_Drop");
        DecorationManager.Instance?.SaveAllPlaceables();
    }

    private void AddToSaveList()
    {
        ForgetRecord();
        var place = Object.WorldPosition;
        dataToSave = new PlaceableData { id = itemData!.id, position = place.AsVector2(), orientation = (int)currentOrientation };
        currentRoom!.LayoutConfig.placeablesInRoom.Add(dataToSave);
    }

    private void ForgetRecord()
    {
        if (dataToSave is null) return;
        currentRoom?.LayoutConfig.placeablesInRoom.Remove(dataToSave);
        dataToSave = null;
    }

    private static void PlaySound(string name) => Zevra.AudioManager?.PlaySFXByName(name);
}
