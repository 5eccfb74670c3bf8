using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Where conversations find their flowcharts, characters and dialogs: one live instance for each key, made from its template
/// when it is first asked for.
/// </summary>
public static class NarrativeAssets
{
    internal const string FlowchartsPath = FlowchartAssetRecord.Folder + "/FlowchartRecord";
    internal const string CharactersPath = CharactersAssetRecord.Folder + "/CharactersRecord";
    internal const string DialogsPath = SayDialogAssetRecord.Folder + "/SayDialogRecord";
    internal const string MenusPath = ZevraMenuAssetRecord.Folder + "/MenuDialogRecord";

    /// <summary>The dialog of everybody who has none of his own.</summary>
    public const string DefaultSay = "_DefaultSay_";

    private static readonly Dictionary<string, ZevraFlowchart> activeFlowcharts = [];
    private static readonly Dictionary<string, ZevraCharacter> activeCharacters = [];
    private static readonly Dictionary<string, ZevraSayDialog> activeDialogs = [];
    private static readonly Dictionary<string, ZevraMenuDialog> activeMenuDialogs = [];

    private static FlowchartAssetRecord? flowcharts;
    private static CharactersAssetRecord? characters;
    private static SayDialogAssetRecord? dialogs;
    private static ZevraMenuAssetRecord? menus;

    /// <summary>The flowchart that a tap ran last.</summary>
    public static Flowchart? lastFlowChart { get; private set; }

    public static FlowchartAssetRecord? Flowcharts => flowcharts ??= Assets.Find<FlowchartAssetRecord>(FlowchartsPath);

    public static CharactersAssetRecord? Characters => characters ??= Assets.Find<CharactersAssetRecord>(CharactersPath);

    public static SayDialogAssetRecord? Dialogs
    {
        get
        {
            if (dialogs is null) (dialogs = Assets.Find<SayDialogAssetRecord>(DialogsPath))?.Refresh();
            return dialogs;
        }
    }

    public static ZevraMenuAssetRecord? Menus
    {
        get
        {
            if (menus is null) (menus = Assets.Find<ZevraMenuAssetRecord>(MenusPath))?.Refresh();
            return menus;
        }
    }

    public static ZevraFlowchart? GetActiveFlowchart(string key) =>
        Known(activeFlowcharts, key) ?? Make(activeFlowcharts, key, Flowcharts?.GetAssetByKey(key));

    public static ZevraCharacter? GetCharacter(string key)
    {
        if (Known(activeCharacters, key) is { } known) return known;
        // Its first listing fills the record.
        Characters?.GetAssets();
        return Make(activeCharacters, key, Characters?.GetAsset(key));
    }

    /// <summary>The dialog of that name, else one of the usual kind that belongs to the key alone.</summary>
    public static ZevraSayDialog? GetSayDialogue(string key) =>
        Known(activeDialogs, key) ?? Make(activeDialogs, key, Dialogs?.GetAsset(key)) ?? GetDefault(key);

    /// <summary>A speaker's own dialog, or the usual one.</summary>
    internal static ZevraSayDialog? GetSayDialogue(Character? speaker) => GetSayDialogue(speaker?.SetSayDialog ?? DefaultSay);

    public static ZevraMenuDialog? GetMenuDialog(string key) =>
        Known(activeMenuDialogs, key) ?? Make(activeMenuDialogs, key, Menus?.GetAsset(key)) ?? GetDefaultMenuDialog(key);

    public static ZevraSayDialog? GetDefault(string key) => MakeDefault(activeDialogs, key, "SayDialog");

    public static ZevraMenuDialog? GetDefaultMenuDialog(string key) => MakeDefault(activeMenuDialogs, key, "MenuDialog");

    public static List<string>? GetDialogNames() => Dialogs?.GetCharacterNames();

    /// <summary>Drops whatever is being said.</summary>
    public static void ResetAllActiveSayDialogs()
    {
        foreach (var dialog in activeDialogs.Values)
            if (dialog.IsAlive()) dialog.Stop();
    }

    public static void AssignLastFlowchart(Flowchart? flowchart) => lastFlowChart = flowchart;

    public static void StopAllBlocksInLastFlowcharts()
    {
        if (lastFlowChart.IsAlive())
        {
            lastFlowChart.StopAllBlocks();
            foreach (var flowchart in lastFlowChart.Object.GetAllInChildren<Flowchart>(includeInactive: true)) flowchart.StopAllBlocks();
        }
        lastFlowChart = null;
    }

    /// <summary>Removes all live flowcharts and dialogs, as when the academy is left for a concert. Characters stay.</summary>
    public static void CleanSceneNarrativeAssets()
    {
        Clean(activeFlowcharts);
        Clean(activeDialogs);
        Clean(activeMenuDialogs);
    }

    private static void Clean<T>(Dictionary<string, T> cache) where T : Component
    {
        foreach (var component in cache.Values)
            if (component.IsAlive()) component.Object.Remove();
        cache.Clear();
    }

    /// <summary>An instance that went with its scene is no longer known.</summary>
    private static T? Known<T>(Dictionary<string, T> cache, string key) where T : Component => cache.GetValueOrDefault(key).OrNone();

    private static T? Make<T>(Dictionary<string, T> cache, string key, Template? template) where T : Component =>
        template is null ? null : cache[key] = template.Instantiate<T>();

    private static T? MakeDefault<T>(Dictionary<string, T> cache, string key, string template) where T : Component
    {
        var made = Make(cache, key, Assets.Find<Template>(template));
        if (made is null) return null;
        made.Object.Active = false;
        made.Object.Name = template;
        return made;
    }
}
