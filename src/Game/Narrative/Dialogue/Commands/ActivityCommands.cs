/*
 * Story commands that bring activities into a scene, put one in place of the others for a time,
 * look one up or hide it. Each does its work in OnEnter and ends with Continue, also when there
 * was nothing to act on, so the story does not stall. They act on the current scene of
 * NSceneManager and on the runtime data of NSceneController, and keep only their settings
 * themselves.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Brings activities into the story scene they belong to, and goes there if need be.</summary>
public class CallActivity : Command
{
    public List<int> _activityID = [];

    /// <summary>Whoever is there stays, as far as they go together.</summary>
    public bool _keepActivities;

    public List<int> ActivityId => _activityID;
    public bool KeepActivities => _keepActivities;

    public override string GetSummary()
    {
        if (_activityID.Count == 0) return "<None>";
        var activity = NActivityDatabase.Instance?.GetActivityById(_activityID[0]);
        // A missing database, an unknown id and an activity without a scene all end here.
        if (activity?.scene is not { } scene) return $"Error: There is no activity {_activityID[0]}";
        return $"{(_activityID.Count > 1 ? "<Multiple activities>" : $"\"{activity.dataName}\"")} of the scene {ChangeToScene.PlaceOf(scene)}";
    }

    protected override void OnEnter()
    {
        // Without ids, a current scene or its data, nothing is loaded and the story goes on.
        if (_activityID.Count > 0 && NSceneManager.CurrentScene is { SceneData: { } current } controller)
        {
            // The first id alone decides the place; the others are handed over with it unchecked.
            var place = NActivityDatabase.SceneIdOf(_activityID[0]);
            if (place == current.id && _keepActivities) controller.LoadActivitiesWithoutReload([.. _activityID]);
            else if (place == current.id) NSceneManager.ReloadCurrentScene([.. _activityID]);
            else if (ChangeToScene.MayGoTo(place)) NSceneManager.ChangeToScene(place, [.. _activityID]);
        }
        Continue();
    }
}

/// <summary>Lets one activity replace every scene for a time.</summary>
public class CallWaitActivity : Command
{
    public int activityID;
    public TimeObject TimeSpan = new();

    protected override void OnEnter()
    {
        // Stored before the reload, so that it is in place when the scene loads again.
        NSceneController.RuntimeData.OverwrittenWaitActivity.Overwrite(activityID, TimeSpan);
        NSceneManager.ReloadCurrentScene(null);
        Continue();
    }
}

public class ResetOverwrittenWaitActivity : Command
{
    public int activityId;

    protected override void OnEnter()
    {
        // Clears the override only; the scene on show is not reloaded here.
        NSceneController.RuntimeData.OverwrittenWaitActivity.ResetData();
        Continue();
    }
}

/// <summary>Says whether an activity is in the scene.</summary>
public class CheckActivityInScene : Command
{
    public int activityIDToCheck;
    public BooleanVariable? existVariable;

    public BooleanVariable? ExistVariable => existVariable;

    protected override void OnEnter()
    {
        // Without a variable the right side is not evaluated either, so no lookup takes place.
        existVariable?.Value = IsInScene(activityIDToCheck);
        Continue();
    }

    /// <summary>
    /// No current scene counts as not being there.
    /// </summary>
    internal static bool IsInScene(int id) => NSceneManager.CurrentScene?.GetGeneratedActivityControllerById(id) is not null;
}

/// <summary>As <see cref="CheckActivityInScene"/>, and tells the developer.</summary>
public class CheckIfExistActivity : Command
{
    public int activityId;
    public BooleanVariable? sourceVariable;

    protected override void OnEnter()
    {
        // Looked up first, so the log line appears even when no variable is set.
        var found = CheckActivityInScene.IsInScene(activityId);
        Log.Info($"<color=orange>::: existActivity:::</color> {found}");
        sourceVariable?.Value = found;
        Continue();
    }
}

/// <summary>Takes an activity out of sight until the scene is loaded again.</summary>
public class HideActivity : Command
{
    public int activityId;

    public int ActivityId => activityId;

    protected override void OnEnter()
    {
        // Does nothing when the scene or the activity is missing.
        NSceneManager.CurrentScene?.GetGeneratedActivityControllerById(activityId)?.Object.Active = false;
        Continue();
    }
}
