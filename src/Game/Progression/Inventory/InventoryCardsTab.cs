/*
 * Makes a place for each photo card of each idol in the database when the tab is created, and
 * counts those the player has unlocked. Each place decides by the same IsUnlocked test whether it
 * shows the card or its back, so the count agrees with what is seen.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>All photo cards of all idols, found or not.</summary>
public class InventoryCardsTab : Component
{
    public required SceneObject container;
    public required Template itemPrefab;
    public required Label countText;

    /// <summary>The places made by the last filling.</summary>
    public List<InventoryRiroCardUI> riroCards = [];

    public void LoadData()
    {
        riroCards.Clear();
        var found = 0;
        foreach (var entry in ZTGameManager.RiroDatabaseManager.IdolsInventory.Items.OfType<RiroInventoryItemData>())
        {
            // Null for an idol not owned: its cards still get places and raise the total, but
            // never the found count.
            var idol = ZTGameManager.UserIdolsManager.GetUserRiroDataByInventoryID(entry.id);
            for (var card = 0; card < entry.photoCards.Count; card++)
            {
                var place = itemPrefab.Instantiate<InventoryRiroCardUI>(container);
                place.SetData(entry, idol, card);
                riroCards.Add(place);
                if (InventoryRiroCardUI.IsUnlocked(entry, idol, card)) found++;
            }
        }
        countText.Text = string.Create(SaveCulture.Instance, $"{Localization.Get("RiroCards")} {found}/{riroCards.Count}");
    }

    protected override void OnCreate() => LoadData();
}
