using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Finds out whether a press is a tap, the start of a hold or a move.</summary>
public sealed class WorldInputManagerEvaluationState(WorldInputManager manager) : WorldInputManagerState(manager)
{
    private const float TapPixels = 3;
    private const float StillSeconds = 0.25f;

    private float holdToleranceLerp;
    private IWorldInputInteractable? interactable;

    /// <summary>What the last press met.</summary>
    public IWorldInputInteractable? LastInteractable => interactable.OrNone();

    public override void Enter()
    {
        holdToleranceLerp = 0;
        manager.rawStartInputMousePosition = manager.rawCurrentInputMousePosition = new Vector3(Input.PointerPosition, 0);
        interactable = manager.FindInteractable(Input.PointerPosition);
        interactable?.OnPointerDown();
    }

    public override void LogicUpdate()
    {
        if (ReadMovement() > TapPixels) Move();
        else if (!PrepareDrag() && !Input.PointerHeld) Release();
    }

    private void Move()
    {
        LastInteractable?.OnPointerUp();
        LoseFocus();
        manager.StateMachine.ChangeState(manager.CanDrag() ? manager.DragState : manager.StandByState);
    }

    /// <summary>True when the press is now a drag or a hold.</summary>
    private bool PrepareDrag()
    {
        if (LastInteractable is not { IsDragAvailable: true } pressed || !manager.CanDrag()) return false;
        if (pressed.HoldForDrag && (holdToleranceLerp += Time.Delta / StillSeconds) < 1) return false;
        manager.Focus(pressed);
        manager.StateMachine.ChangeState(pressed.HoldForDrag ? manager.HoldState : manager.DragState);
        return true;
    }

    private void Release()
    {
        // The second click of a double click would only undo the first: the view and the people move in between.
        if (Input.PointerClicks == 1 || LastInteractable is ITappedFast) Tap();
        manager.StateMachine.ChangeState(manager.StandByState);
    }

    private void Tap()
    {
        if (LastInteractable is { IsTapAvailable: true } tapped)
        {
            manager.Focus(tapped);
            manager.FocusInteractable?.OnTap();
        }
        else if (manager.FocusInteractable is null) manager.Unfocus();
        else LoseFocus();
    }

    private void LoseFocus()
    {
        if (manager.FocusInteractable is { CanLoseFocusOnTapEmpty: true }) manager.Unfocus();
    }
}
