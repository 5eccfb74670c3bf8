using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// How things leave the menu. A piece that is dragged out becomes a piece in the world's hand at once; a floor or wallpaper
// stays with its cell until it is dropped.
public partial class DecorationItem : IPointerClick, IDragBegin, IDrag, IDragEnd
{
    private const float VanishSeconds = 0.2f;

    private MaterialDecorationItemController? materialController;
    private bool draggingObject, canceled;

    private bool IsMaterial => data is MaterialDecorationItemData;

    private static bool HasManyFingers => Input.Touches.Count > 1;

    public virtual void OnPointerClick(PointerEvent e)
    {
        // A double click puts out one; the cell may be that of another thing by now.
        if (!itemAvailable || HasManyFingers || e.Clicks > 1) return;
        SpawnItem(null);
        _decorationPopup!.SetCurrentGameObject(null);
    }

    public virtual void OnDragBegin(PointerEvent e)
    {
        if (HasManyFingers) return;
        canceled = draggingObject = false;
        if (IsMaterial && itemAvailable) PlaySound("SFX_Item_Drag");
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (canceled || draggingObject || !itemAvailable || HasManyFingers) return;
        Log.Info("Instantiated object");
        draggingObject = true;
        SpawnItem(e);
    }

    public virtual void OnDragEnd(PointerEvent e)
    {
        draggingObject = false;
        if (materialController.OrNone() is not { itemData: { } material } dropped) return;
        DropMaterial(material, dropped, e);
        _decorationPopup!.SetCurrentGameObject(null);
        EndMaterialDrag(VanishSeconds);
        onSpawnItem?.Invoke(material);
    }

    /// <summary>Drops the floor or wallpaper that is being dragged, without using it.</summary>
    public void Cancel()
    {
        canceled = true;
        draggingObject = false;
        _decorationPopup?.SetCurrentGameObject(null);
        if (!materialController.IsAlive()) return;
        EndMaterialDrag(0);
        Log.Info("Destroyed object");
    }

    /// <summary>Puts one out.</summary>
    /// <param name="drag">The drag that carries it; none: it finds a place by itself.</param>
    private void SpawnItem(PointerEvent? drag)
    {
        // What comes back from the room may give this cell to another item.
        var item = data!;
        if (item is MaterialDecorationItemData { ItemController: { } sample } material)
        {
            // Its buttons would stand before the wall or floor.
            House.DeselectCurrentPlaceable();
            _decorationPopup!.SetCurrentGameObject(Object);
            if (drag is not null)
            {
                CarryMaterial(sample);
                return;
            }
            UseMaterial(material);
        }
        else if (item is not PlaceableDecorationItemData { ItemController: { } template } || !SpawnPiece(template, drag)) return;
        CheckAvailability();
        onSpawnItem?.Invoke(item);
    }

    private bool SpawnPiece(Template template, PointerEvent? drag)
    {
        _decorationPopup!.ChooseRoom();
        if (House.QuickPlaceFurnitureInHouse(template) is not { } piece) return false;
        PlaceableController = piece;
        _decorationPopup.SetCurrentGameObject(piece.Object);
        if (drag is null)
        {
            _decorationPopup.ShowPiece(piece);
            piece.PlaceFeedback();
            House.SaveAllPlaceables();
            piece.SelectionCanvas?.ShowControls(true);
        }
        else
        {
            piece.Object.WorldPosition = drag.WorldPosition;
            piece.OnBeginDrag(drag);
            drag.Dragged = piece.Object;
            ZTGameManager.WorldInputManager.ForceStartDrag(piece);
        }
        piece.currentRoom?.ClearSelectionArea(piece.itemArea);
        return true;
    }

    private void UseMaterial(MaterialDecorationItemData material)
    {
        _decorationPopup!.ChooseRoom();
        if (House.CurrentRoom is not { } room) return;
        if (material.materialType == FloorWallType.Wall && room.EditableWalls.Count > 0 && !HasWallFor(material, room))
        {
            PlaceableDecorationItemController.Tell("Decoration_AllWalls", ZiraReduvazo.PopUpInfoController.TypeInfo.Decoration);
            return;
        }
        MaterialDecorationItemController.Apply(material, room);
        Celebrate(room.RoomCenterWorldspace);
        TellOfOtherWalls(material, room);
    }

    private static bool HasWallFor(MaterialDecorationItemData paper, EditableRoom room) => room.EditableWalls.Exists(wall => wall.currentWallpaper != paper);

    /// <summary>One floor is enough for a room, but each wall takes a wallpaper of its own.</summary>
    private static void TellOfOtherWalls(MaterialDecorationItemData material, EditableRoom room)
    {
        if (material.materialType == FloorWallType.Wall && LeftOf(material) < 1 && HasWallFor(material, room))
            PlaceableDecorationItemController.Tell("Decoration_OneWall", ZiraReduvazo.PopUpInfoController.TypeInfo.Decoration);
    }

    private void CarryMaterial(Template sample)
    {
        materialController = sample.Instantiate<MaterialDecorationItemController>();
        materialController.FollowPointer(_decorationPopup!);
        materialController.Object.PunchScale(0.1f, 0.5f);
        if (materialController.itemData!.materialType == FloorWallType.Wall) OnWallpaperDragging?.Invoke(true);
    }

    private void DropMaterial(MaterialDecorationItemData material, MaterialDecorationItemController dropped, PointerEvent e)
    {
        var hit = _decorationPopup!.Covers(e.Position) ? null : MaterialDecorationItemController.SurfaceAt(e.WorldPosition);
        if (hit?.Object.GetInParents<EditableRoom>() is not { } room)
        {
            PlaySound("SFX_Item_Drop");
            return;
        }
        if (material.materialType == FloorWallType.Floor) dropped.SetStyle(room);
        else if (hit.Object.Get<EditableWall>() is { IsActiveAndEnabled: true } wall) wall.SetWallpaper(material);
        else return;
        Celebrate(e.WorldPosition);
        CheckAvailability();
        TellOfOtherWalls(material, room);
    }

    private void EndMaterialDrag(float seconds)
    {
        var sample = materialController!;
        materialController = null;
        if (sample.itemData!.materialType == FloorWallType.Wall) OnWallpaperDragging?.Invoke(false);
        sample.Object.ScaleTo(0, seconds);
        sample.Object.Remove(seconds);
    }

    private static void Celebrate(Vector3 place)
    {
        PlaySound("SFX_Item_Place2");
        ZTGameManager.ParticlesManager.PlayParticleInPos("VFX_Land", place);
    }

    private static void PlaySound(string name) => Zevra.AudioManager?.PlaySFXByName(name);
}
