namespace Encore.Game;

/// <summary>What the player has looked at since the lessons. Its fields are the saved record, in this order.</summary>
public class AlertsData
{
    public enum AlertType { Shop = 0, Inventory = 1, Concert = 2, Gacha3 = 3 }

    public bool shopAlert, gacha3Alert, inventoryAlert, concertAlert;

    /// <summary>The first idol after the lessons was drawn.</summary>
    public bool ShopAlert => shopAlert;

    /// <summary>And a second one.</summary>
    public bool Gacha3Alert => gacha3Alert;
    public bool InventoryAlert => inventoryAlert;
    public bool ConcertAlert => concertAlert;

    public void AlertCompleted(AlertType type)
    {
        switch (type)
        {
            case AlertType.Shop: shopAlert = true; break;
            case AlertType.Inventory: inventoryAlert = true; break;
            case AlertType.Concert: concertAlert = true; break;
            default: gacha3Alert = true; break;
        }
    }
}
