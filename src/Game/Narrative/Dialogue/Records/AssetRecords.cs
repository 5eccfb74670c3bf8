/*
 * Four records that find dialogue templates by key and differ mainly in when they refill.
 * Flowcharts and say dialogs reread their folder on the overridden lookups, menus only while
 * empty, and characters at their first listing. GetAsset refills none of them, so callers such as
 * NarrativeAssets must have the record filled beforehand.
 */
using Encore.Engine;

namespace Encore.Game;

public class FlowchartAssetRecord : BaseAssetRecord<ZevraFlowchart>
{
    public const string Folder = "Flowcharts";

    public override void Refresh() => RefreshByName(Folder);

    public override Template? GetAssetByKey(string key)
    {
        Refresh();
        return base.GetAssetByKey(key);
    }

    public List<string> GetKeys()
    {
        Refresh();
        return [.. assetRegistry.Keys];
    }

    /// <summary>
    /// Reads the folder directly and leaves the registry as it was.
    /// </summary>
    public static List<Template> GetFlowcharts() => [.. TemplatesIn(Folder)];
}

/// <summary>Characters go by the name they speak under.</summary>
public class CharactersAssetRecord : BaseAssetRecord<ZevraCharacter>
{
    public const string Folder = "Characters";

    /// <summary>Marks characters that are still being worked on.</summary>
    private const string Unfinished = "TEMP";

    private static CharactersAssetRecord? ownCopy;
    /// <summary>
    /// A flag and not a count, so a folder without usable characters isn't searched again at each
    /// listing.
    /// </summary>
    private bool isListed;

    public override void Refresh()
    {
        assetRegistry.Clear();
        isListed = true;
        // Here the first template of a name wins, whereas RefreshByName keeps the last. The mark
        // is matched by case anywhere in the name: "TEMP_Ann" is left out, "Temp_Ann" is kept.
        foreach (var template in TemplatesIn(Folder))
            if (template.Get<ZevraCharacter>() is { } character && !character.NameText.Contains(Unfinished, StringComparison.Ordinal))
                assetRegistry.TryAdd(character.NameText, template);
    }

    public override List<ZevraCharacter> GetAssets()
    {
        if (!isListed) Refresh();
        return base.GetAssets();
    }

    public List<string> GetKeys() => GetAssets().ConvertAll(static c => c.NameText);

    public static List<ZevraCharacter>? GetZevraAssets() => (ownCopy ??= Assets.Find<CharactersAssetRecord>(NarrativeAssets.CharactersPath))?.GetAssets();

    public static List<string>? GetAllKeys() => Assets.Find<CharactersAssetRecord>(NarrativeAssets.CharactersPath)?.GetKeys();
}

public class SayDialogAssetRecord : BaseAssetRecord<ZevraSayDialog>
{
    public const string Folder = "SayDialogs";

    public override void Refresh() => RefreshByName(Folder);

    /// <summary>
    /// Refilling first makes the answer tell of the folder, not of whether anybody has filled the
    /// record yet.
    /// </summary>
    public override bool RecordIsEmpty()
    {
        Refresh();
        return base.RecordIsEmpty();
    }

    public override List<ZevraSayDialog> GetAssets()
    {
        Refresh();
        return base.GetAssets();
    }
}

public class ZevraMenuAssetRecord : BaseAssetRecord<ZevraMenuDialog>
{
    public const string Folder = "MenuDialogs";

    public override void Refresh() => RefreshByName(Folder);

    public override List<ZevraMenuDialog> GetAssets()
    {
        // Once filled, the record is kept, so templates declared later show up only after a
        // Refresh.
        if (RecordIsEmpty()) Refresh();
        return base.GetAssets();
    }
}

/// <summary>The records of characters and flowcharts, for tools.</summary>
public static class AssetManagementHelper
{
    public static CharactersAssetRecord? CharacterRecord => NarrativeAssets.Characters;

    public static FlowchartAssetRecord? FlowchartRecord => NarrativeAssets.Flowcharts;
}
