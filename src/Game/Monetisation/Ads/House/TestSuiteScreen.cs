using Encore.Engine;

namespace Encore.Game;

/// <summary>For developers: all that the mediation service was told, and a way to play each format.</summary>
internal static class TestSuiteScreen
{
    private const int Order = CommercialScreen.Order - 2;

    public static void Open(HouseMediation house)
    {
        SceneObject? root = null;
        var facts = Kit.Column(0, Kit.Paragraph(TextTags.Escape(string.Join('\n', Facts(house))), TextStyles.Small)).At(Place.TopStrip(0, 0));
        facts.Get<Column>()!.FitsHeight = true;
        root = FrontScreen.Declare("TestSuite", Order, Close, Kit.Card("@Commercial_TestSuite", 1000, 840,
            Kit.Inset(Kit.Scroll(facts)).At(Place.Fill(50, 92, 50, 190)),
            Kit.Row(20,
                Kit.Cream(nameof(AdFormat.Rewarded), static () => Zevra.Ads?.ShowVideoAd(null, "")).At(Place.Center(340, 104)),
                Kit.Cream(nameof(AdFormat.Interstitial), static () => Zevra.Ads?.ShowInterstitial(null, "")).At(Place.Center(340, 104))).At(Place.BottomStrip(64, 104)),
            Kit.Close(Close)));
        Scenes.Current.Add(root);

        void Close() => root?.Remove();
    }

    private static IEnumerable<string> Facts(HouseMediation house) =>
    [
        $"consent = {house.Consent}",
        $"segment = {house.Segment}",
        $"user = {house.UserId}",
        $"client-side callbacks = {house.HasClientSideCallbacks}",
        .. house.Metadata.Select(static (entry, place) => $"{Unbranded(entry.Key, place)} = {entry.Value}"),
    ];

    /// <summary>The flags of single networks begin with their names, which no screen shows.</summary>
    private static string Unbranded(string key, int place) => key.Split('_', 2) is [not ("is" or "do"), var flag] ? $"#{place + 1} {flag}" : key;
}
