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
        new("Visitor", static host => host.Run(67, frame: 0.25f)),
    ];

    private static void Video(HeadlessHost host, float seconds)
    {
        Zevra.Ads!.ShowVideoAd(null, "AD_CompleteTraining");
        host.Run(seconds, frame: 0.1f);
    }
}
