using Encore.Engine;

namespace Encore.Game;

/// <summary>Today's gift on a stage of light, and its week below.</summary>
internal static class DailyRewardScreen
{
    private const int DaysShown = 7;

    public static SceneObject Declare()
    {
        var popup = new DailyRewardPopup { currentDay = new() };
        var week = new SceneObject("Week") { Components = { new Row { Gap = 12 } } };
        popup.days = [.. Enumerable.Range(0, DaysShown).Select(_ =>
        {
            week.Children.Add(Day(out var day).At(Place.Fill()));
            return day;
        })];
        var today = popup.currentDay;
        var card = Kit.Card("@Daily_Title", 1180, 826,
            Kit.Glow().At(Place.Center(400, 400, 0, 158)),
            Kit.Text("", TextStyles.Heading.Centered()).Part(out today.day).At(Place.TopStrip(92, 48, 60, 60)),
            Kit.Image(null, 190, 190).Part(out today.rewardIcon).At(Place.Top(156, 190, 190)),
            Kit.Icon("check", 150).Part(out Image taken).At(Place.Top(176, 150, 150)),
            Kit.Text("", TextStyles.Reveal with { Outline = Palette.Ink }).Part(out today.amount).At(Place.Top(326, 400, 70)),
            week.At(Place.TopStrip(428, 182, 48, 48)),
            Kit.Row(20,
                Kit.Cream("@Daily_Double", icon: "video").At(Place.Center(360, 116)).Part(out popup._adClaimButton),
                Kit.Mint("@Daily_Take").At(Place.Center(360, 116)).Part(out popup._claimButton)).At(Place.BottomStrip(64, 116, 60, 60)),
            Kit.Close().Part(out Button close));
        popup._claimedFeedBack = today.claimed = taken.Object;
        (popup._acceptButton, popup._closeButton) = (popup._claimButton, close);
        return PopupFrame.Declare(DailyRewardPopup.PopupName, popup, card);
    }

    private static SceneObject Day(out DailyRewardPopup.Item day)
    {
        day = new DailyRewardPopup.Item();
        day.today = Kit.Frame("cell-selected").At(Place.Fill());
        day.claimed = Kit.Icon("check", 60).At(Place.BottomRight(-8, -10, 60, 60));
        return Kit.Frame("cell",
            day.today,
            Kit.Text("", TextStyles.Small.Centered()).Part(out day.day).At(Place.TopStrip(12, 34, 6, 6)),
            Kit.Image(null, 76, 76).Part(out day.rewardIcon).At(Place.Center(76, 76, 0, -2)),
            Kit.Text("", TextStyles.Number).Part(out day.amount).At(Place.BottomStrip(18, 34, 6, 6)),
            day.claimed);
    }
}
