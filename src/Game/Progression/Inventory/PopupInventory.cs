using Encore.Engine;

namespace Encore.Game;

/// <summary>What the player owns, on one tab for each kind.</summary>
public class PopupInventory : ModalWithClosePopup
{
    public const string PopupName = "Inventory_popup";
    public const int FoodTab = 1;

    public required Choice headerTabs;

    /// <summary>What each tab shows.</summary>
    public SceneObject[] scrollContent = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        headerTabs.Changed = scrollContent.ShowOnly;
        scrollContent.ShowOnly(0);
    }

    public void SwitchToTab(int tab)
    {
        headerTabs.SetSilently(tab);
        scrollContent.ShowOnly(tab);
    }

    /// <summary>Whoever comes back from an idol's details may have changed it.</summary>
    public override void ReOpen()
    {
        base.ReOpen();
        Object.GetInChildren<InventoryIdolsTab>(includeInactive: true)?.ShowOwned();
    }

    public void ClosePopup() => OnCloseButton();
}
