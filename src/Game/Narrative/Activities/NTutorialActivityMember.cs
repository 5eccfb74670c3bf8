/*
 * Ties activities to a tutorial step; NNarrativeActivityExclusions.CheckForTutorialMembers uses
 * the first member whose GetState holds.
 */
namespace Encore.Game;

public enum NTutorialActivityMemberExecutionType
{
    Finished = 0,
    Triggered = 1,
    TriggeredAndFinished = 2,
}

/// <summary>Activities that a tutorial step brings into the scene.</summary>
public class NTutorialActivityMember
{
    public List<NActivityData> activities = [];
    public TutorialKeys tutorialKey;
    public NTutorialActivityMemberExecutionType executionType = NTutorialActivityMemberExecutionType.TriggeredAndFinished;

    public List<NActivityData> Activities => activities;
    public TutorialKeys TutorialKey => tutorialKey;
    public NTutorialActivityMemberExecutionType ExecutionType => executionType;

    /// <summary>
    /// Finished and Triggered each ask the TutorialManager one question. TriggeredAndFinished, the
    /// default for a new member, needs both to be true, and so does a value outside the enum.
    /// </summary>
    public bool GetState() => executionType switch
    {
        NTutorialActivityMemberExecutionType.Finished => TutorialManager.Finished(tutorialKey),
        NTutorialActivityMemberExecutionType.Triggered => TutorialManager.Triggered(tutorialKey),
        _ => TutorialManager.Triggered(tutorialKey) && TutorialManager.Finished(tutorialKey),
    };
}
