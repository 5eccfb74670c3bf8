using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// An actor's parts are its sprites by name, in six groups. A visual configuration dresses those that it names.
public partial class NActorActivityController
{
    private const string ExtraMark = "Extra_";

    private readonly Dictionary<BodyConfigMask, CharacterVisualConfigurationData> equipedConfigurations = [];
    private readonly Dictionary<string, SpriteRenderer> skinRenderers = [], clothRenderers = [], hairRenderers = [];
    private readonly Dictionary<string, SpriteRenderer> spriteRenderers = [], itemRenderers = [], faceDecoRenderers = [];
    private bool renderersInitialized;

    /// <summary>In the order in which a part of several groups is looked for.</summary>
    private IEnumerable<Dictionary<string, SpriteRenderer>> Groups =>
        [skinRenderers, clothRenderers, hairRenderers, spriteRenderers, itemRenderers, faceDecoRenderers];

    /// <summary>Sorts the parts into their groups by the words in their names.</summary>
    public virtual void SetUpRenderers()
    {
        (string Word, Dictionary<string, SpriteRenderer> Group)[] kinds =
        [
            ("Skin", skinRenderers), ("Cloth", clothRenderers), ("Hair", hairRenderers),
            ("Sprite_", spriteRenderers), ("Item_", itemRenderers), ("FaceDeco_", faceDecoRenderers),
        ];
        foreach (var (_, group) in kinds) group.Clear();
        foreach (var part in Object.GetAllInChildren<SpriteRenderer>(includeInactive: true))
        {
            var name = NameOf(part);
            foreach (var (word, group) in kinds)
                if (name.Contains(word, StringComparison.Ordinal) && group.TryAdd(name, part)) break;
        }
        renderersInitialized = true;
    }

    /// <summary>What configurations call a part.</summary>
    protected virtual string NameOf(SpriteRenderer part) => part.Name;

    public virtual void LoadConfigurationByName(string configName)
    {
        if (character is null) return;
        LoadVisualConfig(ActorConfigurationHelper.GetConfigurationForActor(character)?.GetDataByName(configName));
    }

    public CharacterVisualConfigurationData? GetConfigById(int configId) =>
        character is null ? null : ActorConfigurationHelper.GetConfigurationForActor(character)?.GetDataById(configId);

    public virtual void LoadVisualConfig(CharacterVisualConfigurationData? config)
    {
        if (!renderersInitialized) SetUpRenderers();
        if (config is null) return;
        EquipConfiguration(config);
        foreach (var chunk in config.configurationChunks)
        {
            Dress(chunk, config.influence);
            AddExtraObjects(chunk);
        }
    }

    /// <summary>Remembers the configuration for the layers that it dresses.</summary>
    public virtual void EquipConfiguration(CharacterVisualConfigurationData configuration)
    {
        foreach (var layer in new[] { BodyConfigMask.Skin, BodyConfigMask.Cloth, BodyConfigMask.Hair, BodyConfigMask.HairColor })
            if (configuration.influence.HasFlag(layer)) equipedConfigurations[layer] = configuration;
    }

    public virtual CharacterVisualConfigurationData? GetEquipedConfigByLayer(BodyConfigMask influence) => equipedConfigurations.GetValueOrDefault(influence);

    /// <summary>Hangs the chunk's extra pictures on its part. They stay until <see cref="CleanRenderersChilds"/>.</summary>
    public void AddExtraObjects(VisualConfigurationChunkData chunk)
    {
        if (GetParentSpriteRenderer(chunk.targetObjectName) is not { } parent) return;
        foreach (var extra in chunk.extraObjects)
        {
            var o = new SceneObject(ExtraMark + "NewRenderer")
            {
                Scale = extra.localScale.AsVector2(),
                Components = { new SpriteRenderer { Picture = extra.sprite, SortingOrder = extra.sortingOrder, Tint = extra.color } },
            };
            parent.Object.Children.Add(o);
            o.Position = extra.positionOffSet;
            o.Angle = extra.rotationOffset.Z;
        }
    }

    public SpriteRenderer? GetParentSpriteRenderer(string spriteName)
    {
        foreach (var group in Groups)
            if (group.TryGetValue(spriteName, out var renderer)) return renderer;
        return null;
    }

    public void CleanRenderersChilds()
    {
        foreach (var group in Groups) CleanParentSprite(group);
    }

    public void CleanParentSprite(Dictionary<string, SpriteRenderer> group)
    {
        foreach (var part in group.Values)
            foreach (var child in part.Object.Children.ToArray()) DestroyIfIsNotMainSprite(child);
    }

    public void DestroyIfIsNotMainSprite(SceneObject o)
    {
        if (o.Name.Contains(ExtraMark, StringComparison.Ordinal)) o.Remove();
    }
}
