using Encore.Engine;

namespace Encore.Game;

/// <summary>Moves the focused object or, when the drag began beside it, the view.</summary>
public sealed class WorldInputManagerDragState(WorldInputManager manager) : WorldInputManagerState(manager)
{
    private bool dragInteractable, forceToReadInteractable;

    /// <summary>What this drag moves. Lifting one object may hand the drag to another, so the focus is no witness at the end.</summary>
    private IWorldInputInteractable? dragged;

    /// <summary>The next drag moves the focused object, however it comes about.</summary>
    public void ForceToReadInteractable() => forceToReadInteractable = true;

    public override void Enter()
    {
        dragged = MovesFocused() ? manager.FocusInteractable : null;
        dragInteractable = dragged is not null;
        forceToReadInteractable = false;
        if (dragged is not null) dragged.OnStartDrag(manager.ScreenToWorldInputMousePosition());
        else manager.RaiseStartEmptyDrag(Input.PointerPosition);
    }

    public override void LogicUpdate()
    {
        if (!dragInteractable) manager.RaiseEmptyDrag(Input.PointerPosition);
        else dragged.OrNone()?.OnDrag(manager.ScreenToWorldInputMousePosition());
        // Not only in the frame of the release: the press may have ended in the frame that began the drag.
        if (!Input.PointerHeld) manager.StateMachine.ChangeState(manager.StandByState);
    }

    public override void Exit()
    {
        if (!dragInteractable) manager.RaiseEndEmptyDrag();
        else dragged.OrNone()?.OnEndDrag();
        dragged = null;
    }

    private bool MovesFocused()
    {
        if (forceToReadInteractable) return true;
        var before = manager.StateMachine.PreviousState;
        return before == manager.HoldState
            || (before == manager.EvaluationState && manager.EvaluationState.LastInteractable == manager.FocusInteractable);
    }
}
