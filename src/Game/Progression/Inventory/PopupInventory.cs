using Encore.Engine;

namespace Encore.Game;

/// <summary>What the player owns, on one tab for each kind.</summary>
public class PopupInventory : ModalWithClosePopup
{
    public const string PopupName = "Inventory_popup";
    public const int FoodTab = 1;

    public required Choice headerTabs;

    /// <summary>Says what the dock's button has promised: its first tab has one of its own.</summary>
    public required Label ribbon;

    /// <summary>What each tab shows.</summary>
    public SceneObject[] scrollContent = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        headerTabs.Changed = Show;
        Show(0);
    }

    public void SwitchToTab(int tab)
    {
        headerTabs.SetSilently(tab);
        Show(tab);
    }

    private void Show(int tab)
    {
        ribbon.Text = tab == 0 ? "@Button_Idols" : "@Inventory_Title";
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
