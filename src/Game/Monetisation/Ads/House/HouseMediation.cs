using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The game's own mediation service: it plays the house commercials, earns nothing and sends nothing. What it is told about
/// the player is only kept, for its test suite.
/// </summary>
public sealed class HouseMediation : IAdMediation
{
    public const string Network = "House";

    private readonly Programme programme = new();
    private IReadOnlyList<AdFormat> formats = [];

    public HouseMediation() => Videos = new HouseVideos(this);

    public event Action<string>? Started;
    public event Action<AdImpression?>? Impression;

    /// <summary>All that it needs lies in the game, so it always starts.</summary>
    public event Action<AdError>? StartFailed { add { } remove { } }

    public IRewardedVideos Videos { get; }

    public OrderedDictionary<string, string> Metadata { get; } = [];
    public bool? Consent { get; private set; }
    public AdSegment? Segment { get; private set; }
    public string? UserId { get; private set; }
    public bool HasClientSideCallbacks { get; private set; }
    public bool IsPaused { get; private set; }

    public void Start(string appKey, IReadOnlyList<AdFormat> formats)
    {
        this.formats = formats;
        MainThread.Post(() => Started?.Invoke(string.Join(", ", formats)));
    }

    public void SetMetadata(string key, string value) => Metadata[key] = value;

    public void SetConsent(bool consent) => Consent = consent;

    public void SetSegment(AdSegment segment) => Segment = segment;

    public void SetUserId(string id) => UserId = id;

    public void EnableClientSideCallbacks() => HasClientSideCallbacks = true;

    public void SetPaused(bool paused) => IsPaused = paused;

    public void LaunchTestSuite() => TestSuiteScreen.Open(this);

    public IInterstitial CreateInterstitial(string adUnit) => new HouseInterstitial(this);

    public IBanner CreateBanner(BannerRequest request) => new HouseBanner(this, request);

    internal bool Offers(AdFormat format) => formats.Contains(format);

    /// <summary>Plays the next commercial.</summary>
    /// <param name="placement">Where it was asked for.</param>
    /// <param name="reward">What it brings; null makes it an interstitial.</param>
    internal CommercialScreen Broadcast(string placement, PlacementTable.Entry? reward)
    {
        var commercial = programme.NextCommercial();
        Report(commercial, placement, reward is null ? AdFormat.Interstitial : AdFormat.Rewarded);
        return CommercialScreen.Open(this, commercial, programme.NextIdol(), reward);
    }

    internal void Report(Commercial commercial, string placement, AdFormat format) =>
        Impression?.Invoke(new AdImpression(Network, placement, format.ToString(), 0, commercial.Name, commercial.Art, RandomId.Draw()));
}
