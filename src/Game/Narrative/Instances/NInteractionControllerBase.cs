using Encore.Engine;

namespace Encore.Game;

/// <summary>Takes the taps on an activity and knows its conversation.</summary>
public abstract class NInteractionControllerBase : Component, IPointerClick
{
    public NActivityController? activityController;
    public Collider? interactionCollider;
    public ZevraFlowchart? flowchart;

    /// <summary>Called at each tap that the kind of controller does not use itself.</summary>
    public Action? onPointerDown;

    public NActivityController? ActivityController => activityController ??= Get<NActivityController>();
    public Collider? InteractionCollider => interactionCollider;
    public ZevraFlowchart? Flowchart => flowchart;

    public string FlowchartIdentifier => (ActivityController?.Data as NCharacterActivityData)?.FlowchartId ?? "";

    protected override void OnCreate() => interactionCollider = Get<Collider>();

    public virtual void Init()
    {
        if (FlowchartIdentifier.Length == 0) return;
        flowchart = NarrativeAssets.GetActiveFlowchart(FlowchartIdentifier);
        flowchart?.SetInteractionController(this);
    }

    public virtual void OnPointerClick(PointerEvent eventData)
    {
        CheckForPriorityRemove();
        onPointerDown?.Invoke();
    }

    public void SetInteractionState(bool value)
    {
        interactionCollider?.Enabled = value;
    }

    /// <summary>Who was news until the player met him is so no longer.</summary>
    public void CheckForPriorityRemove()
    {
        if (ActivityController?.Data?.ExclusionDependencies is { PriorityRemoveTriggerType: ActivityPriorityRemoveTrigger.Interaction } rules)
            rules.AppearDateRecentlyChanged = false;
    }
}
