using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A piece that stands in a room: furniture, a carpet or something on the wall.</summary>
public sealed partial class PlaceableDecorationItemController : Component
{
    /// <summary>The four sides that a piece can turn to. Left and Right are the mirrored Front and Back. Saved.</summary>
    public enum Orientation { Front, Left, Back, Right }

    public enum State { Idle, Hold, DragMove, DragIdle }

    public PlaceableDecorationItemData? itemData;
    public SceneObject? frontContainer, backContainer;

    /// <summary>The seats, and what is drawn over the people on them.</summary>
    public SortingGroup? frontPivotsContainer, backPivotsContainer;
    public List<PlaceableDecorationItemPivot> pivots = [];

    /// <summary>Upright strips of the pictures, from left to right. Each sorts by the cell that it stands on.</summary>
    public List<SpriteRenderer> frontSlices = [], backSlices = [];

    /// <summary>All pictures of the piece.</summary>
    public List<SpriteRenderer> sliceRenderers = [];
    public Orientation currentOrientation;

    /// <summary>The cells under the piece.</summary>
    public CellBox itemArea;

    /// <summary>Where the piece last fitted, and where it is going.</summary>
    public Vector3 lastAvailablePos, currentPos;
    public EditableRoom? previousRoom, lastValidRoom, currentRoom;

    /// <summary>The piece in its room's list.</summary>
    public PlaceableData? dataToSave;

    /// <summary>Set on furniture that idols use.</summary>
    public InteractionFurniture? interaction;

    /// <summary>The player's avatar, while it sits here.</summary>
    public CharacterDragingController? Character;

    private Vector2 defaultScale;
    private Collider? col;
    private State state;

    /// <summary>Picked up: a station sends its idols back.</summary>
    public event Action? onDrag;

    /// <summary>Turned: a station seats its idols anew.</summary>
    public event Action? onRotate;

    public PlaceableDecorationItemData? ItemData => itemData;
    public SceneObject? FrontContainer => frontContainer;
    public SceneObject? BackContainer => backContainer;
    public List<PlaceableDecorationItemPivot> Pivots => pivots;
    public Vector3 CurrentPos => currentPos;

    /// <summary>The piece holds its cells.</summary>
    public bool Placed { get; private set; }
    public PlaceableType PlaceableType => itemData?.PlaceableType ?? PlaceableType.Floor;
    public bool OnlyFront => itemData is null || itemData.TextureFrontGuid == itemData.TextureBackGuid;
    public CellBox InitialItemArea => new(itemArea.Position, itemData?.Size ?? default);
    public FurnitureCanvas? SelectionCanvas { get; private set; }

    private bool IsMirrored => currentOrientation is Orientation.Left or Orientation.Right
        || (PlaceableType == PlaceableType.Wall && currentOrientation == Orientation.Back);

    protected override void OnCreate()
    {
        itemArea = InitialItemArea;
        defaultScale = Object.Scale;
        col = Get<Collider>();
        interaction = Get<InteractionFurniture>();
        SelectionCanvas = Object.GetInChildren<FurnitureCanvas>(includeInactive: true);
        SortOverUI(false);

        DecorationManager.Instance?.SwitchEditMode += SwitchEditMode;
        if (WorldInput is not { } input) return;
        input.OnFocus += OnManagerFocus;
        input.OnUnfocus += OnManagerUnfocus;
    }

    protected override void OnDestroy()
    {
        DecorationManager.Instance?.SwitchEditMode -= SwitchEditMode;
        if (WorldInput is not { } input) return;
        input.OnFocus -= OnManagerFocus;
        input.OnUnfocus -= OnManagerUnfocus;
    }

    public void Select()
    {
        SelectionCanvas?.SetCanvasSorting();
        currentRoom?.currentPlaceable = this;
        if (DecorationManager.Instance is not { } house) return;
        if (house.selectedPlaceable != this) house.DeselectCurrentPlaceable();
        house.selectedPlaceable = this;
    }

    public void Deselect()
    {
        if (SelectionCanvas is null) return;
        if (WorldInput is { } input && input.FocusInteractable == this) input.Unfocus();
        SelectionCanvas.ShowControls(false);
        currentRoom?.currentPlaceable = null;
        if (DecorationManager.Instance is { } house && house.selectedPlaceable == this) house.selectedPlaceable = null;
    }

    private static WorldInputManager? WorldInput => ZTGameManager.Instance?.worldInputManager;
}
