using Encore.Engine;

namespace Encore.Game;

/// <summary>A reveal of something that was received: it plays, may be cut short, waits for a tap and leaves.</summary>
public abstract class GiftReveal : StageReveal
{
    public enum States
    {
        Hidden = 0,

        /// <summary>The reveal plays.</summary>
        BFD = 1,

        /// <summary>Everything is there and waits for a tap.</summary>
        Idle = 2,
        Exit = 3,
    }

    public SceneObject ButtonSkip = null!;
    public string SFX_Skip = "SFX_Tap";

    protected Action? onEndBFD;
    private Routine? exit;

    public States currentState { get; private set; }

    protected void Begin(Action? onEnd, bool canSkip)
    {
        Open();
        onEndBFD = onEnd;
        currentState = States.BFD;
        ButtonSkip.Active = canSkip;
    }

    /// <summary>Nothing moves any more.</summary>
    protected void Rest()
    {
        currentState = States.Idle;
        ButtonSkip.Active = false;
    }

    /// <summary>Leaves in the given steps, from the beginning if it was leaving already.</summary>
    protected void Leave(IEnumerator<Wait> steps)
    {
        exit?.Stop();
        currentState = States.Exit;
        exit = StartRoutine(steps);
    }

    /// <summary>Hides the reveal; what comes next is up to the caller.</summary>
    public virtual void Close()
    {
        currentState = States.Hidden;
        exit = null;
        Hide();
    }

    /// <summary>Goes on as the caller wished, or to the store.</summary>
    protected void End()
    {
        if (onEndBFD is not null) onEndBFD();
        else ReturnToStore();
    }

    public void ReturnToStore() => ZTGameManager.MainHud.CallModalPopupWithName<StorePopup>("Store_popup");
}
