using Encore.Engine;

namespace Encore.Game;

/// <summary>The codes that the game answers itself while no reward server is set.</summary>
public sealed class CodeTable : DataAsset
{
    public List<Entry> codes = [];

    /// <summary>For the older field of secret words: they greet, and give nothing.</summary>
    public List<Entry> secretWords = [];

    public sealed class Entry
    {
        public string code = "";

        /// <summary>The key of what it answers.</summary>
        public string reply = "";
        public List<RewardResponseData> bundles = [];
    }
}

/// <summary>Stands in for the reward server and for the older one.</summary>
internal sealed class RewardServer : ILocalService
{
    public const string Name = "rewards";
    public const string ClaimPath = "/api/claimV2/", LegacyPath = "/api/claim-reward";

    private const string UnknownWord = "Word_Unknown";

    private readonly CodeTable table = Assets.Load<CodeTable>("Ads/Codes");
    private readonly string game = ZevraFramework.KeysFile.ProjectName;

    /// <summary>By key, in the player's language. The worker only reads it; a change of language brings a new one.</summary>
    private Dictionary<string, string> replies = [];

    public RewardServer()
    {
        Translate();
        Localization.Instance.Localize += Translate;
    }

    public LocalReply Answer(LocalRequest request) => (request.Method, request.Path) switch
    {
        ("POST", ClaimPath) => LocalReply.Json(Find(table.codes, Uri.UnescapeDataString(request["reward"])) is { } known
            ? new RewardResponse { success = 1, game = game, reply = replies[known.reply], bundles = known.bundles }
            : new RewardResponse { message = "Unknown code" }),
        ("POST", LegacyPath) => LocalReply.Json(new Reward { game = request["gameName"], reply = replies[Find(table.secretWords, request["reward"])?.reply ?? UnknownWord] }),
        _ => LocalReply.NotFound,
    };

    private static CodeTable.Entry? Find(List<CodeTable.Entry> entries, string code) =>
        entries.Find(entry => entry.code.Equals(code.Trim(), StringComparison.OrdinalIgnoreCase));

    private void Translate() =>
        replies = table.codes.Concat(table.secretWords).Select(static entry => entry.reply).Append(UnknownWord).Distinct()
            .ToDictionary(static key => key, static key => Localization.Get(key));
}
