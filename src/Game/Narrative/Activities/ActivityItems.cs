namespace Encore.Game;

/// <summary>An item that an activity's rules speak of.</summary>
public class NActivityInventoryItem(InventoryItemData? itemData)
{
    public InventoryItemData? itemData = itemData;

    public NActivityInventoryItem() : this(null) { }

    public InventoryItemData? ItemData => itemData;
}

/// <summary>An item that the player must own, or how much of it.</summary>
public class NActivityRequiredInventoryItem : NActivityInventoryItem
{
    /// <summary>Numbered like <see cref="RequiredInventoryItem.Mode"/>.</summary>
    public enum Mode
    {
        /// <summary>Any amount.</summary>
        Default = 0,
        Equals = 1,
        GreaterThan = 2,
        SmallerThan = 3,
    }

    public Mode mode;
    public int quantity = 1;

    public Mode ModeType => mode;
    public int Quantity => quantity;

    public bool IsFulfilled() => itemData is not null && RequiredInventoryItem.IsFulfilled(itemData, (RequiredInventoryItem.Mode)mode, quantity);
}

/// <summary>An item that is used up when the activity appears.</summary>
public class NActivityConsumableInventoryItem : NActivityInventoryItem
{
    public int quantity;
}
