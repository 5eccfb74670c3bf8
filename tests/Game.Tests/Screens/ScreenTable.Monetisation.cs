using Encore.Engine;

namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    private static Screen[] Monetisation =>
    [
        new("Commercial", static host => Video(host, 3.5f)),
        new("Commercial, leaving", static host =>
        {
            Video(host, 2);
            host.Press(Key.Escape);
        }),
        new("Commercial, end card", static host => Video(host, 6)),
        new("Commercial, test suite", static _ => MonetisationStart.Mediation!.LaunchTestSuite()),
        new("Visitor", static host =>
        {
            host.Run(67, frame: 0.25f);
            ZTGameManager.CameraController.Center(Find<RiroInteractionController>().Object.WorldPosition);
        }),
        new(MoreGamesPopup.PopupName, static host => MoreGames(host)),
        new("Poster, of the older list", static _ => SettingsPopup.OpenMoreGames()),
        new(MoreGamesPopup.PopupName + ", with pages", static host =>
        {
            TitleTable.Current.titles.ForEach(static title => title.link = "https://example.org/game");
            MoreGames(host);
        }),
        new("Poster, full screen", static host =>
        {
            TitleTable.Current.titles.ForEach(static title => title.link = "https://example.org/game");
            MoreGames(host);
            CrossPromoExample.ShowFullscreen();
        }),
        new("Poster, banner", static host =>
        {
            MoreGames(host);
            CrossPromoExample.ShowBannerAnimated();
        }),
        new(HouseOfferwall.PopupName, static _ => Zevra.Ads!.ShowOfferwall(null)),
        new(RateUsPopup.PopupName, static _ => Zevra.RateMe!.AskForReviewNow()),
        Plain(ContactScreen.Name),
        new(ContactScreen.Name + ", with an address", static _ =>
        {
            ServiceSettings.Current.supportAddress = "help@example.org";
            SettingsPopup.WriteToUs();
        }),
        new("OutAppMessage", static _ => OutAppMessage.Ask(static () => { })),
        new("Share card", static _ => Zevra.Share!.ShareIdol(Idol)),
    ];

    /// <summary>Opens the page of other games, past the poster that greets the first visit.</summary>
    public static MoreGamesPopup MoreGames(HeadlessHost host)
    {
        SettingsPopup.OpenMoreGames();
        host.Run(0.8f);
        if (Scenes.Find<FrontScreen>() is not null) host.Press(Key.Escape);
        return Find<MoreGamesPopup>();
    }

    private static void Video(HeadlessHost host, float seconds)
    {
        Zevra.Ads!.ShowVideoAd(null, "AD_CompleteTraining");
        host.Run(seconds, frame: 0.1f);
    }
}
