using Encore.Engine;

namespace Encore.Game;

/// <summary>The languages, each written in itself and in the player's own; a tap changes all texts at once.</summary>
internal static class LanguagePopup
{
    public static SceneObject Declare()
    {
        var languages = Localization.Instance;
        // Three in a line of a wide window, two in a tall one. Eleven are as high as the settings, which lie behind.
        var grid = Kit.Grid(new(380, 146), 18).Wide().Named("Languages");
        for (var i = 0; i < languages.LanguageCodes.Count; i++)
        {
            grid.Children.Add(Kit.Pressable(Looks.Row, null).With(
                Kit.Text(languages.LocalizedLanguageNames[i], TextStyles.Heading.Centered()).At(Place.Fill(16, 26, 16, 62)),
                Kit.Text("@Language_" + languages.LanguageCodes[i], TextStyles.Quiet.Centered()).At(Place.Fill(16, 76, 16, 30)))
                .With(new LanguageButton { language = languages.LanguageCodes[i], ActiveLook = Looks.RowSelected, NotActiveLook = Looks.Row }));
        }
        var card = Kit.ColumnCard("@Settings_Language", 1320, 0, grid, Kit.Close().Part(out Button close));
        return PopupFrame.Declare("LanguagePopup", new ModalWithClosePopup { _closeButton = close }, card);
    }
}
