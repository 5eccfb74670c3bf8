/*
 * Lets an owner use a calendar window of its own or a shared preset through the same calls.
 * Effective picks the window for the range test, the next opening and the setting of groups, while
 * start and end dates come from the own window alone. The conditions stand beside the window and
 * play no part in its dates.
 */
namespace Encore.Game;

public enum NDateModifierReferenceMode
{
    Instance = 0,
    Preset = 1,
}

/// <summary>A calendar window of its own or a shared one.</summary>
public class NDateModifierReference
{
    public NDateModifierReferenceMode mode;
    public NDateModifier modifierInstance = new();
    public NDateModifierPreset? modifierPreset;

    /// <summary>For authors: whether they have conditions to edit.</summary>
    public bool extraConditions;
    public NDateConditions conditions = new();

    public NDateModifierReferenceMode Mode => mode;
    public NDateModifier ModifierInstance => modifierInstance;
    public NDateModifierPreset? ModifierPreset => modifierPreset;
    public NDateConditions Conditions => conditions;

    /// <summary>
    /// True even while no preset is set: Effective then falls back on the own window, but start and
    /// end dates stay at their fixed extremes.
    /// </summary>
    private bool IsPreset => mode == NDateModifierReferenceMode.Preset;

    /// <summary>A missing preset leaves the own window.</summary>
    private NDateModifier Effective => IsPreset && modifierPreset is not null ? modifierPreset.DateModifier : modifierInstance;

    public void SetModifierInstance(NDateModifier modifier) => modifierInstance = modifier;

    /// <summary>
    /// In preset mode this changes the shared window, and so what its other users get.
    /// </summary>
    public void SetModifierGroups(List<NDateModifierGroup> groups) => Effective.SetGroups(groups);

    public bool TimeInRange(DateTime date) => Effective.TimeInRange(date);

    public DateTime TimeRemaining(DateTime date) => Effective.TimeRemaining(date);

    // Shared windows are not asked for their ends.
    public DateTime FindNearestEndDate() => IsPreset ? DateTime.MaxValue : modifierInstance.FindNearestEndDate();

    /// <summary>
    /// The lowest possible date loses any search for the latest of several ends.
    /// </summary>
    public DateTime FindLatestEndDate() => IsPreset ? DateTime.MinValue : modifierInstance.FindLatestEndDate();

    public DateTime FindStartDate() => IsPreset ? DateTime.MinValue : modifierInstance.GetStartDate();

    public bool CompareCondition(string condition, object? value) => conditions.CompareValue(condition, value);

    public List<ObjectCondition>? GetConditions() => conditions.GetConditions();
}
