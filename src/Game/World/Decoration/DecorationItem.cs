using Encore.Engine;

namespace Encore.Game;

/// <summary>One cell of the decoration menu: a tap puts its thing into the room, a drag carries it there.</summary>
public partial class DecorationItem : Component
{
    private const int MostShown = 999;

    /// <summary>True while a wallpaper is dragged out of the menu.</summary>
    public static event Action<bool>? OnWallpaperDragging;

    /// <summary>A piece or a material was put out.</summary>
    public event Action<DecorationItemData>? onSpawnItem;

    public required DecorationItemDisplay itemDisplay;

    /// <summary>What idols can do with the piece.</summary>
    public required Image iconType;
    public required Label amountLeft;
    public DecorationItemData? data;

    /// <summary>At least one is left.</summary>
    public bool itemAvailable;

    private DecorationPopup? _decorationPopup;

    /// <summary>The piece that the last use of the cell made.</summary>
    public PlaceableDecorationItemController? PlaceableController { get; private set; }

    public int HouseTotal => House.SpawnedItemsOnHouse(data);
    public int InventoryTotal => data?.InventoryItemData?.GetAmount() ?? 0;

    private static DecorationManager House => ZTGameManager.DecorationManager;

    /// <summary>How many of an item the player could still put out.</summary>
    internal static int LeftOf(DecorationItemData item) => (item.InventoryItemData?.GetAmount() ?? 0) - House.SpawnedItemsOnHouse(item);

    protected override void OnEnable() => EditableRoom.OnItemRemoved += OnItemRemoved;

    protected override void OnDisable() => EditableRoom.OnItemRemoved -= OnItemRemoved;

    public virtual void OnItemRemoved(DecorationItemData? item)
    {
        if (item is not null && item == data) CheckAvailability();
    }

    /// <summary>Makes the cell that of a piece, a floor or a wallpaper.</summary>
    public void SetAsDecoItem(DecorationItemData item, DecorationPopup popup)
    {
        _decorationPopup = popup;
        data = item;
        PlaceableController = null;
        itemDisplay.LoadItemIcon(item);
        SetTypeIcon();
        amountLeft.Object.Parent!.Active = !item.isAlwaysOwned;
        Object.StopTween(TweenKind.Scale);
        Object.Scale = new(1);
        CheckAvailability();
    }

    public void SetTypeIcon() => iconType.Picture = MarkOf(data);

    public void CheckAvailability()
    {
        var (owned, used) = (InventoryTotal, HouseTotal);
        var left = owned - used;
        if (left < 0) Log.Error($"Item {data!.Name} is negative with {owned} on inventory and {used} spawned on house");
        amountLeft.Text = Numbers.Plain(Math.Clamp(left, 0, MostShown));
        itemAvailable = left > 0;
        itemDisplay.ChangeMaterial(itemAvailable ? IconMaterial.Default : IconMaterial.Grayscale);
    }

    /// <summary>Shows that the piece of this cell is in the player's hand.</summary>
    public void ShowSelected(bool selected) => Get<Button>()!.Look = selected ? Looks.CellSelected : Looks.Cell;

    /// <summary>Behind those of which something is left.</summary>
    public void Sort()
    {
        if (!itemAvailable) Object.MoveToFront();
    }

    public void HideItem(float duration) => Object.ScaleTo(0, duration);

    /// <summary>The mark of what idols do with a piece; null: nothing.</summary>
    internal static Picture? MarkOf(DecorationItemData? item)
    {
        var icons = ZTGameManager.RequestManager;
        return item is not PlaceableDecorationItemData { UseInteraction: true } piece ? null
            : piece.InteracctionType != StationType.None ? icons.AnyTrainIcon
            : piece.FirstTag switch
            {
                ActivityTag.RiroSit => icons.RestIcon,
                ActivityTag.RiroSleep => icons.SleepIcon,
                ActivityTag.RiroSpa or ActivityTag.RiroToilet => icons.CleanIcon,
                _ => null,
            };
    }
}
