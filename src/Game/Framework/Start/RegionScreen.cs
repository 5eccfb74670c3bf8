using Encore.Engine;

namespace Encore.Game;

/// <summary>Tells a new player in plain words what happens to the data.</summary>
internal static class RegionScreen
{
    public const string Path = "Start/Region";

    public static SceneObject Declare()
    {
        var answer = new GDPRPopUp();
        var panel = new SceneObject("Panel")
        {
            Active = false,
            Layout = Place.Fill(),
            Children =
            {
                Kit.Overlay(),
                Kit.Card("@Region_Title", 1080, 662,
                    Guide.Declare("Ines Takamori", "Riro_Wave").At(Place.BottomLeft(184, 200, 0, 0), null),
                    Guide.Band("Ines Takamori").At(null, Place.TopStrip(100, 262, 60, 60)),
                    Kit.Column(12,
                        Row("inventory", "@Region_Save", "@Region_SaveText"),
                        Row("quests", "@Region_Counts", "@Region_CountsText"),
                        Row("account", "@Region_Choice", "@Region_ChoiceText"))
                        .At(Place.TopRight(60, 100, 690, 370), Place.TopStrip(386, 360, 60, 60)),
                    PrivacyPolicy.Link().At(Place.BottomLeft(70, 92, 420, 60), Place.Bottom(204, 420, 60)),
                    Kit.Mint("@Region_Agree", answer.AcceptAndKill).At(Place.BottomRight(60, 66, 340, 112), Place.BottomStrip(66, 112, 60, 60))).Tall(1040, 960),
            },
        };
        answer.panel = panel;
        return new SceneObject("Region") { Layout = Place.Fill(), Components = { answer }, Children = { panel } };
    }

    private static SceneObject Row(string icon, string title, string text) => Kit.Plate(
        Kit.Icon(icon, 72).At(Place.Left(24, 72, 72, 4)),
        Kit.Text(title, TextStyles.Strong).At(Place.Fill(118, 14, 20, 58)),
        Kit.Text(text).At(Place.Fill(118, 52, 20, 22))).At(Place.TopStrip(0, 112));
}
