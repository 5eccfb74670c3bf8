namespace Encore.Game;

/// <summary>When a scene counts as open, and who must always appear in it.</summary>
public class NSceneExclusions
{
    public List<ZevraCharacter> vipCharacters = [];
    public List<NActivityInventoryItem> requiredItems = [];
    public List<NActivitySMVariable> requiredSMVariables = [];
    public List<NActivitySMVariable> optionalSMVariables = [];
    public bool locked;

    public List<ZevraCharacter> VipCharacters => vipCharacters;
    public List<NActivityInventoryItem> RequiredItems => requiredItems;
    public List<NActivitySMVariable> RequiredSmVariables => requiredSMVariables;
    public List<NActivitySMVariable> OptionalSMVariables => optionalSMVariables;

    public bool IsUnlocked() =>
        !locked
        && requiredItems.TrueForAll(i => i.itemData?.IsUnlocked() ?? false)
        && requiredSMVariables.TrueForAll(v => v.Validate())
        && IsUnlockedByOptionalVariables();

    public bool IsUnlockedByOptionalVariables() => optionalSMVariables.Count == 0 || optionalSMVariables.Exists(v => v.Validate());
}
