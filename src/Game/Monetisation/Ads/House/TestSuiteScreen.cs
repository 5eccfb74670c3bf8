using Encore.Engine;

namespace Encore.Game;

/// <summary>For developers: all that the mediation service was told, and a way to play each format.</summary>
internal sealed class TestSuiteScreen : Component
{
    private const int Order = CommercialScreen.Order - 2;

    private readonly InputClaim input = new();

    public static void Open(HouseMediation house)
    {
        var screen = new TestSuiteScreen();
        var root = new SceneObject("TestSuite") { Components = { new Canvas { SortingLayer = "OverUI", SortingOrder = Order }, screen.input, screen } };
        var facts = Kit.Column(0, Kit.Paragraph(TextTags.Escape(string.Join('\n', Facts(house))), TextStyles.Small)).At(Place.TopStrip(0, 0));
        facts.Get<Column>()!.FitsHeight = true;
        root.With(Kit.Overlay(root.Remove), Kit.Card("@Commercial_TestSuite", 1000, 840,
            Kit.Inset(Kit.Scroll(facts)).At(Place.Fill(50, 92, 50, 190)),
            Kit.Row(20,
                Kit.Cream(nameof(AdFormat.Rewarded), static () => Zevra.Ads?.ShowVideoAd(null, "")).At(Place.Center(340, 104)),
                Kit.Cream(nameof(AdFormat.Interstitial), static () => Zevra.Ads?.ShowInterstitial(null, "")).At(Place.Center(340, 104))).At(Place.BottomStrip(64, 104)),
            Kit.Close(root.Remove)));
        Scenes.Current.Add(root);
    }

    protected override void OnUpdate()
    {
        if (input.BackPressed) Object.Remove();
    }

    private static IEnumerable<string> Facts(HouseMediation house) =>
    [
        $"consent = {house.Consent}",
        $"segment = {house.Segment}",
        $"user = {house.UserId}",
        $"client-side callbacks = {house.HasClientSideCallbacks}",
        .. house.Metadata.Select(static entry => $"{entry.Key} = {entry.Value}"),
    ];
}
