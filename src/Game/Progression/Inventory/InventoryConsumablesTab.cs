/*
 * Lists the food that the player has, one card for each kind, when the tab is created. LoadData
 * takes the kinds from the consumables database, skips those with no amount, and sums the rest for
 * the heading.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The food in the player's kitchen.</summary>
public class InventoryConsumablesTab : Component
{
    public List<InventoryConsumableItemUI> consumableItems = [];
    public required Template cardTemplate;
    public required SceneObject consumablesContainer;
    public required Label consumablesCount;
    public int totalAmount;

    protected override void OnCreate() => LoadData();

    public void LoadData()
    {
        foreach (var food in ZTGameManager.ConsumablesDatabaseManager.ConsumablesInventory.Items.OfType<ConsumableInventoryData>())
        {
            // Passes over zero and negative amounts, and names the amount for use below.
            if (food.GetAmount() is not (> 0 and var amount)) continue;
            var card = cardTemplate.Instantiate<InventoryConsumableItemUI>(consumablesContainer);
            card.SetData(food, amount);
            consumableItems.Add(card);
            // Counts pieces, not kinds: 3 of one food and 2 of another make two cards and a total
            // of 5. The sum starts from the field's value, so it fits a single run of LoadData.
            totalAmount += amount;
        }
        consumablesCount.Text = string.Create(SaveCulture.Instance, $"{Localization.Get("Button_Items")} {totalAmount}");
    }
}

/// <summary>One kind of food, and how much of it there is.</summary>
public class InventoryConsumableItemUI : Component
{
    public required Label titleName, counter;
    public required Image iconImage;
    public ConsumableInventoryData? consumableInventoryData;

    public void SetData(ConsumableInventoryData data, int value)
    {
        consumableInventoryData = data;
        counter.Text = Numbers.Plain(value);
        iconImage.Picture = data.icon;
        titleName.Text = "@" + data.Name;
    }
}
