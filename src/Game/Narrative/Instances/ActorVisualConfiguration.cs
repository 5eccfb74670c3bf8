/*
 * Finds a character's visual configurations by name, id or part of a name. An
 * ActorVisualConfiguration holds only relations of names and ids; the tables themselves are
 * fetched by path when asked for. ActorConfigurationHelper indexes these assets at its first
 * lookup, once by characterName and once by the speaker's name.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Which visual configurations a character has. Each lies in a table of its own.</summary>
public class ActorVisualConfiguration : DataAsset
{
    public const string configRoute = "ActorConfigurationsData";

    public string characterName = "";

    /// <summary>The character's name among the speakers, or "".</summary>
    public string character = "";
    public List<VisualConfigurationRelation> configurationsData = [];

    private readonly Dictionary<string, VisualConfigurationRelation> byName = [];
    private readonly Dictionary<int, VisualConfigurationRelation> byId = [];

    public List<VisualConfigurationRelation> ConfigurationsNames => configurationsData;

    /// <summary>
    /// Fills both indexes, so a first lookup by name also prepares those by id. The first relation
    /// of a name or id wins. Relations added after that are found only when this runs again.
    /// </summary>
    public void Initialization()
    {
        foreach (var relation in configurationsData)
        {
            byName.TryAdd(relation.configName, relation);
            byId.TryAdd(relation.configId, relation);
        }
    }

    public CharacterVisualConfigurationData? GetDataByName(string dataName)
    {
        if (byName.Count == 0) Initialization();
        return Load(byName.GetValueOrDefault(dataName));
    }

    public CharacterVisualConfigurationData? GetDataById(int id)
    {
        if (byId.Count == 0) Initialization();
        return Load(byId.GetValueOrDefault(id));
    }

    /// <summary>
    /// Takes whatever lies in the character's folder, including tables that no relation mentions.
    /// </summary>
    public List<CharacterVisualConfigurationData> GetCharacterVisualConfigList() =>
        [.. Assets.All<CharacterVisualConfigurationData>($"{configRoute}/{Name}")];

    /// <summary>
    /// Case counts: "Red" finds "Cloth_Red" but not "cloth_red". Relations whose table can't be
    /// found are dropped.
    /// </summary>
    public List<CharacterVisualConfigurationData> GetConfigurationSetByNameIncidences(string word) =>
        [.. configurationsData.Where(r => r.configName.Contains(word, StringComparison.Ordinal)).Select(Load).OfType<CharacterVisualConfigurationData>()];

    /// <summary>
    /// An id leads to a table only through its relation's name. In an asset named "Mila", id 3 with
    /// configName "Cloth_Red" loads "ActorConfigurationsData/Mila/Cloth_Red", so asset name,
    /// configName and path must agree.
    /// </summary>
    private CharacterVisualConfigurationData? Load(VisualConfigurationRelation? relation) =>
        relation is null ? null : Assets.Find<CharacterVisualConfigurationData>($"{configRoute}/{Name}/{relation.configName}");
}

public class VisualConfigurationRelation
{
    public string configName = "";
    public int configId;
}

/// <summary>Finds what a character can wear.</summary>
public static class ActorConfigurationHelper
{
    private const string Folder = "ActorConfigurations";

    private static readonly Dictionary<string, ActorVisualConfiguration> actorsConfigurations = [];
    /// <summary>
    /// Keyed by the speaker's name, unlike the dictionary above, which goes by characterName.
    /// </summary>
    private static readonly Dictionary<string, ActorVisualConfiguration> actorConfigurations = [];
    private static bool isBuilt;

    /// <summary>By the name of the configuration's character. The first one of a name counts.</summary>
    public static ActorVisualConfiguration? GetConfigurationForActor(string actorName)
    {
        if (!isBuilt) Init();
        return actorsConfigurations.GetValueOrDefault(actorName);
    }

    public static ActorVisualConfiguration? GetConfigurationForActor(Character character)
    {
        if (!isBuilt) Init();
        return actorConfigurations.GetValueOrDefault(character.NameText);
    }

    public static void Init()
    {
        isBuilt = true;
        foreach (var configuration in Assets.All<ActorVisualConfiguration>(Folder))
        {
            actorsConfigurations.TryAdd(configuration.characterName, configuration);
            // Configurations without a speaker stay out, or the first of them would claim the key
            // "".
            if (configuration.character.Length > 0) actorConfigurations.TryAdd(configuration.character, configuration);
        }
    }
}
