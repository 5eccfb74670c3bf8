using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>The mediation layer over a service that does what the house commercials never do: it fails, and repeats itself.</summary>
public sealed class MediationTests : GameRun
{
    private readonly Scripted service = new();
    private readonly List<bool> results = [];

    private void Start(IAdMediation mediation)
    {
        MonetisationStart.Mediation = mediation;
        foreach (var o in ZevraObjects.Declare()) Scenes.Current.Add(o);
        Host.Step();
    }

    private void Request() => Zevra.Ads!.ShowVideoAd((_, completed) => results.Add(completed), "AD_Gacha");

    private void AssertDelays(Func<int> attempts, Action fail, params float[] delays)
    {
        foreach (var delay in delays)
        {
            var before = attempts();
            fail();
            Host.Run(delay - 0.2f, frame: 0.1f);
            Assert.Equal(before, attempts());
            Host.Run(0.4f, frame: 0.1f);
            Assert.Equal(before + 1, attempts());
        }
    }

    [Fact]
    public void A_child_gets_child_directed_requests_and_no_user_id()
    {
        Preferences.SetInt(CCPA.AgeKey, 12);
        var house = new HouseMediation();
        Start(house);

        Assert.Equal((false, null, new AdSegment("minorUsers", 1, 12, false)), (house.Consent, house.UserId, house.Segment));
        Assert.Equal(("true", "true", "1"), (house.Metadata["is_child_directed"], house.Metadata["do_not_sell"], house.Metadata["Pangle_COPPA"]));
        Assert.True(Zevra.Ads!.IsAdAvaible());
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("2~43.2878.90~dv.7", true)]
    [InlineData("1~43.90", false)]
    [InlineData("2~12878.28781", false)]
    [InlineData("3~2878", null)]
    public void An_adults_consent_follows_the_form(string choice, bool? consent)
    {
        Preferences.SetText(ConsentForm.PartnersKey, choice);
        var house = new HouseMediation();
        Start(house);

        Assert.Equal((consent, "adultUsers", "false"), (house.Consent, house.Segment!.Name, house.Metadata["is_child_directed"]));
        Assert.Matches(@"^\d{4}-\d{4}-\d{12}-\d{8}$", house.UserId);
    }

    [Fact]
    public void Without_a_format_every_request_answers_at_once()
    {
        Commercials.SwitchOff();
        ServiceSettings.Current.isBannerAndroidEnabled = false;
        Start(service);
        Request();

        Assert.Equal([false], results);
        Assert.Equal((0, false, false), (service.Starts, Zevra.Ads!.IsAdAvaible(), Zevra.Ads.IsInterstitialReady()));
        Assert.Equal(["No LevelPlay Ad Format is enabled"], Host.Errors);
    }

    [Fact]
    public void Failed_starts_and_loads_are_tried_again_ever_later()
    {
        Start(service);
        AssertDelays(() => service.Starts, service.FailStart, 2, 4, 8);
        service.ReportStart();
        AssertDelays(() => service.Loads, service.FailLoad, 2, 4);
        service.ReportLoad();
        AssertDelays(() => service.Loads, service.FailLoad, 2);
    }

    [Theory]
    [InlineData("reward close", 1)]
    [InlineData("close reward", 1)]
    [InlineData("reward reward close reward", 1)]
    [InlineData("close", 0)]
    public void A_video_has_at_most_one_result(string events, int expected)
    {
        Start(service);
        service.ReportStart();
        var endings = 0;
        MonetisationStart.Ads!.LevelPlayAd!.LevelPlayRewardedVideoManager!.onVideoAdHasEnded += (_, _, _, _) => endings++;
        Request();
        Request();
        foreach (var name in events.Split(' '))
        {
            service.Raise(name);
            Host.Run(0.4f);
        }

        Assert.Equal((1, expected, 1), (service.Shows, endings, AudioMixer.MasterVolume));
        Assert.Equal(Enumerable.Repeat(true, expected), results);
    }

    private sealed class Scripted : IAdMediation, IRewardedVideos, IInterstitial
    {
        private static readonly AdError Error = new(7, "No fill");

        public event Action<string>? Started, Loaded;
        public event Action<AdError>? StartFailed, LoadFailed;
        public event Action<AdPlacement>? Rewarded;
        public event Action? Closed;
        public event Action<AdImpression?>? Impression { add { } remove { } }
        public event Action<AdError>? ShowFailed { add { } remove { } }
        public event Action<string>? Available { add { } remove { } }
        public event Action? Opened { add { } remove { } }
        public event Action? Displayed { add { } remove { } }
        public event Action? Clicked { add { } remove { } }

        public int Starts { get; private set; }
        public int Loads { get; private set; }
        public int Shows { get; private set; }
        public IRewardedVideos Videos => this;
        public bool IsAvailable => Shows == 0;
        public bool IsReady => false;

        public void ReportStart() => Started?.Invoke("");
        public void FailStart() => StartFailed?.Invoke(Error);
        public void ReportLoad() => Loaded?.Invoke("");
        public void FailLoad() => LoadFailed?.Invoke(Error);

        public void Raise(string name)
        {
            if (name == "close") Closed?.Invoke();
            else Rewarded?.Invoke(new AdPlacement("AD_Gacha", "Draw", 1));
        }

        public void Start(string appKey, IReadOnlyList<AdFormat> formats) => Starts++;
        public void Load() => Loads++;
        public void Show(string placement) => Shows++;
        public bool IsCapped(string placement) => false;
        public AdPlacement? Find(string placement) => null;
        public IInterstitial CreateInterstitial(string adUnit) => this;
        public IBanner CreateBanner(BannerRequest request) => throw new NotSupportedException();
        public void SetMetadata(string key, string value) { }
        public void SetConsent(bool consent) { }
        public void SetSegment(AdSegment segment) { }
        public void SetUserId(string id) { }
        public void EnableClientSideCallbacks() { }
        public void SetPaused(bool paused) { }
        public void LaunchTestSuite() { }
    }
}
