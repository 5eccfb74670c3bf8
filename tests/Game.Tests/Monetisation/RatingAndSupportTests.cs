using Encore.Game.Tests.Screens;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class RatingAndSupportTests : GameRun
{
    private const string Page = "https://example.org/rate";

    public RatingAndSupportTests() => ScreenTable.EnterAcademy(Host);

    private static RateMeManager Rating => Zevra.RateMe!;

    private bool IsDueAfter(double hours, int launches)
    {
        Host.LocalNow += TimeSpan.FromHours(hours);
        Preferences.SetInt("RateManager_AppUsageCount", launches);
        return Rating.CanAskForReview();
    }

    [Fact]
    public void The_prompt_comes_after_two_hours_and_then_only_after_six_launches()
    {
        Assert.Equal([false, false, true, false, true], new[] { IsDueAfter(0, 1), IsDueAfter(1.9, 1), IsDueAfter(0.2, 1), IsDueAfter(3, 5), IsDueAfter(0, 6) });

        foreach (var date in (string[])["nonsense", "01/01/2035 10:00:00"])
        {
            Preferences.SetText("RateManager_PromptLastShown", date);
            Assert.Equal([false, true], new[] { IsDueAfter(9, 9), IsDueAfter(2.1, 9) });
        }
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("1.0.7", 1)]
    [InlineData("0.9.0", 0)]
    public void Dont_ask_again_is_lifted_only_by_a_version_other_than_the_rated_one(string rated, int holds)
    {
        Preferences.SetText("RateManager_VersionLastRated", rated);
        Preferences.SetInt("RateManager_DontShow", 1);
        Rating.CanAskForReview();
        Assert.Equal(holds, Preferences.GetInt("RateManager_DontShow"));
    }

    [Fact]
    public void Nobody_is_asked_without_a_page_or_after_dont_ask_again()
    {
        Rating.AskForNextReview();
        Assert.Null(Zevra.PopUp!.Top);

        ServiceSettings.Current.rateAddress = Page;
        Rating.AskForNextReview();
        Host.Run(0.6f);
        Host.Click(Rating.RateMeUI!.DontShowAgainButton.Object);
        Host.Run(0.6f);
        Rating.AskForNextReview();
        Assert.Null(Zevra.PopUp.Top);
    }

    [Fact]
    public void A_child_is_asked_before_the_page_opens_and_escape_closes_only_the_question()
    {
        ServiceSettings.Current.rateAddress = Page;
        CCPA.SetAge(12);
        Rating.AskForReviewNow();
        Host.Run(0.6f);
        Host.Click(Rating.RateMeUI!.LeaveFeedback!.Object);
        Host.Press(Key.Escape);
        Assert.Empty(Host.OpenedUrls);

        // The stars answer as the button does.
        Host.Click(Rating.RateMeUI.Object.FindDeep("Stars")!);
        Host.Run(0.4f);
        Host.Click(Scenes.Find<OutAppMessage>()!.acceptButton.Object);
        Assert.Equal([Page], Host.OpenedUrls);
        Assert.Equal("1.0.0", Preferences.GetText("RateManager_VersionLastRated"));
    }

    [Theory]
    [InlineData("Interface/Missing", "Leave_Text")]
    [InlineData(OutAppMessage.Path, "")]
    public void A_child_is_asked_even_if_the_screen_or_its_text_is_missing(string route, string text)
    {
        ServiceSettings.Current.rateAddress = Page;
        CCPA.SetAge(12);
        (Rating.outAppPopupRoute, Rating.outAppMessage) = (route, text);
        Rating.RateWithWarning();
        Host.Run(0.4f);
        Assert.Empty(Host.OpenedUrls);

        Host.Click(Scenes.Find<OutAppMessage>()!.acceptButton.Object);
        Assert.Equal([Page], Host.OpenedUrls);
    }

    [Fact]
    public void A_letter_opens_filled_in_and_without_an_address_there_is_what_support_asks_for()
    {
        Host.DeviceId = "AB-CD";
        SettingsPopup.WriteToUs();
        Host.Run(0.6f);
        var card = Zevra.PopUp!.Top!.Object;
        Assert.False(card.FindDeep("Write")!.ActiveInHierarchy);
        Host.Click(card.FindDeep("Copy")!);
        Assert.Equal("V: 1.0.0, ID: ADCB", Host.Clipboard);

        ServiceSettings.Current.supportAddress = "help@example.org";
        Zevra.PopUp.CloseAll();
        SettingsPopup.WriteToUs();
        Host.Run(0.6f);
        card = Zevra.PopUp.Top!.Object;
        Host.Click(card.GetInChildren<Choice>()!.Buttons[2].Object);
        Host.Click(card.FindDeep("Write")!);
        Assert.StartsWith("mailto:help@example.org?subject=Encore%20Academy%20-%20%3AV%3A%201.0.0%20-%20SUGGESTION&body=The%20next", Assert.Single(Host.OpenedUrls), StringComparison.Ordinal);
    }

    [Fact]
    public void The_first_session_is_counted_once_and_an_impression_for_every_age()
    {
        CCPA.SetAge(12);
        MonetisationStart.Begin();
        MonetisationStart.Begin();
        QXAnalyticsAdapter.TrackAdImpressionEvent("House", "", "", 0, "");
        Host.Run(0.1f);
        Assert.Equal((2, 1, 1), (Scenes.Find<AdjustSessionTracking>()!.TotalSessions, Preferences.GetInt("Analytics.User.Total_Sessions"), Preferences.GetInt("Analytics.User.Total_Ads_Watched")));
        Assert.Empty(Storage.User.List("analytics"));
    }
}
