using Encore.Engine;

namespace Encore.Game;

/// <summary>What comes with a whole set: furniture, clothes and money.</summary>
public class SetPreviewPopup : BannerPreviewPopup
{
    public const string PopupName = "SetPreview_Popup";

    public required Template furnitureCell, currencyRow;
    public required Grid grid;

    /// <summary>Wears what the first idol of the banner came in.</summary>
    public required DressCharacter dressCharacter;
    public required SceneObject stage;
    public int maxItemsToShow = 12;

    protected override void Fill(GachaData gacha)
    {
        PreviewCells.ShowThings(gacha, maxItemsToShow, furnitureCell, contentRewards);
        grid.Gap = PreviewCells.GapFor(gacha, 100, -40);
        stage.Active = gacha.idolsUnlockeables.Count > 0;
        if (gacha.idolsUnlockeables is [var idol, ..]) dressCharacter.LoadVisualData(idol.visualData!);
        PreviewCells.ShowCurrencies(gacha, currencyRow, contentRewards);
    }
}
