using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A piece that stands in a room.</summary>
public partial class PlaceableDecorationItemController : Component, IWorldInputInteractable
{
    public enum Orientation { Front, Left, Back, Right }

    public enum State { Idle, Hold, DragMove, DragIdle }

    public PlaceableDecorationItemData? itemData;
    public SceneObject? frontContainer, backContainer;
    public SortingGroup? frontPivotsContainer, backPivotsContainer;
    public List<PlaceableDecorationItemPivot> pivots = [];
    public Orientation currentOrientation;

    /// <summary>The cells under the piece.</summary>
    public CellBox itemArea;
    public Vector3 lastAvailablePos, currentPos;
    public EditableRoom? previousRoom, lastValidRoom, currentRoom;
    public PlaceableData? dataToSave;

    /// <summary>Set on furniture that idols use.</summary>
    public InteractionFurniture? interaction;

    /// <summary>The player's avatar, while it sits here.</summary>
    public CharacterDragingController? Character;

    /// <summary>Picked up: a station sends its idols back.</summary>
    public event Action? onDrag;

    /// <summary>Turned: a station seats its idols anew.</summary>
    public event Action? onRotate;

    public PlaceableDecorationItemData? ItemData => itemData;
    public SceneObject? FrontContainer => frontContainer;
    public SceneObject? BackContainer => backContainer;
    public List<PlaceableDecorationItemPivot> Pivots => pivots;
    public Vector3 CurrentPos => currentPos;
    public bool Placed { get; private set; }
    public PlaceableType PlaceableType => itemData?.placeableType ?? PlaceableType.Floor;
    public bool OnlyFront => itemData is null || itemData.textureFrontGuid == itemData.textureBackGuid;
    public CellBox InitialItemArea => new(itemArea.Position, itemData is null ? default : itemData.itemSize with { Z = 1 });
    public FurnitureCanvas? SelectionCanvas { get; private set; }

    public SceneObject? SceneObject => IsRemoved ? null : Object;
    public bool HoldForDrag => true;
    public bool IsDragAvailable => false;
    public bool IsTapAvailable => false;
    public bool CanLoseFocusOnTapEmpty => true;

    public void OnPointerDown() { }
    public void OnPointerUp() { }
    public void OnTap() { }
    public void OnStartDrag(Vector3 coordinates) => onDrag?.Invoke();
    public void OnDrag(Vector3 coordinates) { }
    public void OnEndDrag() { }
    public void OnHold(float lerp) { }
    public void OnManagerFocus(IWorldInputInteractable otherInteractable) { }
    public void OnManagerUnfocus() { }

    public void Select() => throw new NotImplementedException();
    public void Deselect() => throw new NotImplementedException();
    public bool CanBePlaced(Vector3 position) => throw new NotImplementedException();
    public bool CanPlaceLimit(Vector3 position) => throw new NotImplementedException();
    public void Place(CellBox area) => throw new NotImplementedException();
    public void Rotate(Cell targetCell, bool freeFirst) => onRotate?.Invoke();
    public void FlipWallDeco(bool mirror) => throw new NotImplementedException();
    public void StorePlaceable() => throw new NotImplementedException();
    public void PlaceFeedback() => throw new NotImplementedException();
    public void ChangeBaseColor(Color color) => throw new NotImplementedException();

    /// <summary>Greys the piece and its idols while they use it in decoration mode.</summary>
    public void SwitchEditMode(bool on) => throw new NotImplementedException();

    /// <summary>The decoration menu hands over a piece that was dragged out of it.</summary>
    public void OnBeginDrag(PointerEvent e) => throw new NotImplementedException();
}
