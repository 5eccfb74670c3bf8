namespace Encore.Game.ZevraGameKit;

/// <summary>One state of a <see cref="StateMachine"/>.</summary>
public abstract class State
{
    public virtual void Enter() { }
    public virtual void Exit() { }
    public virtual void HandleInput() { }
    public virtual void LogicUpdate() { }
    public virtual void PhysicsUpdate() { }
    public virtual void LateUpdate() { }
}

/// <summary>Holds one current state and remembers the one before.</summary>
public class StateMachine
{
    private State? currentState, previousState;

    public StateMachine() { }

    public StateMachine(State first) => currentState = previousState = first;

    public State? CurrentState => currentState;
    public State? PreviousState => previousState;

    public void ChangeState(State state)
    {
        currentState?.Exit();
        previousState = currentState;
        currentState = state;
        state.Enter();
    }

    public void InputAndLogicUpdate()
    {
        currentState?.HandleInput();
        currentState?.LogicUpdate();
    }

    public void PhysicsUpdate() => currentState?.PhysicsUpdate();

    public void LateUpdate() => currentState?.LateUpdate();
}
