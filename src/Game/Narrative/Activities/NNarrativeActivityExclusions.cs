namespace Encore.Game;

public enum ActivityPriorityRemoveTrigger
{
    Appearing = 0,
    Interaction = 1,
    DoNotRemove = 10,
}

public enum ActivityAppearMode
{
    Default = 0,

    /// <summary>The activity can replace every scene for a time.</summary>
    OnlyShowThis = 1,
}

/// <summary>The rules of an activity among others: how likely it shows, and with whom.</summary>
public partial class NNarrativeActivityExclusions : NActivityExclusions
{
    public bool alwaysShow = true;

    /// <summary>In percent; counts when <see cref="alwaysShow"/> is off.</summary>
    public int showProbability;

    /// <summary>A new appear date puts the activity first in its scene.</summary>
    public bool prioritizeWhenAppearDateChange;
    public ActivityPriorityRemoveTrigger priorityRemoveTrigger;
    public ActivityAppearMode appearMode;
    public List<NTutorialActivityMember> tutorialMembers = [];

    /// <summary>Companions that come along with this one.</summary>
    public List<NActivityData> overwrittenActivities = [];
    public List<NActivityData> excludedActivities = [];
    public List<NActivityData> requiredActivities = [];

    /// <summary>One of these must appear, too.</summary>
    public List<NActivityData> optionalRequiredActivities = [];

    public NNarrativeActivityExclusions() { }

    public NNarrativeActivityExclusions(NActivityData activityData) : base(activityData) { }

    public bool AlwaysShow => alwaysShow;
    public int ShowProbability => showProbability;
    public bool PrioritizeWhenAppearDateChange => prioritizeWhenAppearDateChange;
    public ActivityPriorityRemoveTrigger PriorityRemoveTriggerType => priorityRemoveTrigger;
    public ActivityAppearMode AppearModeType => appearMode;
    public List<NTutorialActivityMember> TutorialMembers => tutorialMembers;
    public List<NActivityData> OverwrittenActivities => overwrittenActivities;
    public List<NActivityData> ExcludedActivities => excludedActivities;
    public List<NActivityData> RequiredActivities => requiredActivities;
    public List<NActivityData> OptionalRequiredActivities => optionalRequiredActivities;
    public bool HasTutorialMembers => tutorialMembers.Count > 0;
    public bool HasOverwrittenActivities => overwrittenActivities.Count > 0;
    public bool HasExcludedActivities => excludedActivities.Count > 0;
    public bool HasRequiredActivities => requiredActivities.Count > 0;
    public bool HasOptionalRequiredActivities => optionalRequiredActivities.Count > 0;
    public bool HasActivityExclusions => HasExcludedActivities || HasRequiredActivities;

    public bool AppearDateRecentlyChanged
    {
        get => activityData is not null && NActivitiesAppearDates.GetRecentlyChangedState(activityData.id);
        set
        {
            if (activityData is not null) NActivitiesAppearDates.SetRecentlyChangedState(activityData.id, value, save: true);
        }
    }

    /// <summary>Answers the activities that a tutorial step wants beside this one, if such a step is on.</summary>
    public bool CheckForTutorialMembers(out List<NActivityData>? activities)
    {
        activities = tutorialMembers.Find(m => m.GetState())?.activities;
        return activities is not null;
    }
}
