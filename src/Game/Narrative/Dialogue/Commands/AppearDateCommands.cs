using Encore.Engine;

namespace Encore.Game;

/// <summary>Reads from which date on an activity may appear.</summary>
public class GetActivityStartAppearDate : Command
{
    public int activityId;
    public DateVariable? sourceVariable;

    protected override void OnEnter()
    {
        sourceVariable?.Value = NActivitiesAppearDates.GetDate(activityId).startDate;
        Continue();
    }
}

/// <summary>Reads until which date an activity may appear.</summary>
public class GetActivityEndAppearDate : Command
{
    public int activityId;
    public DateVariable? sourceVariable;

    protected override void OnEnter()
    {
        sourceVariable?.Value = NActivitiesAppearDates.GetDate(activityId).endDate;
        Continue();
    }
}

/// <summary>Sets from which date on an activity may appear; until when it may stays as it is.</summary>
public class SetActivityStartAppearDate : Command
{
    public enum AppearMode
    {
        Always = 0,
        Custom = 1,
        NeverAgain = 2,
    }

    public int activityId;
    public AppearMode mode;
    public bool showAlertDialog = true;
    public DateVariable? sourceVariable;

    protected override void OnEnter()
    {
        var start = mode switch
        {
            AppearMode.Custom => sourceVariable?.Value ?? DateTime.MinValue,
            AppearMode.NeverAgain => DateTime.MaxValue,
            _ => DateTime.MinValue,
        };
        NActivitiesAppearDates.AddDate(activityId, new NDateRange(start, NActivitiesAppearDates.GetDate(activityId).endDate), save: true);
        if (showAlertDialog)
        {
            Preferences.SetInt($"DialogAlert-{activityId}", 1);
            Preferences.SetText($"DialogAlertDate-{activityId}", ValueText.Write(DateTime.MinValue));
        }
        if (mode == AppearMode.NeverAgain)
            NActivityDatabase.Instance?.GetActivityById(activityId)?.scene?.runtimeData.RemovePriorityActivities([activityId]);
        Continue();
    }
}

/// <summary>Sets until which date an activity may appear; from when on stays as it is.</summary>
public class SetActivityEndAppearDate : Command
{
    public enum AppearMode
    {
        Always = 0,
        Custom = 1,
    }

    public int activityId;
    public AppearMode mode;
    public DateVariable? sourceVariable;

    protected override void OnEnter()
    {
        var end = mode == AppearMode.Custom ? sourceVariable?.Value ?? DateTime.MaxValue : DateTime.MaxValue;
        NActivitiesAppearDates.AddDate(activityId, new NDateRange(NActivitiesAppearDates.GetDate(activityId).startDate, end), save: true);
        Continue();
    }
}

/// <summary>Forgets the appear dates of activities: their own rules alone count again.</summary>
public class ResetAppearDate : Command
{
    public List<int> activityId = [];

    protected override void OnEnter()
    {
        foreach (var id in activityId) NActivitiesAppearDates.RemoveSetDate(id, save: true);
        Continue();
    }
}
