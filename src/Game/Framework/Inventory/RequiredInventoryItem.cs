namespace Encore.Game;

/// <summary>An item that something asks for, and how much of it.</summary>
public class RequiredInventoryItem(InventoryItemData item)
{
    public enum Mode
    {
        Default = 0,
        Equals = 1,
        GreaterThan = 2,
        SmallerThan = 3,
    }

    public InventoryItemData itemData = item;
    public Mode mode;
    public int quantity = 1;

    public InventoryItemData ItemData => itemData;
    public Mode ModeType => mode;
    public int Quantity => quantity;

    internal bool IsFulfilled() => IsFulfilled(itemData, mode, quantity);

    internal static bool IsFulfilled(InventoryItemData item, Mode mode, int quantity) => mode switch
    {
        Mode.Default => item.IsUnlocked(),
        Mode.Equals => item.GetAmount() == quantity,
        Mode.GreaterThan => item.GetAmount() > quantity,
        Mode.SmallerThan => item.GetAmount() < quantity,
        _ => true,
    };
}
