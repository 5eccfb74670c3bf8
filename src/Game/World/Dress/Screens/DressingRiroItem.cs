using Encore.Engine;

namespace Encore.Game;

/// <summary>A button that chooses the idol to dress.</summary>
public class DressingRiroItem : Component
{
    public required Image riroIcon;
    public required Button button;

    public Button Button => button;

    private RiroInventoryItemData? idol;

    public void SetData(RiroInventoryItemData riroInventory)
    {
        idol = riroInventory;
        riroIcon.Picture = riroInventory.Portrait;
    }

    /// <summary>Shows the idol in what it wears by now, and lights up when it is the one that is dressed.</summary>
    internal void Show(RiroData? dressed)
    {
        riroIcon.Picture = idol?.Portrait;
        Button.Look = dressed is not null && dressed.id == idol?.id ? Looks.CellSelected : Looks.Cell;
    }
}
