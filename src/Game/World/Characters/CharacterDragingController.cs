using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Somebody who walks in the academy: can be tapped, lifted, carried to another place or onto furniture.</summary>
public partial class CharacterDragingController : NInteractionController, IWorldInputInteractable
{
    public enum State { Idle, Hold, DragMove, DragIdle, DoingActivity }

    /// <summary>Somebody is being carried.</summary>
    public static bool isDragging;

    public State state;
    public Vector3 previousPos, currentPos;
    public PlaceableType placeableType;
    public EditableRoom? currentRoom, prevRoom;

    /// <summary>The cell that the character stands on.</summary>
    public CellBox itemArea = new(0, 0, 1, 1);
    public SortingGroup? sorting;
    public CharacterActivityController? characterActivityController;

    /// <summary>The menus over the character.</summary>
    public RiroOptionsController? optionsController;

    /// <summary>Sits or works somewhere, and takes no cell.</summary>
    public bool isOnFurniture;

    public CellBox ItemArea => itemArea;
    public CharacterActivityController? CharacterActivityController => characterActivityController;
    public Vector3 DragOffset { get; set; }

    public SceneObject? SceneObject => IsRemoved ? null : Object;
    public virtual bool HoldForDrag => state != State.DragIdle;
    public virtual bool IsTapAvailable => throw new NotImplementedException();
    public virtual bool IsDragAvailable => throw new NotImplementedException();
    public virtual bool CanLoseFocusOnTapEmpty => state != State.DragIdle;

    public virtual bool IsInteractable() => throw new NotImplementedException();
    public virtual void Deselect() => throw new NotImplementedException();
    public virtual bool CanInteractFurniture(InteractionFurniture interact) => false;
    public virtual void PlaceWhenReady() => throw new NotImplementedException();
    public virtual void CheckRoomInPos(Vector3 Position) => throw new NotImplementedException();
    public virtual bool CheckFurniture(Vector3 Position) => throw new NotImplementedException();
    public virtual bool MoveToStation(InteractionFurniture furniture) => false;

    /// <summary>Saves where the character stands.</summary>
    public virtual void UpdatePosition() { }
    public virtual void PlaceVFX(Vector3 Position) => throw new NotImplementedException();
    public virtual void OnPointerDown() { }
    public virtual void OnPointerUp() { }
    public virtual void OnTap() => throw new NotImplementedException();
    public virtual void OnStartDrag(Vector3 coordinates) => throw new NotImplementedException();
    public virtual void OnDrag(Vector3 coordinates) => throw new NotImplementedException();
    public virtual void OnEndDrag() => throw new NotImplementedException();
    public virtual void OnHold(float lerp) => throw new NotImplementedException();
    public virtual void OnManagerFocus(IWorldInputInteractable otherInteractable) => throw new NotImplementedException();
    public virtual void OnManagerUnfocus() => throw new NotImplementedException();
    public virtual void ExitDragMode() => throw new NotImplementedException();

    public void ExecuteTap() => throw new NotImplementedException();

    /// <summary>Stands on the cell at a point, or on the next free one.</summary>
    public void Place(Vector3 Position) => throw new NotImplementedException();
    public bool PlaceOnAvailableCell(bool random) => throw new NotImplementedException();
    public void ForcePointPlace(Cell point, EditableRoom newRoom) => throw new NotImplementedException();
    public bool CanBePlaced(Vector3 Position) => throw new NotImplementedException();

    /// <summary>A station has seated the character.</summary>
    public void SetIsOnFurniture() => isOnFurniture = true;

    /// <summary>The next drag starts from here.</summary>
    public void SetCurrentPos(Vector3 pos) => throw new NotImplementedException();
    public void SetSorting() => throw new NotImplementedException();
}
