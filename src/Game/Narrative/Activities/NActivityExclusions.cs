/*
 * Decides whether an activity may appear now. IsUnlocked lets a forced activity through at once;
 * otherwise the calendar window, appear dates, hours, items and saved variables must all agree,
 * and the first refusal ends the check. Appear dates are not held here but looked up by the
 * activity's id in NActivitiesAppearDates, while the forced list comes from
 * NActivityExclusionsManager. NNarrativeActivityExclusions adds the rules about other activities.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The rules that say when an activity may appear.</summary>
public class NActivityExclusions(NActivityData? activityData = null)
{
    public enum AvailabilityMode
    {
        /// <summary>
        /// Asks for no set date, but the other checks in IsUnlocked still apply.
        /// </summary>
        Always = 0,

        /// <summary>Locked until somebody sets an appear date.</summary>
        WaitForAppearDateSet = 1,
    }

    /// <summary>
    /// Back reference to the activity these rules belong to. Serialization skips it, so it has to
    /// be set again after loading; without it nothing can be forced open and the appear dates are
    /// not checked.
    /// </summary>
    [NonSerialized] public NActivityData? activityData = activityData;

    /// <summary>While its calendar window is open, others with the same characters step back.</summary>
    public bool prioritizeWhenDateModifierIsInRange;
    /// <summary>
    /// Instance reads dateModifier; otherwise dateModifierPreset is read and must be assigned, or
    /// the window counts as closed.
    /// </summary>
    public NDateModifierReferenceMode dateModifierMode;
    public NDateModifierPreset? dateModifierPreset;
    public NDateModifier dateModifier = new();

    /// <summary>Hours of the day. Without any the activity never appears by itself.</summary>
    public NTimeInterval timeInterval = new();
    public AvailabilityMode availabilityMode;
    public List<NActivitySMVariable> requiredSMVariables = [];
    public List<NActivitySMVariable> optionalSMVariables = [];
    public List<NActivityConsumableInventoryItem> consumableItems = [];
    public List<NActivityInventoryItem> excludedItems = [];
    public List<NActivityRequiredInventoryItem> requiredItems = [];

    /// <summary>
    /// Reflection and new() constraints need a constructor without parameters; one whose parameters
    /// are all optional does not count.
    /// </summary>
    public NActivityExclusions() : this(null) { }

    public NActivityData? ActivityData => activityData;
    public bool PrioritizeWhenDateModifierIsInRange => prioritizeWhenDateModifierIsInRange;
    public NDateModifierReferenceMode DateModifierModeType => dateModifierMode;
    public NDateModifierPreset? DateModifierPreset => dateModifierPreset;
    public NDateModifier DateModifier => dateModifier;
    public NTimeInterval TimeInterval => timeInterval;
    public List<NActivitySMVariable> RequiredSMVariables => requiredSMVariables;
    public List<NActivitySMVariable> OptionalSMVariables => optionalSMVariables;
    public List<NActivityConsumableInventoryItem> ConsumableItems => consumableItems;
    public List<NActivityInventoryItem> ExcludedItems => excludedItems;
    public List<NActivityRequiredInventoryItem> RequiredItems => requiredItems;
    public bool HasConsumableItems => consumableItems.Count > 0;
    public bool HasItemsExclusions => consumableItems.Count > 0 || excludedItems.Count > 0 || requiredItems.Count > 0;

    private int Id => activityData?.id ?? 0;

    public bool AppearDateSet => NActivitiesAppearDates.IsDateSet(Id);

    /// <summary>Outside of these dates the activity does not appear. Setting them saves.</summary>
    public NDateRange AppearDateRange
    {
        get => NActivitiesAppearDates.GetDate(Id);
        set => NActivitiesAppearDates.AddDate(Id, value, save: true);
    }

    public virtual bool IsUnlocked() =>
        IsUnlockedByForce()
        || (IsInCalendarWindow()
            && (availabilityMode != AvailabilityMode.WaitForAppearDateSet || AppearDateSet)
            && IsWithinAppearDatesAndHours()
            && IsUnlockedBasedOnItems()
            && IsUnlockedBasedOnSaveManagerVariables()
            && IsUnlockedByOptionalVariables());

    public bool IsUnlockedByForce() =>
        activityData is not null && NActivityExclusionsManager.ForcedToUnlockActivities.Contains(activityData);

    /// <summary>
    /// An empty list sets no condition. An excluded entry without itemData cannot block.
    /// </summary>
    public bool IsUnlockedBasedOnItems() =>
        requiredItems.TrueForAll(static item => item.IsFulfilled()) && !excludedItems.Exists(static item => item.itemData?.IsUnlocked() ?? false);

    public bool IsUnlockedBasedOnSaveManagerVariables() => requiredSMVariables.TrueForAll(v => v.Validate());

    /// <summary>
    /// Exists answers false on an empty list, so without the count check an activity with no
    /// optional variables would stay locked.
    /// </summary>
    public bool IsUnlockedByOptionalVariables() => optionalSMVariables.Count == 0 || optionalSMVariables.Exists(v => v.Validate());

    private bool IsInCalendarWindow()
    {
        if (dateModifierMode == NDateModifierReferenceMode.Instance) return dateModifier.TimeInRange(NTimeManager.CurrentTime);
        if (dateModifierPreset is not null) return dateModifierPreset.TimeInRange(NTimeManager.CurrentTime);
        Log.Error($"The activity {activityData?.FullDataName} has Date Modifier Mode set to Preset but there's no preset assigned. Please asign one or change the mode to Instance.");
        return false;
    }

    private bool IsWithinAppearDatesAndHours()
    {
        var now = NTimeManager.CurrentTime;
        // Without an activity there are no dates to look up, and an empty list of hours means any
        // hour; with an activity it means never.
        if (activityData is null) return timeInterval.intervals.Count == 0 || timeInterval.TimeInRange(now);
        var dates = AppearDateRange;
        // Both ends count to the moment: an end date of 5 March 00:00 shuts the activity out at
        // 00:01 that day.
        return dates.startDate <= now && now <= dates.endDate && timeInterval.TimeInRange(now);
    }
}
