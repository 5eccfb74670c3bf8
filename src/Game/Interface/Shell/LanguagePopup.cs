using Encore.Engine;

namespace Encore.Game;

/// <summary>The languages, each written in itself; a tap changes all texts at once.</summary>
internal static class LanguagePopup
{
    private const float CellWidth = 324, CellHeight = 128;
    private const int Columns = 2;

    public static SceneObject Declare()
    {
        var languages = Localization.Instance;
        var grid = new SceneObject("Languages")
        {
            Layout = Place.Fill(24, 28, 24, 24),
            Components = { new Grid { CellSize = new(CellWidth, CellHeight), Gap = new(20, 18), Columns = Columns, Stretches = true } },
        };
        for (var i = 0; i < languages.LanguageCodes.Count; i++)
        {
            grid.Children.Add(Kit.Pressable(Looks.Row, null).With(
                Kit.Text(languages.LocalizedLanguageNames[i], TextStyles.Heading.Centered()).At(Place.Fill(16, 20, 16, 58)),
                Kit.Text(languages.EnglishLanguageNames[i], TextStyles.Quiet.Centered()).At(Place.Fill(16, 62, 16, 26)))
                .With(new LanguageButton { language = languages.LanguageCodes[i], ActiveLook = Looks.RowSelected, NotActiveLook = Looks.Row }));
        }
        var card = Kit.Card("@Settings_Language", 860, 210 + (languages.LanguageCodes.Count + Columns - 1) / Columns * (CellHeight + 18),
            Kit.Inset(grid).At(Place.Fill(50, 92, 50, 80)),
            Kit.Close().Part(out Button close));
        return PopupFrame.Declare("LanguagePopup", new ModalWithClosePopup { _closeButton = close }, card);
    }
}
