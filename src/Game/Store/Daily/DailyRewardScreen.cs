using Encore.Engine;

namespace Encore.Game;

/// <summary>Today's gift on a stage of light, and its week below.</summary>
internal static class DailyRewardScreen
{
    private const int DaysShown = 7;

    public static SceneObject Declare()
    {
        var week = new SceneObject("Week") { Components = { new Row { Gap = 12 } } };
        DailyRewardPopup.Item[] days = [.. Enumerable.Range(0, DaysShown).Select(_ =>
        {
            week.Children.Add(Day(out var day).At(Place.Fill()));
            return day;
        })];
        var card = Kit.Card("@Daily_Title", 1180, 826,
            Stage().At(Place.TopStrip(84, 328, 48, 48)),
            Kit.Glow().At(Place.Center(400, 400, 0, 158)),
            Kit.Text("", TextStyles.Heading.Centered()).Part(out Label title).At(Place.TopStrip(92, 48, 60, 60)),
            Kit.Image(null, 190, 190).Part(out Image gift).At(Place.Top(156, 190, 190)),
            Kit.Icon("check", 150).Part(out Image taken).At(Place.Top(176, 150, 150)),
            Kit.Text("", TextStyles.Reveal with { Outline = Palette.Ink }).Part(out Label amount).At(Place.Top(326, 400, 70)),
            week.At(Place.TopStrip(428, 182, 48, 48)),
            Kit.Row(20,
                Kit.Cream("@Daily_Double", icon: "video").At(Place.Center(360, 116)).Part(out Button twice),
                Kit.Mint("@Daily_Take").At(Place.Center(360, 116)).Part(out Button take)).At(Place.BottomStrip(64, 116, 60, 60)),
            Kit.Close().Part(out Button close));
        var popup = new DailyRewardPopup
        {
            currentDay = new() { day = title, rewardIcon = gift, amount = amount, claimed = taken.Object },
            days = days,
            _claimedFeedBack = taken.Object,
            _claimButton = take,
            _adClaimButton = twice,
            _acceptButton = take,
            _closeButton = close,
        };
        return PopupFrame.Declare(DailyRewardPopup.PopupName, popup, card);
    }

    /// <summary>Stars drift by. Their paper is wider than any card, so that they keep their shape.</summary>
    private static SceneObject Stage() => new("Stage")
    {
        Components = { new Panel { Tint = Color.Lerp(Color.White, Palette.Sun, 0.3f), CornerRadius = 30 }, new ClipArea { CornerRadius = 30 } },
        Children =
        {
            new SceneObject("Stars")
            {
                Layout = Place.Center(1120, 480),
                Components = { new RawImage { Picture = Kit.Piece("star-paper"), Part = new(0, 0, 7, 3) }, new RawImageScroll { xSpeed = 0.1f, ySpeed = -0.06f } },
            },
        },
    };

    private static SceneObject Day(out DailyRewardPopup.Item day)
    {
        var today = Kit.Frame("cell-selected").At(Place.Fill());
        var claimed = Kit.Icon("check", 64).At(Place.Center(64, 64, 24, 0));
        var cell = Kit.Frame("cell",
            today,
            Kit.Text("", TextStyles.Small.Centered()).Part(out Label title).At(Place.TopStrip(12, 34, 6, 6)),
            Kit.Image(null, 76, 76).Part(out Image gift).At(Place.Center(76, 76, 0, 6)),
            Kit.Text("", TextStyles.Strong.Centered()).Part(out Label amount).At(Place.BottomStrip(18, 34, 6, 6)),
            claimed);
        day = new() { day = title, rewardIcon = gift, amount = amount, claimed = claimed, today = today };
        return cell;
    }
}
