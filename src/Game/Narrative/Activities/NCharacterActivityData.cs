namespace Encore.Game;

/// <summary>A character, or several, and the conversation that a tap begins.</summary>
public class NCharacterActivityData : NActivityData
{
    public string flowchartId = "";
    public List<ZevraCharacter> characters = [];

    public override NRequiredActivityInfo RequiredSubclassInfo => new(typeof(NCharacterActivityData), NActivityType.Character);

    public string FlowchartId => flowchartId;
    public List<ZevraCharacter> Characters => characters;
    public bool HasCharacters => characters.Count > 0;

    public bool HasCharacter(ZevraCharacter? character) => character is not null && characters.Contains(character);

    public bool HasAnyCharacter(List<ZevraCharacter> others) => others.Exists(HasCharacter);

    /// <summary>Whether one of the characters has exactly this name.</summary>
    public bool HasZevraCharacter(string name) => characters.Exists(c => c.NameText == name);

    public bool HasAnyZevraCharacter(IEnumerable<string> names) => names.Any(HasZevraCharacter);

    /// <summary>Whether the activity can stand in for its character at any time: it concerns nobody and nothing else.</summary>
    public bool CanBeBackupCharacter() => characters.Count == 1 && exclusions is
    {
        HasTutorialMembers: false, HasOverwrittenActivities: false, HasActivityExclusions: false, HasItemsExclusions: false,
    };
}

/// <summary>A character that does something certain, such as an idol at a station.</summary>
public class CharacterActorActivityData : NCharacterActivityData
{
    public List<ActivityTag> tags = [];

    /// <summary>Pieces that must stand in the scene for the activity.</summary>
    public List<DecorationItemData> requiredSpawnedItems = [];

    public override NRequiredActivityInfo RequiredSubclassInfo => new(typeof(CharacterActorActivityData), NActivityType.CharacterActor);

    public List<ActivityTag> Tags => tags;
    public List<DecorationItemData> RequiredSpawnedItems => requiredSpawnedItems;
    public bool HasRequiredSpawnedItems => requiredSpawnedItems.Count > 0;
    public NActorActivityController? ActorActivityController => ActivityController as NActorActivityController;
}
