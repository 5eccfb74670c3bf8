/*
 * Lays out the results card and hands its labels, images and buttons to a MinigameResultsPopup.
 * The helpers below build the repeated pieces and give their changing parts back through out
 * parameters, mostly blank until the popup's Init fills them. The card comes first and the popup
 * second, since the popup's required fields are those very parts. Retry and Double are therefore
 * wired last, when there is a popup to call.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The results popup: the idol's face says it first, then the grade, the counts and the rewards.</summary>
internal static class MinigameResultsScreen
{
    public static SceneObject Declare()
    {
        // Where At gets two places, the first fits the 862 high card and the second the tall one
        // of 1392. In the first, the portrait ends at 48 + 380 = 428, and the counts and rewards
        // start 24 further on, at 452. In the second they stack: portrait to 576, counts from 606
        // to 936, rewards from 960. The five count lines need 5 * 58 + 4 * 8 = 322 of their 330.
        // The rewards row declares four slots but has room for three on the wide card, which holds
        // because the popup shows either the third coins or the shards.
        var card = Kit.Card("", 1320, 862,
            Kit.Ribbon("").Part(out Label title),
            Kit.Close().Part(out Button close),
            Portrait(out var idol, out var grade).At(Place.TopLeft(48, 96, 380, 560), Place.Top(96, 460, 480)),
            new SceneObject("Counts") { Components = { new Column { Gap = 8 } } }.With(
                Line("star", "@Rhythm_Perfect", out var perfects), Line("check", "@Rhythm_Good", out var goods), Line("cross", "@Rhythm_Miss", out var misses),
                Line("music", "@Rhythm_Notes", out var notes), Line("heart", "@Rhythm_Combo", out var combo))
                .At(Place.TopStrip(96, 330, 452, 48), Place.TopStrip(606, 330, 48, 48)),
            Kit.Row(24,
                Slot("coin", out var firstIcon, out var first),
                Slot("coin", out var secondIcon, out var second),
                Slot("coin", out var thirdIcon, out var third).As(out var thirdCoins),
                Slot("shard", out var shardsIcon, out var shards).As(out var thirdShards))
                .Named("Rewards").At(Place.TopStrip(446, 206, 452, 48), Place.TopStrip(960, 206, 48, 48)),
            Kit.Row(20,
                Kit.Cream("@Rhythm_Retry", icon: "rotate").Named("Retry").At(Place.Center(344, 114)).Part(out Button retry),
                Kit.Pink("@Rhythm_Double", icon: "video").Named("Double").At(Place.Center(290, 114)).Part(out Button twice).With(new CanvasGroup().As(out var offer)),
                Kit.Mint("@Rhythm_Accept", icon: "check").Named("Accept").At(Place.Center(270, 114)).Part(out Button accept))
                .Named("Buttons").At(Place.BottomStrip(54, 120, 48, 48), Place.BottomStrip(54, 120, 24, 24)),
            Kit.Burst(Effects.Confetti).Part(out ParticleEmitter confetti)).Tall(1392);
        // A full round pays 15 + 25 + 35 = 75 coins, or 40 coins and 2 shards while the song still
        // has its shards.
        var popup = new MinigameResultsPopup
        {
            keepsStrayTapsOff = true,
            reward1Amount = 15,
            reward2Amount = 25,
            reward3Amount = 35,
            rewardShardsAmount = 2,
            songTitle = title,
            characterImage = idol,
            gradeText = grade,
            perfectsText = perfects,
            goodsText = goods,
            missesText = misses,
            notesText = notes,
            comboText = combo,
            reward1Image = firstIcon,
            reward1Text = first,
            reward2Image = secondIcon,
            reward2Text = second,
            reward3Image = thirdIcon,
            reward3Text = third,
            rewardShardsImage = shardsIcon,
            rewardShardsText = shards,
            thirdCoins = thirdCoins,
            thirdShards = thirdShards,
            doubleRewardCanvasGroup = offer,
            confetti = confetti,
            _closeButton = close,
            _acceptButton = accept,
        };
        (retry.Clicked, twice.Clicked) = (popup.Retry, popup.LaunchDoubleReward);
        // The strings are names given to parts of the card above; change both together.
        return PopupFrame.Declare(MinigameResultsPopup.PopupName, popup, card, "Counts", "Rewards", "Buttons");
    }

    /// <summary>
    /// The grade's badge has negative offsets, so that it hangs over the portrait's corner instead
    /// of covering the face.
    /// </summary>
    private static SceneObject Portrait(out Image idol, out Label grade) => new("Portrait")
    {
        Components = { new Panel { Tint = Color.Hex("#FFD3E2"), CornerRadius = 34 } },
        Children =
        {
            Kit.Backlight(34),
            Kit.Image(null, 0, 0).At(Place.Fill(14, 20, 14, 20)).Part(out idol),
            Kit.Frame("badge-sale", Kit.Text("", TextStyles.Reveal with { Size = 88 }).At(Place.Fill()).Part(out grade)).Named("Grade")
                .At(Place.TopLeft(-30, -40, 160, 160), Place.TopLeft(-80, 16, 160, 160)),
        },
    };

    /// <summary>
    /// The text key also serves as the object's name. The star is loaded from the effects art, the
    /// other icons through Kit. A radius of 29 is half the height of 58, which rounds the ends
    /// fully.
    /// </summary>
    private static SceneObject Line(string icon, string text, out Label value) => new SceneObject(text)
    {
        Layout = Place.TopStrip(0, 58),
        Components = { new Panel { Tint = Palette.Peach, CornerRadius = 29 } },
    }.With(
        Kit.Image(icon == "star" ? Pictures.Load("art/effects/star") : Kit.IconPicture(icon), 46, 46).At(Place.Left(14, 46, 46)),
        Kit.Text(text, TextStyles.Strong).At(Place.Fill(76, 0, 200)),
        Kit.Text("", TextStyles.Heading with { Align = TextAlign.Right }).At(Place.Right(26, 180, 50)).Part(out value));

    /// <summary>
    /// Image and amount are handed out because the popup fades the one and rewrites the other when
    /// a reward is missed.
    /// </summary>
    private static SceneObject Slot(string icon, out Image image, out Label amount) => Kit.Frame("cell",
        Kit.Icon(icon, 110).At(Place.Top(14, 104, 104)).Part(out image),
        Kit.Text("", TextStyles.Heading.Centered()).At(Place.BottomStrip(20, 58, 12, 12)).Part(out amount)).Named("Slot").At(Place.Center(230, 200));
}
