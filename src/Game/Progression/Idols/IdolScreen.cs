using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The idol's portrait and, beside or below it, one of three pages: how far it has come, whom and what it loves, who it is.
/// </summary>
internal static partial class IdolScreen
{
    private const float PageHeight = 690;

    public static SceneObject Declare()
    {
        var popup = new RiroPopup();
        SceneObject[] pages = [Progress(popup), Friendship(popup).Off(), Profile(popup).Off()];
        var body = new SceneObject("Body")
        {
            Components = { new CanvasGroup(), popup.page },
            Children =
            {
                Portrait(popup).At(Place.TopLeft(58, 81, 428, 661), Place.Top(99, 428, 661)),
                new SceneObject("Pages").With(pages).At(Place.TopLeft(544, 88, 647, PageHeight), Place.TopLeft(64, 798, 808, PageHeight)),
            },
        }.At(Place.TopStrip(0, 790), Place.TopStrip(0, 1500));
        var card = Kit.Card("", 1280, 832,
            Kit.Ribbon("").Part(out popup.name),
            // Tall windows may still be too low for all of it.
            new SceneObject("View") { Layout = Place.Fill(12, 12, 12, 22), Components = { new ScrollView() }, Children = { body } },
            Kit.Close().Part(out Button close),
            Kit.Previous(() => popup.ShowNeighbour(-1)).At(Place.Left(-48, 96, 104), Place.Top(392, 96, 104, -286)).Part(out popup.previous),
            Kit.Next(() => popup.ShowNeighbour(1)).At(Place.Right(-48, 96, 104), Place.Top(392, 96, 104, 286)).Part(out popup.next),
            Kit.Categories(pages.ShowOnly, "level-up", "heart", "photo-card").At(Place.Bottom(-52, 294, 104))).Tall(1540, 960);
        popup._closeButton = close;
        return PopupFrame.Declare("Riro_popup", popup, card);
    }

    private static SceneObject Portrait(RiroPopup popup)
    {
        var portrait = Kit.Portrait("common", "", Kit.RarityLight(Rarity.Common), Kit.Image(null, 400, 540).At(Place.Bottom(72, 400, 540, -20)).Part(out Image body));
        popup.realName = portrait.Find("Name")!.Get<Label>()!;
        popup.realName.Style = TextStyles.Heading.Centered() with { Size = 31 };
        popup.bodyImages = [body];
        portrait.With(
            Kit.Round("share", () => Zevra.Share?.ShareIdol(popup.userRiroData!)).Named("Share").At(Place.TopRight(14, 18, 88, 96)),
            EvolutionStars.Declare(62, out popup.stars, showsOpen: true).At(Place.TopLeft(12, 18, 122, 62)));
        return portrait.With(popup.portrait);
    }

    private static SceneObject Progress(RiroPopup popup)
    {
        var chips = new SceneObject("Chips")
        {
            Layout = Place.TopStrip(0, 60),
            Components = { new Row { Gap = 10 } },
            Children =
            {
                Kit.Chip(Kit.Icon("mood-sweet", 50).Part(out popup.personalityIcon), out popup.personality),
                Kit.Chip(Kit.Icon("zodiac-aries", 50).Part(out popup.signIcon), out popup.sign),
                Kit.Chip(Kit.Text("@Reveal_Rating", TextStyles.Quiet with { Size = 25 }), out popup.rarity, indent: 18),
            },
        };
        var levels = Meter("mint", Kit.Icon("level-up", 68), Line(8,
                Kit.Text("@RiroPopup_Level", TextStyles.Strong), Kit.Text("", TextStyles.Strong).Part(out popup.level),
                Kit.Text("", TextStyles.Body with { Color = Palette.Dusk }).Part(out popup.maxLevel)),
            () => popup.OpenInfoPopup(love: false)).At(Place.TopStrip(68, 82)).Part(out popup.levelUpProgress);
        levels.Children.Add(Line(8, Kit.Text("@RiroPopup_Next", TextStyles.Quiet with { Align = TextAlign.Right }).At(Place.Fill()),
            Kit.Text("", TextStyles.Strong).Part(out popup.nextLevel)).At(Place.TopRight(60, 0, 170, 42)));
        var love = Meter("pink", Kit.Icon("heart", 72), Line(8, Kit.Text("@RiroPopup_LoveLevel", TextStyles.Strong), Kit.Text("", TextStyles.Strong).Part(out popup.loveLevel)),
            () => popup.OpenInfoPopup(love: true)).At(Place.TopStrip(156, 82)).Part(out popup.loveSlider);
        popup.loveSlider.Object.Children.Add(Kit.Text("", TextStyles.Number).At(Place.Fill(8, 0, 8, 2)).Part(out popup.textLove));
        return new SceneObject("Progress")
        {
            Layout = Place.Fill(),
            Children =
            {
                chips, levels, love,
                Training(popup).At(Place.TopStrip(252, 290)),
                Kit.Row(20,
                    Kit.Cream("@RiroPopup_Dress", popup.OpenDressing, "dress").At(Place.Fill()),
                    Kit.Mint("@RiroPopup_LevelUp", popup.Upgrade).At(Place.Fill()).Part(out popup.levelUpButton)).At(Place.BottomStrip(22, 116)),
            },
        };
    }

    /// <summary>One after the other from the left.</summary>
    private static SceneObject Line(float gap, params ReadOnlySpan<SceneObject> parts) => new SceneObject("Line") { Components = { new Row { Gap = gap } } }.With(parts);

    /// <summary>A bar with a line over it, something round before it, and help behind it.</summary>
    private static SceneObject Meter(string color, SceneObject sign, SceneObject line, Action help) => new("Meter")
    {
        Children =
        {
            sign.At(Place.Left(-4, 72, 72)),
            line.At(Place.TopLeft(84, 0, 400, 42)),
            Kit.Bar(color).At(Place.BottomStrip(0, 40, 84)),
            Kit.Pressable(new ButtonLook { Depth = 0 }, new SceneObject("Face") { Layout = Place.Fill(), Children = { Kit.Icon("info", 42) } }, help).Named("Help").At(Place.TopRight(0, 0, 42, 42)),
        },
    };
}
