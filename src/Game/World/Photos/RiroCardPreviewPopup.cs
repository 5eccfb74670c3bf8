using Encore.Engine;

namespace Encore.Game;

/// <summary>One card or picture, large, over the screen that it comes from.</summary>
public class RiroCardPreviewPopup : ModalWithClosePopup
{
    public const string PopupName = "PopUp_RiroCardPreview";

    private const float LongestSide = 640;

    public Image? image;
    public Label? caption;

    /// <summary>The paper around the image; as large as it needs.</summary>
    public SceneObject? paper;

    /// <summary>Turns the card over when it shows.</summary>
    public Animator? turning;

    /// <summary>Shows the popup over the present one; <paramref name="fill"/> gives it its card.</summary>
    public static void Show(Action<RiroCardPreviewPopup> fill) => Zevra.PopUp?.PresentPopup(PopupName, fill);

    public void SetCard(RiroInventoryItemData entry, int card)
    {
        SetPicture(entry.photoCards[card], "@" + entry.Name);
        turning?.Play("Turn");
    }

    public void SetPicture(Picture picture, string text)
    {
        image?.Picture = picture;
        caption?.Text = text;
        var size = picture.Size * (LongestSide / Math.Max(picture.Size.X, picture.Size.Y));
        paper?.Layout!.Size = size + PhotoPaper.Margins * PhotoPaper.Large;
    }

    public void Pop() => Zevra.PopUp?.PopPresentedNavigationItem();
}
