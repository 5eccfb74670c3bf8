using Encore.Engine;

namespace Encore.Game;

/// <summary>The player's idols, and a blank card for each one still to be met.</summary>
public partial class InventoryIdolsTab : Component
{
    /// <summary>Cards of owned idols, as they lie, and of the others.</summary>
    public List<InventoryRiroItemUI> riroItems = [], lockedRiroItems = [];
    public required Label idolsCount;
    public required SceneObject idolsContainer;

    /// <summary>A blank card, then one for each rarity.</summary>
    public Template[] cardTemplates = [];

    protected override void OnCreate()
    {
        LoadData();
        SetDropDown();
    }

    public void LoadData()
    {
        riroItems.Clear();
        var entries = ZTGameManager.RiroDatabaseManager.IdolsInventory.Items;
        foreach (var entry in entries.OfType<RiroInventoryItemData>())
            if (ZTGameManager.UserIdolsManager.GetUserRiroDataByInventoryID(entry.id) is { } idol) riroItems.Add(Add(entry, idol));
        foreach (var entry in entries.OfType<RiroInventoryItemData>())
            if (GetRiroButton(entry.id) is null) lockedRiroItems.Add(Add(entry, null));
        idolsCount.Text = string.Create(SaveCulture.Instance, $"{Localization.Get("Button_Idols")} {riroItems.Count}/{entries.Count}");
    }

    /// <summary>Shows the owned idols as they are now, here and in the academy.</summary>
    public void RefreshData()
    {
        ShowOwned();
        ZTGameManager.UserIdolsManager.UpdateIdolsInHome(isConcert: false);
    }

    /// <summary>After a visit to an idol's details, its card may tell old news.</summary>
    internal void ShowOwned()
    {
        foreach (var card in riroItems)
            card.SetData(card.InventoryRiroData, ZTGameManager.UserIdolsManager.GetUserRiroDataByInventoryID(card.InventoryRiroData.id), this);
    }

    public InventoryRiroItemUI? GetRiroButton(int id) => riroItems.Find(card => card.InventoryRiroData.id == id);

    private InventoryRiroItemUI Add(RiroInventoryItemData entry, RiroData? idol)
    {
        var card = cardTemplates[idol is null ? 0 : (int)entry.Rarity + 1].Instantiate<InventoryRiroItemUI>(idolsContainer);
        card.SetData(entry, idol, this);
        return card;
    }
}
