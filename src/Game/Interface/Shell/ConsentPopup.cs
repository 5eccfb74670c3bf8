using Encore.Engine;

namespace Encore.Game;

/// <summary>A short question about the player's data, with a yes and a no.</summary>
internal static class ConsentPopup
{
    /// <param name="name">The popup's name.</param>
    /// <param name="text">Begin of the keys of its title and text.</param>
    public static SceneObject Declare(string name, string text)
    {
        var card = Kit.Card($"@{text}_Title", 900, 480,
            Kit.Paragraph($"@{text}_Text", (TextStyles.Body with { Size = 32, LineHeight = 46 }).Centered()).At(Place.Fill(70, 112, 70, 200)),
            Kit.Cream("@Button_No").Part(out Button no).At(Place.Bottom(84, 260, 112, -140)),
            Kit.Mint("@Button_Yes").Part(out Button yes).At(Place.Bottom(84, 260, 112, 140)));
        return PopupFrame.Declare(name, new AudibleQuestion { _acceptButton = yes, _cancelButton = no }, card);
    }
}
