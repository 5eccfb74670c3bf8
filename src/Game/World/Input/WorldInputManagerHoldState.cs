using Encore.Engine;

namespace Encore.Game;

/// <summary>Fills the ring of a held object; when it is full, the object is lifted.</summary>
public sealed class WorldInputManagerHoldState(WorldInputManager manager) : WorldInputManagerState(manager)
{
    private const float CancelPixels = 30;
    private const float FillSeconds = 0.35f;

    private float lerp;

    public override void Enter()
    {
        lerp = 0;
        if (manager.FocusInteractable is not { } held) return;
        manager.Focus(held);
        held.OnHold(0);
    }

    public override void LogicUpdate()
    {
        if (ReadMovement() > CancelPixels)
        {
            manager.Unfocus();
            manager.StateMachine.ChangeState(manager.DragState);
            return;
        }
        manager.FocusInteractable?.OnHold(Math.Clamp(lerp, 0, 1));
        if (lerp >= 1) manager.StateMachine.ChangeState(manager.DragState);
        else if (!Input.PointerHeld)
        {
            manager.Unfocus();
            manager.StateMachine.ChangeState(manager.StandByState);
        }
        lerp += Time.Delta / FillSeconds;
    }
}
