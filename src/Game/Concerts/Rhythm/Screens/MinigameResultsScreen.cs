using Encore.Engine;

namespace Encore.Game;

/// <summary>The results popup: the idol's face says it first, then the grade, the counts and the rewards.</summary>
internal static class MinigameResultsScreen
{
    public static SceneObject Declare()
    {
        var popup = new MinigameResultsPopup { reward1Amount = 15, reward2Amount = 25, reward3Amount = 35, rewardShardsAmount = 2 };
        var card = Kit.Card("", 1320, 850,
            Kit.Ribbon("").Part(out popup.songTitle),
            Kit.Close().Part(out Button close),
            Portrait(popup).At(Place.TopLeft(48, 96, 380, 560), Place.Top(96, 460, 480)),
            Counts(popup).At(Place.TopStrip(96, 330, 452, 48), Place.TopStrip(606, 330, 48, 48)),
            Kit.Row(24,
                Slot("coin", out popup.reward1Image, out popup.reward1Text),
                Slot("coin", out popup.reward2Image, out popup.reward2Text),
                popup.thirdCoins = Slot("coin", out popup.reward3Image, out popup.reward3Text),
                popup.thirdShards = Slot("shard", out popup.rewardShardsImage, out popup.rewardShardsText))
                .Named("Rewards").At(Place.TopStrip(446, 206, 452, 48), Place.TopStrip(960, 206, 48, 48)),
            new SceneObject("Buttons").At(Place.BottomStrip(42, 120, 48, 48), Place.BottomStrip(42, 120, 24, 24)).With(Buttons(popup)),
            Kit.Burst(Effects.Confetti).Part(out popup.confetti)).Tall(1380);
        popup._closeButton = close;
        return PopupFrame.Declare(MinigameResultsPopup.PopupName, popup, card, "Counts", "Rewards", "Buttons");
    }

    private static SceneObject Portrait(MinigameResultsPopup popup) => new SceneObject("Portrait")
    {
        Components = { new Panel { Tint = Color.Hex("#FFD3E2"), CornerRadius = 34 } },
        Children =
        {
            Kit.Backlight(34),
            Kit.Image(null, 0, 0).At(Place.Fill(14, 20, 14, 20)).Part(out popup.characterImage),
            Kit.Frame("badge-sale", Kit.Text("", TextStyles.Reveal with { Size = 88 }).At(Place.Fill()).Part(out popup.gradeText)).Named("Grade")
                .At(Place.TopLeft(-30, -40, 160, 160), Place.TopLeft(-80, 16, 160, 160)),
        },
    };

    private static SceneObject Counts(MinigameResultsPopup popup)
    {
        var counts = new SceneObject("Counts") { Components = { new Column { Gap = 8 } } };
        counts.With(
            Line("star", "@Rhythm_Perfect", out popup.perfectsText), Line("check", "@Rhythm_Good", out popup.goodsText),
            Line("cross", "@Rhythm_Miss", out popup.missesText), Line("music", "@Rhythm_Notes", out popup.notesText),
            Line("heart", "@Rhythm_Combo", out popup.comboText));
        return counts;
    }

    private static SceneObject Line(string icon, string text, out Label value) => new SceneObject(text)
    {
        Layout = Place.TopStrip(0, 58),
        Components = { new Panel { Tint = Palette.Peach, CornerRadius = 29 } },
    }.With(
        Kit.Image(icon == "star" ? Pictures.Load("art/effects/star") : Kit.IconPicture(icon), 46, 46).At(Place.Left(14, 46, 46)),
        Kit.Text(text, TextStyles.Strong).At(Place.Fill(76, 0, 200)),
        Kit.Text("", TextStyles.Heading with { Align = TextAlign.Right }).At(Place.Right(26, 180, 50)).Part(out value));

    private static SceneObject Slot(string icon, out Image image, out Label amount) => Kit.Frame("cell",
        Kit.Icon(icon, 110).At(Place.Top(14, 104, 104)).Part(out image),
        Kit.Text("", TextStyles.Heading.Centered()).At(Place.BottomStrip(20, 58, 12, 12)).Part(out amount)).Named("Slot").At(Place.Center(230, 200));

    private static SceneObject Buttons(MinigameResultsPopup popup)
    {
        var twice = Kit.Pink("@Rhythm_Double", popup.LaunchDoubleReward, "video").Named("Double").At(Place.Center(300, 120));
        twice.Components.Add(popup.doubleRewardCanvasGroup = new CanvasGroup());
        var row = Kit.Row(20,
            Kit.Cream("@Rhythm_Retry", popup.Retry, "rotate").Named("Retry").At(Place.Center(300, 112)),
            twice,
            Kit.Mint("@Rhythm_Accept", icon: "check").Named("Accept").At(Place.Center(300, 120)).Part(out Button accept)).At(Place.Fill());
        popup._acceptButton = accept;
        return row;
    }
}
