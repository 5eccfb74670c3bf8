using Encore.Engine;

namespace Encore.Game;

/// <summary>The place of one photo card: the card, or its back while the player has not found it.</summary>
public class InventoryRiroCardUI : Component
{
    public required Image iconImage;
    public required SceneObject unlockedCard, lockedCard;

    /// <summary>The idol's name on the card.</summary>
    public required Label nameText;
    public required Button button;

    /// <summary>Known once the card shows.</summary>
    public RiroInventoryItemData? data;
    public int cardIndex;

    public static bool IsUnlocked(RiroInventoryItemData entry, RiroData? idol, int card) =>
        card >= 0 && card < entry.photoCards.Count && idol?.photocardsUnlocked.Contains(card) == true;

    /// <param name="entry">The idol.</param>
    /// <param name="riroData">The player's record of the idol; null if the idol is not owned.</param>
    /// <param name="card">Which of the idol's cards.</param>
    public void SetData(RiroInventoryItemData entry, RiroData? riroData, int card)
    {
        var isUnlocked = IsUnlocked(entry, riroData, card);
        iconImage.Object.Active = isUnlocked;
        unlockedCard.Active = isUnlocked;
        lockedCard.Active = !isUnlocked;
        button.Clicked = isUnlocked ? OpenPopup : () => Toast.Show("photo-card", Localization.GetFormat("RiroCards_Locked", Localization.Get(entry.Name)));
        if (!isUnlocked) return;
        (data, cardIndex) = (entry, card);
        iconImage.Picture = entry.photoCards[card];
        nameText.Text = "@" + entry.Name;
    }

    public void OpenPopup()
    {
        if (data is { } entry) RiroCardPreviewPopup.Show(popup => popup.SetCard(entry, cardIndex));
    }
}
