using System.Numerics;
using Encore.Engine;
using Encore.Game.ZevraGameKit;

namespace Encore.Game;

/// <summary>What the world input makes of the pointer at the moment.</summary>
public abstract class WorldInputManagerState(WorldInputManager manager) : State
{
    protected readonly WorldInputManager manager = manager;

    /// <summary>Reads the pointer and answers how far it is from where the press began, in pixels.</summary>
    protected float ReadMovement()
    {
        manager.rawCurrentInputMousePosition = new Vector3(Input.PointerPosition, 0);
        return Vector3.Distance(manager.rawStartInputMousePosition, manager.rawCurrentInputMousePosition);
    }
}

/// <summary>Waits for a press.</summary>
public sealed class WorldInputManagerStandByState(WorldInputManager manager) : WorldInputManagerState(manager)
{
    public override void LogicUpdate()
    {
        if (Input.PointerPressed && manager.IsTapValid()) manager.StateMachine.ChangeState(manager.EvaluationState);
    }
}
