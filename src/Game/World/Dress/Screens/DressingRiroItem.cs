using Encore.Engine;

namespace Encore.Game;

/// <summary>A button that chooses the idol to dress.</summary>
public class DressingRiroItem : Component
{
    public Image? riroIcon;
    public Button? button;

    public Button Button => button!;

    private RiroInventoryItemData? idol;

    public void SetData(RiroInventoryItemData riroInventory)
    {
        idol = riroInventory;
        riroIcon!.Picture = riroInventory.Portrait;
    }

    /// <summary>Lights up when the idol is the one that is dressed.</summary>
    internal void Show(RiroData? dressed) => Button.Look = dressed is not null && dressed.id == idol?.id ? Looks.CellSelected : Looks.Cell;
}
