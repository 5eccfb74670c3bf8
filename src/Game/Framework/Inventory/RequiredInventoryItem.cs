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

    internal bool IsFulfilled() => mode switch
    {
        Mode.Equals => itemData.GetAmount() == quantity,
        Mode.GreaterThan => itemData.GetAmount() > quantity,
        Mode.SmallerThan => itemData.GetAmount() < quantity,
        _ => itemData.IsUnlocked(),
    };
}
