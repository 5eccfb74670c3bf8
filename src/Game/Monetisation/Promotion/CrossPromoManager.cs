using Encore.Engine;

namespace Encore.Game;

/// <summary>Promotes the maker's other titles: asks the server which, at most once a run, and keeps its answer for a while.</summary>
public partial class CrossPromoManager : Component, IOutlivesSave
{
    private const string DataKey = "CrossPromoManager.configData", StampKey = "CrossPromoManager.configTimeStamp", GroupKey = "CrossPromoManager.configAgeGroup";
    private const string ServerKey = "CrossPromoManager.configServer";

    private static CrossPromoManager? instance;

    /// <summary>Seconds for which a stored answer counts.</summary>
    public int configCacheTime = 3600;

    private CrossPromoCurrentApplication? application;
    private List<CrossPromoPromotedApplication> crossSale = [];
    private string cdnUrl = "", server = "";
    private AgeGroup ageGroup;

    public enum AgeGroup { Unknown = 0, Kid = 1, Adult = 2 }

    public static CrossPromoManager? Instance => instance.OrNone();

    protected override void OnCreate()
    {
        if (Instance is not null)
        {
            Remove();
            return;
        }
        instance = this;
        server = LocalServer.AddressOf(PromotionServer.Name, ServiceSettings.Current.crossPromoServer);
        UpdateAgeGroup();
    }

    private void UpdateAgeGroup()
    {
        ageGroup = CCPA.isMinor() ? AgeGroup.Kid : AgeGroup.Adult;
        Log.Info("[CrossPromo] defined age group: " + ageGroup);
        var before = Preferences.GetText(GroupKey, ageGroup.ToString());
        if (before != ageGroup.ToString()) Log.Info($"[CrossPromo] Age group has changed from '{before}' to '{ageGroup}', resetting config cache");
        if (before != ageGroup.ToString() || Preferences.GetText(ServerKey, server) != server)
        {
            Preferences.Delete(DataKey);
            Preferences.Delete(StampKey);
        }
        Preferences.SetText(GroupKey, ageGroup.ToString());
        Preferences.SetText(ServerKey, server);
        LoadConfigIfNecessary();
    }

    private void LoadConfigIfNecessary()
    {
        if (UnixStamp.AgeOf(StampKey) is not { } age || Usable(Preferences.GetText(DataKey)) is not { } stored)
        {
            Log.Info("[CrossPromo] Config is empty, requesting new");
            LoadConfig();
        }
        else if (age < configCacheTime)
        {
            Log.Info($"[CrossPromo] Using existent config file from {Preferences.GetText(StampKey)} as its only {age} seconds old");
            ActivateConfig(stored);
        }
        else
        {
            Log.Info($"Config is: {age} seconds old, requesting new");
            LoadConfig();
        }
    }

    private void LoadConfig()
    {
        if (Assets.Find<CrossPromoID>("CrossPromo/CrossPromoID") is not { googleId: { Length: > 0 } id })
        {
            Log.Error("[CrossPromo] Store id isn't set. Cross Promo will not work.");
            return;
        }
        var body = $$"""{"query": "query { application(googleId: \"{{id}}\", ageCategory: \"{{ageGroup.ToString().ToLowerInvariant()}}\") """
            + """{ id name googleId spacingLength crossSale { id name googleId media { filename imageSize enabled } weight clickUrl impressionUrl} }, cdnUrl } "}""";
        HttpRequestCore.Instance.PostJson(server + PromotionServer.QueryPath, body, null, request =>
        {
            if (!request.Succeeded || Usable(request.Text) is not { } config)
            {
                Log.Error("[CrossPromo] API Error: " + (request.Succeeded ? "the reply is no configuration" : request.Error));
                return;
            }
            Log.Info("[CrossPromo] Config json from API: " + OutsideText.Line(request.Text));
            Preferences.SetText(DataKey, request.Text);
            UnixStamp.Write(StampKey);
            Preferences.Flush();
            ActivateConfig(config);
        });
    }

    private static CrossPromoConfig? Usable(string reply) =>
        OutsideData.Read<CrossPromoData>(reply)?.data is { application.crossSale: not null } config && HttpRequestCore.IsWebAddress(config.cdnUrl) ? config : null;

    private void ActivateConfig(CrossPromoConfig config)
    {
        (application, cdnUrl) = (config.application!, config.cdnUrl!);
        // Ids and file names become paths.
        crossSale = application.crossSale!.FindAll(static app => app?.media is not null && IsPlainName(app.id));
        foreach (var app in crossSale) app.media.RemoveAll(static media => !IsPlainName(media?.filename));
        Log.Info($"[CrossPromo] Activating config with {crossSale.Count} cross apps");
        CleanupCrossPromoStorage();
        foreach (var size in OrderOfFetching) PrepareNextAd(size);
    }
}
