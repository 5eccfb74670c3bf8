using Encore.Engine;

namespace Encore.Game;

/// <summary>What comes with a season or with an idol on offer.</summary>
public class SetSeasonPreviewPopup : BannerPreviewPopup
{
    public const string PopupName = "SetSeasonPreview_Popup";

    public required Template furnitureCell, currencyRow;
    public required Grid grid;
    public int maxItemsToShow = 12;

    /// <summary>The clothes of the season, on a card of their own.</summary>
    public required Image characterOutfit;
    public required SceneObject outfitCard;

    /// <summary>The first idol of the banner, on a stage with a name.</summary>
    public required DressCharacter character;
    public required Label riroName;
    public required SceneObject stage;

    /// <summary>What there is to say about the idol.</summary>
    public required Label story;
    public required SceneObject currencyContentReward;

    protected override void Fill(GachaData gacha)
    {
        PreviewCells.ShowThings(gacha, maxItemsToShow, furnitureCell, contentRewards);
        grid.Gap = PreviewCells.GapFor(gacha, 40, -40);
        // Two lines are as high as the outfit beside them.
        grid.Columns = (contentRewards.Children.Count + 1) / 2;
        contentRewards.Active = gacha.furnitureUnlockeables.Count > 0;
        characterOutfit.Picture = gacha.outfit;
        outfitCard.Active = characterOutfit.Picture is not null;
        stage.Active = story.Object.Active = gacha.idolsUnlockeables.Count > 0;
        message!.Object.Active = !stage.Active;
        if (gacha.idolsUnlockeables is [var idol, ..])
        {
            character.LoadVisualData(idol.visualData!);
            riroName.Text = Localization.Get(idol.name);
            story.Text = Localization.Get(idol.bio);
        }
        PreviewCells.ShowCurrencies(gacha, currencyRow, currencyContentReward);
    }
}
